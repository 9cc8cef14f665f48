/** The parts of the login screen. A tile each holds one of them, or a single tile holds them all. Sizes are px. */

import { app } from '../../core/app.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { RenderImgToElement } from '../render_helper.ts'

/** Padding and border of the guest button at each side. */
const GUEST_PADDING = 5
const GUEST_FRAME = GUEST_PADDING + 2

/** The game's logo: its width divided by its height. */
export const LOGO_ASPECT = 1.9

const isBigDisplay = (tile: Tile): boolean => !!tile.data['bigDisplay'] || (tile.width ?? 0) > 500

export const logoWidthOf = (tile: Tile): number => Math.floor((isBigDisplay(tile) ? 0.6 : 0.7) * (tile.width ?? 0))

/** The space above a button. */
export const buttonSpacing = (tile: Tile): number => Math.floor((tile.height ?? 0) / 30)

/** The width of the column that the buttons stand in: that share of the tile's, or less on wide tiles. */
export const columnWidthOf = (tile: Tile, share: number): number =>
  Math.floor((isBigDisplay(tile) ? 0.45 : share) * (tile.width ?? 0))

/** The column, in the middle of the tile. */
export function createColumn(tile: Tile, width: number): HTMLElement {
  const column = document.createElement('div')
  const left = Math.floor(((tile.width ?? 0) - width) / 2)
  Object.assign(column.style, { position: 'absolute', width: `${width}px`, left: `${left}px` })
  return column
}

/** What the smaller buttons take of a column: they stop growing on wide ones. */
export function smallButtonSizes(columnWidth: number) {
  const half = Math.floor(columnWidth / 2)
  const isWide = half > 200
  const width = isWide ? Math.max(200, Math.floor(columnWidth / 4)) : half
  const left = isWide ? Math.floor((columnWidth - width) / 2) : Math.floor(columnWidth / 4)
  return {
    language: { width, height: Math.floor(width / 2), left },
    guest: {
      width: Math.floor((isWide ? 0.6 : 0.8) * columnWidth),
      left: Math.floor((isWide ? 0.2 : 0.1) * columnWidth) - GUEST_FRAME,
    },
  }
}

interface ProviderButton {
  providerId: string
  /** The logo's name. */
  img?: string | undefined
  width: number
  fontEm: number
  /** A strip below the logo. */
  caption?: { text: string; styleClass?: string | undefined; top: number } | undefined
}

export function createProviderButton({ providerId, img, width, fontEm, caption }: ProviderButton): HTMLElement {
  const button = document.createElement('div')
  button.id = `loginbutton_${providerId}`
  button.className = 'loginbutton font1'
  Object.assign(button.style, { fontSize: `${fontEm}em`, position: 'relative' })
  const logo = document.createElement('img')
  logo.src = app.controller.imageResolver.logoResolveName(img)
  Object.assign(logo.style, { display: 'block', width: `${width}px` })
  button.append(logo)
  if (caption) {
    const strip = document.createElement('div')
    strip.className = caption.styleClass ?? ''
    strip.style.marginTop = `${caption.top}px`
    strip.textContent = caption.text
    button.append(strip)
  }
  return button
}

interface GuestButton {
  styleClass?: string | undefined
  fontEm: number
  width: number
  left: number
  top: number
}

/** The button's only child is its label. */
export function createGuestButton({ styleClass, fontEm, width, left, top }: GuestButton): HTMLElement {
  const button = document.createElement('div')
  button.id = 'guestlogin'
  button.className = styleClass || 'guestloginbutton font1'
  Object.assign(button.style, {
    fontSize: `${fontEm}em`,
    width: `${width}px`,
    padding: `${GUEST_PADDING}px`,
    marginTop: `${top}px`,
    marginLeft: `${left}px`,
  })
  const label = document.createElement('p')
  label.style.margin = '0'
  label.textContent = textResolve('::button_label_continue_as_guest').toUpperCase()
  button.append(label)
  return button
}

interface LanguageButton {
  id: string
  styleClass: string
  width: number
  height: number
  left: number
  top: number
}

export function createLanguageButton({ id, styleClass, width, height, left, top }: LanguageButton): HTMLElement {
  const button = document.createElement('div')
  button.id = id
  button.className = styleClass
  Object.assign(button.style, {
    position: 'relative',
    width: `${width}px`,
    height: `${height}px`,
    padding: '5px 0',
    marginTop: `${top}px`,
    marginLeft: `${left}px`,
  })
  return button
}

/** Puts a flag or an emblem at the button's left edge. */
export function addPicture(button: HTMLElement, path: string | null, width: number, height: number): void {
  const picture = document.createElement('img')
  Object.assign(picture.style, { position: 'absolute', left: '0px' })
  button.append(picture)
  RenderImgToElement(picture, path ? { image: path } : {}, width, height)
}
