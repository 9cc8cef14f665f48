/*
 * Describes the shop page as data: a title, the player's money, a wheel of categories and the list
 * of items below it. Turning the wheel puts a shopCategory into the context and aims the item list
 * layout at the tile with the id shopItemList, which reads the same context item. The currency bar
 * gets its texts and visibility from expressions that its resolver evaluates against the account.
 */
import type { LayoutConfig, LayoutElement, LayoutTable, TileData } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { screenTitle } from './title.ts'

/** Leads a button past the questions for the country and the phone number, where the shop still has them. */
export const shopEntry = {
  resolver: 'PremiumShopCheckCountry',
  layoutShop: 'shopMain',
  layoutSelectCountry: 'PremiumShop_CountrySelector',
  layoutSet2fa: 'PremiumPurchase_SMSRequired',
}

/**
 * Pasted as text into larger expressions, so those that negate it or choose by it put brackets
 * around it.
 */
const premiumLasts = 'premiumdays(private.premium_expires_at) > 0'
/**
 * The expiry is in seconds, so the clock's milliseconds are divided by 1000 first. The result
 * keeps its fraction: 36 hours give 1.5, which the label floors to 1 for the singular, while 12
 * hours give 0.5, floored to 0, for the plural.
 */
const daysLeft = '(private.premium_expires_at - datenow() / 1000) / 86400'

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
      'components.premValue.value': daysLeft,
      'components.premValue.visible': premiumLasts,
      'components.premLabel.visible': premiumLasts,
      'components.premLabel.text': `floor(${daysLeft}) == 1 && "::measurement_day" || "::measurement_days"`,
      'components.standardLabel.visible': `!(${premiumLasts})`,
      'components.premIcon.image': `(${premiumLasts}) && "icon_premaccount" || "icon_standardaccount"`,
    },
  },
  data: { compositeId: 'shopCurrency' },
} satisfies LayoutElement

/**
 * The four rows match the four elements of shopMain in order: title, currency bar, wheel and item
 * list.
 */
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

/** Chooses what the shop lists. */
export const categoryWheel = (contextItem: string, data: TileData) =>
  ({
    renderer: 'TabDataWheelSelector',
    dataResolver: {
      resolver: 'ContextInitializer',
      contextItem,
      updateData: true,
      updateContext: 'tabContext',
      updateDataName: 'scrollWheel',
    },
    data: { compositeId: 'shopSelector', fontEm: 1.5, ...data },
  }) satisfies LayoutElement

/**
 * The order must stay that of the wheel's tabs, since they are paired by index: 'gold' at index 2
 * belongs to '::header_sarvels'.
 */
const categories = ['vehicles', 'premium', 'gold', 'signals', 'specials']
/**
 * Every tab leads to this one layout; what differs between them is the shopCategory in the
 * context.
 */
const itemList = 'PremiumShop_ItemList'

/** Items of the game for money. */
export const layoutdefs = {
  shopMain: {
    default: {
      layout: shopGrid,
      ...seaPage,
      elements: [
        screenTitle('::header_shop'),
        currencyBar,
        categoryWheel('shopCategory', {
          selectedItemId: 'vehicles',
          target: 'shopItemList',
          tabs: ['::header_warships', '::header_premium', '::header_sarvels', '::header_signals', '::header_specials'],
          tabContext: categories.map((shopCategory) => ({ shopCategory })),
          targetLayout: categories.map(() => itemList),
        }),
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
} satisfies LayoutTable
