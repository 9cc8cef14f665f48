/** Makes a canvas off the page. Its size on the page, px, may differ from its own pixels. */
export function createCanvas(
  width: number,
  height: number,
  displayWidth?: number,
  displayHeight?: number,
): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  canvas.style.imageRendering = '-webkit-optimize-contrast'
  if (displayWidth !== undefined) canvas.style.width = `${displayWidth}px`
  if (displayHeight !== undefined) canvas.style.height = `${displayHeight}px`
  return canvas
}

/** A canvas that is drawn on in px of the page and shown in the screen's own pixels: thin lines and letters stay sharp. */
export function createSharpCanvas(width: number, height: number): HTMLCanvasElement {
  const canvas = createCanvas(width * devicePixelRatio, height * devicePixelRatio, width, height)
  canvas.getContext('2d')?.scale(devicePixelRatio, devicePixelRatio)
  return canvas
}

let scratchCanvas: HTMLCanvasElement | undefined

/** For measuring texts and making gradients. Set all that you need: others leave their settings behind. */
export function getScratchCanvas(): HTMLCanvasElement {
  scratchCanvas ??= createCanvas(2, 2)
  return scratchCanvas
}

export function destroyScratchCanvas(): void {
  scratchCanvas = undefined
}

/** Strokes a rectangle with the line width in force. */
export function drawRect(
  ctx: CanvasRenderingContext2D,
  x: number,
  y: number,
  width: number,
  height: number,
  color = '#cc0022',
): void {
  ctx.save()
  ctx.strokeStyle = color
  ctx.strokeRect(x, y, width, height)
  ctx.restore()
}
