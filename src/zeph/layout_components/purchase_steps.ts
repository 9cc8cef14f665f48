/*
 * Describes the pages between choosing a payment method and the end of the purchase; the work is
 * done by the renderers and touch handlers named in them. The pages that can finish a purchase
 * share one outcome, which sends them to the success or the error page in 'maincontent'. The two
 * pages for a code use the same field and button, joined by the id of the input. The question
 * about SMS confirmation appears both as a page of its own and below a successful purchase, with
 * other labels and sizes. The three failures differ in their message alone.
 */
import type { LayoutConfig, LayoutElement, LayoutTable, TileData } from '../../core/tilex/layout_types.ts'
import { seaBackground, seaPage } from './app.ts'
import { itemToPay } from './payment_methods.ts'
import { screenTitle } from './title.ts'

/** Where the steps show how a purchase ends. */
const outcome = {
  target: 'maincontent',
  layoutOnSuccess: 'PremiumPurchase_Success',
  layoutOnError: 'PremiumPurchase_Error',
}

/**
 * A layout that spreads this and gives its own layoutList replaces the one here entirely, as
 * spreading does not join arrays. Elements fill the entries in order, and widths add up to rows of
 * four: on the code pages [1, 0.5], [2, 0.5], [1, 0.5] make one row, 1 + 2 + 1, with the button in
 * the middle. The 'pageSpacer' before the button holds the left quarter, so without it the button
 * would slide into the narrow first place.
 */
const grid = {
  numColumns: 4,
  tileAspectRatio: 1,
  noBottomMargin: true,
  layoutList: [[4, '#']],
} satisfies LayoutConfig

/** The choice whether an SMS confirms each purchase, and the number for it. */
const smsOption = (fontEm: number, labelFont: string, sendLabel: string, continueLabel: string, more?: string) =>
  ({
    fontEm,
    labelFont,
    img: 'switch',
    hasLit: true,
    imgPct: 0.7,
    titlePct: 0.01,
    imgTight: false,
    offText: '::label_no',
    onText: '::button_yes',
    labelTextSelectedColor: '#19a5a5',
    labelTextUnselectedColor: '#ffffff',
    smsOptionalDiv: '<div class="shopitemdescription center">{{locstr.::confirm_purchases_sms}}</div>',
    smsRequiredDiv: '<div class="shopitemdescription center">{{locstr.::must_confirm_purchase_sms}}</div>',
    phoneInputId: 'phonenum',
    sendSMSCodeId: 'sendSMS',
    phoneDiv: `
      <label class="shopfield">
        {{locstr.::sms_phone_number}}
        <input id="{{data.phoneInputId}}" class="shopinput" type="tel" size="15" autocomplete="tel"
          value="{{controller.[string].igp_2fa_phone}}">
      </label>
      <div id="{{data.sendSMSCodeId}}" class="shopContinueButton center">{{locstr.${sendLabel}}}</div>`,
    continueId: 'continueNoSMS',
    continueDiv: `
      <div id="{{data.continueId}}" class="shopContinueButton center">{{locstr.${continueLabel}}}</div>${more ?? ''}`,
    target: 'maincontent',
    EnterSMSCodeLayout: 'PremiumPurchase_EnterSMSCode',
    continueLayout: 'shopMain',
  }) satisfies TileData

/**
 * Joins two tiles that know nothing else of each other: the field puts this id on its input, and
 * the button hands it to its touch handler to find what was typed. Taking it from one constant
 * keeps them in step. As an id should occur once in a document, two code pages should not be on
 * screen together. The purchase test looks the input up by the same id, written out there, so a
 * new value has to be entered in both places.
 */
const smsInputId = 'smscode'

/**
 * Used by both code pages, the plain one and the one that also shows the item and its price. Both
 * messages are handed over, one for confirming with a code and one for turning the codes off, and
 * the renderer gets them in the same data. The double braces are filled in when the tile is drawn,
 * from this same data, so {{data.smsInputId}} becomes 'smscode'. The value 'one-time-code' lets a
 * browser or phone offer the code from the message, and the type 'tel' brings up a keypad for
 * numbers.
 */
const codeField = {
  renderer: 'PremiumPaymentEnterSMS',
  styleClass: 'font2 colorw4',
  data: {
    ...outcome,
    messageDiv: '<div class="shopitemdescription center">{{locstr.::enter_sms_code}}:</div>',
    messageDisable2FADiv: '<div class="shopitemdescription center">{{locstr.::enter_sms_todisable}}</div>',
    smsDiv: `
      <div class="shopfield">
        <input id="{{data.smsInputId}}" class="shopinput center" type="tel" size="15" autocomplete="one-time-code" value="">
      </div>`,
    smsInputId,
  },
} satisfies LayoutElement

/**
 * Carries the same outcome as the field, so the purchase ends on the same pages whichever of the
 * two tiles completes it. It holds no code itself, just the id of the input, so the input has to
 * be on the page when the button is touched. The class 'tilex16' is more than a style: the
 * purchase test finds the button by it and takes the first match in the document.
 */
const confirmCode = {
  renderer: 'Button',
  touchHandler: 'PremiumPaymentSMSCode',
  styleClass: 'tilex16',
  data: { title: '::CONTINUE', fontEm: 1.5, titlePct: 1, smsInputId, ...outcome },
} satisfies LayoutElement

/** @param message the text below the title */
const failure = (message: string) =>
  ({
    keepOnRefresh: true,
    layout: {
      ...grid,
      layoutList: [
        [4, 2],
        [4, '#'],
        [1, 0.5],
        [2, '#'],
        [1, 0.5],
      ],
    },
    ...seaPage,
    childStyleClass: 'font3',
    elements: [
      {
        renderer: 'HtmlTemplate',
        data: { html: '<div class="center"><img src="{{img.alert}}" style="width: 20%; margin-top: 25%"></div>' },
      },
      {
        renderer: 'HtmlTemplate',
        data: {
          html: `
            <div class="shopitemdescription center">{{locstr.::premium_error_title}}</div>
            <div class="shopitemdescription center">{{locstr.${message}}}</div>`,
        },
      },
      'pageSpacer',
      {
        renderer: 'HtmlTemplate',
        styleClass: 'font5 colorw4',
        data: {
          html: '<div class="center" style="height: 50px; line-height: 50px">{{locstr.::header_continue}}</div>',
        },
      },
      'pageSpacer',
    ],
  }) as const

/** What follows on the choice of a payment method: codes by SMS, the purchase itself, and how it ends. */
export const layoutdefs = {
  PremiumPurchase_SMSRequired: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...grid,
        layoutList: [
          [4, 0],
          [4, '#'],
        ],
      },
      background: seaBackground,
      elements: [
        screenTitle('::header_shop'),
        {
          renderer: 'PremiumPayment2FAUIOption',
          touchHandler: 'PremiumPayment2FAUIOption',
          data: smsOption(1.5, 'font5', '::label_send_sms', '::label_continue'),
        },
      ],
    },
  },

  PremiumPurchase_EnterSMSCode: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...grid,
        borderSize: 0,
        layoutList: [
          [4, 2],
          [4, '#'],
          [4, 0.2],
          [1, 0.5],
          [2, 0.5],
          [1, 0.5],
          [4, 2],
        ],
      },
      ...seaPage,
      elements: [screenTitle('::header_shop'), codeField, 'pageSpacer', 'pageSpacer', confirmCode],
    },
  },

  PremiumPurchase_EnterSMSCodeToConfirmPurchase: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...grid,
        borderSize: 0,
        layoutList: [
          [4, '#'],
          [4, '#'],
          [4, 0.1],
          [1, 0.5],
          [2, 0.5],
          [1, 0.5],
        ],
      },
      ...seaPage,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: {
            mergeContextData: 'purchase_item',
            html: `
              ${itemToPay}
              <div class="shopwarning"><img src="{{img.alert}}">{{locstr.::text_spend_real_money}}</div>`,
          },
        },
        codeField,
        'pageSpacer',
        'pageSpacer',
        confirmCode,
        'pageSpacer',
      ],
    },
  },

  PremiumPurchase_InProgress: {
    default: {
      keepOnRefresh: true,
      layout: {
        numColumns: 4,
        tileAspectRatio: 1,
        borderSize: 4,
        layoutList: [
          [4, 2.5],
          [4, '#'],
          [4, '*'],
        ],
      },
      background: seaBackground,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: { html: '<div class="center"><img src="{{img.zeph_logo}}" style="width: 50%; margin-top: 10%"></div>' },
        },
        {
          renderer: 'HtmlTemplate',
          layout: { marginBottom: 10 },
          data: { html: '<div class="shopitemdescription center">{{locstr.::warning_processing}}</div>' },
        },
        { renderer: 'PremiumPaymentProcessing', data: outcome },
      ],
    },
  },

  /** For a pop-up. */
  Payment_UnderWay: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, borderSize: 0, noBottomMargin: true, layoutList: [[1, '#']] },
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: { html: '<div class="shopitemdescription center">{{locstr.::warning_processing}}</div>' },
        },
      ],
    },
  },

  PremiumPurchase_Success: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...grid,
        layoutList: [
          [4, 0],
          [4, 0.5],
          [4, 2.5],
          [4, '#'],
        ],
      },
      ...seaPage,
      elements: [
        screenTitle('::header_success'),
        {
          renderer: 'HtmlTemplate',
          styleClass: 'font2 colorw4',
          data: {
            styleClass: 'middle',
            html: '<div class="center" style="font-size: 2em">{{context.purchase_item.name}}</div>',
          },
        },
        {
          renderer: 'HtmlTemplate',
          data: {
            html: '<img src="{{context.purchase_item.image_url}}" class="itempicture" style="width: 80%">',
          },
        },
        {
          renderer: 'PremiumPaymentSuccess',
          touchHandler: 'PremiumPayment2FAUIOption',
          data: smsOption(
            1,
            'font2',
            '::button_send',
            '::header_continue',
            '<div class="center" style="font-size: 1.2em">{{locstr.::button_back_to_shop}}</div>',
          ),
        },
      ],
    },
  },

  PremiumPurchase_Error: { default: failure('::premium_error_message') },
  /** Nobody knows whether the money is gone. */
  PremiumPurchase_Unanswered: { default: failure('::premium_unanswered_message') },
  PremiumPurchase_Refused: { default: failure('::premium_refused_message') },
} satisfies LayoutTable
