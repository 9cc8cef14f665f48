/*
 * Shows a wheel of tabs and a filter of four buttons whose choice is repeated in a header. The
 * filter tile draws the galleryFilter design, names the context entry to save to, and names the
 * header tile as the one to refresh. That tile takes its content from filterHeader in
 * compositeParts, which reads the same selectedRef.
 */
import { style } from '../../../src/compositelayouts/vrkx/palette.ts'
import type { CompositeTable } from '../../../src/compositelayouts/written_composite.ts'
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Given to both the filter and its header, so the two agree on ids and labels. The galleryFilter
 * design has four buttons, type1Button to type4Button, so a fifth entry would need another button
 * and narrower places.
 */
const items = [
  { id: 'Destroyer', label: 'Destroyers', icon: 'icon_destroyer01' },
  { id: 'Cruiser', label: 'Cruisers', icon: 'icon_cruiser01' },
  { id: 'Battleship', label: 'Battleships', icon: 'icon_battleship01' },
  { id: 'AirCarrier', label: 'Carriers', icon: 'icon_carrier01' },
]

/**
 * The picture takes the height from 0.05 to 0.7 and the label from 0.75 to 0.95, so they do not
 * overlap.
 */
const filterButton = {
  type: 'ButtonComponent',
  disableBehavior: 'darken',
  font: 'fontnormal',
  label_y: 0.75,
  label_h: 0.2,
  image_y: 0.05,
  image_h: 0.65,
  styles: { textColor: style('999999'), enabledColor: style('zeph_Aquamarine') },
} as const

/** Plain designs for the widgets that are drawn on composites. */
export const designs = {
  galleryFilter: {
    cols: 4,
    rows: 1,
    components: {
      type1Button: { ...filterButton, at: [0, 0, 0.25, 1] },
      type2Button: { ...filterButton, at: [0.25, 0, 0.25, 1] },
      type3Button: { ...filterButton, at: [0.5, 0, 0.25, 1] },
      type4Button: { ...filterButton, at: [0.75, 0, 0.25, 1] },
    },
  },
} satisfies CompositeTable

/**
 * Each tab title belongs to the tabContext entry at the same position, and selectedItemId 'avg' is
 * the stattype of the first.
 */
export const compositePages = {
  'tab wheels': page(note('The arrows turn it by one title'), [
    [4, 0.5],
    {
      renderer: 'TabDataWheelSelector',
      dataResolver: { resolver: 'ContextInitializer', contextItem: 'stattype' },
      data: {
        compositeId: 'TabTextWheel',
        selectedItemId: 'avg',
        tabs: ['!!Per !!battle', '!!All !!time', '!!The !!best'],
        tabContext: [{ stattype: 'avg' }, { stattype: 'total' }, { stattype: 'best' }],
      },
    },
  ]),

  'naval filters': page(
    note('A choice of several, and its header'),
    [
      [4, 1],
      {
        renderer: 'SimpleComposite',
        touchHandler: 'FilterSelectionController',
        data: {
          compositeId: 'galleryFilter',
          items,
          buttonTypeName: 'type',
          generateImageNames: true,
          selectedRef: 'filterTypesSelected',
          saveToRef: 'context.filterTypesSelected',
          refreshContainer: { target: 'header', targetLayout: 'filterHeader' },
        },
      },
    ],
    [[4, 1], { content: 'filterHeader', id: 'header' }],
  ),
} satisfies LayoutTable

/**
 * The key has to match both the content of the header tile and the targetLayout of the filter.
 */
export const compositeParts = {
  filterHeader: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '#']] },
      elements: [
        {
          renderer: 'FilterHeader',
          data: {
            items,
            label: 'Types',
            selectedRef: 'filterTypesSelected',
            noSelectionsItem: { label: 'Any' },
            listenForContextChange: true,
          },
        },
      ],
    },
  },
} satisfies LayoutTable
