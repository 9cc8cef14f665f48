/*
 * Adds a near-black colour and a red gradient to the common styles, then uses the one list twice,
 * for the exported palette and for the lookup by name, so both draw on the same entries.
 */
import type { PaletteFile } from '../../common/composite/definitions.ts'
import { commonStyles, stylesByName } from '../styles.ts'

const styles = [
  ...commonStyles,
  { id: 'zq81ct2tq7', name: '0F0F0F', type: 'color', color: '#0F0F0F' },
  {
    id: 'p3vwn23xfk',
    name: 'cg_redLine2',
    type: 'canvasgradient',
    gradient: [
      { pct: 0.02, color: '#0F0F0F' },
      { pct: 0.2, color: '#FF3300' },
      { pct: 0.5, color: '#FF6602' },
      { pct: 0.8, color: '#FF3300' },
      { pct: 0.99, color: '#0F0F0F' },
    ],
  },
] as const

export const palette: PaletteFile = { styles }

/** A style of the tank applet, by its name. */
export const style = stylesByName(styles)
