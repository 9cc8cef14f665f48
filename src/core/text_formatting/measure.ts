/*
 * Puts a canvas context behind a small interface for measuring text, where a width depends on the
 * font set last.
 */
import { canvasFont } from '../../platform/fonts.ts'

/** Tells the width of texts, px. */
export interface TextMeasure {
  save(): void
  restore(): void
  setFont(family: string, size: number): void
  measure(text: string): number
}

/** Measures on the drawing surface itself. */
export class TextMeasure_Canvas implements TextMeasure {
  constructor(private readonly ctx: CanvasRenderingContext2D) {}

  save(): void {
    // Keeps the context's whole drawing state, not just the font, so it needs a matching restore.
    this.ctx.save()
  }

  restore(): void {
    this.ctx.restore()
  }

  setFont(family: string, size: number): void {
    this.ctx.font = canvasFont(`${size}px ${family}`)
  }

  measure(text: string): number {
    return this.ctx.measureText(text).width
  }
}
