import type {
  LayoutConfig,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { iconPopUp, seaPage } from './app.ts'
import { screenTitle } from './title.ts'

const linkPaymentMethodLayouts = {
  braintree_credit_card: 'PremiumPurchase_BraintreeLink',
  braintree_paypal: 'PremiumPurchase_BraintreePayPalLink',
  igp_yandex_money: 'PremiumPurchase_YandexQiwiLink',
  igp_qiwi: 'PremiumPurchase_YandexQiwiLink',
  igp_platbox: 'PremiumPurchase_YandexQiwiLink',
}

const methodList = {
  resolver: {
    resolver: 'PremiumPaymentMethods',
    saveTo: 'listdata',
    editDiv: `
      <div class="methodaction" {{touch.data.editData}}><img src="{{img.icon_edit}}">{{locstr.::edit}}</div>`,
    commissionDiv: `
      <div class="methodcommission">*{{data.commissionStr}} {{locstr.::commission_applies}}</div>`,
  },
  data: {
    target: 'maincontent',
    inProgressLayout: 'PremiumPurchase_InProgress',
    twoFactorLayout: 'PremiumPurchase_EnterSMSCodeToConfirmPurchase',
    linkPaymentMethodLayouts,
    controlStyle: iconPopUp.controlStyle,
    layoutOnError: 'PremiumPurchase_Error',
    forceVertScrollVisible: 'maincontent',
    html: `
      {{list.listdata}}
        <div class="method">
          <div class="methodname" {{touch.data.@data}}>
            <img src="{{img.data.display_icon}}">{{data.display_name}}
          </div>
          {{embed.data.editdiv}}{{embed.data.deletediv}}{{embed.data.commissionDiv}}
        </div>
      {{/list}}`,
  },
}

const edgeToEdge = {
  numColumns: 4,
  tileAspectRatio: 1,
  sideGutters: false,
  borderSize: 0,
  noBottomMargin: true,
} satisfies Partial<LayoutConfig>

/** An item above two buttons, and what follows below. The first tile names the screen. */
export const itemGrid = {
  ...edgeToEdge,
  gutterPct: 0,
  layoutList: [
    [4, 0],
    [4, '#'],
    [2, 0.5],
    [2, 0.5],
    [4, '#'],
  ],
} satisfies LayoutConfig

export const cancelButton = {
  renderer: 'Button',
  touchHandler: 'BackButton',
  styleClass: 'tilex17',
  data: { title: '::label_cancel', fontEm: 1.5, titlePct: 1, fontGroup: 'buttonGroup' },
} satisfies LayoutElement

/** Stands beside the one that cancels. */
export const purchaseButton = (img: string, data?: TileData) =>
  ({
    renderer: 'Button',
    styleClass: 'tilex16',
    data: {
      title: '::label_purchase',
      fontEm: 1.5,
      img,
      imgPct: 0.4,
      titlePct: 0.8,
      titleAlign: 'left',
      fontGroup: 'buttonGroup',
      ...data,
    },
  }) satisfies LayoutElement

/** For a pop-up: the text above the name of what it is about. */
export const question = (text: string, name: string): LayoutDefinition => ({
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    borderSize: 0,
    pinBottom: true,
    noBottomMargin: true,
    layoutList: [
      [1, 2],
      [1, 0.03],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  childStyleClass: 'font3',
  elements: [
    {
      renderer: 'HtmlTemplate',
      data: {
        html: `
          <div class="center" style="margin-top: 1em; font-size: 1.5em">{{locstr.${text}}}</div>
          <div class="center" style="font-size: 2em">${name}</div>`,
      },
    },
    'pageGGreyLine',
  ],
})

/** For tiles that merge the item into their data. */
const summary = (price: string) => `
  <img src="{{data.image_url}}" class="itempicture">
  <div class="center" style="font-size: 2em">{{data.name}}</div>
  <div class="center" style="font-size: 2em">${price}</div>`

export const itemSummary = summary('{{embed.data.price_html}}')

/** With what the chosen method charges on top. */
export const itemToPay = summary('<b class="color9">{{context.amount_to_pay}}</b>')

/** Where a method is linked in the settings, the game's logo stands there. */
const itemHeader = (html: string) =>
  ({
    renderer: 'HtmlTemplate',
    data: {
      image_url: 'downloaded/assets/zeph/icons/zeph_logo.png',
      mergeContextData: 'purchase_item',
      html,
    },
  }) satisfies LayoutElement

/** How an item's price is written, without and with a sale. */
export const priceTemplates = {
  regularPrice: '<b class="color9">{{data.display_price.currency}} {{data.display_price.price}}</b>',
  salePrice: `
    <span><s>{{data.display_price.currency}} {{data.display_price.price}}</s>
    <b class="color9">{{data.sale_price.display_price.currency}} {{data.sale_price.display_price.price}}</b></span>`,
}

/** The line that removes the method, and what a failure shows. */
const unbindLine = {
  unbindHtml: `
    <div class="unbindline center" {{touch.[string]unbind}}>{{locstr.::unbind_this_payment_method}}</div>`,
  layoutOnError: 'PremiumPurchase_Error',
}

const input = (label: string, id: string, inputMode = 'text') => `
  <label>
    {{locstr.::${label}}}: <input id="{{data.${id}}}" class="shopinput" type="text" inputmode="${inputMode}" size="10">
  </label>`

const walletForm = (introduction: string, inputs: string) =>
  `<div class="paymentform"><p>{{locstr.::${introduction}}}</p>${inputs}</div>`

/** How players pay: choosing, linking and removing methods, on the way to a purchase and in the settings. */
export const paymentMethodScreens = {
  PremiumPurchase_Methods: {
    default: {
      layout: itemGrid,
      ...seaPage,
      elements: [
        screenTitle('::header_shop'),
        {
          renderer: 'HtmlTemplate',
          // Since the player has opened the item, its sale may have ended.
          dataResolver: {
            resolver: 'PremiumShopItems',
            itemidRef: 'context.purchase_item.id',
            saveToRef: 'context.purchase_item',
            optional: true,
            ...priceTemplates,
          },
          data: {
            mergeContextData: 'purchase_item',
            html: `${itemSummary}<div class="shopitemdescription">{{data.description}}</div>`,
          },
        },
        cancelButton,
        // The list's heading.
        purchaseButton('icon_arrow_down_02'),
        {
          renderer: 'HtmlTemplate',
          touchHandler: 'PaymentMethod',
          dataResolver: [methodList.resolver],
          data: { ...methodList.data, styleClass: 'purchasemethods' },
        },
      ],
    },
  },

  PremiumPurchase_ManageMethods: {
    default: {
      layout: {
        ...edgeToEdge,
        gutterPct: 0,
        layoutList: [[4, '#']],
      },
      ...seaPage,
      elements: [
        {
          renderer: 'HtmlTemplate',
          touchHandler: 'PaymentMethod',
          dataResolver: [
            {
              ...methodList.resolver,
              // The settings are of use without it.
              optional: true,
              patience: 2000,
              deleteDiv: `
                <div class="methodaction" {{touch.data.deleteData}}>
                  <img src="{{img.icon_cancel}}">{{locstr.::remove}}
                </div>`,
            },
          ],
          data: {
            ...methodList.data,
            delinkPopUpLayout: 'Confirm_delink',
          },
        },
      ],
    },
  },

  Confirm_delink: { default: question('::text_remove_payment_method', '{{context.delinkDisplayName}}') },

  PremiumPurchase_BraintreeLink: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...edgeToEdge,
        pinBottom: true,
        layoutList: [
          [4, '#'],
          [4, '*'],
        ],
      },
      ...seaPage,
      elements: [
        itemHeader(itemSummary),
        {
          renderer: 'PremiumPaymentBraintreeUI',
          touchHandler: 'PremiumPaymentUnbind',
          styleClass: 'tilex15',
          data: {
            mergeContextData: 'purchase_item',
            BThtml: `
              <form id="checkout" class="paymentform" method="post" action="/checkout">
                <b>{{data.name}}</b>
                <div id="payment-form"></div>
                <input id="submitButton" type="submit" value="{{data.priceStr}}">
              </form>`,
            ...unbindLine,
          },
        },
      ],
    },
  },

  PremiumPurchase_BraintreePayPalLink: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...edgeToEdge,
        pinBottom: true,
        layoutList: [
          [4, 0.5],
          [4, '*'],
        ],
      },
      elements: [
        { renderer: 'Text', styleClass: 'tilex15', data: { text: 'Braintree Purchase' } },
        { renderer: 'PremiumPaymentBraintreePayPalUI', touchHandler: 'PremiumPaymentUnbind', styleClass: 'tilex15' },
      ],
    },
  },

  PremiumPurchase_YandexQiwiLink: {
    default: {
      keepOnRefresh: true,
      layout: {
        ...edgeToEdge,
        layoutList: [
          [4, '#'],
          [4, '#'],
          [1, 0.5],
          [2, 0.5],
          [1, 0.5],
        ],
      },
      ...seaPage,
      elements: [
        itemHeader(itemToPay),
        {
          renderer: 'PremiumPaymentYandexQiwiUI',
          touchHandler: 'PremiumPaymentUnbind',
          styleClass: 'tilex15',
          layout: { marginBottom: 12 },
          data: {
            YandexHtml: walletForm(
              'link_yandex',
              input('yandex_login', 'yandexLoginId') +
                input('yandex_duration', 'yandexDurationId', 'numeric') +
                input('yandex_max_rubles', 'yandexSumId', 'decimal'),
            ),
            QiwiHtml: walletForm('link_qiwi', input('qiwi_username', 'qiwiUsernameId')),
            PlatboxHtml: walletForm('link_platbox', input('platbox_id', 'platboxIdId')),
            yandexLoginId: 'yandexLoginId',
            yandexDurationId: 'yandexDurationId',
            yandexSumId: 'yandexSumId',
            qiwiUsernameId: 'qiwiUserNameId',
            platboxIdId: 'platboxIdId',
            ...unbindLine,
          },
        },
        'pageSpacer',
        {
          renderer: 'Button',
          touchHandler: 'PremiumPaymentYandexQiwiBind',
          styleClass: 'tilex18',
          data: {
            title: '::continue',
            fontEm: 1.5,
            titlePct: 1,
            target: 'maincontent',
            layoutOnSuccess: 'PremiumPurchase_Success',
            layoutOnError: 'PremiumPurchase_Error',
          },
        },
        'pageSpacer',
      ],
    },
  },
} satisfies LayoutTable
