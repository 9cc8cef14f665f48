/*
 * Builds the options menu, the choice of language and the page about the app. The menu takes its
 * account entry from the caller, and the table here passes the one that logs out. An entry leads
 * either to another layout by its name, or out of the app: then a `Config` resolver saves an
 * address as `link` for the `ExternalLink` handler. The page about the app embeds the licence list
 * by name, and that list turns the introduction and each open source notice into a tile through
 * the same function.
 */
import { introduction, type Notice, notices } from '../../common/open_source_notices.ts'
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutDefinition, LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'

/** The options of players and of guests, who differ in the entry of their account. */
export function optionsScreen(account: LayoutElement): LayoutGroup {
  // The order here is the order on the screen, with the caller's entry second. Both outside links
  // look up their address by a setting's name and give `en` as the default language, but just the
  // support entry sets `language` to true; the forum entry sets it to false.
  const entries: LayoutElement[] = [
    {
      elementDef: 'optionMenuButton',
      data: { img: 'opt_icon_aboutapp', title: '::button_label_about', targetLayout: 'aboutScreen' },
    },
    account,
    {
      elementDef: 'optionMenuButton',
      data: {
        img: 'opt_icon_language',
        title: '::button_label_change_language',
        targetLayout: 'languageSelectionScreen',
      },
    },
    {
      elementDef: 'optionMenuButton',
      touchHandler: 'ExternalLink',
      dataResolver: {
        resolver: 'Config',
        value: 'forumURL',
        language: false,
        defaultLanguage: 'en',
        saveToRef: 'link',
      },
      data: { img: 'gen_icon_forums', title: '::button_label_forums' },
    },
    {
      elementDef: 'optionMenuButton',
      touchHandler: 'ExternalLink',
      dataResolver: {
        resolver: 'Config',
        value: 'supportURL',
        language: true,
        defaultLanguage: 'en',
        saveToRef: 'link',
      },
      data: { img: 'opt_icon_support', title: '::button_label_support' },
    },
    {
      elementDef: 'optionMenuButton',
      data: { img: 'opt_icon_legal', title: '::label_legal_information', targetLayout: 'TermsAndConditions' },
    },
  ]
  // `layoutList` has to stay in step with `elements`. The header takes the first place, each entry
  // gets one `*`, and the test pages take the last: with six entries that is 1 + 6 + 1 = 8 on both
  // sides. Deriving the middle from `entries` keeps this true when one is added. `as const` keeps
  // the type `'*'`, which would otherwise widen to string.
  return {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        borderSize: 1,
        layoutList: [[4, 1], ...entries.map(() => '*' as const), [4, '#']],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'optionsIcon', title: '::header_settings', background: 'header_page_options' },
        },
        ...entries,
        { id: 'testPages', content: 'testButtonList_Test' },
      ],
    },
  }
}

/** A tap anywhere on a notice opens the terms that it names. */
function noticeTile({ name, rights, terms, link }: Notice): LayoutElement {
  // An absent or empty name leaves no heading, not even an empty tag. The name goes into the
  // markup as it stands, so any special characters must already be written as entities.
  const title = name ? `<c1>${name}</c1>` : ''
  // The owner gets a paragraph of its own, which is dropped as a whole when no rights are given.
  const owner = rights ? `<p>${rights}</p>` : ''
  // The leading space parts the linked words from the end of the terms, since both share one
  // paragraph.
  const words = link ? ` <extLink>${link.words}</extLink>` : ''
  // Terms alone, say T, give `<p>T</p>`; with name N and rights R the result is
  // `<c1>N</c1><p>R</p><p>T</p>`. `terms` is the one part without a fallback, so it must be there.
  const tile = {
    renderer: 'Html',
    data: { html: `${title}${owner}<p>${terms}${words}</p>`, styleClass: 'notice font2 color3', fontEm: 1.2 },
  }
  // Without a link the tile gets neither a touch handler nor a resolver, so a tap does nothing;
  // the introduction, passed with just its terms, ends here. Past this line `link` is known to be
  // set, and its `setting` names the configuration value that holds the address.
  if (!link) return tile
  return {
    ...tile,
    touchHandler: 'ExternalLink',
    dataResolver: { resolver: 'Config', value: link.setting, saveToRef: 'link' },
  }
}

/** On tablets the list leaves no room for the horizon. */
const languages = {
  layout: {
    numColumns: 3,
    sideGutters: true,
    leastHeight: 1.2,
    borderSize: 1,
    layoutList: [
      [3, 0.75],
      [3, 0.45],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    {
      elementDef: 'pageHeader',
      data: { icon: 'languageIcon', title: '::header_language', background: 'header_page_options' },
    },
    { elementDef: 'languageMenuButton', data: { languageCode: 'en' } },
    { elementDef: 'languageMenuButton', data: { languageCode: 'ru' } },
    { elementDef: 'languageMenuButton', data: { languageCode: 'pl' } },
    { elementDef: 'languageMenuButton', data: { languageCode: 'de' } },
    { elementDef: 'languageMenuButton', data: { languageCode: 'fr' } },
    { elementDef: 'languageMenuButton', data: { languageCode: 'es' } },
  ],
} satisfies LayoutDefinition

/** Options, language, and what there is to know about the app. */
export const layoutdefs = {
  optionHomeScreen: optionsScreen({
    elementDef: 'optionMenuButton',
    touchHandler: 'Logout',
    data: { img: 'opt_icon_logout', title: '::button_label_log_out' },
  }),

  languageSelectionScreen: {
    default: { ...languages, background: horizon },
    tablet_noNav: languages,
  },

  aboutScreen: {
    default: {
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true }, [
        [
          [4, 1],
          {
            elementDef: 'pageHeader',
            data: { icon: 'legalIcon', title: '::header_about', background: 'header_page_events' },
          },
        ],
        [
          [2, 0.5],
          {
            renderer: 'Text',
            data: {
              text: '::header_version_number',
              textAlign: 'right',
              styleClass: 'font1 color3',
              fontEm: 1.7,
              fontGroup: 'versionNumber',
            },
          },
        ],
        [
          [2, 0.5],
          {
            renderer: 'Text',
            dataResolver: { resolver: 'AppVersion', saveTo: 'text' },
            data: { textAlign: 'left', styleClass: 'font1 color2', fontEm: 1.7, fontGroup: 'versionNumber' },
          },
        ],
        [
          [4, '#'],
          { renderer: 'Html', data: { html: '::label_release_notes', styleClass: 'notice font2 color3', fontEm: 1.4 } },
        ],
        [[4, 0.2], 'pageSpacer'],
        [[4, 0.3], { renderer: 'Text', data: { text: '::label_copyright', styleClass: 'font2 color3', fontEm: 1.2 } }],
        [
          [4, 0.3],
          { renderer: 'Text', data: { text: '::label_quelmar_limited', styleClass: 'font2 color3', fontEm: 1.2 } },
        ],
        [[4, '#'], { content: 'licenseContainer_Sub' }],
        [
          [4, 1],
          {
            renderer: 'SimpleComposite',
            debug: true,
            dataResolver: {
              resolver: 'DeviceMemory',
              saveToRef: {
                'components.UsedMemory.value': 'usedMemory',
                'components.FreeMemory.value': 'freeMemory',
              },
            },
            data: {
              compositeId: 'DebugMemoryDisplay',
              components: { UsedMemory: { value: 0 }, FreeMemory: { value: 0 } },
            },
          },
        ],
      ]),
    },
  },

  licenseContainer_Sub: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.1],
          [4, '#'],
          [4, 0.1],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: ['pageSpacer', noticeTile({ terms: introduction }), 'pageSpacer', ...notices.map(noticeTile)],
    },
  },
} satisfies LayoutTable
