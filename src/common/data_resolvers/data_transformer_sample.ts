import type { TransformDefinition } from '../../core/data_transform.ts'

/** What the transform test screen shows when a layout gives neither data nor a transform. */
export const sampleProfile = {
  engine: { max_speed: 35.5 },
  hull: { health: 31_400, planes_amount: null },
  armour: { health: 31_400, total: 33, range: { min: 13, max: 152 } },
  mobility: { total: 62, max_speed: 35.5, rudder_time: 8.6, turning_radius: 740 },
  concealment: { total: 54, detect_distance_by_ship: 13.2, detect_distance_by_plane: 7.9 },
  torpedoes: { distance: 8, reload_time: 72, max_damage: 15_100 },
  atbas: { distance: 4.5 },
  anti_aircraft: { defense: 47 },
  weaponry: { artillery: 58, torpedoes: 41, anti_aircraft: 47, aircraft: 0 },
  fighters: null,
  torpedo_bomber: null,
  dive_bomber: null,
}

/** Makes one group of figures that opens on a tap, from the armour of the ship. */
export const sampleTransforms = {
  templates: {
    accordion: {
      accordionGroup: 'ShipStatsAccordion',
      headerElement: { renderer: 'SimpleComposite', data: { compositeId: 'shipStatBarGraph' } },
      bodyElement: {
        renderer: 'MultiColumnTileList',
        data: {
          numColumns: 1,
          listAspectRatio: 8,
          listItemRenderer: 'SimpleComposite',
          listDataTemplate: { compositeId: 'shipSubStats' },
        },
      },
    },
  },
  transform: {
    statGroups: [
      {
        requires: 'armour',
        root: 'armour',
        template: 'accordion',
        transform: {
          'headerElement.data.components.label.text': '::text_survivability',
          'headerElement.data.components.graphValue.value': { expression: 'total' },
          'headerElement.data.components.graph.start': { expression: 'total' },
          'headerElement.data.components.graph.end': { expression: 'total' },
          'headerElement.data.targetLayout': 'detail_armour',
          'bodyElement.data.listdata': [
            {
              transform: {
                'components.label.text': '::label_hit_points',
                'components.value.text': '${health} ::measurement_hp',
              },
            },
            {
              transform: {
                'components.label.text': '::text_armor',
                'components.value.text': '${range.min}??-${range.max} ::measurement_mm',
              },
            },
          ],
        },
      },
    ],
  },
} satisfies TransformDefinition
