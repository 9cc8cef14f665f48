import { app } from '../../core/app.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import type { EventHandle } from '../../core/events.ts'
import { EventBinding, emit, type Group, join } from '../../core/groups.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { type AccordionData, partsOf, storedStateKey } from './accordion.ts'

/** A list that wants to know which of its items has opened; none when one has closed. */
interface ListRenderer {
  OnSelected?(selectedTile: Tile | null): void
}

/** Kept with the tile, since the items of a list can share one touch handler. */
interface Membership {
  accordionGroup?: Group | undefined
  groupListener?: EventHandle
}

const dataOf = (tile: Tile) => tile.data as AccordionData
const membershipOf = (tile: Tile) => tile.cache as Membership

/** Opens and closes a tile. The tap stays unhandled, also for what applets derive from this. */
export class Accordion_TouchHandler extends TouchHandler {
  override initializeTile(tile: Tile): void {
    const { accordionGroup, events } = dataOf(tile)
    const membership = membershipOf(tile)
    if (!accordionGroup || membership.accordionGroup) return
    membership.accordionGroup = join(accordionGroup, tile)
    membership.groupListener = membership.accordionGroup.onEvent('accordion', (event: { type: string; tile: Tile }) => {
      if (event.tile !== tile) dataOf(tile).expanded = false
    })
    if (!events) return
    const eventBinding = new EventBinding()
    eventBinding.configureEvents(events)
    dataOf(tile).eventBinding = eventBinding
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { disabled, disableBodyTouch } = dataOf(tile)
    const { touchElement } = touchController
    if (disabled || (disableBodyTouch && isInBody(tile, touchElement))) return
    const { bodyElement } = partsOf(tile)
    if (!bodyElement?.touchHandler || !bodyElement.element?.contains(touchElement)) {
      this.toggle(tile)
      return
    }
    // The body's own handler acts when its feedback has ended, and outside the page that never happens.
    this.ShowUIFeedback(bodyElement).then(() => {
      if (!tile.destroyed) this.toggle(tile)
    })
  }

  private toggle(tile: Tile): void {
    const { controller } = app
    const data = dataOf(tile)
    const expanding = !data.expanded
    const topBefore = topOf(tile)
    // Those of its group and of its list may close when this one opens.
    const openBefore = data.disableParentContainerRerender ? [] : openTilesIn(this.findCommonParent(tile))
    data.expanded = expanding
    const key = storedStateKey(tile)
    if (key) controller.UpdateContext({ [key]: expanding })
    const list = tile.parentTile?.renderer as ListRenderer | null | undefined
    list?.OnSelected?.(expanding ? tile : null)
    data.eventBinding?.emit(expanding ? 'open' : 'close')
    membershipOf(tile).accordionGroup?.emit({ type: 'accordion', expanding, tile })

    const changed = [tile, ...openBefore.filter((other) => other !== tile && !dataOf(other).expanded)]
    controller.redrawTiles(changed)
    for (const drawn of changed) drawn.placeAround()
    emit('global', { type: 'resize', tile, growing: expanding })
    // What the user has tapped stays under the finger, also when a long tile above it has closed.
    const page = tile.element?.closest('.scroll')
    if (page) page.scrollTop += topOf(tile) - topBefore
    // Composites that have moved into sight are drawn now.
    emit('scroll', { type: 'scroll' })
  }

  /** The part of the page that a toggle may change: it holds all accordions of the group, or else of the list. */
  findCommonParent(tile: Tile): Tile | null {
    const members = (membershipOf(tile).accordionGroup?.members ?? []) as Tile[]
    const others = members.filter((member) => member !== tile)
    if (!others.length) return tile.parentTile
    return others.reduce<Tile | null>((common, member) => this.findSharedParent(member, common), tile)
  }

  /** The nearest tile that holds both; it can be one of them. */
  findSharedParent(tileA: Tile, tileB: Tile | null): Tile | null {
    let shared = tileA === tileB ? tileA.parentTile : tileB
    while (shared && !tileA.isWithin(shared)) shared = shared.parentTile
    return shared
  }

  override Destroy(tile: Tile): void {
    const membership = membershipOf(tile)
    membership.groupListener?.off()
    membership.accordionGroup?.part(tile)
    membership.accordionGroup = undefined
  }
}

const topOf = (tile: Tile) => tile.element?.getBoundingClientRect().top ?? 0

/** A body can still show although its tile has been closed since: by a tap that draws only its own tile. */
const isOpen = (tile: Tile) => !!dataOf(tile).expanded || !!partsOf(tile).bodyElement?.element?.isConnected

const openTilesIn = (tile: Tile | null): Tile[] =>
  (tile?.container?.tileList ?? []).flatMap((child) => [...(isOpen(child) ? [child] : []), ...openTilesIn(child)])

/** What lies directly in the body's tile belongs to the accordion, like its header. */
const isInBody = (tile: Tile, element: HTMLElement | null) =>
  !!partsOf(tile).bodyElement?.element?.contains(element?.parentElement?.parentElement ?? null)
