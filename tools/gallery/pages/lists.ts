/*
 * Shows drop-down lists, accordions, grids and long lists, filled from a few names. A list tile
 * names the renderer for its rows and gets the data of each row in listdata, with shared settings
 * beside it or in listDataTemplate. Rows that open are built by openingRow(), whether they stand
 * alone or in a list.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Mapped into the rows of most lists here. One list passes openingRow straight to map, which also
 * hands over the index; that is harmless while the function takes a single parameter, but a second
 * one would receive 0, 1, 2 and so on.
 */
const names = ['Light tanks', 'Medium tanks', 'Heavy tanks', 'Tank destroyers', 'Self-propelled guns']

/**
 * Runs parallel to names and gives each row of the ContextualTileList its id: index 2 pairs 'Heavy
 * tanks' with 'heavyTank'. A name without a partner here would get an undefined id.
 */
const types = ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']

/**
 * The same text for every openingRow(), so the rows differ in their titles only.
 */
const body =
  'The armour of the turret is thick and the gun is exact, but the tank is slow. Let others find the enemy, and stay ' +
  'behind a hill from where only the turret can be seen.'

/** A title that opens and closes a text. */
const openingRow = (text: string) => ({
  headerElement: {
    renderer: 'Text',
    padding: 8,
    data: { text, textAlign: 'left', styleClass: 'font1 color2', fontEm: 1.5 },
  },
  bodyElement: {
    renderer: 'Text',
    padding: 8,
    data: { text: body, multiline: true, textAlign: 'left', styleClass: 'font2 color1' },
  },
})

/**
 * Shared by both drop-down lists. The context of an item is its index, so selectedItemId 0 means
 * 'Light tanks'. Each use adds a contextItem, which has to equal the one in its dataResolver. The
 * second list maps the items into new objects to add a picture, which leaves these untouched.
 */
const chooser = {
  items: names.map((text, context) => ({ context, text })),
  selectedItemId: 0,
  listStyleClass: 'font1 color2',
  labelStyleClass: 'font2 color1',
}

/**
 * The height '#' is used where the number of rows, or whether a row is open, decides how tall the
 * tile gets. In the accordions, expanded is added after the spread of openingRow(). The third grid
 * has an empty listdata and so brings a noDataText. In 'rows by context' the contextItem has to be
 * a key of contexts. The index of '400 rows' starts at 0, hence the + 1: the titles run from 'Row
 * 1' to 'Row 400', and all of them are built when the module loads.
 */
export const listPages = {
  'drop-down lists': page(
    note('With a label; with pictures and the arrow at the right'),
    [
      [4, 0.5],
      {
        renderer: 'DropDownList',
        touchHandler: 'DropDownList',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'firstType' },
        data: { ...chooser, contextItem: 'firstType', label: 'Sort by' },
      },
    ],
    [
      [4, 0.5],
      {
        renderer: 'DropDownList',
        touchHandler: 'DropDownList',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'secondType' },
        data: {
          ...chooser,
          items: chooser.items.map((item) => ({ ...item, imageLeft: 'gen_tankheavy' })),
          contextItem: 'secondType',
          rightAlignArrow: true,
          listWidth: 'full',
        },
      },
    ],
  ),

  accordions: page(
    note('Each for itself'),
    [[4, '#'], { renderer: 'Accordion', touchHandler: 'Accordion', data: openingRow('Closed at first') }],
    [
      [4, '#'],
      { renderer: 'Accordion', touchHandler: 'Accordion', data: { ...openingRow('Open at first'), expanded: true } },
    ],
    note('In a list, one at a time'),
    [
      [4, '#'],
      {
        renderer: 'TileList',
        data: {
          listdata: names.map(openingRow),
          listItemRenderer: 'Accordion',
          listItemTouchHandler: 'Accordion',
          listItemStyleClass: 'border',
          listItemBorderSize: 1,
          listItemGutter: 4,
          collapseNonSelected: true,
        },
      },
    ],
  ),

  grids: page(
    note('Three columns; one column; none'),
    [
      [4, '#'],
      {
        renderer: 'MultiColumnTileList',
        data: {
          listdata: names.map((title) => ({ title })),
          numColumns: 3,
          listAspectRatio: 1,
          listItemGutter: 4,
          listItemRenderer: 'Button',
          listItemTouchHandler: 'Button',
          listItemStyleClass: 'border',
          listItemBorderSize: 1,
          listDataTemplate: { img: 'gen_tankmedium', titlePct: 0.25, imgPct: 0.7, styleClass: 'font1 color2' },
        },
      },
    ],
    [
      [4, '#'],
      {
        renderer: 'MultiColumnTileList',
        data: {
          listdata: names.map((text) => ({ text })),
          numColumns: 1,
          listAspectRatio: 8,
          listItemGutter: 4,
          listItemRenderer: 'Text',
          listItemStyleClass: 'border',
          listItemBorderSize: 1,
          listDataTemplate: { styleClass: 'font2 color2' },
        },
      },
    ],
    [
      [4, '#'],
      {
        renderer: 'MultiColumnTileList',
        data: { listdata: [], listItemRenderer: 'Text', listAspectRatio: 8, noDataText: 'No friends found' },
      },
    ],
  ),

  'rows by context': page(note('The way of sorting chooses the rows'), [
    [4, '#'],
    {
      renderer: 'ContextualTileList',
      data: {
        contextItem: 'Class',
        contexts: { Class: { listItemRenderer: 'ListButton', listItemStyleClass: 'alternatingBackgroundOdd' } },
        listdata: names.map((title, index) => ({ title, id: types[index], fontEm: 1.5 })),
        listDataTemplate: { rightIcon: 'gen_accept', rightIconLitState: 1 },
      },
    },
  ]),

  '400 rows': page(note('One row open at a time'), [
    [4, '#'],
    {
      renderer: 'TileList',
      data: {
        listdata: Array.from({ length: 400 }, (_, index) => openingRow(`Row ${index + 1}`)),
        listItemRenderer: 'Accordion',
        listItemTouchHandler: 'Accordion',
        listItemStyleClass: 'border',
        listItemBorderSize: 1,
        listItemGutter: 4,
        collapseNonSelected: true,
      },
    },
  ]),
} satisfies LayoutTable
