import type { LayoutElement } from '../core/tilex/layout_types.ts'

/** What has gone wrong, and what the user can do about it. Each game has a drawing of its own for this. */
export const errorMessage = (title: string, explanation: string) =>
  ({
    renderer: 'SimpleComposite',
    data: {
      compositeId: 'errorMessage',
      components: { error: { text: title }, description: { text: explanation } },
    },
  }) satisfies LayoutElement
