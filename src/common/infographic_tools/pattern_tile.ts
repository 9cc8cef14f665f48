import { createCanvas } from './canvas.ts'
import { generateFillPatterns } from './hatch.ts'
import { compositeScaleFactor } from './scale_factor.ts'

/** A hatch on a canvas of its own. */
export interface PatternTile {
  readonly element: HTMLCanvasElement
  /** Paints it, also again after the canvas was cleared. */
  render(): void
}

/** By the settings that they were made with. */
const patterns = new Map<string, CanvasPattern | undefined>()
/** By address. */
const masks = new Map<string, HTMLImageElement>()

/**
 * Makes a hatch of that size, px. Settings that are missing, empty or 0 take their defaults.
 *
 * @param maskImage the address of a picture whose shape cuts out the hatch
 * @param strokeAngle degrees
 */
export function createTilePattern(
  width: number,
  height: number,
  maskImage?: string | null,
  fillColor?: string | null,
  strokeColor?: string | null,
  strokeAngle?: number | null,
  strokeWidth?: number | null,
  strokeSeparation?: number | null,
): PatternTile {
  const pattern = getPattern(
    fillColor || '#000000',
    strokeColor || '#1e1e1e',
    strokeWidth || 5,
    strokeAngle || 130,
    strokeSeparation || 7,
  )
  const mask = maskImage ? getMask(maskImage) : undefined
  const element = createCanvas(width * compositeScaleFactor, height * compositeScaleFactor, width, height)
  element.style.zIndex = '0'
  const ctx = element.getContext('2d')!
  const render = () => {
    ctx.save()
    ctx.fillStyle = pattern ?? ''
    ctx.fillRect(0, 0, element.width, element.height)
    if (mask?.naturalWidth) {
      ctx.globalCompositeOperation = 'destination-atop'
      ctx.drawImage(mask, 0, 0, element.width, element.height)
    }
    ctx.restore()
  }
  if (mask?.complete === false) mask.addEventListener('load', render, { once: true })
  else render()
  return { element, render }
}

const createCacheKey = (...settings: readonly (string | number)[]): string => settings.join('_')

function getPattern(
  fillColor: string,
  strokeColor: string,
  strokeWidth: number,
  strokeAngle: number,
  strokeSeparation: number,
): CanvasPattern | undefined {
  const key = createCacheKey(fillColor, strokeColor, strokeWidth, strokeAngle, strokeSeparation)
  if (!patterns.has(key)) {
    const [separation, lineWidth] = [strokeSeparation * compositeScaleFactor, strokeWidth * compositeScaleFactor]
    patterns.set(key, generateFillPatterns([fillColor], [strokeColor], strokeAngle, separation, lineWidth)[0])
  }
  return patterns.get(key)
}

function getMask(address: string): HTMLImageElement {
  let mask = masks.get(address)
  if (!mask) {
    mask = new Image()
    mask.src = address
    masks.set(address, mask)
  }
  return mask
}
