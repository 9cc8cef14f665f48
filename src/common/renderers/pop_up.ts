import { ClosePopup, type PopupData, ShowPopup } from '../../core/controls.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

/** Opens a layout as a pop-up over the screen. */
export class PopUp_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    this.ShowUIFeedback(tile).then(() => {
      const layoutName = this.getValue('popUpLayout')
      const data = tile.data['popupData'] as PopupData | undefined
      const controlStyle = this.getValue('controlStyle') as string | undefined
      if (layoutName) ShowPopup(tile, String(layoutName), touchController, { data }, controlStyle)
    })
  }

  override OnCancel(tile: Tile): void {
    ClosePopup(tile)
  }
}

/** The tiles that own the open pop-ups around a tile, the nearest first. */
function findParentedPopups(tile: Tile): Tile[] {
  const owners: Tile[] = []
  for (let at: Tile | null = tile.parentTile ?? tile; at; at = at.parentTile) if (at.cache['popup']) owners.push(at)
  return owners
}

/** Closes the pop-ups around a tapped tile whose data asks for it, the nearest first. */
export function closeParentedPopups(tile: Tile): void {
  if (tile.data['closePopup']) for (const owner of findParentedPopups(tile)) ClosePopup(owner)
}
