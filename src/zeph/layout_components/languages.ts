/*
 * Builds the screens for choosing a region and a language, before the login and among the options.
 * A language screen shows two titled lists, and each list asks for the region and then embeds the
 * layout whose name ends in that region's suffix. Those layouts are generated from one table of
 * fully supported languages, the second list being whatever that table leaves out. The names are
 * put together from strings, so the keys of the exported table have to keep the pattern, for
 * instance language_supported_NA for the region 'us'.
 */
import type { LayoutConfig, LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { screenTitle, subscreenTitle } from './title.ts'

/**
 * Spread first in each layout that uses it, so later keys replace these: explanation sets
 * tileAspectRatio to 4 in place of the 3 here. The cells are left to each layout, hence the
 * partial type.
 */
const column = { numColumns: 1, tileAspectRatio: 3, borderSize: 0, sideGutters: false } satisfies Partial<LayoutConfig>

/** The title of a list. Its sign opens an explanation. */
const listTitle = (text: string, buttonGroup: string, popUpLayout: string) =>
  ({
    renderer: 'SimpleComposite',
    touchHandler: 'MultiComponent',
    data: {
      compositeId: 'language_title',
      controlStyle: 'modulePopUp',
      buttonGroup,
      components: {
        label: { text },
        image: { controller: 'ButtonController', popUpLayout, popupData: { closeText: '::button_label_close' } },
      },
    },
  }) satisfies LayoutElement

/** @param list the lists' common name, which the region's goes behind */
const listOfRegion = (id: string, list: string) =>
  ({
    id,
    dataResolver: { resolver: 'Region', saveToRef: 'contentKey' },
    content: {
      defaultLayout: `${list}_EU`,
      contextItem: 'contentKey',
      targetLayout: { ru: `${list}_RU`, asia: `${list}_ASIA`, us: `${list}_NA`, eu: `${list}_EU` },
    },
  }) satisfies LayoutElement

/**
 * Shared by the login and the options screen. The last argument is the key of a layout in the
 * table below, which the sign opens as a pop-up.
 */
const fullTitle = listTitle('::label_full_support', 'full_language', 'supported_help_text')
/**
 * It stands on the same screens as the title above, so it has a button group of its own.
 */
const partialTitle = listTitle('::label_partial_support', 'partial_language', 'half_supported_help_text')

/**
 * Both arguments are keys of translated texts, not the texts themselves. They end up inside a
 * template, so '::label_full_support' becomes '{{locstr.::label_full_support}}'; of the three
 * closing braces in the source, the first ends the insertion and the other two belong to the
 * template. The six cells match the six elements one to one, so adding an element calls for a cell
 * as well.
 */
const explanation = (title: string, text: string): LayoutGroup => ({
  default: {
    layout: {
      ...column,
      tileAspectRatio: 4,
      layoutList: [
        [1, 0.2],
        [1, '#'],
        [1, 0.1],
        [1, '#'],
        [1, 0.2],
        [1, 0.1],
      ],
    },
    loadingLayout: 'genericLoadingScreen',
    elements: [
      'pageSpacer',
      {
        renderer: 'HtmlTemplate',
        data: {
          html: `<div style="width: 80%; margin: 0 auto; text-align: center; font-size: 2em">{{locstr.${title}}}</div>`,
        },
      },
      'pageSpacer',
      {
        renderer: 'HtmlTemplate',
        data: { html: `<div style="width: 80%; margin: 0 auto; font-size: 1.5em">{{locstr.${text}}}</div>` },
      },
      'pageSpacer',
      'pageSBlueline_Bottom',
    ],
  },
})

/** In the order of the lists. */
const everyLanguage = ['ru', 'en', 'de', 'pl', 'fr', 'es', 'cs', 'tr', 'ja', 'zh_TW', 'th', 'pt_BR', 'es_MX']

/** The languages that all of a region's pages have. The others only the app itself has there. */
const full = {
  EU: ['cs', 'de', 'en', 'es', 'fr', 'pl', 'tr'],
  RU: ['ru'],
  NA: ['en', 'pt_BR', 'es_MX'],
  ASIA: ['en', 'ja', 'zh_TW', 'th'],
}

/**
 * Filtering the complete list keeps its order, whatever the order of the codes given. For the EU,
 * 13 languages less 7 leave ru, ja, zh_TW, th, pt_BR and es_MX. A code that is in a region's list
 * but not in everyLanguage has no effect here, so a new language has to be entered in
 * everyLanguage to reach the regions without full support.
 */
const othersThan = (codes: readonly string[]) => everyLanguage.filter((code) => !codes.includes(code))

/**
 * Makes one button for each code, in the order given. Only the code is set here; the rest of the
 * button comes from the named definition.
 */
const buttons = (elementDef: string, codes: readonly string[]) =>
  codes.map((languageCode): LayoutElement => ({ elementDef, data: { languageCode } }))

/**
 * Takes its arguments in two steps, so that the kind of button is fixed once and the result can be
 * called for each region's codes.
 */
const languageList =
  (elementDef: string) =>
  (codes: readonly string[]): LayoutGroup => ({
    default: {
      layout: { ...column, layoutList: [[1, 0.45]] },
      loadingLayout: 'genericLoadingScreen',
      elements: buttons(elementDef, codes),
    },
  })

/** Before the login a choice leads back, among the options it stays. */
const loginList = languageList('languageMenuButton')
/**
 * Its layouts have the prefix option_, which listOfRegion receives as part of the list's name. A
 * further region needs an entry in full, one in listOfRegion, and four layouts: both lists, for
 * the login and for the options. Until listOfRegion knows it, the EU lists appear as the default.
 */
const optionsList = languageList('option_languageMenuButton')

/**
 * Complete with its cells, unlike column, so the tablet variants use it as it is. In the first of
 * them the slices insert ko and zh_CN after the eleventh code, th, and three more codes follow
 * es_MX, which makes 18 buttons in rows of three.
 */
const grid = { numColumns: 3, tileAspectRatio: 2, layoutList: [[1, 0.45]] } satisfies LayoutConfig

/** Region and language: the choices before the login, and that among the options. */
export const layoutdefs = {
  realmSelectionScreen: {
    default: {
      layout: {
        numColumns: 3,
        tileAspectRatio: 1,
        borderSize: 1,
        sideGutters: true,
        noBottomMargin: true,
        leastHeight: 0.65,
        layoutList: [
          [3, 0],
          [3, 0.2],
          [3, 0.45],
        ],
      },
      ...seaPage,
      elements: [
        screenTitle('::header_language'),
        'pageSpacer',
        { elementDef: 'realmMenuButton', data: { realm: 'us' } },
        { elementDef: 'realmMenuButton', data: { realm: 'eu' } },
        { elementDef: 'realmMenuButton', data: { realm: 'ru' } },
        { elementDef: 'realmMenuButton', data: { realm: 'asia' } },
      ],
    },
  },

  login_screen_lagnuage_selection: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 1, borderSize: 0, layoutList: [[1, '*']] },
      loadingLayout: 'genericLoadingScreen',
      elements: [{ id: 'languageSelection', content: 'languageSelectionScreen', allowscroll: true }],
    },
  },

  languageSelectionScreen: {
    default: {
      layout: {
        ...column,
        layoutList: [
          [1, 0.2],
          [1, '#'],
        ],
      },
      ...seaPage,
      elements: [
        'pageSpacer',
        fullTitle,
        listOfRegion('languageSupported', 'language_supported'),
        partialTitle,
        listOfRegion('languagePartiallySupported', 'language_half_supported'),
      ],
    },
  },

  optionsLanguageSelectionScreen: {
    default: {
      layout: {
        ...column,
        layoutList: [
          [1, 0],
          [1, 0.2],
          [1, '#'],
        ],
      },
      ...seaPage,
      elements: [
        subscreenTitle('::header_language'),
        'pageSpacer',
        fullTitle,
        listOfRegion('languageSupported', 'option_language_supported'),
        partialTitle,
        listOfRegion('languagePartiallySupported', 'option_language_half_supported'),
      ],
    },
  },

  supported_help_text: explanation('::label_full_support', '::text_full_supported'),
  half_supported_help_text: explanation('::label_partial_support', '::text_partial_supported'),

  language_supported_EU: loginList(full.EU),
  language_supported_RU: loginList(full.RU),
  language_supported_NA: loginList(full.NA),
  language_supported_ASIA: loginList(full.ASIA),
  language_half_supported_EU: loginList(othersThan(full.EU)),
  language_half_supported_RU: loginList(othersThan(full.RU)),
  language_half_supported_NA: loginList(othersThan(full.NA)),
  language_half_supported_ASIA: loginList(othersThan(full.ASIA)),

  option_language_supported_EU: optionsList(full.EU),
  option_language_supported_RU: optionsList(full.RU),
  option_language_supported_NA: optionsList(full.NA),
  option_language_supported_ASIA: optionsList(full.ASIA),
  option_language_half_supported_EU: optionsList(othersThan(full.EU)),
  option_language_half_supported_RU: optionsList(othersThan(full.RU)),
  option_language_half_supported_NA: optionsList(othersThan(full.NA)),
  option_language_half_supported_ASIA: optionsList(othersThan(full.ASIA)),

  // Nothing shows the rest yet: all languages in one list.

  languageSelectionScreenX: {
    default: {
      layout: { ...column, layoutList: [[1, 0.45]] },
      elements: ['pageSpacer', ...buttons('languageMenuButton', everyLanguage)],
    },
    tablet_noNavX: {
      layout: grid,
      elements: buttons('languageMenuButton', [
        ...everyLanguage.slice(0, 11),
        'ko',
        'zh_CN',
        ...everyLanguage.slice(11),
        'be',
        'uk',
        'kk',
      ]),
    },
  },

  optionsLanguageSelectionScreenX: {
    default: {
      layout: {
        ...column,
        layoutList: [
          [1, 0],
          [1, 0.2],
          [1, 0.45],
        ],
      },
      elements: [
        subscreenTitle('::header_language'),
        'pageSpacer',
        ...buttons('option_languageMenuButton', everyLanguage),
      ],
    },
    tablet_noNavX: { layout: grid, elements: buttons('option_languageMenuButton', everyLanguage) },
  },
} satisfies LayoutTable
