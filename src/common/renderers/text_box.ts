import { app } from '../../core/app.ts'
import { getObjectValue, setObjectValue } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { type Group, join, joinAndListen } from '../../core/groups.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { MAGNIFIER } from '../data_resolvers/search_text.ts'
import { RenderImgToElement } from '../render_helper.ts'
import { navigate } from './button.ts'
import { createTextInput, type InputData, type TextInput } from './text_input.ts'

interface TextBoxData extends InputData {
  /** Dotted address in the global context that receives the text. */
  updateContext?: string
  /** Shown in place of an empty text. */
  defaultText?: string
  /** px */
  boxFontSize?: number
  /** The font's share of the tile's height; wins over `boxFontSize`. */
  fontScale?: number
  /** px at each side */
  boxPadding?: number
  button?: SearchButton

  /** Channels that hear of each change: how many characters are left, and the text itself. */
  textLengthGroup?: string
  lengthLabel?: string
  valueGroup?: string

  // Boxes of the type "search", where only what the user submits counts
  minLength?: number
  /** Each change submits. */
  updateOnChange?: boolean
  /** Shown anew after a search, in place of the whole app. */
  refreshContainer?: { target: string; targetLayout: string }
}

interface SearchButton {
  img?: string
  imgPadding?: number
  alignLeft?: boolean
  backgroundColor?: string
  marginTop?: number
}

/** Cuts a text down to what is allowed, or gives null when all of it is. */
type Validation = (text: string) => string | null

type BoxListener = [evt: keyof HTMLElementEventMap, func: EventListener]

/** Left and right of the box, px. */
const MARGIN = 10

const dataOf = (tile: Tile) => tile.data as TextBoxData

/** A text input that keeps a value of the global context and tells other tiles what is typed. */
export class TextBox_Renderer extends TileRenderer {
  private lengthGroup: Group | undefined
  private valueGroup: Group | undefined
  private box: TextInput | undefined
  private listeners: BoxListener[] = []

  override RenderHTML(tile: Tile): void {
    if (!tile.cache['textarea']) this.createTextArea(tile, tile.width ?? 0, tile.ContentHeight() ?? 0)
  }

  override Destroy(): void {
    this.lengthGroup?.part(this)
    this.valueGroup?.part(this)
    this.removeListener()
    this.box = undefined
  }

  private createTextArea(tile: Tile, width: number, height: number): void {
    const data = dataOf(tile)
    const { updateContext, defaultText, button, textLengthGroup, lengthLabel, valueGroup } = data
    if (textLengthGroup && lengthLabel) this.lengthGroup = join(textLengthGroup, this)
    if (valueGroup) this.valueGroup = join(valueGroup, this)

    const place = placeBox(data, width, height)
    const box = createTextInput(data, place.height, place.fontPx)
    this.box = box
    Object.assign(box.style, { position: 'absolute', top: '0px', left: `${place.left}px`, width: `${place.width}px` })
    const emptyText = defaultText ? textResolve(defaultText) : MAGNIFIER
    box.value = String((updateContext && this.getValue(updateContext)) || this.getValue('value') || emptyText)
    this.showWhenEmpty(box, emptyText, !!defaultText)

    if (button) {
      const element = createSearchButton(button, place.height, place.buttonLeft)
      tile.element?.append(element)
      element.addEventListener('touchstart', () => {
        const isEmpty = box.value === emptyText && document.activeElement !== box
        this.search(tile, box, isEmpty ? '' : box.value)
      })
    }
    if (updateContext || this.valueGroup || this.lengthGroup) {
      if (data.textType === 'search') this.listenForSearch(tile, box)
      else this.listenForInput(tile, box)
    }
    tile.element?.append(box)
    tile.cache['textarea'] = box
  }

  /** Listens to an event of the box until the tile goes. */
  addListener<E extends keyof HTMLElementEventMap>(evt: E, func: (event: HTMLElementEventMap[E]) => void): void {
    const listener: BoxListener = [evt, func as EventListener]
    if (this.listeners.some(([name, known]) => name === evt && known === func)) return
    this.listeners.push(listener)
    this.box?.addEventListener(...listener, { passive: false })
  }

  /** Without a function all listeners of the event end, without an event all that there are. */
  removeListener(evt?: keyof HTMLElementEventMap, func?: unknown): void {
    const isMeant = ([name, known]: BoxListener) => (!evt || name === evt) && (!func || known === func)
    for (const listener of this.listeners.filter(isMeant)) this.box?.removeEventListener(...listener)
    this.listeners = this.listeners.filter((listener) => !isMeant(listener))
  }

  /** @param isHint the text goes when the user begins to type; a mere sign stays */
  private showWhenEmpty(box: TextInput, text: string, isHint: boolean): void {
    this.addListener('focus', () => {
      if (isHint && box.value === text) box.value = ''
    })
    this.addListener('blur', () => {
      box.value ||= text
    })
    this.addListener('touchmove', (event) => {
      // The page would scroll away below the finger that marks text.
      if (document.activeElement === box) event.preventDefault()
    })
  }

  // Boxes that report every change

  private listenForInput(tile: Tile, box: TextInput): void {
    const { updateContext } = dataOf(tile)
    const validation = this.getValidationFunc(dataOf(tile))
    let handled: string | undefined
    this.addListener('input', () => {
      if (box.value === handled) return
      handled = this.validate(tile, box, validation)
      if (updateContext) {
        const { context } = app.controller
        setObjectValue(context, updateContext, handled)
        app.controller.UpdateContext(context, false, tile.parentTile)
      }
      this.announce(tile, handled)
    })
  }

  getValidationFunc({ validation }: TextBoxData): Validation | undefined {
    const { regex, characters } = validation ?? {}
    if (regex) {
      const pattern = new RegExp(regex, 'g')
      return changesOf((text) => text.match(pattern)?.join('') ?? '')
    }
    if (!characters) return undefined
    return changesOf((text) => [...text].filter((character) => characters.includes(character)).join(''))
  }

  /** The text as it counts; the box shows it too where the validation has changed it, and the cursor stays. */
  private validate(tile: Tile, box: TextInput, validation?: Validation): string {
    const { max } = dataOf(tile)
    const { value, selectionEnd } = box
    const corrected = validation?.(value)
    if (typeof corrected !== 'string') return value.slice(0, max)
    const beforeCursor = value.slice(0, selectionEnd!)
    const cursor = (validation?.(beforeCursor) ?? beforeCursor).length
    box.value = corrected.slice(0, max)
    box.setSelectionRange(cursor, cursor)
    return box.value
  }

  private announce(tile: Tile, text: string): void {
    const { max = 0, lengthLabel, valueGroup } = dataOf(tile)
    this.lengthGroup?.emit({ type: 'textLength', text: `${max - text.length} ${textResolve(lengthLabel)}` })
    this.valueGroup?.emit({ type: 'value', value: text, name: valueGroup })
  }

  // Search boxes

  private listenForSearch(tile: Tile, box: TextInput): void {
    box.enterKeyHint = 'search'
    // Comes also while a phone still composes the last word, but not with an Enter that only ends a word.
    this.addListener('keypress', ({ key }) => {
      if (key === 'Enter') this.search(tile, box, box.value)
    })
    if (dataOf(tile).updateOnChange) {
      // No key is released when a text is pasted, spoken or taken from the keyboard's suggestions.
      for (const event of ['input', 'keyup'] as const) this.addListener(event, () => this.write(tile, box.value))
    }
  }

  private search(tile: Tile, box: TextInput, text: string): void {
    this.write(tile, text, () => box.blur())
  }

  private write(tile: Tile, typed: string, beforeUpdate?: () => void): void {
    const { updateContext, max, minLength = 0, updateOnChange } = dataOf(tile)
    // The last word that a phone composes may be longer than the box allows.
    const text = typed.slice(0, max)
    if (text.length < minLength) return
    const { context } = app.controller
    // What is found for it is already there, or on its way.
    const isSearched = updateOnChange && getObjectValue(context, updateContext) === text
    setObjectValue(context, updateContext, text)
    beforeUpdate?.()
    if (!isSearched) this.onChange(tile, context)
  }

  /** Shows what a search has changed. */
  onChange(tile: Tile, updateContext: DataRecord): void {
    const { refreshContainer } = dataOf(tile)
    // Back finds the search again.
    const navigation = { targetContext: updateContext, addPageToNavHistory: false, updateCurrNavContext: true }
    if (refreshContainer) navigate({ ...refreshContainer, ...navigation })
    else app.controller.UpdateContext(updateContext, true, tile.parentTile)
  }
}

function changesOf(correct: (text: string) => string): Validation {
  return (text) => {
    const corrected = correct(text)
    return corrected === text ? null : corrected
  }
}

/** The box and the square button beside it, px. */
function placeBox({ button, boxPadding = 0, boxFontSize = 15, fontScale }: TextBoxData, width: number, height: number) {
  const boxHeight = Math.floor(0.99 * height)
  const room = Math.min(Math.floor(0.99 * width) - 2 * boxPadding, width - 2 * MARGIN)
  const boxWidth = button ? room - boxHeight - boxPadding : room
  return {
    width: boxWidth,
    height: boxHeight,
    left: button?.alignLeft ? 2 * boxPadding + boxHeight : MARGIN,
    buttonLeft: button?.alignLeft ? boxPadding : boxWidth + Math.max(2 * boxPadding, MARGIN),
    fontPx: fontScale ? Math.floor(0.95 * height * fontScale) : boxFontSize,
  }
}

function createSearchButton(data: SearchButton, size: number, left: number): HTMLElement {
  const { img, imgPadding = 0, backgroundColor = '', marginTop } = data
  const button = document.createElement('div')
  const place = { position: 'absolute', top: '0px', left: `${left}px`, width: `${size}px`, height: `${size}px` }
  Object.assign(button.style, place, { backgroundColor, marginTop: marginTop ? `${marginTop}px` : '' })
  const icon = document.createElement('img')
  const iconSize = size - imgPadding
  const offset = `${Math.floor((size - iconSize) / 2)}px`
  Object.assign(icon.style, { position: 'relative', left: offset, top: offset })
  button.append(icon)
  RenderImgToElement(icon, img ? { img } : {}, iconSize, iconSize)
  return button
}

/** Shows in the tile's text how many characters a text box has left. */
export class TextBoxLengthController_TouchHandler extends TouchHandler {
  private leaveGroup: (() => void) | undefined

  override initializeTile(tile: Tile): void {
    const channel = tile.data['textLengthGroup']
    if (typeof channel !== 'string') return
    this.leaveGroup ??= joinAndListen(channel, this, 'textLength', ({ text }: { text: string }) => {
      tile.data['text'] = text
      tile.Render()
    })
  }

  override Destroy(): void {
    this.leaveGroup?.()
  }
}
