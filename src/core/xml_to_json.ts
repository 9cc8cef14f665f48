import type { DataRecord } from './data.ts'

type Sanitizer = (markup: string) => unknown

/**
 * Turns XML into records: an element's children become members by their tag names. Those that repeat become a list of
 * records. A leaf that repeats loses its text there.
 */
export class XMLtoJSONConverter {
  /** Keep a leaf's attributes under its name with "_Attributes" behind it. */
  parseAttributes = false
  trim = true
  readonly sanitizers = new Map<string, Sanitizer>()

  /** The function gets the markup inside each leaf of that name and gives its value. */
  setFieldSanitizer(tagName: string, sanitizer: Sanitizer): void {
    this.sanitizers.set(tagName, sanitizer)
  }

  /** Throws for a text that is no XML. */
  convert(xml: Document | string): DataRecord {
    const document = typeof xml === 'string' ? new DOMParser().parseFromString(xml, 'text/xml') : xml
    const problem = document.querySelector('parsererror')
    if (problem) throw new Error(`The document is no XML: ${problem.textContent}`)
    return this.convertChildren(document)
  }

  private convertChildren(parent: ParentNode): DataRecord {
    const result: DataRecord = {}
    const children = [...parent.children]
    for (const element of children) {
      const { tagName } = element
      if (Object.hasOwn(result, tagName)) continue
      const alike = children.filter((child) => child.tagName === tagName)
      if (alike.length > 1) result[tagName] = alike.map((child) => this.convertChildren(child))
      else if (element.childElementCount) result[tagName] = this.convertChildren(element)
      else this.convertLeaf(element, result)
    }
    return result
  }

  private convertLeaf(element: Element, result: DataRecord): void {
    const { tagName, attributes, textContent } = element
    const sanitizer = this.sanitizers.get(tagName)
    const text = this.trim ? textContent.trim() : textContent
    result[tagName] = sanitizer ? sanitizer(element.innerHTML) : text
    if (this.parseAttributes && attributes.length) {
      result[`${tagName}_Attributes`] = Object.fromEntries(Array.from(attributes, ({ name, value }) => [name, value]))
    }
  }
}
