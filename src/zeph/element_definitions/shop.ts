/*
 * Supplies the shop's cancel and purchase buttons and the tile that shows an item for sale. The
 * tile's template takes picture, name, price and description from data, with 'purchase_item' named
 * as the context data to merge.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/**
 * Both buttons name the same fontGroup, so a change to one should be made to the other.
 */
export const shopElements = {
  shop_cancel_button: {
    renderer: 'Button',
    touchHandler: 'BackButton',
    styleClass: 'tilex17',
    data: { title: '::CANCEL', fontGroup: 'buttonGroup' },
  },
  /** A use that is to lead on brings the touch handler. */
  shop_purchase_button: {
    renderer: 'Button',
    styleClass: 'tilex16',
    data: {
      title: '::PURCHASE',
      img: 'icon_arrow_right_02',
      fontGroup: 'buttonGroup',
      target: 'maincontent',
      targetLayout: 'PremiumPurchase_Methods',
    },
  },
  shop_premium_listitem: {
    renderer: 'HtmlTemplate',
    data: {
      mergeContextData: 'purchase_item',
      html: `
        <div style="background: url({{img.bg_flag_germany}}) center / cover">
          <img src="{{data.image_url}}" style="width: 100%">
        </div>
        <div>{{data.name}}</div>
        <div>{{data.display_price.currency}} {{data.display_price.price}}</div>
        <div>{{data.description}}</div>`,
    },
  },
} satisfies ElementTable
