import type { DataRecord } from '../../core/data.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** Where the context keeps a vehicle and the package that the user has chosen for it. */
export interface TankContext {
  contextTank: string
  contextPackage: string
}

/** For a button to the comparison: the vehicle of the page takes its left side, whatever stood there last. */
export const withThisVehicle = { targetContextRef: { tank_left: 'tank_id', 'tankFilter_left.Tank': 'tank_id' } }

/**
 * What the encyclopedia and the comparison tell of a vehicle: the statistic, what it is called, and its unit. The keys
 * are the names by which the resolver "TankStat" knows what a bar shows: "firepowerRatio_cur" for `firepower`.
 */
export const vehicleFigures = {
  firepower: { stat: 'firepower_cur', text: '::label_firepower', units: ' ::measurement_dpm' },
  gunCaliber: { stat: 'gunCaliber_cur', text: '::label_gun', units: ' ::measurement_mm' },
  max_ammo: { stat: 'max_ammo_cur', text: '::label_ammunition', units: ' ::measurement_pcs' },
  damage: { stat: 'damage_cur', text: '::label_damage', units: ' ::measurement_hp' },
  armorpenn: { stat: 'armorpenn_shells', text: '::label_armor_penetration', units: ' ::measurement_mm' },
  fireRate: { stat: 'fireRate_cur', text: '::label_rate_of_fire', units: ' ::measurement_r_min' },
  accuracy: { stat: 'accuracy_cur', text: '::label_accuracy', units: ' ::measurement_m' },
  aimTime: { stat: 'aimTime_cur', text: '::label_aim_time', units: ' ::measurment_s' },

  mobility: { stat: 'mobility_cur', text: '::label_speed_limit', units: ' ::measurement_km_h' },
  horsepower: { stat: 'horsepower_cur', text: '::label_engine_power', units: ' ::measurement_horse_power_hp' },
  traverse: { stat: 'traverse_cur', text: '::label_traverse_speed', units: ' ::measurement_deg_sec' },
  turret_traverse: {
    stat: 'turret_traverse_cur',
    text: '::label_turret_traverse_speed',
    units: ' ::measurement_deg_sec',
  },

  view: { stat: 'view_cur', text: '::label_view_range', units: ' ::measurement_m' },
  radio: { stat: 'radio_cur', text: '::label_signal_range', units: ' ::measurement_m' },

  hullFrontArmor: { stat: 'hull_front', text: '::label_hull_front', units: ' ::measurement_mm' },
  hullSideArmor: { stat: 'hull_side', text: '::label_hull_side', units: ' ::measurement_mm' },
  hullRearArmor: { stat: 'hull_rear', text: '::label_hull_rear', units: ' ::measurement_mm' },
  turretFrontArmor: { stat: 'turret_front', text: '::label_turret_front', units: ' ::measurement_mm' },
  turretSideArmor: { stat: 'turret_side', text: '::label_turret_side', units: ' ::measurement_mm' },
  turretRearArmor: { stat: 'turret_rear', text: '::label_turret_rear', units: ' ::measurement_mm' },
}

export type VehicleFigure = keyof typeof vehicleFigures

/** One line on a module. Its value is a number, or a text where several stand together. */
export interface ModuleFigure {
  stat: string
  /** With the unit. */
  text: string
  isText?: boolean
  /** How the component writes the number. */
  format?: DataRecord
}

/** The four parts that a package is made of. */
export const modules = {
  gun: {
    image: 'top_modules_gun',
    figures: [
      { stat: 'fireRate_cur', text: '::label_rate_of_fire ??(::measurement_r_min??)' },
      { stat: 'armorpennall_cur', text: '::label_penetration ??(::measurement_mm??)', isText: true },
      { stat: 'damageall_cur', text: '::label_damage', isText: true },
      { stat: 'aimTime_cur', text: '::label_aim_time ??(::measurment_s??)' },
      { stat: 'accuracy_cur', text: '::label_accuracy ??(::measurement_m??)' },
      { stat: 'gun_elevation', text: '::label_elevation_arc', isText: true },
    ],
  },
  turret: {
    image: 'top_modules_turret',
    figures: [
      { stat: 'turret_front', text: '::label_turret_front ??(::measurement_mm??)' },
      { stat: 'turret_side', text: '::label_turret_side ??(::measurement_mm??)' },
      { stat: 'turret_rear', text: '::label_turret_rear ??(::measurement_mm??)' },
      { stat: 'turret_traverse_cur', text: '::label_traverse_speed ??(::measurement_deg_sec??)' },
      { stat: 'view_cur', text: '::label_view_range ??(::measurement_m??)' },
    ],
  },
  engine: {
    image: 'top_modules_engine',
    figures: [
      { stat: 'horsepower_cur', text: '::label_engine_power ??(::measurement_horse_power_hp??)' },
      { stat: 'firechance_cur', text: '::label_chance_of_fire', format: { units: '%', multiplyBy100: true } },
    ],
  },
  suspension: {
    image: 'top_modules_suspension',
    figures: [{ stat: 'traverse_cur', text: '::label_traverse_speed ??(::measurement_deg_sec??)' }],
  },
} satisfies Record<string, { image: string; figures: ModuleFigure[] }>

/** A module's picture, tier and name, in half a row. */
export const moduleHeader = (module: keyof typeof modules, context: TankContext): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: {
    resolver: 'TankStat',
    optional: true,
    tankDataArray: [
      {
        ...context,
        tankData: {
          'components.moduleTier.value': `package_${module}.tier`,
          'components.moduleName.text': `package_${module}.name`,
        },
      },
    ],
  },
  data: { compositeId: 'moduleInfoTablet', components: { modulePic: { image: modules[module].image } } },
})
