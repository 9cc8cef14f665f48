/*
 * Checks which file path the resolver gives for vehicle classes, marks of mastery, nations and
 * plain paths, with and without a lit state. The rows hold functions that get the one shared
 * resolver when their test runs, and the expected paths leave out the common folder.
 */
import { expect, test, vi } from 'vitest'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import { InitImageResolver, type VrkXImageResolver } from './image_helper.ts'

vi.spyOn(console, 'log').mockReturnValue(undefined)
AppConfig['imagePath'] = 'vrkx'
const resolver = InitImageResolver()
app.controller = { imageResolver: resolver } as unknown as Controller

test.each<[picture: (resolver: VrkXImageResolver) => string | null, path: string | null]>([
  [(r) => r.typeIconResolve('AT-SPG', true, 'disable'), 'icons/gen_tankdestroyer_disable.png'],
  [(r) => r.typeIconResolve('AT-SPG', false, 'disable'), 'icons/gen_tankdestroyer.png'],
  [(r) => r.typeIconResolve('boat', true, 1), 'placeholder/icon_placeholder_lit1.png'],
  [(r) => r.typeIconResolve(''), null],
  [(r) => r.masteryIconResolve(4), 'icons/gen_badge_master.png'],
  [(r) => r.masteryIconResolve('1'), 'icons/gen_badge_3rd.png'],
  [(r) => r.masteryIconResolve(0), null],
  [(r) => r.intelligentResolver('heavyTank'), 'icons/gen_tankheavy.png'],
  [(r) => r.intelligentResolver('usa', true, 1), 'icons/top_flagusa_lit1.png'],
  [(r) => r.intelligentResolver('bg/bg_flag_usa'), 'bg/bg_flag_usa.png'],
])('%s is %s', (picture, path) => {
  // A row that expects null stays null, because `&&` stops there; `icons/gen_badge_master.png`
  // becomes `downloaded/assets/vrkx/icons/gen_badge_master.png`.
  expect(picture(resolver)).toBe(path && `downloaded/assets/vrkx/${path}`)
})
