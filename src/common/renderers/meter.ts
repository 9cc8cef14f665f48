/*
 * Builds a dial once for a tile and swings a needle from the left end to the share that the value
 * has of the scale. The first render only starts loading the picture; needle and swing follow when
 * that has loaded. Later renders find the container in the tile's cache and start a new swing from
 * 0. Destroying the tile stops the swing and keeps a late picture from starting one.
 */
import { DoTween } from '../../core/apptools.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { ImageLoadListener, iconResolveName } from '../../core/image_resolver.ts'
import { clamp, lerp, RAD2DEG } from '../../core/mathtools.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Tween } from '../../platform/tween.ts'

interface MeterData {
  value?: number | string
  /** Where the scale ends; 1 by default. */
  maxValue?: number
}

/** The dial's picture, px; the needle's places below are those of this picture. */
const DIAL = { width: 256, height: 89 }

/** Shows a value on a speedometer. */
export class MeterInfographic_Renderer extends TileRenderer {
  private needle: HTMLElement | undefined
  private tween: Tween | undefined
  private destroyed = false

  override RenderHTML(tile: Tile): void {
    if (tile.cache['meterInfographic']) {
      this.swing(tile)
      return
    }
    const dial = document.createElement('img')
    const container = document.createElement('div')
    tile.cache['meterInfographic'] = container
    tile.EnsureElement().append(container)
    new ImageLoadListener(dial, () => {
      if (this.destroyed) return
      this.createInfographic(tile, container, dial)
      this.swing(tile)
    })
    // Set after the listener is in place, so that no load is missed.
    dial.src = iconResolveName('gen_infographic_speedometer') ?? ''
  }

  private createInfographic(tile: Tile, container: HTMLElement, dial: HTMLImageElement): void {
    const width = tile.width ?? 0
    const height = tile.ContentHeight() ?? 0
    // The smaller ratio keeps the whole dial inside the tile: 512 x 89 px gives min(2, 1) = 1, and
    // `left` becomes (512 - 256) / 2 = 128.
    const scale = Math.min(width / DIAL.width, height / DIAL.height)
    Object.assign(container.style, {
      position: 'relative',
      height: '100%',
      left: `${(width - DIAL.width * scale) / 2}px`,
      top: `${(height - DIAL.height * scale) / 2}px`,
      transformOrigin: 'top left',
      transform: `scale(${scale})`,
    })
    const needle = document.createElement('div')
    Object.assign(needle.style, { position: 'absolute', width: '3px', height: '23px', background: '#ffffff' })
    Object.assign(dial.style, { position: 'absolute', width: `${DIAL.width}px`, height: `${DIAL.height}px` })
    container.append(dial, needle)
    this.needle = needle
    this.updateAnimation(0)
  }

  /** A high value takes the needle longer. */
  private swing(tile: Tile): void {
    const data = tile.data as MeterData
    const value = Number(data.value) || 0
    // A value beyond the scale stops at its end: 50 of 40 gives 1, 30 of 40 gives 0.75.
    const share = Math.min(1, value / (data.maxValue || 1))
    const easeOut = (progress: number) => 1 - (1 - progress) ** 4
    // Two tweens at once would both move the one needle.
    this.stopTween()
    this.tween = DoTween(clamp(1.5 * value, 0.5, 2), 0, share, easeOut, (pct) => this.updateAnimation(pct))
  }

  private stopTween(): void {
    this.tween?.kill()
  }

  /** The needle rides along an arc and leans with it. */
  private updateAnimation(pct: number): void {
    // A render before the picture has loaded gets here without a needle; the swing after loading
    // reads the data anew. At 0 the needle is at left 9, top 52, turned by -25.7 degrees; at 0.5
    // it is at 125 and 22, upright.
    if (!this.needle) return
    Object.assign(this.needle.style, {
      left: `${9 + 232 * pct}px`,
      top: `${52 - 30 * Math.sin(Math.PI * pct)}px`,
      transform: `rotate(${lerp(-Math.PI / 7, Math.PI / 7, pct) * RAD2DEG}deg)`,
    })
  }

  override Destroy(tile: Tile): void {
    this.destroyed = true
    this.stopTween()
    const container = tile.cache['meterInfographic']
    if (container instanceof HTMLElement) container.remove()
    delete tile.cache['meterInfographic']
  }
}
