import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutConfig, LayoutElement, LayoutTable, ResolverSpec, TileData } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { screenTitle, subscreenTitle } from './title.ts'

/** The region's forum, which is the same in all languages. */
const forums = {
  touchHandler: 'ExternalLink',
  dataResolver: {
    resolver: 'Config',
    value: 'forumURL',
    useRealm: true,
    language: false,
    defaultLanguage: 'en',
    saveToRef: 'link',
  },
} satisfies LayoutElement

const support = {
  touchHandler: 'ExternalLink',
  dataResolver: {
    resolver: 'Config',
    value: 'supportURL',
    useRealm: true,
    language: true,
    defaultLanguage: 'en',
    saveToRef: 'link',
  },
} satisfies LayoutElement

const menu = {
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    layoutList: [
      [1, 0],
      [1, '#'],
    ],
  } satisfies LayoutConfig,
  ...seaPage,
}

const entry = (elementDef: string, text: string, icon: string, more: LayoutElement | { targetLayout: string }) => {
  const components = { text: { text }, icon: { image: icon } }
  return 'targetLayout' in more
    ? { elementDef, data: { components, ...more } }
    : { elementDef, ...more, data: { components } }
}

/** @param elementDef the template of the rows */
const entries = (elementDef: string): LayoutElement[] => [
  screenTitle('::header_options'),
  entry(elementDef, '::header_release_notes', 'icon_notes_lit1', { targetLayout: 'releaseNotes_Sub' }),
  entry(elementDef, '::header_language', 'icon_globe_lit1', { targetLayout: 'optionsLanguageSelectionScreen' }),
  entry(elementDef, '::header_forums', 'icon_forums', forums),
  entry(elementDef, '::header_support', 'icon_support', support),
  entry(elementDef, '::header_settings', 'icon_settings', { targetLayout: 'imageSizeSub' }),
  entry(elementDef, '::header_legal_information', 'icon_legal', { targetLayout: 'licenseContainer_Sub' }),
]

/** Of running text, which the sea would disturb. */
const textPage = {
  layout: {
    numColumns: 1,
    tileAspectRatio: 1,
    borderSize: 0,
    layoutList: [
      [1, 0],
      [1, '#'],
    ],
  } satisfies LayoutConfig,
  background: { color: '#001e28' },
  loadingLayout: 'genericLoadingScreen',
}

const text = (template: string, fontEm: number) =>
  ({
    renderer: 'HtmlTemplate',
    data: { html: `<div style="padding: 0.4em 5% 0; font-size: ${fontEm}em">${template}</div>` },
  }) satisfies LayoutElement

/**
 * Lit while the ships' pictures come in its size.
 *
 * @param kilobytes of one picture, roughly: the button says what the whole fleet comes to
 */
const qualityButton = (imageSize: string, image: string, labeltext: string, kilobytes: number) =>
  ({
    renderer: 'SimpleComposite',
    touchHandler: 'ImageSizeButton',
    dataResolver: [
      {
        pipeline: [
          {
            resolver: 'Image_Resolution',
            fields: {
              'components.LitBG.visible': `(imageSize == "${imageSize}") || 0`,
              'components.button.enabled': `(imageSize == "${imageSize}") || 0`,
            },
          },
          {
            resolver: 'Ship_Count',
            optional: true,
            patience: 0,
            saveToRef: { 'components.button.size': `(total * ${kilobytes}) / 1000` },
          },
        ],
      },
    ],
    data: {
      compositeId: 'shipImage_Button',
      imageSize,
      target: '@curr',
      targetLayout: '@curr',
      components: { Image: { image }, button: { labeltext, size: '--' } },
    },
  }) satisfies LayoutElement

/** Shows its page below the two buttons, or the menu again. */
const toggleButton = (compositeId: string, { prefix, other, page, icon, dataResolver }: TopButton): LayoutElement => {
  const component = { enabled: false, events: { prefix, listen: { enable: true, disable: true } } }
  const toMenu = { target: 'optionSubSection', targetLayout: 'optionMenuPage_Sub' }
  const off = { prefix: other, eventName: 'disable' }
  return {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    dataResolver,
    data: {
      compositeId,
      buttonGroup: 'optionTopMenu',
      litState: 0,
      components: { droparrow: component, icon: { ...component, ...icon } },
      navToggle: { on: { target: 'optionSubSection', ...page }, off: toMenu },
      events: {
        emit: {
          on: [{ prefix, eventName: 'enable' }, off],
          off: [{ prefix, eventName: 'disable' }, off],
        },
      },
    },
  }
}

interface TopButton {
  /** Of the events that light this button, and of those for the other one. */
  prefix: string
  other: string
  page: { targetLayout: string; addPageToNavHistory?: boolean }
  icon: TileData
  dataResolver?: ResolverSpec
}

const notesButton: TopButton = {
  prefix: 'release',
  other: 'languageButton',
  page: { targetLayout: 'releaseNotes_Sub', addPageToNavHistory: false },
  icon: { image: 'icon_notes', enabledImage: 'icon_notes_lit1', label: '::header_release_notes' },
}

const languageButton: TopButton = {
  prefix: 'languageButton',
  other: 'release',
  page: { targetLayout: 'optionsLanguageSelectionScreen' },
  icon: { image: 'icon_globe', enabledImage: 'icon_globe_lit1', label: '::header_language' },
  dataResolver: { resolver: 'Language', capitalize: true, saveToRef: 'components.icon.label' },
}

const topButtons = (compositeId: string) => ({
  layout: { numColumns: 2, tileAspectRatio: 2, layoutList: [[1, '#']] } satisfies LayoutConfig,
  loadingLayout: 'genericLoadingScreen',
  elements: [toggleButton(compositeId, notesButton), toggleButton(compositeId, languageButton)],
})

const label = (text: string): TileData => ({ components: { label: { text } } })

const tabletRow = { elementDef: 'optionMenuButton', data: { compositeId: 'optionMenuButton_Tablet' } }

/** Options, settings, and what there is to know about the app. */
export const layoutdefs = {
  optionMainScreen: {
    default: { ...menu, elements: entries('optionMenuButton2') },
    tablet_noNav: { ...menu, elements: entries('optionMenuButton2_tablet') },
  },

  releaseNotes_Sub: {
    default: {
      ...textPage,
      elements: [
        subscreenTitle('::header_release_notes'),
        {
          renderer: 'HtmlTemplate',
          dataResolver: { resolver: 'AppVersion', saveTo: 'version' },
          // A version such as 1.20 is no number.
          data: {
            html: '<div class="center" style="padding-top: 2em">{{locstr.::header_version_number}} {{data.[string].version}}</div>',
          },
        },
        {
          renderer: 'HtmlTemplate',
          data: {
            html: '<div style="width: 90%; margin: 0 auto; font-size: 1.5em">{{locstr.::label_release_notes}}</div>',
          },
        },
      ],
    },
  },

  imageSizeSub: {
    default: {
      // Of the payment methods.
      plugins: 'shop',
      ...seaPage,
      ...tilesOnGrid(
        {
          numColumns: 4,
          tileAspectRatio: 1,
          borderSize: 0,
          sideGutters: false,
          noBottomMargin: true,
        },
        [
          [[4, 0], subscreenTitle('::header_settings')],
          [[4, '#'], text('{{locstr.::label_warship_image_quality}}', 2)],
          [[4, 0.1], 'pageSpacer'],
          [[4, '#'], text('{{locstr.::size_change_data_warning}}', 1.5)],
          [[4, 0.1], 'pageSpacer'],
          [[4, 1.5], qualityButton('small', 'shipquality_sm', '::button_label_low_quality', 40)],
          [[4, 0.1], 'pageSpacer'],
          [[4, 1.5], qualityButton('medium', 'shipquality_med', '::button_label_medium_quality', 120)],
          [[4, 0.1], 'pageSpacer'],
          [[4, 1.5], qualityButton('large', 'shipquality_lrg', '::button_label_high_quality', 400)],
          [[4, '#'], 'pageSpacer'],
          [[4, 0.1], 'pageSBlueline_Bottom'],
          [
            [4, '#'],
            {
              renderer: 'HtmlTemplate',
              touchHandler: 'Button',
              dataResolver: { resolver: 'StatedCountry', patience: 2000 },
              layout: { marginBottom: 20 },
              data: {
                html: `
                  <div style="padding: 0.8em 5%; font-size: 1.5em">
                    {{locstr.::text_shop_country}}: <span class="font1 color9">{{locstr.::__user_stated_country}}</span>
                  </div>`,
                target: 'maincontent',
                targetLayout: 'PremiumShop_CountrySelector',
                targetContext: { layoutAfterComplete: ['imageSizeSub'] },
              },
            },
          ],
          [[4, '#'], { id: 'resetPayment', content: 'PremiumPurchase_ManageMethods' }],
        ],
      ),
    },
  },

  // Nothing shows the rest yet: a menu with two buttons over it.

  optionsScreen: {
    default: {
      ...menu,
      layout: {
        ...menu.layout,
        layoutList: [
          [1, 0],
          [1, '#'],
          [1, 0.1],
          [1, '#'],
        ],
      },
      elements: [
        screenTitle('::header_options'),
        { id: 'optionTopButton', content: 'optionScreenTopButton' },
        'pageSBlueline_Bottom',
        { id: 'optionSubSection', content: 'optionMenuPage_Sub' },
      ],
    },
    tablet_noNavX: {
      ...menu,
      layout: {
        ...menu.layout,
        numColumns: 5,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [5, 0],
          [1, 2.25], [3, 2.25], [1, 2.25],
          [1, '#'], [3, '#'], [1, '#'],
        ],
      },
      elements: [
        screenTitle('::header_options'),
        'pageSpacer',
        { id: 'optionTopButton', content: 'optionScreenTopButton' },
        'pageSpacer',
        { content: 'homeSideFillers' },
        { id: 'optionSubSection', content: 'optionMenuPage_Sub' },
        { content: 'homeSideFillers' },
      ],
    },
  },

  optionScreenTopButton: {
    default: topButtons('optionButton'),
    tablet_noNavX: topButtons('optionButton_Tablet'),
  },

  optionMenuPage_Sub: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '#']] },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        { elementDef: 'optionMenuButton', ...forums, data: label('::header_forums') },
        { elementDef: 'optionMenuButton', ...support, data: label('::header_support') },
        {
          elementDef: 'optionMenuButton',
          data: { ...label('::header_settings'), targetLayout: 'imageSizeSub' },
        },
        {
          elementDef: 'optionMenuButton',
          data: { ...label('::header_legal_information'), targetLayout: 'licenseContainer_Sub' },
        },
      ],
    },
    tablet_noNavX: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        layoutList: [
          [1, 0.1],
          [1, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSBlueline',
        {
          renderer: 'Accordion',
          touchHandler: 'Accordion',
          data: {
            accordionGroup: 'statA',
            disableBodyTouch: true,
            headerElement: {
              renderer: 'SimpleComposite',
              data: {
                compositeId: 'optionMenuButton_Tablet',
                controller: 'ButtonController',
                components: {
                  label: { text: '::header_about' },
                  dropArrow: {
                    events: { group: 'optionAbout', prefix: 'optionAbout', listen: { enable: true, disable: true } },
                  },
                },
              },
            },
            bodyElement: {
              renderer: 'HtmlTemplate',
              data: { html: '<div>{{locstr.::header_version_number}} 0.0.0.0.1</div>' },
            },
            events: {
              emit: {
                open: [{ group: 'optionAbout', prefix: 'optionAbout', eventName: 'enable' }],
                close: [{ group: 'optionAbout', prefix: 'optionAbout', eventName: 'disable' }],
              },
            },
          },
        },
        { ...tabletRow, ...forums, data: { ...tabletRow.data, ...label('::header_forums') } },
        { ...tabletRow, ...support, data: { ...tabletRow.data, ...label('::header_support') } },
        {
          ...tabletRow,
          data: {
            ...tabletRow.data,
            ...label('::header_legal_information'),
            targetLayout: 'licenseContainer_Sub',
          },
        },
      ],
    },
  },

  licensing_Sub: {
    default: {
      ...textPage,
      elements: [
        subscreenTitle('::header_legal_information'),
        {
          renderer: 'Html',
          data: { html: '<div style="font-size: 1.5em">Place holder Legal/Licensing info</div>' },
        },
      ],
    },
  },
} satisfies LayoutTable
