import { app } from '../../core/app.ts'
import { asText, hasMembers, readRecord, readText } from '../../core/data.ts'
import { flagResolve, iconResolve } from '../../core/image_resolver.ts'
import { formatNumberForLocale, textResolve } from '../../core/localization.ts'
import { getRequestedFontEmSize } from '../../core/render/fonts.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { escapeHtml } from './escape.ts'

/** The one value that is markup by design; whoever builds it escapes the names in it. */
const MARKUP_VALUE = 'entitlementsHtml'

/** A tag or a text stands where the template can't have one. */
class TemplateError extends Error {}

/**
 * Turns a template of layout data into markup. A template is markup with tags such as `{{data.name}}`,
 * `{{locstr.::edit}}` or `{{list.items}}...{{/list}}`. What the tags insert is text: it can't bring markup of its own.
 */
export class HtmlTemplateApplier {
  private template = ''

  ApplyTemplateToHTML(html: string | null | undefined, data: unknown, tile: Tile): string {
    this.template = html ?? ''
    return this.ProcessLevel(cut(this.template), data, tile)
  }

  /** The markup of a template's pieces; the empty text when they are out of order. */
  ProcessLevel(pieces: readonly string[], data: unknown, tile: Tile): string {
    try {
      return this.CleanHtml(this.fill(pieces, data, tile))
    } catch (error) {
      if (!(error instanceof TemplateError)) throw error
      console.log(`ERROR:  HtmlTemplate renderer expected ${error.message}`)
      console.log(`HtmlIn = ${this.template}`)
      return ''
    }
  }

  /** A link would take the page away from the app. */
  CleanHtml(htmlIn: string): string {
    if (!htmlIn.includes('<a href')) return htmlIn
    return htmlIn.replaceAll('<a href', '<span href').replaceAll('</a>', '</span>')
  }

  /**
   * Looks a value up by the words of a tag: the first one is passed over, a second one in brackets is a format, the
   * others are the path. Numbers come in the locale's form unless the format keeps them; nothing and false give null.
   */
  ReplaceTagWithValue(tags: readonly string[], data: unknown): unknown {
    const hasFormat = data !== undefined && data !== null && !!tags[1]?.startsWith('[')
    const format = hasFormat ? tags[1] : undefined
    let value = data
    for (const word of tags.slice(hasFormat ? 2 : 1)) {
      if (value === undefined || value === null) break
      if (typeof value === 'object' && word in value) value = (value as Record<string, unknown>)[word]
      else if (word !== '@data') return null
    }
    if (value === undefined || value === null) return null
    if (format) return format === '[string]' ? String(value) : value
    if (typeof value === 'boolean') return value ? 'true' : null
    return isNumeric(value) ? formatNumberForLocale(value) : value
  }

  /** One text may stand between two tags. */
  private fill(pieces: readonly string[], data: unknown, tile: Tile): string {
    let output = ''
    let at = 0
    while (at < pieces.length) {
      if (pieces[at] !== '{{') {
        output += pieces[at++]
        expectPiece('{{', pieces[at])
      }
      const tag = pieces[at + 1]
      at += 2
      if (tag === undefined) break
      const words = tag.split('.')
      if (words[0] === 'list') {
        const end = endOfList(pieces, at + 1)
        const close = pieces.indexOf('}}', end)
        // Lists that are never closed show nothing.
        if (close < 0) break
        const body = pieces.slice(at + 1, end)
        for (const entry of listEntries(data, words[1])) output += this.ProcessLevel(body, entry, tile)
        at = close + 1
      } else {
        output += this.replaceTag(tag, words, data, tile)
        expectPiece('}}', pieces[at])
        at++
      }
    }
    return output
  }

  private replaceTag(tag: string, words: string[], data: unknown, tile: Tile): string {
    const [kind, name = ''] = words
    const sources: Record<string, unknown> = { data, context: app.controller.context, tile }
    const lookUp = (source: unknown, tags = words) => this.ReplaceTagWithValue(tags, source)
    // The source of a picture, or its own name.
    const namedValue = () => lookUp(Object.hasOwn(sources, name) ? sources[name] : name, words.slice(1))

    switch (kind) {
      case 'data':
      case 'context':
      case 'tile':
        return words.at(-1) === MARKUP_VALUE ? asText(lookUp(sources[kind])) : escapeHtml(asText(lookUp(sources[kind])))
      case 'controller':
        return escapeHtml(asText(lookUp(app.controller)))
      case 'locstr':
        return textResolve(name)
      case 'img':
        return escapeHtml(iconResolve(asText(namedValue())) ?? '')
      case 'flag':
        return escapeHtml(flagResolve(asText(namedValue())) ?? '')
      case 'fontEm':
        return String(getRequestedFontEmSize(tile, 1))
      case 'bodyFontEm':
        return String(getRequestedFontEmSize(tile, 1, 'body'))
      case 'headerFontEm':
        return String(getRequestedFontEmSize(tile, 2, 'header'))
      case 'touch': {
        const id = tile.GenerateUniqueChildId()
        tile.RegisterTouchElementDataById(id, { [name]: lookUp(data, words.slice(1)) })
        return `id=${id}`
      }
      case 'embed': {
        const template = name === 'data' || name === 'context' ? namedValue() : null
        return typeof template === 'string' ? this.ProcessLevel(cut(template), data, tile) : ''
      }
      default:
        console.log(`unknown tag${tag}`)
        return ''
    }
  }
}

/** Texts, tags and the braces around them, each a piece of its own. */
const cut = (template: string) => template.split(/(\{\{|\}\})/).filter((piece) => piece !== '')

/** The end of the template is no error: an open tag counts as closed. */
function expectPiece(expected: '{{' | '}}', found: string | undefined): void {
  if (found === undefined || found === expected) return
  throw new TemplateError(`${expected === '{{' ? 'open' : 'close'} tag, found ${found}`)
}

/** Where the closing tag of a list begins: the first one counts, since lists don't nest. */
function endOfList(pieces: readonly string[], start: number): number {
  let at = start
  while (at < pieces.length) {
    if (pieces[at] !== '{{') expectPiece('{{', pieces[++at])
    if (pieces[at + 1] === '/list') return at
    at = pieces.indexOf('}}', at + 2) + 1 || pieces.length
  }
  return pieces.length
}

function listEntries(data: unknown, name = ''): unknown[] {
  const list = readRecord(data)[name]
  return hasMembers(list) ? Object.values(list) : []
}

const isNumeric = (value: unknown): value is number | string =>
  typeof value === 'number'
    ? Number.isFinite(value)
    : typeof value === 'string' && value.trim() !== '' && Number.isFinite(Number(value))

/** An element with what a template of the tile's data comes to. */
export function fillTemplate(template: unknown, tile: Tile): HTMLElement {
  const block = document.createElement('div')
  block.innerHTML = new HtmlTemplateApplier().ApplyTemplateToHTML(readText(template), tile.data, tile)
  return block
}

/** Adds a template to the tile, filled. */
export function addBlock(tile: Tile, template: unknown): HTMLElement {
  const block = fillTemplate(template, tile)
  tile.element?.append(block)
  return block
}
