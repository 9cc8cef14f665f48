/*
 * Checks that the listed pictures draw something visible, and which paths the list accepts.
 */
import { Resvg } from '@resvg/resvg-js'
import { expect, test } from 'vitest'
import { knownPicture, pictureFiles } from '../../assets/index.ts'
import { drawPicture } from './draw.ts'

test('every picture of the lists shows something', () => {
  const blank = [...pictureFiles].filter(([path, file]) => {
    const image = new Resvg(drawPicture(path, file), { fitTo: { mode: 'width', value: 24 } }).render()
    // Pixels are four bytes each, alpha last. One alpha above 32 is enough to count as drawn.
    return !image.pixels.some((value, index) => index % 4 === 3 && value > 32)
  })
  expect(blank.map(([path]) => path)).toEqual([])
})

test('a picture is known by its whole path, its state included', () => {
  const known = (name: string) => knownPicture(`downloaded/assets/vrkx/icons/${name}.png`)
  expect(['gen_icon_gold', 'gen_tankheavy_disable', 'bottombar_home_lit1'].map(known)).toEqual([true, true, true])
  // A state is refused where the picture has none, and a path with dots is not resolved first.
  expect(['gen_icon_gold_lit1', 'no_such_icon', '../icons/gen_icon_gold'].map(known)).toEqual([false, false, false])
  expect(knownPicture('/downloaded/assets/vrkx/bg/header_page_login.png')).toBe(true)
  expect(knownPicture('vrkx/bg/header_page_login.png')).toBe(false)
})
