/*
 * Lays out rows of tabs and text boxes with the settings they accept. A tab carries a context
 * entry, and the second row also names a target tile and a layout for each tab; those layouts are
 * in formParts. The tiles work together through names alone: an id, a layout key or a
 * textLengthGroup has to be spelt the same at both ends.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * All four text boxes refer to this one object, so a change here alters every box on the page.
 */
const boxStyle = { backgroundColor: '#000000', color: '#cccccc', border: '1px solid #444444' }

/**
 * In a row of tabs the arrays are read side by side: tabs, tabContext and, where given, icons or
 * targetLayout need the same length and order. In the second row the first tab leads to firstTab
 * and the other three to otherTab, and the tile with the id details starts with firstTab to agree
 * with selectedItemId 'one'. Each row has a contextItem of its own (half, quarter, period,
 * friends), which is also the key within its tabContext; sharing one would tie two rows together.
 */
export const formPages = {
  tabs: page(
    note('Two tabs and four'),
    [
      [4, 0.5],
      {
        renderer: 'TabDataSelector',
        touchHandler: 'TabDataSelector',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'half' },
        data: {
          selectedItemId: 'one',
          tabs: ['label_statistics', 'label_configuration'],
          tabContext: [{ half: 'one' }, { half: 'two' }],
          styleClass: 'font1',
          fontEm: 1.5,
          selectedColor: '#FF3300',
          unselectedColor: '#666666',
          borderColor: '#7F3300',
        },
      },
    ],
    [
      [4, 0.5],
      {
        renderer: 'TabDataSelector',
        touchHandler: 'TabDataSelector',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'quarter' },
        data: {
          selectedItemId: 'one',
          tabs: ['label_stats', 'label_ratings', 'label_my_tanks', 'label_awards'],
          tabContext: [{ quarter: 'one' }, { quarter: 'two' }, { quarter: 'three' }, { quarter: 'four' }],
          target: 'details',
          targetLayout: ['firstTab', 'otherTab', 'otherTab', 'otherTab'],
          styleClass: 'font1',
          fontEm: 1.5,
          selectedColor: '#FF3300',
          unselectedColor: '#666666',
          borderColor: '#7F3300',
        },
      },
    ],
    [[4, 1], { content: 'firstTab', id: 'details' }],
    note('Rounded'),
    [
      [4, 0.4],
      {
        renderer: 'TabDataSelector',
        touchHandler: 'TabDataSelector',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'period' },
        data: {
          selectedItemId: 'all',
          tabs: ['button_label_all_time', 'label_battles', 'label_awards'],
          tabContext: [{ period: 'all' }, { period: 'battles' }, { period: 'awards' }],
          roundedTabs: true,
          dividerWidth: 2,
          styleClass: 'font1 color2',
          unselectedStyleClass: 'font1 color4',
          selectedColor: '#7F3300',
          unselectedColor: '#161616',
          borderColor: '#313131',
        },
      },
    ],
    note('With pictures'),
    [
      [4, 0.75],
      {
        renderer: 'TabDataSelector',
        touchHandler: 'TabDataSelector',
        dataResolver: { resolver: 'ContextInitializer', contextItem: 'friends' },
        data: {
          selectedItemId: 'one',
          tabs: ['friends', 'search'],
          icons: ['soc_friend', 'soc_friendsearch'],
          tabContext: [{ friends: 'one' }, { friends: 'two' }],
          selectedColor: '#FF6600',
          unselectedColor: '#313131',
          selectedBackgroundColor: '#1A1A1A',
          unselectedBackgroundColor: '#0F0F0F',
          underlineThickness: 3,
          iconPadding: 3,
        },
      },
    ],
  ),
  'text boxes': page(
    note('A search; it begins with three letters'),
    [
      [4, 0.5],
      {
        renderer: 'TextBox',
        data: { textType: 'search', updateContext: 'playerSearch', minLength: 3, fontScale: 0.5, style: boxStyle },
      },
    ],
    note('With a hint and a button'),
    [
      [4, 0.5],
      {
        renderer: 'TextBox',
        data: {
          textType: 'search',
          updateContext: 'shipSearch',
          defaultText: 'Search',
          fontScale: 0.5,
          boxPadding: 10,
          style: boxStyle,
          button: { img: 'gen_accept', imgPadding: 16, backgroundColor: '#1A1A1A' },
        },
      },
    ],
    note('Several lines, with a counter'),
    [
      [4, 1.25],
      {
        renderer: 'TextBox',
        data: {
          multiline: true,
          rows: 5,
          max: 70,
          updateContext: 'clan.name',
          textLengthGroup: 'clan_name_length',
          lengthLabel: '::label_characters_remaining',
          validation: { regex: '.+' },
          autocomplete: false,
          defaultText: ' ',
          fontScale: 0.3,
          style: boxStyle,
        },
      },
    ],
    [
      [4, 0.3],
      {
        renderer: 'Text',
        touchHandler: 'TextBoxLengthController',
        data: {
          text: 'Length: 2-70',
          textAlign: 'right',
          textLengthGroup: 'clan_name_length',
          styleClass: 'font2 color2',
        },
      },
    ],
    note('Filled'),
    [[2, 0.5], { renderer: 'TextBox', data: { value: 'A text that is longer than its box', style: boxStyle } }],
  ),
} satisfies LayoutTable

/**
 * What the details tile shows for the four-tab row. These layouts are not pages of the gallery but
 * go into parts, and their keys are the names used in targetLayout and content. Since page()
 * builds them, they bring four columns of their own, which is why the text is 4 wide.
 */
export const formParts = {
  firstTab: page([[4, 1], { renderer: 'Text', data: { text: 'The first page', styleClass: 'font2 color2' } }]),
  otherTab: page([[4, 1], { renderer: 'Text', data: { text: 'Another page', styleClass: 'font2 color2' } }]),
} satisfies LayoutTable
