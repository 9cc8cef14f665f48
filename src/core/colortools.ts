import { lerp } from './mathtools.ts'

type Channel = number | string
type Channels = [r: number, g: number, b: number, a: number]

/** Red, green and blue, normally whole numbers from 0 to 255, and the alpha from 0 to 1. */
export class Color {
  r = 0
  g = 0
  b = 0
  a = 1
  /** False for a wrong number of arguments. Any text makes a valid colour: ask `validateColorString` what it is worth. */
  valid = true

  /** @param source a colour text, or a number that `toInt` gave */
  constructor(...values: [source: string | number] | [r: Channel, g: Channel, b: Channel, a?: number]) {
    if (values.length === 1) {
      const [source] = values
      if (typeof source === 'string') this.set(crackColorString(source))
      else if (typeof source === 'number') this.set(unpack(source))
    } else if (values.length === 3 || values.length === 4) {
      const [r, g, b, a = 1] = values
      this.set([toWhole(r), toWhole(g), toWhole(b), Math.min(a, 1)])
    } else this.valid = false
  }

  toHex(): string {
    return `#${[this.r, this.g, this.b].map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
  }

  toRGB(): string {
    return `rgb(${this.r},${this.g},${this.b})`
  }

  toRGBA(): string {
    return `rgba(${this.r},${this.g},${this.b},${this.a})`
  }

  /** All four in 32 bits, red on top: a strong red makes the number negative. */
  toInt(): number {
    return (this.r << 24) | (this.g << 16) | (this.b << 8) | (this.a * 255)
  }

  private set(channels: Channels): void {
    ;[this.r, this.g, this.b, this.a] = channels
  }
}

const toWhole = (value: Channel) => (typeof value === 'number' ? Math.trunc(value) : Number.parseInt(value, 10))

const unpack = (packed: number): Channels => [
  (packed >> 24) & 255,
  (packed >> 16) & 255,
  (packed >> 8) & 255,
  (packed & 255) / 255,
]

const rgbPattern = /rgba?\s*\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*(?:,+\s*)?(?:([\d.]+)\s*)?\)/

function crackColorString(text: string): Channels {
  const hexDigits = /^#(?:(.)(.)(.)|(..)(..)(..))$/.exec(text)?.slice(1).filter(Boolean)
  if (hexDigits) {
    const [r, g, b] = hexDigits.map((digits) => Number(`0x${digits.padStart(2, digits)}`)) as Channels
    return [r, g, b, 1]
  }
  if (text.includes('rgb')) {
    const [, r, g, b, a = '1'] = rgbPattern.exec(text) ?? ['', '0', '0', '0', '0']
    return [Number(r), Number(g), Number(b), Number.parseFloat(a)]
  }
  fill('#000000', 0, 0, 2, 2)
  fill(text, 0, 0, 1, 1)
  const [r, g, b] = readPixels() as unknown as Channels
  return [r, g, b, 1]
}

let surface: CanvasRenderingContext2D | undefined

/** Two by two pixels, on which the browser shows what it makes of a colour text. */
function getSurface(): CanvasRenderingContext2D {
  if (!surface) {
    const canvas = document.createElement('canvas')
    canvas.width = 2
    canvas.height = 2
    surface = canvas.getContext('2d', { willReadFrequently: true })!
  }
  return surface
}

/** A text that names no colour leaves the pixels as they are. */
function fill(color: string, x: number, y: number, width: number, height: number): void {
  const context = getSurface()
  context.fillStyle = 'rgba(0,0,0,0)'
  context.fillStyle = color
  context.fillRect(x, y, width, height)
}

/** Red, green, blue and alpha of the top left pixel, then of the other three. */
const readPixels = () => getSurface().getImageData(0, 0, 2, 2).data

/** Whether the browser knows the text as a colour. */
export function validateColorString(text: string): boolean {
  // Nothing of a fully transparent colour would show on the surface.
  const alpha = rgbPattern.exec(text)?.[4]
  if (alpha !== undefined && alpha !== '0.' && Number.parseFloat(alpha) === 0) return true

  fill('#000000', 0, 0, 1, 2)
  fill('#ffffff', 1, 0, 1, 2)
  fill(text, 0, 1, 2, 1)
  const pixels = readPixels()
  return pixels.slice(0, 8).some((byte, index) => byte !== pixels[index + 8])
}

export const isHexColor = (text?: string | null): boolean => !!text?.startsWith('#')

export const convertToHexColor = (text: string): string => new Color(text).toHex()

/** The colour at a share of the way from one colour to another. */
export function lerpColor(from: Color, to: Color, t: number): Color {
  return new Color(lerp(from.r, to.r, t), lerp(from.g, to.g, t), lerp(from.b, to.b, t), lerp(from.a, to.a, t))
}
