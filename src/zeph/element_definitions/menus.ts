/*
 * Supplies templates for the buttons and lists with which a user picks a destination, a language,
 * a realm, a country, an image size or a type of battles. Common parts are spread in first and
 * each entry adds its own keys after them, so a key written later wins. In dropMenuList the
 * resolver and the data both name 'battleType': the starting value 'pvp' and the choice from the
 * list must go to the same context item, which playerAvgStats also reads for its type of battles.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/**
 * Holds no data of its own, because a spread is shallow: the data of each entry would replace it
 * whole, not add to it. The three entries built on it differ only in their compositeId.
 */
const option = { renderer: 'SimpleComposite', touchHandler: 'Button' } as const

/**
 * Belongs inside data, unlike the styleClass of drawerListButton, which stands on the element
 * itself. ImageSizeMenuButton repeats the class without spreading this, so a new class has to be
 * written there too.
 */
const choice = { styleClass: 'languageButton font3', showFlag: false }

/** Each use gives its own text, picture and destination. */
export const menuElements = {
  drawerListButton: {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    styleClass: 'tilex14',
    layout: { marginBottom: 0 },
    data: { compositeId: 'drawerListButton', target: 'maincontent', components: { image: { image: 'add_item' } } },
  },

  optionMenuButton: { ...option, data: { compositeId: 'optionMenuButton', target: 'maincontent' } },
  optionMenuButton2: { ...option, data: { compositeId: 'batman1', target: 'maincontent' } },
  optionMenuButton2_tablet: { ...option, data: { compositeId: 'option_list_tablet', target: 'maincontent' } },

  /** Goes back after the choice. */
  languageMenuButton: {
    renderer: 'LanguageButton',
    touchHandler: 'LanguageButton',
    data: { ...choice, fontEm: 1.75 },
  },
  /** Stays on its screen, where the chosen language is lit. */
  option_languageMenuButton: {
    renderer: 'LanguageButton',
    touchHandler: 'LanguageButton',
    data: {
      ...choice,
      fontEm: 1.75,
      litClass: 'selectedImageButton',
      target: 'maincontent',
      targetLayout: '@curr',
    },
  },
  realmMenuButton: {
    renderer: 'LanguageButton',
    touchHandler: 'RealmButton',
    data: { ...choice, fontEm: 2, isRealm: true },
  },
  countryMenuButton: {
    renderer: 'LanguageButton',
    touchHandler: 'CountryButton',
    data: { ...choice, isCountry: true, isRealm: false },
  },
  ImageSizeMenuButton: {
    renderer: 'ImageSizeButton',
    touchHandler: 'ImageSizeButton',
    data: { styleClass: 'languageButton font3', litClass: 'selectedImageButton' },
  },

  dropMenuList: {
    renderer: 'DropDownList',
    touchHandler: 'DropDownList',
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'battleType', value: 'pvp' },
    data: {
      contextItem: 'battleType',
      transitionOnUpdate: true,
      target: 'maincontent',
      payload: 'serviceRecordLogIn',
      items: [
        { context: 'pvp', text: '::text_random_battles' },
        { context: 'pve', text: '::text_coop_battles' },
        { context: 'rank_solo', text: '::text_ranked_battles' },
        { context: 'club', text: '::text_team_battles' },
      ],
    },
  },
  debugButtons: {
    renderer: 'Text',
    touchHandler: 'Button',
    data: {
      text: 'Module Test',
      textAlign: 'left',
      fontEm: 1.5,
      fontGroup: 'testMenu',
      target: 'maincontent',
      targetLayout: 'moduleTest',
    },
  },
} satisfies ElementTable
