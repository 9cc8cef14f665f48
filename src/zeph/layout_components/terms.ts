/*
 * Lays out the screen on which a user agrees to the documents, as a title above a scrolling list
 * of documents and a row with the agree button. Each toggle writes true or false into the context
 * under its own key, and the agree button reads the same keys, so a key renamed in one place must
 * be renamed in the other. The terms of service sit in a nested tile chosen by region: 'ru' and
 * 'asia' get a blank layout that sets agreeTos by itself, and other regions get a third toggle
 * with its link.
 */
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { fleetBackground } from './app.ts'
import { always } from './title.ts'

/** On while the user agrees to a document: so says the key of the context. */
const toggle = (key: string) =>
  ({
    renderer: 'Button',
    touchHandler: 'Button',
    styleClass: 'font3',
    data: {
      img: 'icon_button1',
      imgPct: 0.5,
      haslit: true,
      litState: 0,
      shortAnimation: true,
      contextToggle: { on: { [key]: true }, off: { [key]: false } },
    },
  }) satisfies LayoutElement

/** Opens the document that the region has in the user's language. */
const documentLink = (policyType: string, address: string) =>
  ({
    renderer: 'EulaButton',
    touchHandler: 'ExternalLink',
    styleClass: 'font5',
    dataResolver: {
      resolver: 'Config',
      value: address,
      language: true,
      defaultLanguage: 'en',
      useRealm: true,
      saveToRef: 'link',
    },
    data: {
      policyType,
      askToAgree: true,
      upperColor: 'colorw4',
      linkColor: 'colorw2',
      titleAlign: 'right',
      textAlign: 'left',
      titlePct: 1,
      fontEm: 1.5,
      fontGroup: 'eulachecks',
    },
  }) satisfies LayoutElement

/**
 * Phone and tablet share these two tiles, which follow the title and so take the second and third
 * rows of either grid. The id 'eulacontent' is also what the agree button names in
 * onDisabledClickScroll, so the two must change together. Scrolling is set on the details alone,
 * which keeps the button outside the part that moves.
 */
const agreementElements = [
  { id: 'eulacontent', content: 'EulaDetails', touchHandler: 'Scroll', allowscroll: true },
  { content: 'EulaButtons' },
]

/** What to agree to, each with its document. */
const details = {
  layout: {
    numColumns: 4,
    sideGutters: true,
    // biome-ignore format: a line is a row of the screen
    layoutList: [
      [1, 1], [3, 1],
      [1, 1], [3, 1],
      [4, '#'],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    toggle('agreeEula'),
    documentLink('eula', 'eulaURL'),
    toggle('agreePrivacy'),
    documentLink('priv', 'privacyURL'),
    {
      id: 'eulaToS_section',
      dataResolver: { resolver: 'Region', saveToRef: 'contentKey' },
      content: {
        defaultLayout: 'EulaTOS_Sub',
        contextItem: 'playerStats',
        targetLayout: { ru: 'EulaBlank_Sub', asia: 'EulaBlank_Sub' },
      },
    },
  ],
} satisfies LayoutDefinition

/**
 * The rows are a thin divider, the button and the legal text. The button's single condition names
 * all three keys: in region 'ru' the blank layout has already set agreeTos, so the toggles for
 * agreeEula and agreePrivacy are enough, while elsewhere the user has to light agreeTos as well.
 * The wide variant in EulaButtons spreads this object and appends one more row to its layoutList,
 * so a change to the rows or elements here reaches both.
 */
const buttons = {
  layout: {
    numColumns: 4,
    sideGutters: true,
    layoutList: [
      [4, 0.1],
      [4, 0.5],
      [4, '#'],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    { renderer: 'Text', data: { topdivider: 'scanlight', dividerstyle: 'blue' } },
    {
      renderer: 'Button',
      touchHandler: 'EulaButton',
      data: {
        title: '::button_label_agree',
        titleAlign: 'right',
        titlePct: 0.9,
        img: 'icon_checkmark',
        imgPct: 0.7,
        imgTight: true,
        disabledHideImg: true,
        styleClass: 'font5',
        fontEm: 2,
        enabledIf: [{ agreeTos: true, agreeEula: true, agreePrivacy: true }],
        enabledStyle: 'acceptEulaButtonEnabled',
        disabledStyle: 'acceptEulaButtonDisabled',
        onDisabledClickScroll: 'eulacontent',
      },
    },
    { content: 'loginLegalInfo_Eula' },
  ],
} satisfies LayoutDefinition

/** The documents that users agree to before anything else, and the choice of region and language. */
export const layoutdefs = {
  EulaScreen: {
    default: {
      layout: {
        numColumns: 4,
        pinBottom: true,
        leastHeight: 1.2,
        layoutList: [
          [4, 2.3],
          [4, '*'],
          [4, 1.2],
        ],
      },
      background: fleetBackground(0.57, 1.2),
      elements: [{ renderer: 'SimpleComposite', data: { compositeId: 'loginTitle' } }, ...agreementElements],
    },
    tablet_noNav: {
      layout: {
        numColumns: 4,
        tileAspectRatio: 1.5,
        pinBottom: true,
        leastHeight: 1.3,
        layoutList: [
          [4, 2],
          [4, '*'],
          [4, 1.5],
        ],
      },
      background: fleetBackground(0.34, 1.3),
      elements: [{ renderer: 'SimpleComposite', data: { compositeId: 'loginTitle_Tablet' } }, ...agreementElements],
    },
  },

  EulaDetails: {
    default: details,
    // Nothing chooses this set yet, nor that of the buttons.
    tablet_noNavX: { ...details, layout: { ...details.layout, tileAspectRatio: 4 } },
  },

  EulaTOS_Sub: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [1, 1],
          [3, 1],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [toggle('agreeTos'), documentLink('tos', 'tosURL')],
    },
  },

  /** Where there are no terms of service, nobody has to agree to them. */
  EulaBlank_Sub: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, 0]] },
      elements: [{ renderer: 'Text', dataResolver: always('agreeTos', true) }],
    },
  },

  EulaButtons: {
    default: buttons,
    tablet_noNavX: {
      ...buttons,
      layout: { ...buttons.layout, tileAspectRatio: 4, layoutList: [...buttons.layout.layoutList, [4, 1]] },
    },
  },
} satisfies LayoutTable
