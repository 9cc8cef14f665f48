/** A canvas that is drawn on in px of the page and shown in the screen's own pixels: thin lines and letters stay sharp. */
export function createSharpCanvas(width: number, height: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = width * devicePixelRatio
  canvas.height = height * devicePixelRatio
  Object.assign(canvas.style, { width: `${width}px`, height: `${height}px` })
  canvas.getContext('2d')?.scale(devicePixelRatio, devicePixelRatio)
  return canvas
}
