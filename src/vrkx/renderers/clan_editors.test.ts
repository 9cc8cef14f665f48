/*
 * Checks that the founding form's button is enabled only while name and tag are valid, both at the
 * start, when the context may already hold them, and after a box has reported a change.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { emit } from '../../core/groups.ts'
import * as handlers from './clan_editors.ts'

test.each([
  ['Iron Wolves', 'IRW', true],
  ['Iron Wolves', 'I', false],
  ['I', 'IRW', false],
  [undefined, undefined, false],
])('a form that opens with the name %s and the tag %s can be sent: %s', (clanName, clanTag, isValid) => {
  const data = { editorValueGroups: ['clan_name'], editorData: { clan_name: 'name' } }
  const controller = createTestApp({
    layouts: { form: column(1, { renderer: 'Text', touchHandler: 'CreateClan', data }) },
    touchHandlers: handlers,
  })
  const createClan = { clanName, clanTag }
  controller.transition('outercontainer', 'form', { createClan })
  expect(controller.context['enabled']).toBe(isValid)

  // The boxes write into the context before they tell of it.
  createClan.clanName = ''
  // The event makes the handler read createClan again, but only because editorData maps this
  // channel to a field.
  emit('clan_name', { type: 'value', name: 'clan_name', value: '' })
  expect(controller.context['enabled']).toBe(false)
})
