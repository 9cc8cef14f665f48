/** What the tile data says of the input itself. */
export interface InputData {
  multiline?: boolean
  rows?: number | 'auto'
  textType?: string
  placeholder?: string
  /** Characters. */
  max?: number
  /** False switches off what the keyboard suggests and corrects. */
  autocomplete?: boolean
  outline?: boolean
  /** Classes, or inline styles. */
  style?: string | Partial<CSSStyleDeclaration>
  /** All matches of `regex` are kept, or all characters that are listed. */
  validation?: { regex?: string; characters?: string | readonly string[] }
}

export type TextInput = HTMLInputElement | HTMLTextAreaElement

/** A line is a little higher than its letters. */
const LINE_HEIGHT = 1.2

export function createTextInput(data: InputData, height: number, fontPx: number): TextInput {
  const { multiline, rows, textType, placeholder, max, autocomplete, outline, style } = data
  const input = document.createElement(multiline ? 'textarea' : 'input')
  if (input instanceof HTMLInputElement) input.type = textType || 'text'
  else if (rows) input.rows = rows === 'auto' ? Math.max(1, Math.floor(height / (fontPx * LINE_HEIGHT))) : rows
  if (placeholder) input.placeholder = placeholder
  if (max) input.maxLength = max
  if (autocomplete === false) {
    const off = { autocomplete: 'off', autocapitalize: 'off', autocorrect: 'off', spellcheck: 'false' }
    // Some keyboards go on suggesting words unless the name tells them not to.
    for (const [name, value] of Object.entries({ ...off, name: 'password' })) input.setAttribute(name, value)
  }
  if (typeof style === 'string') input.className = style
  else Object.assign(input.style, style)
  if (!outline) input.style.outline = 'none'
  Object.assign(input.style, {
    boxSizing: 'border-box',
    resize: 'none',
    height: `${height}px`,
    fontSize: `${fontPx}px`,
  })
  return input
}
