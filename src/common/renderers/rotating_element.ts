import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { type Tween, tween } from '../../platform/tween.ts'

/** Seconds. */
const FADE_TIME = 1

interface RotationData {
  /** The tiles that take turns. They belong to this one: the page knows nothing of them. */
  map?: Tile[]
  /** How long each stays fully shown, seconds. */
  rotateDelay?: number
}

/** Shows one of several tiles at a time. A tap leads wherever the one on show does. */
export class RotatingElement_Renderer extends TileRenderer {
  private items: readonly Tile[] = []
  private current: Tile | undefined
  private fade: Tween | undefined
  private timer: ReturnType<typeof setTimeout> | undefined

  override RenderHTML(tile: Tile): void {
    const { map: items = [] } = tile.data as RotationData
    for (const item of items) item.SetSize(tile.width, tile.height)
    // A tile that has been resolved again has new items. The old one on show stays until its time is over.
    for (const item of this.items) if (!items.includes(item) && item !== this.current) item.Destroy()
    this.items = items
    const first = items[Math.floor(Math.random() * items.length)]
    if (first && !this.current) this.fadeOut(tile, first)
  }

  private fadeOut(tile: Tile, item: Tile): void {
    this.current = item
    const element = item.EnsureElement()
    const onComplete = () => {
      const { items } = this
      element.remove()
      if (!items.includes(item)) item.Destroy()
      this.current = items[(items.indexOf(item) + 1) % items.length]
      if (this.current) this.fadeIn(tile, this.current)
    }
    this.fade = tween(element, { opacity: 0, duration: FADE_TIME, onComplete })
  }

  private fadeIn(tile: Tile, item: Tile): void {
    const { rotateDelay = 15 } = tile.data as RotationData
    const element = item.EnsureElement()
    element.style.opacity = '0'
    tile.element?.append(element)
    leadTo(tile, item)
    const onComplete = () => {
      this.timer = setTimeout(() => this.fadeOut(tile, item), rotateDelay * 1000)
    }
    this.fade = tween(element, { opacity: 1, duration: FADE_TIME, onComplete })
    item.Render()
  }

  override Destroy(): void {
    this.fade?.kill()
    clearTimeout(this.timer)
    for (const item of new Set([...this.items, this.current])) item?.Destroy()
  }
}

/** Gives the tile's own touch handler the way of the item on show. */
function leadTo({ data }: Tile, item: Tile): void {
  data['target'] = item.data['target'] ?? 'maincontent'
  for (const key of ['targetLayout', 'targetContext']) {
    if (key in item.data) data[key] = item.data[key]
    else delete data[key]
  }
}
