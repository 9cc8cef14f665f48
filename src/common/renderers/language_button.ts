/*
 * Draws a button for a language, a realm or a country, and on a tap switches the app to the
 * language in the tile's data. The renderer builds the flag and title once and keeps them in the
 * tile's cache. The handler waits for the feedback and then for the texts, sets the language, and
 * finally goes to the named layout or one step back.
 */
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { loadLanguage } from '../../core/locstr.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { RenderImgToElement, renderSingleLineTextDiv } from '../render_helper.ts'
import { type ChoiceFace, languageFace, realmFace } from './choice_faces.ts'
import { ChoiceHandler } from './choice_handler.ts'

interface ChoiceData {
  styleClass?: string
  languageCode?: string
  /** Marks the current language: it takes the place of `styleClass`. */
  litClass?: string
  isRealm?: boolean
  realm?: string
  isCountry?: boolean
  countryCode?: string
  showFlag?: boolean
}

/** Shares of the width when there is a flag: it begins at a quarter, and all titles on one line right of it. */
const FLAG_SHARE = 0.2
const TITLE_SHARE = 0.5

/** A language, a realm or a country to choose. */
export class LanguageButton_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { element, cache } = tile
    if (!element) return
    // The title is cached last, so its presence means that the button is complete. Later calls set
    // the height alone.
    if (!cache['titleDiv']) this.build(tile, element)
    element.style.height = `${tile.height ?? 0}px`
  }

  private build(tile: Tile, element: HTMLElement): void {
    const data = tile.data as ChoiceData
    const { title, picture } = faceOf(data)
    // Realms and countries are left out, so their titles keep `styleClass`.
    const isCurrent = !data.isCountry && !data.isRealm && data.languageCode === app.controller.language
    const height = tile.height ?? 0
    let width = tile.width ?? 0
    if (data.showFlag) {
      const flag = document.createElement('img')
      Object.assign(flag.style, { position: 'relative', left: '25%', top: `${Math.floor(0.2 * height)}px` })
      RenderImgToElement(flag, picture ? { image: picture } : {}, FLAG_SHARE * width, Math.floor(0.6 * height))
      element.append(flag)
      tile.cache['imgElem'] = flag
      // On a tile 200 px wide the flag covers 50 to 90 px and the title gets the right half, from
      // 100 px.
      width *= TITLE_SHARE
    }
    const titleDiv = renderSingleLineTextDiv(title, {
      width,
      height,
      pos: { top: height / 60, right: 0 },
      textAlign: data.showFlag ? 'left' : 'center',
      borderSize: 0,
      styleClass: (isCurrent && data.litClass) || data.styleClass,
      tile,
    })
    element.append(titleDiv)
    tile.cache['titleDiv'] = titleDiv
  }
}

function faceOf({ isCountry, countryCode, isRealm, realm, languageCode = '' }: ChoiceData): ChoiceFace {
  // The country is checked first, so a record marked as both country and realm counts as a
  // country.
  if (isCountry) return { title: textResolve(`::Label_Country_${countryCode}`), picture: null }
  return isRealm ? realmFace(realm) : languageFace(languageCode)
}

export class LanguageButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    this.ShowUIFeedback(tile, touchController.touchElement).then(async () => {
      const { languageCode = '' } = tile.data as ChoiceData
      // Remembered before the wait, to be compared with the entry after it.
      const { curNavEntry } = app.controller
      await loadLanguage(languageCode)
      // Whoever has gone back meanwhile would be taken back once more, maybe out of the app.
      if (app.controller.curNavEntry !== curNavEntry) return
      // Set before the move, so that the next page is drawn in the new language.
      app.controller.SetLanguage(languageCode)
      const targetLayout = this.getValue('targetLayout')
      // Anything but exactly `true` leaves the history as it is.
      const addToHistory = this.getValue('addPageToNavHistory') === true
      if (targetLayout) {
        app.controller.transition(String(this.getValue('target')), String(targetLayout), null, addToHistory)
      } else {
        app.controller.handleBackButton()
      }
    })
  }
}
