import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** Writes a value into the context, whatever stood there. */
export const always = (contextItem: string, value: unknown) =>
  ({ resolver: 'ContextInitializer', contextItem, value, always: true }) as const

/** The same with the value of another key. */
export const alwaysFrom = (contextItem: string, valueRef: string) =>
  ({ resolver: 'ContextInitializer', contextItem, valueRef, always: true }) as const

/** Has the bar's first button open the menu, whatever the page before has made of it. */
export const menuButton = always('backButton', 0)

/** The first tile of a screen: it draws nothing, but names the screen in the bar above. */
export const screenTitle = (title: string): LayoutElement => ({
  renderer: 'Text',
  dataResolver: always('TopTitle', title),
})

/** The same where the bar's menu button is to lead back. */
export const subscreenTitle = (title: string): LayoutElement => ({
  renderer: 'Text',
  dataResolver: [always('TopTitle', title), always('backButton', 1)],
})
