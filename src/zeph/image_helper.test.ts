/*
 * Checks which picture file each name of an icon or flag leads to, through the resolver and
 * through flagResolve.
 */
import { expect, test, vi } from 'vitest'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import { flagResolve } from '../core/image_resolver.ts'
import { InitImageResolver } from './image_helper.ts'

vi.spyOn(console, 'log').mockReturnValue(undefined)
// Has to precede the table below: its addresses are worked out while the module loads, not inside
// a test.
AppConfig['imagePath'] = 'zeph'
const resolver = InitImageResolver()
app.controller = { imageResolver: resolver } as unknown as Controller

// Keys are case-sensitive: 'Destroyer' is mapped, while 'cruiser' isn't and serves as the file's
// name itself.
test.each([
  [resolver.iconResolve('usa', true, 1), 'icons/filter_usa_lit1.png'],
  [resolver.iconResolve('premiumAirCarrier'), 'icons/icon_prem_carrier.png'],
  [resolver.iconResolve('Destroyer', false, 1), 'icons/icon_destroyer01.png'],
  [resolver.iconResolve('cruiser'), 'icons/cruiser.png'],
  [resolver.intelligentResolver('usa'), 'icons/filter_usa.png'],
  [resolver.intelligentResolver('bg/bg_flag_japan'), 'bg/bg_flag_japan.png'],
  [flagResolve('poland'), 'bg/bg_flag_pol.png'],
  // Icons know the short names of nations, flags not all of them.
  [flagResolve('de'), 'bg/bg_blank.png'],
])('%s', (address, path) => {
  expect(address).toBe(`downloaded/assets/zeph/${path}`)
})
