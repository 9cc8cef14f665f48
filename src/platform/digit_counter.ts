import './digit_counter.css'
import { textEnlargement } from './fonts.ts'

interface DigitCounterOptions {
  value: number
  /** Places before the first digit are filled up to this number. */
  minDigits: number
  fill: string
}

export interface DigitCounter {
  /** Rolls the digits to another whole number. */
  show(value: number): void
}

/** Draws a number into an element as the wheels of a mechanical counter. */
export function createDigitCounter(
  element: HTMLElement,
  { value, minDigits, fill }: DigitCounterOptions,
): DigitCounter {
  const characters = `${fill}0123456789`
  element.classList.add('digit-counter')

  const addWheel = () => {
    const ribbon = document.createElement('span')
    ribbon.textContent = [...characters].join('\n')
    // The wheels don't grow with their letters.
    ribbon.style.fontSize = `${1 / textEnlargement()}em`
    const wheel = document.createElement('span')
    wheel.append(ribbon)
    element.prepend(wheel)
  }
  const show = (newValue: number) => {
    // The wheels roll from where they were last laid out.
    element.getBoundingClientRect()
    const text = newValue.toFixed().padStart(minDigits, fill)
    while (element.childElementCount < text.length) addWheel()
    while (element.childElementCount > text.length) element.firstElementChild?.remove()
    for (const [place, character] of [...text].entries()) {
      const wheel = element.children[place] as HTMLElement
      wheel.style.setProperty('--position', String(characters.indexOf(character)))
    }
  }
  show(value)
  return { show }
}
