/*
 * Shows a tile's value on a row of digit wheels. The first render builds the counter at 0, and
 * each render, the first included, hands it the value to show.
 */
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { createDigitCounter, type DigitCounter } from '../../platform/digit_counter.ts'

const DIGITS = 10

/** A digit's height when its wheel is 1 px wide. */
const DIGIT_HEIGHT = 65 / 58

/** Rolls the digits of a counter to the tile's value. */
export class OdometerInfographic_Renderer extends TileRenderer {
  private counter: DigitCounter | undefined

  override RenderHTML(tile: Tile): void {
    this.counter ??= createCounter(tile)
    // A value that is missing or is no number shows as 0.
    this.counter.show(Number(tile.data['value']) || 0)
  }
}

function createCounter(tile: Tile): DigitCounter {
  const outer = document.createElement('div')
  const inner = document.createElement('div')
  const content = document.createElement('div')
  outer.className = 'horizontal'
  inner.className = 'vertical'
  outer.append(inner)
  inner.append(content)
  tile.EnsureElement().append(outer)
  tile.cache['odometerElement'] = outer

  // Rounded down twice: a tile 300 px wide has 30 px for each wheel, and 30 * 65 / 58 = 33.6 gives
  // 33. A lower tile limits the letters to its own height.
  const digitHeight = Math.floor(DIGIT_HEIGHT * Math.floor((tile.width ?? 0) / DIGITS))
  content.style.fontSize = `${Math.min(tile.ContentHeight() ?? digitHeight, digitHeight)}px`
  return createDigitCounter(content, { value: 0, minDigits: DIGITS, fill: '-' })
}
