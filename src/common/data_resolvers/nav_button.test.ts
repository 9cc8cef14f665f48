/*
 * Builds an app with four buttons around a content area and follows their `litState` through a
 * transition and a step back.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'

/**
 * `litState` starts as a marker, so a button that the resolver leaves alone can be told from one
 * set to 0.
 */
const button = (id: string, target: string, targetLayout: string, childTargets?: string[]) => ({
  renderer: 'Text',
  id,
  dataResolver: 'NavButton',
  data: { target, targetLayout, childTargets, litState: 'own' },
})

test('a button is lit while its page or one that belongs to it shows, whichever way the user got there', () => {
  const controller = createTestApp({
    layouts: {
      app: column(
        1,
        { id: 'maincontent', content: 'home' },
        button('homeButton', 'maincontent', 'home'),
        button('optionsButton', 'maincontent', 'options', ['language', 'about']),
        button('lostButton', 'nowhere', 'home'),
        button('tileButton', 'homeButton', 'home'),
      ),
      ...Object.fromEntries(['home', 'options', 'about'].map((name) => [name, column(1)])),
    },
  })
  const lit = () =>
    ['homeButton', 'optionsButton', 'lostButton', 'tileButton'].map((id) => controller.elementMap[id]?.data['litState'])
  // The last two keep their marker: one target doesn't exist, the other is a plain text tile.
  expect(lit()).toEqual([1, 0, 'own', 'own'])
  // `about` is among the child targets of the options button, which lights up for it.
  controller.transition('maincontent', 'about', null, true)
  expect(lit()).toEqual([0, 1, 'own', 'own'])
  controller.handleBackButton()
  expect(lit()).toEqual([1, 0, 'own', 'own'])
})
