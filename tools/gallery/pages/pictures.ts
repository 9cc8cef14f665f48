/*
 * Shows images, a video poster, texts that take turns and the state of premium time. Picture paths
 * are put together from one root, and the texts are whole elements nested in the data of a
 * RotatingElement.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Has no slash at the end, so each use adds one. The login page spells out the same root by
 * itself.
 */
const assets = 'downloaded/assets/vrkx'

/**
 * Returns a complete element. Its targetLayout is the page it stands on.
 */
const featured = (text: string) => ({
  renderer: 'Text',
  data: { text, styleClass: 'font1 color2', fontEm: 2, targetLayout: 'pictures' },
})

/**
 * The 20,000 minutes come to 13 days, 21 hours and 20 minutes; the Standard account leaves that
 * field out.
 */
export const picturePages = {
  pictures: page(
    note('A logo above a line'),
    [
      [4, '45%w'],
      {
        renderer: 'Img',
        data: {
          imgsrc: `${assets}/logos/en/vrklogo.png`,
          logo: true,
          verticalAlign: 'bottom',
          bottomdivider: 'scanlight',
        },
      },
    ],
    note('A wide picture, a square one, and the poster of a video'),
    [[1, 1], { renderer: 'Img', data: { imgsrc: `${assets}/bg/bg_flag_uk.png`, imgWidth: 640, imgHeight: 160 } }],
    [[1, 1], { renderer: 'Img', data: { imgsrc: `${assets}/icons/gen_icon_gold.png` } }],
    [
      [2, 1],
      {
        renderer: 'EmbeddedVideo',
        touchHandler: 'EmbeddedVideo',
        data: { poster: `${assets}/bg/header_page_videoguide.png` },
      },
    ],
    note('Three texts in turn'),
    [
      [4, 0.5],
      {
        renderer: 'RotatingElement',
        touchHandler: 'Button',
        dataResolver: 'RotatingElement',
        data: { rotateDelay: 2, elements: ['Bison', 'Lynx', 'Grizzly'].map(featured) },
      },
    ],
    note('Premium time, and none'),
    [
      [2, 1],
      {
        renderer: 'PremiumStatus',
        data: {
          AccountType: 'Premium',
          PremiumMinutesLeft: 20_000,
          align: 'center',
          imgPct: 0.7,
          styleClass: 'font2 color9',
        },
      },
    ],
    [[2, 1], { renderer: 'PremiumStatus', data: { AccountType: 'Standard', align: 'center', imgPct: 0.7 } }],
  ),
} satisfies LayoutTable
