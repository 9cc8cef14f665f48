/** Adds the classes of a blank-separated text to the element, or takes them off. */
export function toggleClasses(element: Element, classes: string | null | undefined, on: boolean): void {
  for (const name of classes?.split(/\s+/) ?? []) if (name) element.classList.toggle(name, on)
}
