import type { Orientation, SetType } from '../core/tilex/layout_types.ts'

interface LayoutSelectorRow {
  /** The view's least width in device-independent px. */
  minWidth?: number
  /** The device has a hard or soft back button of its own. */
  backButtonRequired?: boolean
  /** In rising order of preference. */
  layoutSet: readonly SetType[]
  forceOrientation: Orientation
  baseFontPx: number
}

/**
 * Which device sets a device gets: the first row that fits wins. The "withNav" sets hold the frames with a navigation
 * bar, for devices without a back button.
 */
export const layoutSelector: readonly LayoutSelectorRow[] = [
  {
    minWidth: 600,
    backButtonRequired: true,
    layoutSet: ['tablet_noNav'],
    forceOrientation: 'portrait',
    baseFontPx: 17,
  },
  { minWidth: 600, layoutSet: ['tablet_noNav', 'tablet_withNav'], forceOrientation: 'portrait', baseFontPx: 17 },
  { backButtonRequired: true, layoutSet: ['phone'], forceOrientation: 'portrait', baseFontPx: 11 },
  { layoutSet: ['phone', 'phone_withNav'], forceOrientation: 'portrait', baseFontPx: 11 },
]
