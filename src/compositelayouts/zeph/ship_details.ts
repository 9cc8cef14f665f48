/*
 * Builds the detail tiles of a ship's page, most of them from a short list of lines. A builder
 * adds up the height of the heading and the lines, then turns places measured in columns into the
 * shares of the tile that components need. Each line yields a label, a value under the line's own
 * id and a rule below them. That id is the one the tile fills, so it can't be renumbered freely,
 * and gaps in the numbers are harmless. Two tiles that don't fit the pattern are written out by
 * hand.
 */
import { fourLines, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { caption, leftCaption, leftTitle, rightFigure, white } from './texts.ts'

/**
 * One entry of the table, so that the builder's result is held to the same shape as a tile written
 * by hand.
 */
type Composite = CompositeTable[string]

/** What a line says beside its name. */
interface Line {
  /** A token string. */
  label: string
  /** Behind the value. */
  units?: string
  /** In place of the value: puts several together, or is empty where the tile gives the text. */
  text?: string
}

/** In columns of the composite. */
const HEADING_HEIGHT = 0.4
/**
 * Room for a text from 0.09 to 0.235 and a rule from 0.31 to 0.32, which closes the line. Change
 * it together with those offsets.
 */
const LINE_HEIGHT = 0.32

/** @param text a token string, where the tile gives none */
const heading = (id: string, text?: string) => ({ id, text })

/** A leaf of the ship's log: a heading, and below it a line for each component. */
function leaf(lines: Record<string, Line>, title?: ReturnType<typeof heading>): Composite {
  const top = title ? HEADING_HEIGHT : 0
  // Needed before anything is placed, because every share is a part of this height. Eight lines
  // under a heading give 0.4 + 8 × 0.32 = 2.96; five without one give 1.6.
  const rows = top + Object.keys(lines).length * LINE_HEIGHT
  // Takes x and width as shares already, but y and height in columns. In a tile of 1.6 rows, y
  // 0.09 becomes 0.056 and height 0.145 becomes 0.091. Without a heading or lines rows is 0, but
  // then nothing calls this.
  const at = (x: number, y: number, width: number, height: number) => {
    const [shareY, shareHeight] = [y, height].map((length) => Number((length / rows).toFixed(3)))
    return [x, shareY!, width, shareHeight!] as const
  }
  // Keyed by plain strings, as the ids are computed. A later component with the same id replaces
  // an earlier one, so a line must not reuse the heading's id or 'line'.
  const components: Record<string, Composite['components'][string]> = { plate }
  if (title) {
    components[title.id] = { ...leftTitle, at: at(0.04, 0.11, 0.92, 0.18), runtime: { text: title.text } }
    components['line'] = { ...solidLine(style('#19A5A5'), 0.5), at: at(0.04, 0.385, 0.92, 0.015) }
  }
  // Lines stand in the order they are written, whatever number their id has. Keys that are bare
  // integers would be moved to the front by the language, so ids need a letter.
  for (const [index, [id, { label, units, text }]] of Object.entries(lines).entries()) {
    const y = top + index * LINE_HEIGHT
    components[`${id}Label`] = { ...leftCaption, at: at(0.04, y + 0.09, 0.6, 0.145), runtime: { text: label } }
    // A given text rules out units and rounding, so it has to include its own measurement. The
    // comparison with undefined lets an empty text count as given.
    components[id] = {
      ...rightFigure,
      valueMode: text === undefined ? 'normal' : 'text',
      at: at(0.66, y + 0.09, 0.3, 0.145),
      runtime: text === undefined ? { roundingMode: 'round', digits: 2, units } : { text },
    }
    components[`${id}Line`] = { ...solidLine(style('#115159'), 0.5), at: at(0.04, y + 0.31, 0.92, 0.01) }
  }
  // Heights have two decimals, so this rounding only drops the noise of floating point.
  return { cols: 4, rows: Number(rows.toFixed(2)), components }
}

const millimeters = '${min}–${max} ::measurement_mm'
/**
 * The leading space parts the unit from the value it is put behind.
 */
const meters = ' ::measurement_m'
const kilometers = ' ::measurement_km'
const knots = ' ::measurement_knots'
const seconds = ' ::measurement_s'
const perMinute = ' ::measurement_r_min'
const percent = '??%'

/**
 * Spread first, so these four lines stand above those of the particular aircraft. They skip
 * value2, which the three tiles use as the id of their heading. With three more lines the torpedo
 * bombers' tile has 0.4 + 7 × 0.32 = 2.64 rows.
 */
const squadron = {
  value1: { label: '::text_takeoff_perpare_time', units: seconds },
  value3: { label: '::text_cruise_speed', units: knots },
  value4: { label: '::label_hit_points' },
  value5: { label: '::text_aircraft_per_squadron' },
}

/** What is behind the bars of a ship's page. */
export const shipDetails = {
  survivability_detail: leaf({
    value1: { label: '::label_hit_points' },
    value2: { label: '::text_citadel_armor', text: millimeters },
    value3: { label: '::text_extremities_armor', text: millimeters },
    value4: { label: '::text_deck_armor', text: millimeters },
    value5: { label: '::text_gun_casemate', text: millimeters },
  }),

  primary_armament_detail: leaf(
    {
      value0: { label: '::module_text_artillery', text: '${guns} × ${barrels}' },
      value1: { label: '::label_rate_of_fire', units: perMinute },
      value2: { label: '::text_180_degree_turn_time', units: seconds },
      value3: { label: '::text_max_dispersion', units: meters },
      value4: { label: '::text_firing_range', units: kilometers },
      value5: { label: '::text_max_he_damage' },
      value6: { label: '::text_he_burn_probability', units: percent },
      value7: { label: '::text_max_ap_damage' },
    },
    heading('title', '::label_main_battery'),
  ),

  details_header: {
    cols: 4,
    rows: 0.5,
    components: { Header: { ...leftTitle, at: [0.04, 0.36, 0.92, 0.38] } },
  },
  secondary_detail: leaf(
    {
      value1: { label: '::label_ammunition', text: '' },
      value2: { label: '::label_rate_of_fire', units: perMinute },
      value3: { label: '::text_maximum_damage' },
      value4: { label: '::text_chance_of_fire', units: percent },
      value5: { label: '::text_firing_range', units: kilometers },
    },
    heading('header'),
  ),

  aa_ship_details: leaf(
    {
      value1: { label: '::text_firing_range', units: kilometers },
      value2: { label: '::text_average_damage_per_second' },
    },
    heading('Header'),
  ),
  zero_aa: {
    cols: 4,
    rows: 1,
    components: {
      plate,
      Text: { ...caption, at: [0.06, 0.26, 0.88, 0.16], valign: 'min', runtime: fourLines, styles: white },
    },
  },

  aircraft_top_detail: leaf({
    value1: { label: '::text_hanger_capacity' },
    value3: { label: '::module_text_torpedo_bombers' },
    value4: { label: '::module_text_dive_bombers' },
    value5: { label: '::module_text_fighters' },
  }),
  torpedo_bomber_detail: leaf(
    {
      ...squadron,
      value6: { label: '::text_maximum_torpedo_damage' },
      value7: { label: '::text_torpedo_speed', units: knots },
      value8: { label: '::text_torpedo_range', units: kilometers },
    },
    heading('value2'),
  ),
  dive_bomber_detail: leaf(
    {
      ...squadron,
      value6: { label: '::text_maximum_bomb_damage' },
      value7: { label: '::text_bomb_dispersion', text: '${min}–${max}' },
    },
    heading('value2'),
  ),
  fighter_detail: leaf(
    {
      ...squadron,
      value6: { label: '::label_ammunition' },
      value7: { label: '::text_average_damage_per_second' },
    },
    heading('value2'),
  ),

  torpedo_detail: leaf(
    {
      value1: { label: '::text_torpedo_tube', text: '${guns} × ${barrels} × ${caliber} ::measurement_mm' },
      value3: { label: '::label_reload_time', units: seconds },
      value4: { label: '::text_180_degree_turn_time', units: seconds },
      value5: { label: '::text_maximum_damage' },
      value6: { label: '::text_torpedo_speed', units: knots },
      value7: { label: '::text_torpedo_range', units: kilometers },
    },
    heading('value2'),
  ),

  maneuverability_details: leaf({
    value1: { label: '::text_maximum_speed', units: knots },
    value2: { label: '::text_turning_circle_radius', units: meters },
    value3: { label: '::text_rudder_shift_time', units: seconds },
  }),
  concealment_ship_details: leaf({
    value1: { label: '::text_air_detectability_range', units: kilometers },
    value2: { label: '::text_surface_detectability_range', units: kilometers },
  }),
} satisfies CompositeTable
