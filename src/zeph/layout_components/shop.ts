import type { LayoutConfig, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'

/** Draws nothing. */
export const titleTile = (title: string) =>
  ({
    renderer: 'Text',
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'TopTitle', value: title, always: true },
  }) satisfies LayoutElement

const premiumLasts = 'private.premium_expires_at * 1000 > datenow()'

/** The player's money, and the premium time that is left to him. */
export const currencyBar = {
  renderer: 'SimpleComposite',
  layout: { marginBottom: 0 },
  dataResolver: {
    resolver: 'Player_Stats',
    account_idRef: 'loggedInId',
    fields: {
      'components.goldValue.value': 'private.gold',
      'components.xpValue.value': 'private.free_xp',
      'components.premValue.value': '(private.premium_expires_at - datenow() / 1000) / 86400',
      'components.premValue.visible': premiumLasts,
      'components.premLabel.visible': premiumLasts,
      'components.standardLabel.visible': `!(${premiumLasts})`,
      'components.premIcon.image': `(${premiumLasts}) && "icon_premaccount" || "icon_standardaccount"`,
    },
  },
  data: { compositeId: 'shopCurrency' },
} satisfies LayoutElement

export const shopGrid = {
  numColumns: 1,
  tileAspectRatio: 4,
  borderSize: 0,
  noBottomMargin: true,
  layoutList: [
    [1, 0],
    [1, 0.4],
    [1, 0.6],
    [1, '*'],
  ],
} satisfies LayoutConfig

const categories = ['vehicles', 'premium', 'gold', 'signals', 'specials']
const itemList = 'PremiumShop_ItemList'

/** Items of the game for money. */
export const layoutdefs = {
  shopMain: {
    default: {
      plugins: 'shop',
      layout: shopGrid,
      loadingLayout: 'genericLoadingScreen',
      background: seaBackground,
      elements: [
        titleTile('::header_shop'),
        currencyBar,
        {
          renderer: 'TabDataWheelSelector',
          layout: { marginBottom: 0 },
          dataResolver: {
            resolver: 'ContextInitializer',
            contextItem: 'shopCategory',
            updateData: true,
            updateContext: 'tabContext',
            updateDataName: 'scrollWheel',
          },
          data: {
            compositeId: 'shopSelector',
            fontEm: 1.5,
            selectedItemId: 'vehicles',
            target: 'shopItemList',
            tabs: [
              '::header_warships',
              '::header_premium',
              '::header_sarvels',
              '::header_signals',
              '::header_specials',
            ],
            tabContext: categories.map((shopCategory) => ({ shopCategory })),
            targetLayout: categories.map(() => itemList),
          },
        },
        {
          id: 'shopItemList',
          allowscroll: true,
          content: {
            contextItem: 'shopCategory',
            defaultLayout: itemList,
            targetLayout: { vehicles: itemList, premium: itemList, gold: itemList, specials: itemList },
          },
        },
      ],
    },
  },

  PremiumShop_ItemList: {
    default: {
      plugins: 'shop',
      layout: { numColumns: 4, tileAspectRatio: 4, noBottomMargin: true, layoutList: [[4, '#']] },
      loadingLayout: 'genericLoadingScreen',
      background: seaBackground,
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
            regularPrice: '<b class="color9">{{data.display_price.currency}} {{data.display_price.price}}</b>',
            salePrice: `
              <span><s>{{data.display_price.currency}} {{data.display_price.price}}</s>
              <b class="color9">{{data.sale_price.display_price.currency}} {{data.sale_price.display_price.price}}</b></span>`,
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
      plugins: 'shop',
      layout: {
        numColumns: 4,
        gutterPct: 0,
        borderSize: 0,
        noBottomMargin: true,
        layoutList: [
          [4, '#'],
          [2, 0.5],
          [2, 0.5],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      background: seaBackground,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: {
            mergeContextData: 'purchase_item',
            vertScroll: true,
            html: `
              <div class="center"><img src="{{context.purchase_item.image_url}}" style="width: 50%"></div>
              <div class="center" style="font-size: 2em">{{data.name}}</div>
              <div class="center" style="font-size: 2em">{{embed.data.price_html}}</div>
              <div class="shopitemdescription">{{data.description}}</div>
              <div class="shopitemdescription">{{data.entitlementsHtml}}</div>`,
          },
        },
        {
          renderer: 'Button',
          touchHandler: 'BackButton',
          styleClass: 'tilex17',
          data: { title: '::label_cancel', fontEm: 1.5, titlePct: 1, fontGroup: 'buttonGroup' },
        },
        {
          renderer: 'Button',
          touchHandler: 'Button',
          styleClass: 'tilex16',
          data: {
            title: '::label_purchase',
            fontEm: 1.5,
            target: 'maincontent',
            targetLayout: 'PremiumPurchase_Methods',
            titleAlign: 'left',
            img: 'icon_arrow_right_02',
            titlePct: 0.8,
            imgPct: 0.4,
            fontGroup: 'buttonGroup',
          },
        },
      ],
    },
  },
} satisfies LayoutTable
