/*
 * Describes how a ship is shown at the head of its page and as an entry in a list, with the
 * resolvers that fill each tile. In both, Ship_Stats comes first in a pipeline and leaves the
 * nation in the tile's data, where NationFetcher then looks it up to find the flag; the other way
 * round there would be no nation to read. The list entry carries its ship in data.shipId and
 * passes it to the context as shipId on the way to 'encyclopediaShipScreen', and that is the name
 * under which the header finds its ship.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/**
 * In shipData the left side is the address to write to and the right side is the ship's field. In
 * the header, Unique_Flags saves to the same address as NationFetcher and so has to follow it, for
 * its flag to replace the nation's. TypeFetcher likewise needs the type that Ship_Stats wrote.
 * Ship_Prerequisite stands outside the list's pipeline, as it needs only data.shipId.
 */
export const shipElements = {
  /** The ship of the encyclopedia's page. Its name becomes the page's title. */
  ship_image_header: {
    renderer: 'SimpleComposite',
    layout: { marginBottom: 0 },
    dataResolver: {
      pipeline: [
        {
          resolver: 'Ship_Stats',
          shipDataArray: [
            {
              contextShip: 'shipId',
              modules: {},
              shipData: {
                'components.image.image': 'ship_image',
                nation: 'nation',
                premium: 'is_premium',
                type: 'type',
                'components.name.styles.TextColor.id': 'label_color',
                'components.tier.styles.TextColor.id': 'label_color',
                'components.name.text': 'name',
                'components.tier.value': 'tier',
                'context.TopTitle': 'name',
              },
            },
          ],
        },
        {
          resolver: 'NationFetcher',
          sourceRef: 'data.nation',
          saveToRef: { 'components.nation.image': 'flag' },
        },
        {
          resolver: 'Unique_Flags',
          ship_idRef: 'context.shipId',
          saveToRef: { 'components.nation.image': 'flag' },
        },
        {
          resolver: 'TypeFetcher',
          sourceRef: 'data.type',
          saveToRef: { 'components.typeIcon.image': 'img' },
        },
      ],
    },
    data: { compositeId: 'shipHeader_image', hideZeroStats: { is_premium: false } },
  },

  /** A ship in a list. */
  shipListElement: {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    layout: { marginBottom: 2 },
    dataResolver: [
      {
        pipeline: [
          {
            resolver: 'Ship_Stats',
            shipDataArray: [
              {
                contextShip: 'data.shipId',
                modules: {},
                shipData: {
                  'components.image.image': 'ship_image',
                  nation: 'nation',
                  'components.name.text': 'name',
                  'components.typeIcon.image': 'type_icon',
                  'components.tier.value': 'tier',
                  'components.typeName.text': 'type',
                  'components.hpValue.value': 'armour.health',
                  'components.crValue.value': 'price_value',
                  'components.crImage.image': 'price_currency',
                },
              },
            ],
          },
          {
            resolver: 'NationFetcher',
            sourceRef: 'data.nation',
            saveToRef: { 'components.nation.image': 'flag' },
          },
        ],
      },
      {
        resolver: 'Ship_Prerequisite',
        ship_idRef: 'data.shipId',
        saveToRef: { 'components.xpValue.value': 'xp' },
      },
    ],
    data: {
      compositeId: 'main_ShipTitle',
      target: 'maincontent',
      targetLayout: 'encyclopediaShipScreen',
      targetContextRef: { shipId: 'data.shipId' },
    },
  },
} satisfies ElementTable
