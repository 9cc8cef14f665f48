import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { iconPopUp, seaPage } from './app.ts'
import {
  cancelButton,
  itemGrid,
  itemSummary,
  paymentMethodScreens,
  priceTemplates,
  purchaseButton,
  question,
} from './payment_methods.ts'
import { screenTitle } from './title.ts'

/** What the game sells for money, and the country that the player pays in. */
export const layoutdefs = {
  PremiumShop_CountrySelector: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        sideGutters: true,
        noBottomMargin: true,
        layoutList: [
          [1, 0],
          [1, 0.2],
          [1, '#'],
        ],
      },
      ...seaPage,
      elements: [
        screenTitle('::header_country'),
        'pageSpacer',
        {
          renderer: 'PremiumPaymentSelectCountry',
          touchHandler: 'CountryButton',
          styleClass: 'font3',
          dataResolver: { resolver: 'CountryList', saveTo: 'listdata' },
          data: {
            editboxHtml: `
              <input id="{{data.inputBoxId}}" class="shopinput" type="text" size="20" value=""
                placeholder="{{locstr.::header_search}}">`,
            nationListHtml: `
              {{list.listdata}}
                <div class="countryrow" {{touch.data.@data}}>{{data.name}}</div>
              {{/list}}`,
            inputBoxId: 'countryInput',
            popUpLayout: 'Confirm_country',
            controlStyle: iconPopUp.controlStyle,
          },
        },
      ],
    },
  },

  Confirm_country: { default: question('::text_set_your_country_to', '{{context.selectedCountry.name}}') },

  PremiumShop_ItemList: {
    default: {
      layout: { numColumns: 4, tileAspectRatio: 4, noBottomMargin: true, layoutList: [[4, '#']] },
      ...seaPage,
      elements: [
        {
          renderer: 'HtmlTemplate',
          touchHandler: 'PremiumShop',
          dataResolver: {
            resolver: 'PremiumShopItems',
            saveToRef: 'listdata',
            categoryRef: 'context.shopCategory',
            imgWithFlag: `
              <div class="shopflag" style="background-image: url({{flag.data.nation}})">
                <img src="{{data.image_url}}">
              </div>`,
            imgWithoutFlag: '<img src="{{data.image_url}}">',
            ...priceTemplates,
          },
          data: {
            html: `
              {{list.listdata}}
                <div class="shopitem" {{touch.data.@data}}>
                  <div class="sparks">{{embed.data.flagHtml}}</div>
                  <b>{{data.name}}</b>
                  {{embed.data.price_html}}
                </div>
              {{/list}}`,
            target: 'maincontent',
            targetLayout: 'PremiumShop_Item',
          },
        },
      ],
    },
  },

  PremiumShop_Item: {
    default: {
      layout: itemGrid,
      ...seaPage,
      elements: [
        screenTitle('::header_shop'),
        {
          renderer: 'HtmlTemplate',
          data: {
            mergeContextData: 'purchase_item',
            vertScroll: true,
            html: `
              ${itemSummary}
              <div class="shopitemdescription">{{data.description}}</div>
              <div class="shopitemdescription">{{data.entitlementsHtml}}</div>`,
          },
        },
        cancelButton,
        {
          ...purchaseButton('icon_arrow_right_02', {
            target: 'maincontent',
            targetLayout: 'PremiumPurchase_Methods',
          }),
          touchHandler: 'Button',
        },
      ],
    },
  },

  ...paymentMethodScreens,
} satisfies LayoutTable
