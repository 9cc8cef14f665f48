import type { DataRecord } from './data.ts'

type Sanitizer = (markup: string) => unknown

/** Turns XML into records: an element's children become members by their tag names, those that repeat become lists. */
export class XMLtoJSONConverter {
  /** Keep a leaf's attributes under its name with "_Attributes" behind it. */
  parseAttributes = false
  trim = true
  private readonly sanitizers = new Map<string, Sanitizer>()

  /** The function gets the markup inside a leaf of that name and gives its value. */
  setFieldSanitizer(tagName: string, sanitizer: Sanitizer): void {
    this.sanitizers.set(tagName, sanitizer)
  }

  /** Throws for a text that is no XML. */
  convert(xml: Document | string): DataRecord {
    const document = typeof xml === 'string' ? new DOMParser().parseFromString(xml, 'text/xml') : xml
    const problem = document.querySelector('parsererror')
    if (problem) throw new Error(`The document is not XML: ${problem.textContent}`)
    return this.convertChildren(document)
  }

  private convertChildren(parent: ParentNode): DataRecord {
    const result: DataRecord = {}
    const children = [...parent.children]
    for (const element of children) {
      const { tagName } = element
      if (Object.hasOwn(result, tagName)) continue
      const alike = children.filter((child) => child.tagName === tagName)
      if (alike.length > 1) result[tagName] = alike.map((repeated) => this.convertChildren(repeated))
      else if (element.childElementCount) result[tagName] = this.convertChildren(element)
      else this.convertLeaf(element, result)
    }
    return result
  }

  private convertLeaf(element: Element, result: DataRecord): void {
    const { tagName, attributes } = element
    const content = element.textContent ?? ''
    const sanitizer = this.sanitizers.get(tagName)
    result[tagName] = sanitizer ? sanitizer(element.innerHTML ?? content) : this.trim ? content.trim() : content
    if (this.parseAttributes && attributes.length) {
      result[`${tagName}_Attributes`] = Object.fromEntries([...attributes].map(({ name, value }) => [name, value]))
    }
  }
}
