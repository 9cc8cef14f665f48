import { calcAlignment } from '../alignment.ts'
import type { TextMeasure } from './measure.ts'

/** The side of a line that is filled. */
export type SpaceFillStyle = 'left' | 'right' | 'both'

/** Fills the room beside a line with copies of a text, such as dots. */
export class SpaceFiller {
  constructor(
    private readonly measureText: TextMeasure,
    private readonly style: SpaceFillStyle,
    private readonly fillerString: string,
    private readonly hAlign: unknown,
    private readonly maxWidth: number,
  ) {}

  /**
   * The measure has the text's font already.
   *
   * @param size the text's width
   */
  fillSpace(inText: string, size: number): { text: string; size: number } {
    const left = calcAlignment(this.hAlign, this.maxWidth, size)
    const right = this.maxWidth - left - size
    const text = [this.style !== 'right' && this.fill(left), inText, this.style !== 'left' && this.fill(right)]
      .filter(Boolean)
      .join('')
    return { text, size: this.measureText.measure(text) }
  }

  private fill(gap: number): string {
    const size = this.measureText.measure(this.fillerString)
    return size && gap > 0 ? this.fillerString.repeat(gap / size) : ''
  }
}
