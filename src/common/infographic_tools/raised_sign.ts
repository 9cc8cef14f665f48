/** Writes a number with a small sign raised behind it, both together centred on the origin. */
export function drawWithRaisedSign(
  ctx: CanvasRenderingContext2D,
  number: string,
  numberFont: string,
  sign: string,
  signFont: string,
): void {
  ctx.font = signFont
  const signWidth = ctx.measureText(sign).width
  ctx.font = numberFont
  const numberWidth = ctx.measureText(number).width
  const left = -(numberWidth + signWidth) / 2
  ctx.textBaseline = 'middle'
  ctx.fillText(number, left, 0)
  ctx.font = signFont
  ctx.textBaseline = 'alphabetic'
  ctx.fillText(sign, left + numberWidth, 0)
}
