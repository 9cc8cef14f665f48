/*
 * Holds the gallery's samples of buttons, as layouts made of notes and tiles. Each tile pairs its
 * size, width before height, with an element whose data sets the picture, the title and the
 * behaviour under show. Nearly all use the plain button renderer, and one the renderer with a
 * notification, but the touch handler is the same throughout. The popup that one of the buttons
 * opens is kept apart from the pages.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Far longer than "Awards", which stands in a tile of the same 2 × 1.25 size with the same shares
 * for title and picture, so that the two show what the length alone changes.
 */
const longTitle = 'Compare two vehicles with all their modules and their ammunition'

/**
 * The three buttons of the group "menu" belong together: the first starts lit with litState 1, the
 * others with 0, and a different group name would take a button out of the choice. The toggle
 * carries both of its outcomes, agreed true for on and false for off. The two disabled buttons
 * share a style, but only the one with buttonDisabledAction has something to explain when it is
 * touched.
 */
export const buttonPages = {
  buttons: page(
    note('Plain, lit, chosen in a group'),
    [[1, 1], { renderer: 'Button', touchHandler: 'Button', data: { img: 'gen_iconcompare', styleClass: 'border' } }],
    [
      [1, 1],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: { img: 'bottombar_home', haslit: true, litState: 1, buttonGroup: 'menu' },
      },
    ],
    [
      [1, 1],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: { img: 'bottombar_news', haslit: true, litState: 0, buttonGroup: 'menu' },
      },
    ],
    [
      [1, 1],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: { img: 'bottombar_options', haslit: true, litState: 0, buttonGroup: 'menu' },
      },
    ],
    note('With a title below and beside the picture'),
    [
      [2, 1.25],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          img: 'gen_achievement',
          title: 'Awards',
          titlePct: 0.35,
          imgPct: 0.8,
          styleClass: 'border font1 color2',
        },
      },
    ],
    [
      [2, 1.25],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          img: 'gen_iconcompare',
          title: longTitle,
          titlePct: 0.35,
          imgPct: 0.8,
          styleClass: 'border font1 color2',
        },
      },
    ],
    [
      [4, 0.75],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          img: 'main_personalvehicles',
          title: 'My Tanks',
          titleAlign: 'right',
          titlePct: 0.5,
          textAlign: 'left',
          styleClass: 'border font1 color2',
        },
      },
    ],
    note('A toggle'),
    [
      [4, 0.5],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          img: 'gen_radiobutton',
          haslit: true,
          contextToggle: { on: { agreed: true }, off: { agreed: false } },
          title: 'I agree',
          titleAlign: 'right',
          titlePct: 0.8,
          textAlign: 'left',
          styleClass: 'font1 color2',
        },
      },
    ],
    note('With a number; disabled; disabled with an explanation'),
    [
      [1, 1],
      {
        renderer: 'ButtonWithNotification',
        touchHandler: 'Button',
        data: {
          img: 'clan_management_invitation',
          notificationImg: 'clan_notificationribbon',
          notificationValue: 12,
          notificationScale: 0.3,
          notificationPos: 'upperright',
          notificationHorzMargin: 0.05,
          notificationVertMargin: 0.05,
          notificationStyleClass: 'font1',
          styleClass: 'border',
        },
      },
    ],
    [
      [1, 1],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: { img: 'gen_accept', disableButton: true, disabledStyle: 'clanButtonDisabled', styleClass: 'border' },
      },
    ],
    [
      [2, 1],
      {
        renderer: 'Button',
        touchHandler: 'Button',
        data: {
          title: 'Create a clan',
          titlePct: 0.3,
          img: 'clan_icon_createclan',
          disableButton: true,
          disabledStyle: 'clanButtonDisabled',
          buttonDisabledAction: { popUpLayout: 'explanation', popupData: { closeText: 'Close', okayText: 'OK' } },
          styleClass: 'border font1 color2',
        },
      },
    ],
  ),
} satisfies LayoutTable

/**
 * The disabled "Create a clan" button names this layout in its popUpLayout, so the key and that
 * name have to change together. The button supplies the popup's "Close" and "OK" texts itself.
 */
export const buttonParts = {
  explanation: page([
    [4, 1],
    { renderer: 'Text', data: { text: 'You need 2,500 gold.', styleClass: 'font2 color2', fontEm: 1.5 } },
  ]),
} satisfies LayoutTable
