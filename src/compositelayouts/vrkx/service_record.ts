import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure } from './texts.ts'

const counting = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const
const mean = { roundingMode: 'round', digits: 2, pctScaleValue: true } as const

const gauge = { font: 'fontbold', labelfont: 'fontnormal' } as const

/** What a player has achieved, on the whole and with one vehicle. */
export const serviceRecord: CompositeTable = {
  statGlobalRating: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.067, y: 0.133, width: 0.183, height: 0.733 },
        runtime: { ...image, image: 'gen_icon_globalrating' },
      },
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.3,
          y: 0.111,
          width: 0.656,
          height: 0.467,
          ...figure,
          halign: 'min',
        },
        runtime: counting,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.3,
          y: 0.667,
          width: 0.656,
          height: 0.178,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_global_rating' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  /** Shares to the left and to the right of a count. */
  tripleGauge: {
    cols: 4,
    rows: 1.5,
    components: [
      {
        design: { id: 'graph1', type: 'CircleValueComponent', x: 0.022, y: 0.089, width: 0.3, height: 0.83, ...gauge },
        runtime: { segments: 20, units: '??%', label: '::label_victories' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300'), labelColor: style('999999') },
      },
      {
        design: { id: 'disc', type: 'ShapeComponent', x: 0.389, y: 0.104, width: 0.222, height: 0.593 },
        runtime: { ...box, shape: 'circle', lineWidth: 0.04 },
        styles: { fillStyle: style('161616'), strokeStyle: style('7F3300') },
      },
      {
        design: { id: 'graph2', type: 'TextComponent', x: 0.406, y: 0.326, width: 0.189, height: 0.148, ...figure },
        runtime: counting,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'battles', type: 'TextComponent', x: 0.35, y: 0.8, width: 0.3, height: 0.104, ...caption },
        runtime: { text: '::label_battles' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'graph3', type: 'CircleValueComponent', x: 0.678, y: 0.089, width: 0.3, height: 0.83, ...gauge },
        runtime: { segments: 20, units: '??%', label: '::label_survived' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300'), labelColor: style('999999') },
      },
    ],
  },

  barGraph: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: {
          id: 'bar',
          type: 'BargraphImageText',
          x: 0.028,
          y: 0.03,
          width: 0.944,
          height: 0.948,
          font: 'fontbold',
        },
        runtime: { barHeightRatio: 0.28 },
        styles: {
          barBackground: style('BarBackground'),
          barColor: style('cG_DeltaBar'),
          borderStyle: style('333333'),
          valueColor: style('FFFFFF'),
          textColor: style('999999'),
        },
      },
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.031, y: 0.578, width: 0.05, height: 0.267 },
        runtime: image,
      },
    ],
  },

  imageStat: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.039, y: 0.2, width: 0.083, height: 0.6 },
        runtime: image,
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.156,
          y: 0.333,
          width: 0.5,
          height: 0.333,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.667,
          y: 0.244,
          width: 0.289,
          height: 0.511,
          ...figure,
          halign: 'max',
        },
        runtime: { ...mean, digits: 1 },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  playerStatAvgStats: {
    cols: 4,
    rows: 1.4,
    components: [
      {
        design: { id: 'vehicleDestroy', type: 'ImageComponent', x: 0.039, y: 0.111, width: 0.1, height: 0.302 },
        runtime: { ...image, image: 'gen_icon_destroytanks' },
      },
      {
        design: {
          id: 'vehicleDestroyValue',
          type: 'TextComponent',
          x: 0.167,
          y: 0.095,
          width: 0.311,
          height: 0.19,
          ...figure,
          halign: 'min',
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'vehicleDestroyLabel',
          type: 'TextComponent',
          x: 0.167,
          y: 0.325,
          width: 0.311,
          height: 0.095,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_vehicles_destroyed' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'spottedVehicles', type: 'ImageComponent', x: 0.528, y: 0.111, width: 0.1, height: 0.302 },
        runtime: { ...image, image: 'gen_icon_tankspotted' },
      },
      {
        design: {
          id: 'spottedVehiclesValue',
          type: 'TextComponent',
          x: 0.656,
          y: 0.095,
          width: 0.311,
          height: 0.19,
          ...figure,
          halign: 'min',
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'spottedVehiclesLabel',
          type: 'TextComponent',
          x: 0.656,
          y: 0.325,
          width: 0.311,
          height: 0.095,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_vehicles_spotted' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.039, y: 0.484, width: 0.922, height: 0.032 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('222222') },
      },
      {
        design: { id: 'baseCapture', type: 'ImageComponent', x: 0.039, y: 0.587, width: 0.1, height: 0.302 },
        runtime: { ...image, image: 'gen_icon_flag' },
      },
      {
        design: {
          id: 'baseCaptureValue',
          type: 'TextComponent',
          x: 0.167,
          y: 0.571,
          width: 0.311,
          height: 0.19,
          ...figure,
          halign: 'min',
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'baseCaptureLabel',
          type: 'TextComponent',
          x: 0.167,
          y: 0.802,
          width: 0.311,
          height: 0.095,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_base_capture_points' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'baseDefense', type: 'ImageComponent', x: 0.528, y: 0.587, width: 0.1, height: 0.302 },
        runtime: { ...image, image: 'gen_defense' },
      },
      {
        design: {
          id: 'baseDefenseValue',
          type: 'TextComponent',
          x: 0.656,
          y: 0.571,
          width: 0.311,
          height: 0.19,
          ...figure,
          halign: 'min',
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'baseDefenseLabel',
          type: 'TextComponent',
          x: 0.656,
          y: 0.802,
          width: 0.311,
          height: 0.095,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_base_defense_points' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  ratioStat: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'ratio', type: 'TextComponent', x: 0.1, y: 0.044, width: 0.8, height: 0.533, ...figure },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'ratioTop',
          type: 'TextComponent',
          x: 0.033,
          y: 0.667,
          width: 0.422,
          height: 0.267,
          ...figure,
          font: 'fontnormal',
          halign: 'max',
        },
        runtime: { roundingMode: 'round', digits: 0 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'to', type: 'TextComponent', x: 0.456, y: 0.667, width: 0.089, height: 0.267, ...caption },
        runtime: { text: '??/' },
        styles: { TextColor: style('666666') },
      },
      {
        design: {
          id: 'ratioBottom',
          type: 'TextComponent',
          x: 0.544,
          y: 0.667,
          width: 0.422,
          height: 0.267,
          ...figure,
          font: 'fontnormal',
          halign: 'min',
        },
        runtime: { roundingMode: 'round', digits: 0 },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  MasteryBadges: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'masterClass', type: 'ImageComponent', x: 0.05, y: 0.111, width: 0.183, height: 0.489 },
        runtime: { ...image, image: 'gen_badge_master' },
      },
      {
        design: {
          id: 'valueMasterClass',
          type: 'TextComponent',
          x: 0.05,
          y: 0.667,
          width: 0.183,
          height: 0.244,
          ...figure,
        },
        runtime: counting,
        styles: { TextColor: style('FFD657') },
      },
      {
        design: { id: '1stClass', type: 'ImageComponent', x: 0.289, y: 0.111, width: 0.183, height: 0.489 },
        runtime: { ...image, image: 'gen_badge_1st' },
      },
      {
        design: {
          id: 'value1stClass',
          type: 'TextComponent',
          x: 0.289,
          y: 0.667,
          width: 0.183,
          height: 0.244,
          ...figure,
        },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: '2ndClass', type: 'ImageComponent', x: 0.528, y: 0.111, width: 0.183, height: 0.489 },
        runtime: { ...image, image: 'gen_badge_2nd' },
      },
      {
        design: {
          id: 'value2ndClass',
          type: 'TextComponent',
          x: 0.528,
          y: 0.667,
          width: 0.183,
          height: 0.244,
          ...figure,
        },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: '3rdClass', type: 'ImageComponent', x: 0.767, y: 0.111, width: 0.183, height: 0.489 },
        runtime: { ...image, image: 'gen_badge_3rd' },
      },
      {
        design: {
          id: 'value3rdClass',
          type: 'TextComponent',
          x: 0.767,
          y: 0.667,
          width: 0.183,
          height: 0.244,
          ...figure,
        },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  /** The shares of the five classes, from light tanks to artillery. */
  vehicleUsedGraph: {
    cols: 4,
    rows: 4,
    components: [
      {
        design: {
          id: 'ring',
          type: 'WeightedCircleComponent',
          x: 0.039,
          y: 0.039,
          width: 0.922,
          height: 0.922,
          font: 'fontbold',
        },
        runtime: { outerCircleThickness: 0.25, showInnerCircle: true, showPercentageText: true },
        styles: {
          color0: style('VehicleUsed_LT'),
          color1: style('VehicleUsed_MT'),
          color2: style('VehicleUsed_HT'),
          color3: style('VehicleUsed_TD'),
          color4: style('VehicleUsed_SPG'),
          text0: style('CCCCCC'),
          text1: style('CCCCCC'),
          text2: style('CCCCCC'),
          text3: style('CCCCCC'),
          text4: style('CCCCCC'),
          innerCircleColor: style('444444'),
        },
      },
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.333, y: 0.333, width: 0.333, height: 0.333 },
        runtime: { ...image, image: 'gen_infographic_tank', alpha: 0.5 },
      },
    ],
  },

  vehicleUsedSmLabel: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'light', type: 'ImageComponent', x: 0.039, y: 0.089, width: 0.122, height: 0.333 },
        runtime: { ...image, image: 'gen_tanklight' },
      },
      {
        design: { id: 'lightColor', type: 'ShapeComponent', x: 0.028, y: 0.467, width: 0.144, height: 0.044 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_LT') },
      },
      {
        design: {
          id: 'lightLabel',
          type: 'TextComponent',
          x: 0.011,
          y: 0.6,
          width: 0.178,
          height: 0.133,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_light_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'medium', type: 'ImageComponent', x: 0.239, y: 0.089, width: 0.122, height: 0.333 },
        runtime: { ...image, image: 'gen_tankmedium' },
      },
      {
        design: { id: 'mediumColor', type: 'ShapeComponent', x: 0.228, y: 0.467, width: 0.144, height: 0.044 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_MT') },
      },
      {
        design: {
          id: 'mediumLabel',
          type: 'TextComponent',
          x: 0.211,
          y: 0.6,
          width: 0.178,
          height: 0.133,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_medium_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'heavy', type: 'ImageComponent', x: 0.439, y: 0.089, width: 0.122, height: 0.333 },
        runtime: { ...image, image: 'gen_tankheavy' },
      },
      {
        design: { id: 'heavyColor', type: 'ShapeComponent', x: 0.428, y: 0.467, width: 0.144, height: 0.044 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_HT') },
      },
      {
        design: {
          id: 'heavyLabel',
          type: 'TextComponent',
          x: 0.411,
          y: 0.6,
          width: 0.178,
          height: 0.133,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_heavy_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'destroyer', type: 'ImageComponent', x: 0.639, y: 0.089, width: 0.122, height: 0.333 },
        runtime: { ...image, image: 'gen_tankdestroyer' },
      },
      {
        design: { id: 'destroyerColor', type: 'ShapeComponent', x: 0.628, y: 0.467, width: 0.144, height: 0.044 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_TD') },
      },
      {
        design: {
          id: 'destroyerLabel',
          type: 'TextComponent',
          x: 0.611,
          y: 0.6,
          width: 0.178,
          height: 0.133,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_tank_destroyers', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'artillery', type: 'ImageComponent', x: 0.839, y: 0.089, width: 0.122, height: 0.333 },
        runtime: { ...image, image: 'gen_tankspg' },
      },
      {
        design: { id: 'artilleryColor', type: 'ShapeComponent', x: 0.828, y: 0.467, width: 0.144, height: 0.044 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_SPG') },
      },
      {
        design: {
          id: 'artilleryLabel',
          type: 'TextComponent',
          x: 0.811,
          y: 0.6,
          width: 0.178,
          height: 0.133,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_artillery', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  vehicleUsedLrgLabel: {
    cols: 2,
    rows: 3,
    components: [
      {
        design: { id: 'lightColor', type: 'ShapeComponent', x: 0.044, y: 0.067, width: 0.022, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_LT') },
      },
      {
        design: { id: 'light', type: 'ImageComponent', x: 0.111, y: 0.067, width: 0.211, height: 0.126 },
        runtime: { ...image, image: 'gen_tanklight' },
      },
      {
        design: {
          id: 'lightLabel',
          type: 'TextComponent',
          x: 0.378,
          y: 0.104,
          width: 0.578,
          height: 0.052,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_light_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'mediumColor', type: 'ShapeComponent', x: 0.044, y: 0.252, width: 0.022, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_MT') },
      },
      {
        design: { id: 'medium', type: 'ImageComponent', x: 0.111, y: 0.252, width: 0.211, height: 0.126 },
        runtime: { ...image, image: 'gen_tankmedium' },
      },
      {
        design: {
          id: 'mediumLabel',
          type: 'TextComponent',
          x: 0.378,
          y: 0.289,
          width: 0.578,
          height: 0.052,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_medium_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'heavyColor', type: 'ShapeComponent', x: 0.044, y: 0.437, width: 0.022, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_HT') },
      },
      {
        design: { id: 'heavy', type: 'ImageComponent', x: 0.111, y: 0.437, width: 0.211, height: 0.126 },
        runtime: { ...image, image: 'gen_tankheavy' },
      },
      {
        design: {
          id: 'heavyLabel',
          type: 'TextComponent',
          x: 0.378,
          y: 0.474,
          width: 0.578,
          height: 0.052,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_heavy_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'destroyerColor', type: 'ShapeComponent', x: 0.044, y: 0.622, width: 0.022, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_TD') },
      },
      {
        design: { id: 'destroyer', type: 'ImageComponent', x: 0.111, y: 0.622, width: 0.211, height: 0.126 },
        runtime: { ...image, image: 'gen_tankdestroyer' },
      },
      {
        design: {
          id: 'destroyerLabel',
          type: 'TextComponent',
          x: 0.378,
          y: 0.659,
          width: 0.578,
          height: 0.052,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_tank_destroyers' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'artilleryColor', type: 'ShapeComponent', x: 0.044, y: 0.807, width: 0.022, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_SPG') },
      },
      {
        design: { id: 'artillery', type: 'ImageComponent', x: 0.111, y: 0.807, width: 0.211, height: 0.126 },
        runtime: { ...image, image: 'gen_tankspg' },
      },
      {
        design: {
          id: 'artilleryLabel',
          type: 'TextComponent',
          x: 0.378,
          y: 0.844,
          width: 0.578,
          height: 0.052,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_artillery' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
