import type { LayoutElement } from '../../core/tilex/layout_types.ts'

const inContext = (contextItem: string, value: unknown) => ({
  resolver: 'ContextInitializer',
  contextItem,
  value,
  always: true,
})

/** The first tile of a screen: it draws nothing, but names the screen in the bar above. */
export const screenTitle = (title: string): LayoutElement => ({
  renderer: 'Text',
  dataResolver: inContext('TopTitle', title),
})

/** The same where the bar's menu button is to lead back. */
export const subscreenTitle = (title: string): LayoutElement => ({
  renderer: 'Text',
  dataResolver: [inContext('TopTitle', title), inContext('backButton', 1)],
})
