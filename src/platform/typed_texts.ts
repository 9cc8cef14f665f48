/** What the player has typed, by the box. Others show hints, or texts of the page. */
const typed = new WeakMap<EventTarget, string>()
window.addEventListener('input', ({ target }) => target && typed.set(target, (target as HTMLInputElement).value), true)

/** The text boxes in the order of the page. */
const boxesIn = (page?: HTMLElement | null) => [
  ...(page?.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea') ?? []),
]

/** One entry a box; none in those that the player has left alone. */
export const readTypedTexts = (page?: HTMLElement | null): (string | undefined)[] =>
  boxesIn(page).map((box) => typed.get(box))

/**
 * Types the texts into the same page anew: whoever listens to its boxes hears of them again.
 *
 * @returns false while the boxes aren't there
 */
export function typeAgain(page: HTMLElement | null | undefined, texts: readonly (string | undefined)[]): boolean {
  const boxes = boxesIn(page)
  for (const [index, box] of boxes.entries()) {
    const text = texts[index]
    if (text === undefined) continue
    box.value = text
    // A box that was left empty shows its hint again.
    for (const event of ['input', 'blur']) box.dispatchEvent(new Event(event))
  }
  return boxes.length > 0
}
