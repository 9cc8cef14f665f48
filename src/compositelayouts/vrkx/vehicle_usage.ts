import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, leftCaption } from './texts.ts'

/** How the battles are spread over the classes of vehicles, with the legends for phones and tablets. */
export const vehicleUsage: CompositeTable = {
  /** The shares of the five classes, from light tanks to artillery. */
  vehicleUsedGraph: {
    cols: 4,
    rows: 4,
    components: [
      {
        design: {
          id: 'ring',
          type: 'WeightedCircleComponent',
          x: 0.04,
          y: 0.039,
          width: 0.92,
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
        design: { id: 'picture', type: 'ImageComponent', x: 0.33, y: 0.333, width: 0.33, height: 0.333 },
        runtime: { ...image, image: 'gen_infographic_tank', alpha: 0.5 },
      },
    ],
  },

  vehicleUsedSmLabel: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'light', type: 'ImageComponent', x: 0.04, y: 0.09, width: 0.12, height: 0.33 },
        runtime: { ...image, image: 'gen_tanklight' },
      },
      {
        design: { id: 'lightColor', type: 'ShapeComponent', x: 0.03, y: 0.47, width: 0.14, height: 0.04 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_LT') },
      },
      {
        design: {
          id: 'lightLabel',
          type: 'TextComponent',
          x: 0.011,
          y: 0.61,
          width: 0.18,
          height: 0.13,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_light_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'medium', type: 'ImageComponent', x: 0.24, y: 0.09, width: 0.12, height: 0.33 },
        runtime: { ...image, image: 'gen_tankmedium' },
      },
      {
        design: { id: 'mediumColor', type: 'ShapeComponent', x: 0.23, y: 0.47, width: 0.14, height: 0.04 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_MT') },
      },
      {
        design: {
          id: 'mediumLabel',
          type: 'TextComponent',
          x: 0.21,
          y: 0.61,
          width: 0.18,
          height: 0.13,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_medium_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'heavy', type: 'ImageComponent', x: 0.44, y: 0.09, width: 0.12, height: 0.33 },
        runtime: { ...image, image: 'gen_tankheavy' },
      },
      {
        design: { id: 'heavyColor', type: 'ShapeComponent', x: 0.43, y: 0.47, width: 0.14, height: 0.04 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_HT') },
      },
      {
        design: {
          id: 'heavyLabel',
          type: 'TextComponent',
          x: 0.41,
          y: 0.61,
          width: 0.18,
          height: 0.13,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_heavy_tanks', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'destroyer', type: 'ImageComponent', x: 0.64, y: 0.09, width: 0.12, height: 0.33 },
        runtime: { ...image, image: 'gen_tankdestroyer' },
      },
      {
        design: { id: 'destroyerColor', type: 'ShapeComponent', x: 0.63, y: 0.47, width: 0.14, height: 0.04 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_TD') },
      },
      {
        design: {
          id: 'destroyerLabel',
          type: 'TextComponent',
          x: 0.61,
          y: 0.61,
          width: 0.18,
          height: 0.13,
          ...caption,
          valign: 'min',
        },
        runtime: { text: '::label_tank_destroyers', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'artillery', type: 'ImageComponent', x: 0.84, y: 0.09, width: 0.12, height: 0.33 },
        runtime: { ...image, image: 'gen_tankspg' },
      },
      {
        design: { id: 'artilleryColor', type: 'ShapeComponent', x: 0.83, y: 0.47, width: 0.14, height: 0.04 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_SPG') },
      },
      {
        design: {
          id: 'artilleryLabel',
          type: 'TextComponent',
          x: 0.81,
          y: 0.61,
          width: 0.18,
          height: 0.13,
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
        design: { id: 'lightColor', type: 'ShapeComponent', x: 0.04, y: 0.067, width: 0.02, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_LT') },
      },
      {
        design: { id: 'light', type: 'ImageComponent', x: 0.11, y: 0.067, width: 0.21, height: 0.126 },
        runtime: { ...image, image: 'gen_tanklight' },
      },
      {
        design: {
          id: 'lightLabel',
          type: 'TextComponent',
          x: 0.38,
          y: 0.108,
          width: 0.58,
          height: 0.052,
          ...leftCaption,
        },
        runtime: { text: '::label_light_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'mediumColor', type: 'ShapeComponent', x: 0.04, y: 0.252, width: 0.02, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_MT') },
      },
      {
        design: { id: 'medium', type: 'ImageComponent', x: 0.11, y: 0.252, width: 0.21, height: 0.126 },
        runtime: { ...image, image: 'gen_tankmedium' },
      },
      {
        design: {
          id: 'mediumLabel',
          type: 'TextComponent',
          x: 0.38,
          y: 0.294,
          width: 0.58,
          height: 0.052,
          ...leftCaption,
        },
        runtime: { text: '::label_medium_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'heavyColor', type: 'ShapeComponent', x: 0.04, y: 0.437, width: 0.02, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_HT') },
      },
      {
        design: { id: 'heavy', type: 'ImageComponent', x: 0.11, y: 0.437, width: 0.21, height: 0.126 },
        runtime: { ...image, image: 'gen_tankheavy' },
      },
      {
        design: {
          id: 'heavyLabel',
          type: 'TextComponent',
          x: 0.38,
          y: 0.479,
          width: 0.58,
          height: 0.052,
          ...leftCaption,
        },
        runtime: { text: '::label_heavy_tanks' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'destroyerColor', type: 'ShapeComponent', x: 0.04, y: 0.622, width: 0.02, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_TD') },
      },
      {
        design: { id: 'destroyer', type: 'ImageComponent', x: 0.11, y: 0.622, width: 0.21, height: 0.126 },
        runtime: { ...image, image: 'gen_tankdestroyer' },
      },
      {
        design: {
          id: 'destroyerLabel',
          type: 'TextComponent',
          x: 0.38,
          y: 0.664,
          width: 0.58,
          height: 0.052,
          ...leftCaption,
        },
        runtime: { text: '::label_tank_destroyers' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'artilleryColor', type: 'ShapeComponent', x: 0.04, y: 0.807, width: 0.02, height: 0.126 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('VehicleUsed_SPG') },
      },
      {
        design: { id: 'artillery', type: 'ImageComponent', x: 0.11, y: 0.807, width: 0.21, height: 0.126 },
        runtime: { ...image, image: 'gen_tankspg' },
      },
      {
        design: {
          id: 'artilleryLabel',
          type: 'TextComponent',
          x: 0.38,
          y: 0.849,
          width: 0.58,
          height: 0.052,
          ...leftCaption,
        },
        runtime: { text: '::label_artillery' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
