import { afterEach, expect, test, vi } from 'vitest'
import { stubLoginWindow } from '../../test/support/login_window.ts'
import { createNavalApp } from '../../test/support/naval_app.ts'
import type { Controller } from '../core/app.ts'
import type { Tile, TouchController } from '../core/tilex/index.ts'
import { PremiumShop_TouchHandler } from './premium_shop_handler.ts'

afterEach(() => vi.unstubAllGlobals())

test('a tapped item opens its web page, and a place without one nothing', () => {
  const controller: Controller = createNavalApp().controller
  const phone = stubLoginWindow()
  const windows = ['https://shop.example/1', '', 'https://shop.example/2'].map((data) => {
    const tile = { GetTouchElementData: () => ({ data }) } as unknown as Tile
    new PremiumShop_TouchHandler().OnTap(tile, 0, 0, {} as TouchController)
    return controller.logonWindow
  })
  expect(phone.open.mock.calls.map(([address]) => address)).toEqual([
    'https://shop.example/1',
    'https://shop.example/2',
  ])
  // The empty address returns before the assignment, so the controller still holds the first
  // window; toBe compares identity, not content.
  expect(windows[1]).toBe(windows[0])
  expect(windows[2]).not.toBe(windows[0])
})
