/*
 * Names the icons of what a vehicle can carry and says how each is drawn: one glyph, and gold for
 * some. Both groups are checked against Picture where they stand, then joined into one record,
 * which vrkx/index.ts puts into the folder vrkx/icons beside the other icons. The keys are file
 * names without the ending, so after a renaming knownPicture returns false for the old path.
 */
import type { Picture } from '../picture.ts'

/** What vehicles are fitted with. The dearer one of two alike is gold. */
const consumables = {
  top_consumables_gasoline100: { shows: '100-octane fuel', glyph: 'jerrycan' },
  top_consumables_pre_gasoline105: { shows: '105-octane fuel', glyph: 'jerrycan', finish: 'gold' },
  top_consumables_lendleasegasoline: { shows: 'lend-lease fuel', glyph: 'oil-drum' },
  top_consumables_quality_oil: { shows: 'oil', glyph: 'oil-can' },
  top_consumables_removed_rpm_limiter: { shows: 'removed speed governor', glyph: 'speedometer' },
  top_consumables_handextinguishers: { shows: 'hand extinguisher', glyph: 'fire-extinguisher' },
  top_consumables_pre_autoextinguishers: {
    shows: 'automatic extinguisher',
    glyph: 'fire-extinguisher',
    finish: 'gold',
  },
  top_consumables_sm_repairkit: { shows: 'small repair kit', glyph: 'spanner' },
  top_consumables_pre_lg_repairkit: { shows: 'large repair kit', glyph: 'auto-repair', finish: 'gold' },
  top_consumables_sm_medkit: { shows: 'small first-aid kit', glyph: 'first-aid-kit' },
  top_consumables_pre_lg_medkit: { shows: 'large first-aid kit', glyph: 'first-aid-kit', finish: 'gold' },
  top_consumables_pre_food_uk: { shows: 'tea', glyph: 'teapot', finish: 'gold' },
  top_consumables_pre_food_de: { shows: 'chocolate', glyph: 'chocolate-bar', finish: 'gold' },
  top_consumables_pre_food_usa: { shows: 'case of cola', glyph: 'soda-can', finish: 'gold' },
  top_consumables_pre_food_ussr: { shows: 'extra ration', glyph: 'canned-fish', finish: 'gold' },
  top_consumables_pre_food_fr: { shows: 'strong coffee', glyph: 'coffee-cup', finish: 'gold' },
} satisfies Record<string, Picture>

/**
 * With no finish, these stay in the applet's own metal. None has states, so each entry gives a
 * single file: top_equip_toolbox is known as vrkx/icons/top_equip_toolbox.png, but not with _lit1
 * in its name.
 */
const equipment = {
  top_equip_antifragmentationlining: { shows: 'spall liner', glyph: 'layered-armor' },
  top_equip_camouflage_net: { shows: 'camouflage net', glyph: 'fishing-net' },
  top_equip_co2: { shows: 'CO2 filling of the tanks', glyph: 'cannister' },
  top_equip_coated_optics: { shows: 'coated optics', glyph: 'microscope-lens' },
  top_equip_enhanced_aim_drives: { shows: 'aiming drive', glyph: 'reticule' },
  top_equip_enhanced_suspension: { shows: 'suspension', glyph: 'bouncing-spring' },
  top_equip_filter_cyclone: { shows: 'cyclone filter', glyph: 'whirlwind' },
  top_equip_grousers: { shows: 'grousers', glyph: 'tire-tracks' },
  top_equip_rammer: { shows: 'gun rammer', glyph: 'artillery-shell' },
  top_equip_stabilizer: { shows: 'stabilizer', glyph: 'gyroscope' },
  top_equip_stereoscope: { shows: 'binocular telescope', glyph: 'binoculars' },
  top_equip_toolbox: { shows: 'toolbox', glyph: 'toolbox' },
  top_equip_ventilation: { shows: 'ventilation', glyph: 'computer-fan' },
  top_equip_wetcombat_pack: { shows: 'wet ammunition rack', glyph: 'ammo-box' },
} satisfies Record<string, Picture>

/**
 * The prefixes top_consumables_ and top_equip_ keep the two groups apart. If a name stood in both,
 * the later spread, equipment, would win without an error.
 */
export const fittings: Record<string, Picture> = { ...consumables, ...equipment }
