/*
 * Draws one clan invitation as a row and handles the taps on it. The renderer registers a data
 * object for the tick box and another for the join button. The touch handler gets the object of
 * the touched element back and flips the tick, asks for confirmation or leaves the tap to the
 * accordion. The ticks are kept under INVITATIONS, outside both classes, so a row that is drawn
 * anew finds its tick again. Joining takes two steps: OnTap only asks, and OnPopupOkay sends the
 * acceptance and follows the operation that the server starts.
 */
import { Accordion_TouchHandler } from '../../common/common_renderers.ts'
import {
  fillTemplate,
  fontEmToPx,
  removeAllChildElements,
  renderSingleLineTextDiv,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import type { PopupAnswers } from '../../core/controls.ts'
import { TileRenderer, type TouchResult } from '../../core/elementBase.ts'
import { emit } from '../../core/groups.ts'
import { textResolve } from '../../core/localization.ts'
import { RenderImgToElement } from '../../core/render/picture.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { onClanAnalyticsOperation } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { confirmClanChange, followClanChange, submitClanChange } from './clan_change.ts'
import { INVITATIONS, tick, ticksOf } from './clan_ticks.ts'

interface InvitationRow {
  inviteId: number
  clanName?: string
  clanTag?: string
  /** The tag stands in the place of the name. */
  showClanTagInHeader?: boolean
  /** What the row shows when it is open. */
  listItemExpandedHTMLTemplate?: string
  /**
   * Size of the title and the button. Without it fontEm counts, and without that 1.5.
   */
  headerFontEm?: number
  fontEm?: number
  action?: 'join'
  expanded?: boolean
  /**
   * Picks the background by odd or even. A row without it keeps its style class as it is.
   */
  sequence_no?: number
}

/** Of a part of the row. */
interface TouchData {
  /** The invitation's id. */
  selectToggle?: number
  actionButton?: number
  action?: string
}

const rowOf = (tile: Tile) => tile.data as unknown as InvitationRow

/** px */
const BUTTON_MARGIN = 10
const DETAILS_MARGIN = 15

/** An invitation that the player has got: a box to tick, the clan and a button to join it, and more when it is open. */
export class ClanInvitation_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { inviteId, clanName, clanTag, showClanTagInHeader, expanded, sequence_no } = rowOf(tile)
    const { parentTile, cache } = tile
    // The parent's childWidth goes before its width. With neither, the width is 0, and so are the
    // title's and the button's, which are shares of it.
    const width = Number(parentTile?.cache['childWidth'] ?? parentTile?.width ?? 0)
    const element = tile.EnsureElement()
    removeAllChildElements(element)
    // OnTap ignores a tile without this mark, so a row takes no taps before its first render.
    cache['expandable'] = true
    // A clan that is gone has neither.
    const title = showClanTagInHeader && clanTag ? `[${clanTag}]` : clanName
    element.append(this.CreateTitleDiv(width, tile, expanded ? 'color6' : 'color2', inviteId, title || '--'))
    if (expanded) element.append(createDetails(width, tile))

    // Kept from the first render only. Taken anew each time, it could already hold a background
    // class, and the classes would pile up.
    cache['ownStyleClass'] ??= tile.styleClass ?? ''
    if (sequence_no === undefined) return
    // Number 3 leaves a remainder of 1 and gets the odd background; 0 and 4 get the even one.
    const background = sequence_no % 2 ? 'alternatingBackgroundOdd' : 'alternatingBackgroundEven'
    tile.SetStyleClass(`${cache['ownStyleClass']} ${background}`.trim(), true)
    element.className = tile.MakeClassString()
  }

  CreateTitleDiv(width: number, tile: Tile, colorClass: string, invitationId: number, title: string): HTMLElement {
    const { headerFontEm, fontEm = 1.5, action } = rowOf(tile)
    const em = headerFontEm ?? fontEm
    // With the default of 1.5 em the bar is 2.25 * 1.5 = 3.375 em high, and the toggle is a square
    // of that side around a picture of 2 em.
    const height = fontEmToPx(2.25 * em)
    const bar = document.createElement('div')
    Object.assign(bar.style, { position: 'relative', width: `${width}px`, height: `${height}px` })

    const size = fontEmToPx(em + 0.5)
    const toggle = document.createElement('div')
    toggle.id = `claninvitationtoggle_${invitationId}`
    Object.assign(toggle.style, { position: 'absolute', left: '0px', width: `${height}px`, height: `${height}px` })
    Object.assign(toggle.style, { display: 'flex', alignItems: 'center', justifyContent: 'center' })
    const picture = document.createElement('img')
    const litState = ticksOf(INVITATIONS)[invitationId] ? 1 : 0
    RenderImgToElement(picture, { img: 'gen_radiobutton', haslit: true, litState }, size, size)
    toggle.append(picture)
    tile.RegisterTouchElementData(toggle, { selectToggle: invitationId })

    const text = renderSingleLineTextDiv(title, {
      width: Math.floor(0.6 * width),
      height,
      styleClass: `font1 ${colorClass}`,
      textAlign: 'left',
      fontEm: em,
      pos: { left: fontEmToPx(2 * em) },
    })
    bar.append(toggle, text)
    // Without an action there is no button, so a tap on the row can only tick it or open and close
    // it.
    if (!action) return bar

    // At a width of 400 the title gets 240 px and the button 100 px, 10 px from the right edge.
    // Its height of 0.7 with 0.15 above leaves 0.15 below, which centres it in the bar.
    const button = renderSingleLineTextDiv(textResolve('::button_join'), {
      width: Math.floor(0.25 * width),
      height: 0.7 * height,
      styleClass: 'font1 color6 border1',
      borderSize: 1,
      padding: { horz: 6 },
      fontEm: em,
      pos: { right: BUTTON_MARGIN, top: 0.15 * height },
    })
    button.id = `claninvitationjoin_${invitationId}`
    tile.RegisterTouchElementData(button, { actionButton: invitationId, action })
    bar.append(button)
    return bar
  }
}

function createDetails(width: number, tile: Tile): HTMLElement {
  // The padding comes on top of the width in the default box model: for a row of 400 px the
  // content gets 370, and 15 on either side make 400 again.
  const details = fillTemplate(rowOf(tile).listItemExpandedHTMLTemplate, tile)
  details.style.width = `${width - 2 * DETAILS_MARGIN}px`
  details.style.padding = `0px ${DETAILS_MARGIN}px ${DETAILS_MARGIN}px`
  return details
}

/** Ticks a received invitation, accepts it or shows more of it. */
export class ClanInvitation_TouchHandler extends Accordion_TouchHandler implements PopupAnswers {
  override OnTap(tile: Tile, offX: number, offY: number, touchController: TouchController): TouchResult {
    if (!tile.cache['expandable']) return
    const touched = tile.GetTouchElementData(touchController.touchElement) as TouchData | null
    // Compared with undefined and not tested for truth, so that an id of 0 would count as well. A
    // tap beside both parts finds neither property and goes to the accordion.
    if (touched?.selectToggle !== undefined) {
      this.tick(tile, touched.selectToggle)
    } else if (touched?.actionButton !== undefined) {
      // The list may have other rows before the player answers.
      return confirmClanChange(this, tile.parentTile!, touchController, 'acceptinvite')
    } else {
      super.OnTap(tile, offX, offY, touchController)
    }
  }

  /** Only the row and the button that acts on the ticked ones show it. */
  private tick(tile: Tile, invitationId: number): void {
    // Worked out before the state changes. An id without an entry counts as not ticked, so its
    // first tap gives true.
    const checked = !ticksOf(INVITATIONS)[invitationId]
    // This calls the imported function, not the method around it, which would need `this`.
    tick(INVITATIONS, invitationId, checked, tile)
    // The event carries the new state but not the invitation's id.
    emit(INVITATIONS, { type: 'checkbox', checked })
  }

  /**
   * The tile is the row's parent, as OnTap gave it to the confirmation. The invitation's id
   * therefore comes from the handler and not from this tile's data. Following the operation passes
   * an empty INVITATIONS record along as context.
   */
  OnPopupOkay(list: Tile): void {
    onClanAnalyticsOperation('accept_invitation')
    const { access_token } = app.controller
    submitClanChange(
      this,
      list,
      () => getPapi().clans.joininviteedit.promise(access_token, this.getDataValue('inviteId'), 'accepted'),
      ({ operation_id }) =>
        followClanChange(
          list,
          { type: 'clans_join', operation_id },
          { context: { [INVITATIONS]: {} }, clearsHistory: true, addPageToNavHistory: true },
        ),
      { action: 'accept_invitation_failed' },
    )
  }
}
