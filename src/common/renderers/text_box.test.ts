/*
 * Drives a text box with real browser input and checks what reaches the context, the navigation
 * entry and the neighbouring tiles. Boxes that report every change come first, then search boxes,
 * which write on Enter, on a touch of their button or, with updateOnChange, on each change.
 * Composition events are sent straight to the browser, because ordinary typing would not produce
 * them.
 */
import { expect, test, vi } from 'vitest'
import { cdp, userEvent } from 'vitest/browser'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTouch } from '../../../test/support/touch_events.ts'
import type { DataRecord } from '../../core/data.ts'
import { onEvent } from '../../core/groups.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

function openBox(data: DataRecord = {}, context: DataRecord = {}, ...others: LayoutElement[]) {
  const controller = createTestApp({
    layouts: {
      app: column(0.2, { content: 'form', id: 'form' }, { content: 'list', id: 'list' }),
      form: column(0.2, { renderer: 'TextBox', id: 'box', data }, ...others),
      list: column(0.2),
    },
  })
  // Must come before goHome: the box takes its starting text from the context only once, when it
  // is created.
  Object.assign(controller.context, context)
  controller.goHome()
  const box = controller.elementMap['box']!.element!.querySelector('input, textarea') as HTMLInputElement
  return { controller, box }
}

test('what is typed reaches the context, the counter and the other tiles; the box keeps the focus', async () => {
  const value = vi.fn()
  const listener = onEvent('clan_name', 'value', value)
  const { controller, box } = openBox(
    {
      updateContext: 'createClan.clanName',
      max: 10,
      textLengthGroup: 'lengths',
      lengthLabel: 'left',
      valueGroup: 'clan_name',
      defaultText: ' ',
    },
    {},
    {
      renderer: 'Text',
      touchHandler: 'TextBoxLengthController',
      id: 'counter',
      data: { text: '2-10', textLengthGroup: 'lengths' },
    },
  )
  const counter = controller.elementMap['counter']!.element!
  // Nothing is announced until the first input, so the counter still shows its own text.
  expect(counter.textContent).toBe('2-10')
  await userEvent.click(box)
  await userEvent.keyboard('Owls')
  expect(document.activeElement).toBe(box)
  expect(controller.context['createClan']).toEqual({ clanName: 'Owls' })
  // The limit of 10 less the 4 characters of "Owls".
  expect(counter.textContent).toBe('6 left')
  expect(value).toHaveBeenLastCalledWith({ type: 'value', value: 'Owls', name: 'clan_name' })
  await userEvent.keyboard('123456789')
  expect(box.value).toBe('Owls123456')
  listener.off()
})

// The matches of the pattern are joined and the rest is dropped. The dot matches no line break,
// which is why "one\ntwo" loses it; the box is multiline because a single-line input would strip
// the break by itself. The context starts with "x" so that even the empty text is a change.
test.each([
  ['[\\w\\[\\]-]+', '$ab', 'ab'],
  ['[\\w\\[\\]-]+', 'ab$cd', 'abcd'],
  ['.+', 'one\ntwo', 'onetwo'],
  ['.+', '', ''],
])('with the pattern %s the text %j becomes %j', async (regex, text, expected) => {
  const { controller, box } = openBox({ updateContext: 'tag', validation: { regex }, multiline: true }, { tag: 'x' })
  await userEvent.fill(box, text)
  expect([box.value, controller.context['tag']]).toEqual([expected, expected])
})

test('what is refused in the middle takes nothing else away, and the cursor stays', async () => {
  const { controller, box } = openBox({ updateContext: 'tag', max: 5, validation: { regex: '\\w+' } }, { tag: 'ABCDE' })
  await userEvent.click(box)
  box.setSelectionRange(2, 2)
  // The last word that a phone composes may be longer than the box allows.
  await cdp().send('Input.imeSetComposition', { text: '$x', selectionStart: 2, selectionEnd: 2 })
  // The input holds "AB$xCDE"; without the sign it is "ABxCDE", cut to 5 characters "ABxCD". The
  // cursor follows the corrected text before it, "ABx", and so lands at 3.
  expect([box.value, controller.context['tag'], box.selectionStart, box.selectionEnd]).toEqual(['ABxCD', 'ABxCD', 3, 3])
})

test('a hint goes when the box is touched and comes back when it is left empty; a sign stays', async () => {
  const hint = openBox({ defaultText: 'Search' }).box
  expect(hint.value).toBe('Search')
  await userEvent.click(hint)
  expect(hint.value).toBe('')
  hint.blur()
  expect(hint.value).toBe('Search')

  // Without a default text the box falls back to a magnifier sign, which focus does not clear;
  // only the blur of an emptied box writes it again.
  const sign = openBox().box
  await userEvent.click(sign)
  expect(sign.value).toBe('\u{1F50D}')
  await userEvent.clear(sign)
  sign.blur()
  expect(sign.value).toBe('\u{1F50D}')
})

test('a search box writes what is submitted, if it is long enough, and closes the keyboard', async () => {
  const data = { textType: 'search', updateContext: 'playerSearch', minLength: 3, defaultText: 'Search' }
  const { controller, box } = openBox(data)
  await userEvent.click(box)
  await userEvent.keyboard('ab{Enter}')
  // Two characters are below minLength, so the write returns before it touches the context or
  // blurs the box.
  expect(controller.context['playerSearch']).toBeUndefined()
  expect(document.activeElement).toBe(box)
  await userEvent.keyboard('c{Enter}')
  expect(controller.context['playerSearch']).toBe('abc')
  expect(controller.curNavEntry?.context['playerSearch']).toBe('abc')
  expect(document.activeElement).not.toBe(box)
})

test('each Enter searches once, also for a word still being composed, but not one that only ends the word', async () => {
  const { controller, box } = openBox({ textType: 'search', updateContext: 'playerSearch', max: 3 })
  const update = vi.spyOn(controller, 'UpdateContext')
  await userEvent.fill(box, '')
  await cdp().send('Input.imeSetComposition', { text: 'rusty', selectionStart: 5, selectionEnd: 5 })
  await cdp().send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Process', windowsVirtualKeyCode: 229 })
  // The key that a composing keyboard reports leads to no keypress, and the search listens to
  // nothing else here.
  expect(update).not.toHaveBeenCalled()
  // The search key of Android's keyboards.
  await userEvent.keyboard('{Enter}')
  // The composed word is longer than the limit of 3, so it is cut before it is stored.
  expect(controller.context['playerSearch']).toBe('rus')
  expect(update).toHaveBeenCalledOnce()
})

test('while somebody types, only the list is shown anew, once for each text', async () => {
  const { controller, box } = openBox({
    textType: 'search',
    updateContext: 'shipSearch',
    defaultText: 'Search',
    updateOnChange: true,
    refreshContainer: { target: 'list', targetLayout: 'list' },
  })
  const entry = controller.curNavEntry
  const searchedFor: unknown[] = []
  // Bound before the spy takes its place; a later lookup would find the spy and call itself
  // without end.
  const show = controller.transition.bind(controller)
  vi.spyOn(controller, 'transition').mockImplementation((target, layoutName, context) => {
    // The text is noted at the time of the call, because the context is changed in place and would
    // later show only the last search.
    searchedFor.push([target, context?.['shipSearch']])
    show(target, layoutName, context)
  })
  await userEvent.click(box)
  await userEvent.keyboard('ya')
  expect(controller.context['shipSearch']).toBe('ya')
  // Pasted: no key is released.
  await userEvent.fill(box, 'Yawl')
  // Both keys reach the search code, but the context already holds "Yawl", so no further
  // transition follows.
  await userEvent.keyboard('{Shift}{Enter}')
  expect(searchedFor).toEqual(['y', 'ya', 'Yawl'].map((text) => ['list', text]))
  // Enter has blurred the box, so it needs the focus again.
  await userEvent.click(box)
  await userEvent.fill(box, '')
  expect(controller.context['shipSearch']).toBe('')
  expect(document.activeElement).toBe(box)
  // The same entry object shows that searching added no page to the history.
  expect(controller.curNavEntry).toBe(entry)
})

test('the button beside a box searches for its text, never for the hint', async () => {
  const { controller, box } = openBox({ updateContext: 'name', defaultText: 'Search', button: { img: 'find' } })
  const button = controller.elementMap['box']!.element!.querySelector('div') as HTMLElement
  const [boxPlace, buttonPlace] = [box.getBoundingClientRect(), button.getBoundingClientRect()]
  expect(buttonPlace.left).toBeGreaterThanOrEqual(boxPlace.right)
  // Box and button share min(356, 340) = 340 px starting at 10, so the button ends at 350 whatever
  // its size.
  expect(buttonPlace.right).toBeLessThanOrEqual(360)
  sendTouch('touchstart', button)
  // The box shows its hint and has no focus, so the button submits an empty text instead of
  // "Search".
  expect(controller.context['name']).toBe('')
  await userEvent.fill(box, 'Ann')
  sendTouch('touchstart', button)
  expect(controller.context['name']).toBe('Ann')
})

test('the context fills the box; the font follows the height', () => {
  const { box } = openBox({ updateContext: 'search.name', value: 'old', fontScale: 0.5 }, { search: { name: 'Ann' } })
  // A value found at the context address wins over the tile's own "old".
  expect(box.value).toBe('Ann')
  const height = box.parentElement!.clientHeight
  expect(box.style.fontSize).toBe(`${Math.floor(0.95 * height * 0.5)}px`)
  expect(box.getBoundingClientRect().right).toBeLessThanOrEqual(350)
})
