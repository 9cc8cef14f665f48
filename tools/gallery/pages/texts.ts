/*
 * Describes two gallery pages and one smaller part that show how the app's renderers draw text,
 * numbers, markup and messages. Each page call takes a row of entries: a note gives a caption, and
 * a sample pairs two numbers with an element that names its renderer and carries its data. The
 * tables hold data alone and draw nothing themselves. The messages page refers to the part below
 * by name instead of holding its element.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Stands alone in the second sample, without truncate or nowrap, to show a line that is too long
 * for its place. It also opens the longer text below, so a change here alters three samples.
 */
const sentence = 'The gun of this vehicle can be aimed while it moves, but it takes its time.'
/**
 * Used twice with opposite settings: with truncate and nowrap it has to stay on one line, and with
 * multiline it may wrap. It must remain well longer than one line, or both samples would look like
 * plain text.
 */
const longText = `${sentence} Wait until the circle has become small, fire, and drive on before the answer comes.`

/**
 * The values are picked for their edge cases: an empty text with a border, so that its box can
 * still be seen, and 12.5 beside -3 with the same two dynamic styles, so that both signs appear.
 */
export const textPages = {
  texts: page(
    [
      [4, 1.25],
      {
        renderer: 'ContentTitle',
        data: {
          title: 'Service Record',
          icon: 'peronalStatIcon',
          background: 'header_page_stats',
          bottomdivider: 'scanlight',
        },
      },
    ],
    note('One line: plain, too long, and cut'),
    [[4, 0.5], { renderer: 'Text', data: { text: 'Armour', styleClass: 'border font1 color2', fontEm: 1.5 } }],
    [
      [4, 0.5],
      { renderer: 'Text', data: { text: sentence, textPct: 0.95, styleClass: 'border font2 color2', fontEm: 1.5 } },
    ],
    [
      [4, 0.5],
      {
        renderer: 'Text',
        data: {
          text: longText,
          textPct: 0.95,
          styleClass: 'border font2 color2',
          fontEm: 1.5,
          truncate: true,
          nowrap: true,
        },
      },
    ],
    note('Several lines; no text'),
    [
      [3, 1],
      { renderer: 'Text', data: { text: longText, styleClass: 'font2 color2', multiline: true, textAlign: 'left' } },
    ],
    [[1, 1], { renderer: 'Text', data: { text: '', styleClass: 'border' } }],
    note('Numbers'),
    [[1, 0.4], { renderer: 'Text', data: { value: 1234567, formatDigits: 0, styleClass: 'font2 color2' } }],
    [[1, 0.4], { renderer: 'Text', data: { value: 0.5432, formatAsPercent: true, styleClass: 'font2 color2' } }],
    [
      [1, 0.4],
      {
        renderer: 'Text',
        data: {
          value: 12.5,
          formatSigned: 'always',
          styleClass: 'font2',
          dynamicStyleClass: { positive: 'color9', negative: 'color6' },
        },
      },
    ],
    [
      [1, 0.4],
      {
        renderer: 'Text',
        data: {
          value: -3,
          formatSigned: 'always',
          styleClass: 'font2',
          dynamicStyleClass: { positive: 'color9', negative: 'color6' },
        },
      },
    ],
    note('Markup and a template'),
    [
      [2, 1],
      {
        renderer: 'Html',
        data: { html: '<h3>Notes</h3><ul><li>First</li><li>Second</li></ul>', styleClass: 'font2 color2' },
      },
    ],
    [
      [2, 1],
      {
        renderer: 'HtmlTemplate',
        data: {
          html: '<h3>{{data.name}}</h3>{{list.guns}}<p>{{data.calibre}} mm</p>{{/list}}',
          name: 'Guns <b>by name</b>',
          guns: [{ calibre: 76 }, { calibre: 105 }],
          styleClass: 'font2 color2',
        },
      },
    ],
  ),

  messages: page(
    note('The title of a legal document'),
    [
      [3, 0.75],
      {
        renderer: 'EulaButton',
        touchHandler: 'EulaLink',
        data: {
          policyType: 'tos',
          askToAgree: true,
          titlePct: 1,
          textAlign: 'left',
          fontEm: 1.5,
          upperColor: 'font2 color3',
          linkColor: 'font1 color6',
        },
      },
    ],
    [
      [1, 0.75],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          img: 'gen_radiobutton_lg',
          haslit: true,
          contextToggle: { on: { agreeTos: true }, off: { agreeTos: false } },
        },
      },
    ],
    note('An error, and waiting'),
    [
      [4, 3],
      {
        renderer: 'ErrorPage',
        data: {
          msgText: 'There was an error accessing the servers. Try again in a few minutes.',
          buttonText: 'Reload',
          styleClass: 'font2 color2',
          fontEm: 1.5,
          imgSize: 0.15,
        },
      },
    ],
    [[4, 1.5], { content: 'waiting' }],
  ),
} satisfies LayoutTable

/**
 * The key must match the content of the last element on the messages page, which also gives the
 * same pair, 4 and 1.5.
 */
export const textParts = {
  waiting: page([
    [4, 1.5],
    { renderer: 'LoadingAnim', data: { styleClass: 'loading', imageWidth: 64, imageHeight: 64 } },
  ]),
} satisfies LayoutTable
