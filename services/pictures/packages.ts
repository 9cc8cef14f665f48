/**
 * Loads what only a server needs for drawing, when the first picture is asked for. It goes past the bundler: tests in a
 * browser use the services too, without pictures, and these packages mean nothing there.
 */
const load = (name: string): unknown => process.getBuiltinModule('node:module').createRequire(import.meta.url)(name)

/** Draws an icon of 512 × 512 units in the colour in force. */
export type DrawIcon = (name: string) => string

export const drawIcon: DrawIcon = (name) => {
  const { icons } = load('@iconify-json/game-icons/icons.json') as typeof import('@iconify-json/game-icons/icons.json')
  return (icons as Record<string, { body: string }>)[name]?.body ?? ''
}

export function toPng(svg: string): Uint8Array<ArrayBuffer> {
  const { Resvg } = load('@resvg/resvg-js') as typeof import('@resvg/resvg-js')
  return new Uint8Array(new Resvg(svg, { font: { loadSystemFonts: false } }).render().asPng())
}
