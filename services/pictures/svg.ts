type Box = [left: number, top: number, width: number, height: number]

/** The picture shows what lies in the box, the whole drawing when none is given. */
export const drawing = (width: number, height: number, content: string[], box: Box = [0, 0, width, height]): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${box.join(' ')}">${content.join('')}</svg>`

/** A colour made lighter by a share of white, or darker by a negative share. */
export function shade(colour: string, share: number): string {
  const channels = [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16))
  const target = share > 0 ? 255 : 0
  const mixed = channels.map((channel) => Math.round(channel + (target - channel) * Math.abs(share)))
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
}

/** Light from above. */
export const gradient = (id: string, top: string, bottom: string): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`

export const polygon = (points: [number, number][], attributes: string): string =>
  `<path d="M${points.map((point) => point.map((value) => Math.round(value * 10) / 10).join(' ')).join('L')}Z" ${attributes}/>`
