/** Sets an element's content. Pages are drawn again more often than they change: what stands there isn't parsed anew. */
export function writeMarkup(element: Element, markup: string): void {
  if (element.innerHTML !== markup) element.innerHTML = markup
}
