/*
 * Lays out buying with gold, from the catalogue to the result. The category wheel and the item
 * list meet in the context value purchaseCategory, where null stands for the tab with everything.
 * A tap on an item names Confirm_sarvel_purchase as its pop-up and shopProcessing as its next
 * screen, and the status tile there names three ways on: finished, not enough gold, or error. The
 * later screens receive no item of their own but read context.purchase_item, so it has to stay set
 * until the player leaves them.
 */
import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'
import { iconPopUp, seaBackground, seaPage } from './app.ts'
import { categoryWheel, currencyBar, shopEntry, shopGrid } from './shop.ts'
import { screenTitle } from './title.ts'

/**
 * Spread into the data of the processing tile and of the finished screen's button, as their way
 * back to the shop. Setting purchase_item to null belongs to this step and no earlier one, because
 * the finished screen still draws the name, picture and description from it. purchaseCategory is
 * not touched here. In shopGetGold the refusing button clears the item in the same way, while the
 * accepting one sets shopCategory to 'gold' and leaves the item as it is.
 */
const toShop = { target: 'maincontent', targetLayout: 'gold_purchase', targetContext: { purchase_item: null } }

/**
 * Returns a template and not finished markup: only the class name is filled in when the module
 * loads, while the data.image placeholder stays as text until there is an item to draw. Both
 * grounds go to the PurchasingCatalog resolver, as SparksHtml and PlanksHtml, and the list embeds
 * data.imageHtml for each entry. Lazy loading lets the browser put off pictures that are far from
 * view, which counts in a long catalogue.
 */
const itemPicture = (ground: 'sparks' | 'planks') =>
  `<div class="${ground}"><img loading="lazy" src="{{data.image}}"></div>`

/**
 * Shared by the confirmation and the error screen, so that the player reads the same item and
 * price in both. The placeholders survive being pasted into the larger templates and are filled
 * from the context on drawing: a name of Bravo and a gold cost of 500 give "Bravo : 500" and then
 * the localised word for the currency. The catalogue can't use it, since its entries carry their
 * values in data and not in purchase_item.
 */
const itemAndPrice = '{{context.purchase_item.name}} : {{context.purchase_item.cost.gold}} {{locstr.::header_sarvels}}'

/** Tall enough for the spinner. */
const processing = (spinnerHeight: number): LayoutDefinition => ({
  keepOnRefresh: true,
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    borderSize: 0,
    layoutList: [
      [1, spinnerHeight],
      [1, '#'],
      [1, '#'],
    ],
  },
  background: seaBackground,
  elements: [
    { renderer: 'LoadingAnim', data: { text: '', styleClass: 'loading' } },
    {
      renderer: 'ShopCheckStatus',
      touchHandler: 'Button',
      data: {
        html: '<div class="shopContinueButton center">{{locstr.::header_continue}}</div>',
        successLayout: 'shopPurchaseComplete',
        getGoldLayout: 'shopGetGold',
        errorLayout: 'shopPurchase_Error',
        ...toShop,
      },
    },
    {
      renderer: 'HtmlTemplate',
      data: { html: '<div class="shopitemdescription">{{locstr.::text_processing_message}}</div>' },
    },
  ],
})

/**
 * Serves both variants of shopPurchaseComplete; the tablet one only adds a loadingLayout, so edits
 * here change both. The touch mark sits on the button inside the template and not on the picture
 * or the description, and it refers to continueId in the same data: rename one and the other must
 * follow. Like the other screens that come after the confirmation, this one sets keepOnRefresh,
 * which the catalogue does not.
 */
const complete = {
  keepOnRefresh: true,
  layout: {
    numColumns: 4,
    borderSize: 0,
    noBottomMargin: true,
    layoutList: [
      [4, 0],
      [4, 0.5],
      [4, 2.5],
      [4, '*'],
      [4, '*'],
    ],
  },
  background: seaBackground,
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
      touchHandler: 'SarvelShopSuccess',
      data: {
        html: `
          <div class="center"><img src="{{context.purchase_item.image}}" style="max-width: 90%"></div>
          <div class="shopitemdescription">{{context.purchase_item.description}}</div>
          <div class="shopContinueButton center" {{touch.data.continueId}}>{{locstr.::button_back_to_shop}}</div>`,
        continueId: 'backToShop',
        ...toShop,
      },
    },
  ],
} satisfies LayoutDefinition

/** Ships and premium time for the game's own currency. */
export const layoutdefs = {
  gold_purchase: {
    default: {
      layout: shopGrid,
      ...seaPage,
      elements: [
        screenTitle('::header_shop'),
        currencyBar,
        categoryWheel('purchaseCategory', {
          tabs: ['All', 'Ships', 'Premium'],
          tabContext: [{ purchaseCategory: null }, { purchaseCategory: 'vehicles' }, { purchaseCategory: 'premium' }],
          targetLayout: ['gold_item_list', 'gold_item_list', 'gold_item_list'],
        }),
        {
          id: 'goldshopItemList',
          allowscroll: true,
          content: {
            contextItem: 'purchaseCategory',
            defaultLayout: 'gold_item_list',
            targetLayout: { vehicles: 'gold_item_list', premium: 'gold_item_list' },
          },
        },
      ],
    },
  },

  gold_item_list: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, borderSize: 0, noBottomMargin: true, layoutList: [[1, '#']] },
      background: seaBackground,
      elements: [
        {
          renderer: 'HtmlTemplate',
          touchHandler: 'PurchaseItem',
          dataResolver: {
            resolver: 'PurchasingCatalog',
            saveToRef: 'listdata',
            contextItemRef: 'context.purchaseCategory',
            SparksHtml: itemPicture('sparks'),
            PlanksHtml: itemPicture('planks'),
          },
          data: {
            html: `
              {{list.listdata}}
                <div class="shopitem" {{touch.catalogItem.@data}}>
                  {{embed.data.imageHtml}}
                  <b>{{data.name}}</b>
                  <b class="color9">{{data.cost.gold}} <img src="{{img.gen_icon_gold}}" class="currency"></b>
                </div>
              {{/list}}`,
            popUpLayout: 'Confirm_sarvel_purchase',
            popupButtonTextClass: 'colorw2 font5',
            controlStyle: iconPopUp.controlStyle,
            successLayout: 'shopProcessing',
            errorLayout: 'shopPurchase_Error',
            doNotAnimate: true,
          },
        },
      ],
    },
  },

  Confirm_sarvel_purchase: {
    default: {
      layout: { numColumns: 2, tileAspectRatio: 2, borderSize: 0, layoutList: [[2, 3]] },
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: {
            vertScroll: true,
            styleClass: 'middle',
            html: `
              <div style="font-size: 2em; text-align: center">{{locstr.::confirm_sarvel_purchase}}</div>
              <div style="margin: 0 0.8em; font-size: 1.25em; text-align: center; text-wrap: balance; word-break: keep-all">
                ${itemAndPrice}
              </div>
              <div style="margin: 1em">{{context.purchase_item.description}}</div>`,
          },
        },
      ],
    },
  },

  shopProcessing: { default: processing(4.25), tablet_noNav: processing(3.75) },

  shopPurchaseComplete: {
    default: complete,
    tablet_noNav: { ...complete, loadingLayout: 'genericLoadingScreen' },
  },

  shopGetGold: {
    default: {
      keepOnRefresh: true,
      layout: {
        numColumns: 2,
        tileAspectRatio: 4,
        pinBottom: true,
        layoutList: [
          [2, '#'],
          [1, 1],
          [1, 1],
        ],
      },
      background: seaBackground,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: { html: '<div class="shopitemdescription">{{locstr.::ne_gold}} {{locstr.::get_more_gold}}</div>' },
        },
        {
          renderer: 'Button',
          touchHandler: 'Button',
          dataResolver: shopEntry,
          styleClass: 'tilex16',
          data: {
            title: '::button_yes',
            fontEm: 1.5,
            titlePct: 1,
            target: 'maincontent',
            targetContext: { shopCategory: 'gold' },
          },
        },
        {
          renderer: 'Button',
          touchHandler: 'Button',
          dataResolver: shopEntry,
          styleClass: 'tilex17',
          data: {
            title: '::label_no_thanks',
            fontEm: 1.5,
            titlePct: 1,
            target: 'maincontent',
            targetContext: { purchase_item: null },
          },
        },
      ],
    },
  },

  shopPurchase_Error: {
    default: {
      keepOnRefresh: true,
      layout: {
        numColumns: 4,
        borderSize: 4,
        noBottomMargin: true,
        layoutList: [
          [4, 0.5],
          [4, 1],
          [4, '*'],
        ],
      },
      elements: [
        { renderer: 'Text', data: { text: '::error_purchasing_general_error', fontEm: 1.5 } },
        {
          renderer: 'HtmlTemplate',
          data: {
            html: `
              <div class="shopitemdescription">${itemAndPrice}</div>
              <div class="shopitemdescription">{{context.purcahse_error}}</div>
              <div class="shopitemdescription">{{context.purchase_item.doubt}}</div>`,
          },
        },
      ],
    },
  },
} satisfies LayoutTable
