/*
 * Lays out the screen where users agree to three documents and another where they read them again.
 * In EulaDetails each switch writes its own context key, agreeTos, agreeEula or agreePrivacy,
 * beside a link to the matching document. The button in EulaButtons reads those keys and is
 * enabled only when all three are true; pressed before that, it names eulacontent, the id of the
 * scrolling part of EulaScreen, as what to scroll. The keys and that id must therefore stay the
 * same in both parts. TermsAndConditions has links alone and touches none of the keys.
 */
import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'

/** A switch for one document. The key of the context is on while the user agrees. */
const toggle = {
  img: 'gen_radiobutton_lg',
  imgPct: 0.5,
  haslit: true,
  litState: 0,
}

/**
 * The look that document links share on both screens; what differs, policyType and askToAgree, is
 * added after the spread. Order matters there: documentLink sets titlePct to 1.2 after spreading
 * this, which replaces 0.99, and written before the spread it would be lost. Where users agree, a
 * link fills three of four columns beside its switch and keeps 0.99. Where they only read, it has
 * four of six columns with a pageSpacer on either side. Those spacers are needed as elements,
 * since elements and tiles pair up by position: ten tiles there, ten elements.
 */
const documentLine = {
  textAlign: 'left',
  fontEm: 2,
  fontGroup: 'eulachecks',
  upperColor: 'font2 color3',
  linkColor: 'font1 color6',
  titlePct: 0.99,
  nowrap: true,
}

/** Its name may reach into the empty column beside it. */
const documentLink = (policyType: string) => ({
  renderer: 'EulaButton',
  touchHandler: 'EulaLink',
  data: { ...documentLine, titlePct: 1.2, policyType, askToAgree: false },
})

/** On tablets the list leaves no room for the horizon. */
const agreements = {
  layout: {
    numColumns: 4,
    sideGutters: true,
    // biome-ignore format: a line is a row of the screen
    layoutList: [
      [4, 1],
      [1, 1], [3, 1],
      [1, 1], [3, 1],
      [1, 1], [3, 1],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    {
      elementDef: 'pageHeader',
      data: { icon: 'legalIcon', title: '::eula_header_eula', background: 'header_page_options' },
    },
    {
      renderer: 'Button',
      touchHandler: 'Button',
      data: { ...toggle, contextToggle: { on: { agreeTos: true }, off: { agreeTos: false } } },
    },
    {
      renderer: 'EulaButton',
      touchHandler: 'EulaLink',
      data: { ...documentLine, policyType: 'tos', askToAgree: true },
    },
    {
      renderer: 'Button',
      touchHandler: 'Button',
      data: { ...toggle, contextToggle: { on: { agreeEula: true }, off: { agreeEula: false } } },
    },
    {
      renderer: 'EulaButton',
      touchHandler: 'EulaLink',
      data: { ...documentLine, policyType: 'eula', askToAgree: true },
    },
    {
      renderer: 'Button',
      touchHandler: 'Button',
      data: { ...toggle, contextToggle: { on: { agreePrivacy: true }, off: { agreePrivacy: false } } },
    },
    {
      renderer: 'EulaButton',
      touchHandler: 'EulaLink',
      data: { ...documentLine, policyType: 'priv', askToAgree: true },
    },
  ],
} satisfies LayoutDefinition

/** The three documents that users agree to, and the screen where they can be read again. */
export const layoutdefs = {
  EulaScreen: {
    default: {
      layout: {
        numColumns: 4,
        pinBottom: true,
        leastHeight: 1.25,
        layoutList: [
          [4, '*'],
          [4, 1],
        ],
      },
      childStyleClass: 'appcontainer',
      elements: [
        { id: 'eulacontent', content: 'EulaDetails', touchHandler: 'Scroll', allowscroll: true },
        { content: 'EulaButtons' },
      ],
    },
  },

  EulaDetails: {
    default: { ...agreements, background: horizon },
    tablet_noNav: agreements,
  },

  EulaButtons: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        layoutList: [
          [4, 0.1],
          [4, 0.5],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        { renderer: 'Text', data: { topdivider: 'scanlight', dividerstyle: 'grey' } },
        {
          renderer: 'Button',
          touchHandler: 'EulaButton',
          data: {
            title: '::button_label_agree',
            titleAlign: 'right',
            titlePct: 0.9,
            img: 'gen_accept_lit1',
            imgPct: 0.7,
            imgTight: true,
            disabledHideImg: true,
            styleClass: 'font1',
            fontEm: 2.5,
            enabledIf: [{ agreeTos: true, agreeEula: true, agreePrivacy: true }],
            enabledStyle: 'acceptEulaButtonEnabled',
            disabledStyle: 'acceptEulaButtonDisabled',
            onDisabledClickScroll: 'eulacontent',
          },
        },
        'pageSpacer',
      ],
    },
  },

  TermsAndConditions: {
    default: {
      layout: {
        numColumns: 6,
        tileAspectRatio: 0.7,
        sideGutters: true,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [6, 1],
          [1, 1], [4, 1], [1, 1],
          [1, 1], [4, 1], [1, 1],
          [1, 1], [4, 1], [1, 1],
        ],
      },
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'legalIcon', title: '::header_legal_information', background: 'header_page_options' },
        },
        'pageSpacer',
        documentLink('tos'),
        'pageSpacer',
        'pageSpacer',
        documentLink('eula'),
        'pageSpacer',
        'pageSpacer',
        documentLink('priv'),
        'pageSpacer',
      ],
    },
  },
} satisfies LayoutTable
