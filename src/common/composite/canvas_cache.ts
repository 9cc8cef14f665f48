import { createCanvas } from '../infographic_tools.ts'

/** About three screens of a large phone. Web views give the memory of canvases back late, or not at all. */
const MAX_FREE_PIXELS = 8_000_000

const pixelsOf = ({ width, height }: HTMLCanvasElement) => width * height

/** Keeps the canvases of composites that have left the screen for those of the same size that come into view. */
export class CanvasCache {
  private readonly keys = new WeakMap<HTMLCanvasElement, string>()
  /** Freed last comes last. */
  private canvases: HTMLCanvasElement[] = []

  createKey(width: number, height: number, containerWidth: number, containerHeight: number): string {
    return `${width}x${height}_${containerWidth}x${containerHeight}`
  }

  /** @param containerWidth the size on the page, px; the other two are drawing pixels */
  acquire(width: number, height: number, containerWidth: number, containerHeight: number): HTMLCanvasElement {
    const key = this.createKey(width, height, containerWidth, containerHeight)
    const index = this.canvases.findLastIndex((canvas) => this.keys.get(canvas) === key)
    const [free] = index < 0 ? [] : this.canvases.splice(index, 1)
    if (free) return free
    const canvas = createCanvas(width, height, containerWidth, containerHeight)
    // Among text it would stand on the baseline.
    canvas.style.display = 'block'
    this.keys.set(canvas, key)
    return canvas
  }

  /** Leaves the canvas where it is on the page. */
  free(canvas: HTMLCanvasElement): void {
    if (!this.keys.has(canvas)) return
    this.canvases.push(canvas)
    let pixels = this.canvases.reduce((sum, free) => sum + pixelsOf(free), 0)
    while (pixels > MAX_FREE_PIXELS) {
      const oldest = this.canvases.shift()!
      pixels -= pixelsOf(oldest)
      oldest.width = 0
    }
  }

  empty(): void {
    this.canvases = []
  }
}

export const canvasCache = new CanvasCache()

export const clearCache = (): void => canvasCache.empty()
