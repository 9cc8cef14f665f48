import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, leftCaption, leftFigure, rightFigure } from './texts.ts'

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
        design: { id: 'picture', type: 'ImageComponent', x: 0.07, y: 0.13, width: 0.18, height: 0.73 },
        runtime: { ...image, image: 'gen_icon_globalrating' },
      },
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.3, y: 0.15, width: 0.66, height: 0.47, ...leftFigure },
        runtime: counting,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.3, y: 0.68, width: 0.66, height: 0.18, ...leftCaption },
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
        design: { id: 'graph1', type: 'CircleValueComponent', x: 0.02, y: 0.089, width: 0.3, height: 0.83, ...gauge },
        runtime: { segments: 20, units: '??%', label: '::label_victories' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300'), labelColor: style('999999') },
      },
      {
        design: { id: 'disc', type: 'ShapeComponent', x: 0.39, y: 0.104, width: 0.22, height: 0.593 },
        runtime: { ...box, shape: 'circle', lineWidth: 0.04 },
        styles: { fillStyle: style('161616'), strokeStyle: style('7F3300') },
      },
      {
        design: { id: 'graph2', type: 'TextComponent', x: 0.4, y: 0.339, width: 0.2, height: 0.148, ...figure },
        runtime: counting,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'battles', type: 'TextComponent', x: 0.35, y: 0.799, width: 0.3, height: 0.104, ...caption },
        runtime: { text: '::label_battles' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'graph3', type: 'CircleValueComponent', x: 0.68, y: 0.089, width: 0.3, height: 0.83, ...gauge },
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
        design: { id: 'bar', type: 'BargraphImageText', x: 0.03, y: 0.03, width: 0.94, height: 0.95, font: 'fontbold' },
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
        design: { id: 'picture', type: 'ImageComponent', x: 0.03, y: 0.58, width: 0.05, height: 0.27 },
        runtime: image,
      },
    ],
  },

  imageStat: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.04, y: 0.2, width: 0.08, height: 0.6 },
        runtime: image,
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.16, y: 0.36, width: 0.5, height: 0.33, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.67, y: 0.29, width: 0.29, height: 0.51, ...rightFigure },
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
        design: { id: 'vehicleDestroy', type: 'ImageComponent', x: 0.04, y: 0.11, width: 0.1, height: 0.3 },
        runtime: { ...image, image: 'gen_icon_destroytanks' },
      },
      {
        design: {
          id: 'vehicleDestroyValue',
          type: 'TextComponent',
          x: 0.17,
          y: 0.1,
          width: 0.31,
          height: 0.19,
          ...leftFigure,
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'vehicleDestroyLabel',
          type: 'TextComponent',
          x: 0.17,
          y: 0.3,
          width: 0.31,
          height: 0.09,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { text: '::label_vehicles_destroyed', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'spottedVehicles', type: 'ImageComponent', x: 0.53, y: 0.11, width: 0.1, height: 0.3 },
        runtime: { ...image, image: 'gen_icon_tankspotted' },
      },
      {
        design: {
          id: 'spottedVehiclesValue',
          type: 'TextComponent',
          x: 0.66,
          y: 0.1,
          width: 0.31,
          height: 0.19,
          ...leftFigure,
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'spottedVehiclesLabel',
          type: 'TextComponent',
          x: 0.66,
          y: 0.3,
          width: 0.31,
          height: 0.09,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { text: '::label_vehicles_spotted', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.04, y: 0.48, width: 0.92, height: 0.03 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('222222') },
      },
      {
        design: { id: 'baseCapture', type: 'ImageComponent', x: 0.04, y: 0.59, width: 0.1, height: 0.3 },
        runtime: { ...image, image: 'gen_icon_flag' },
      },
      {
        design: {
          id: 'baseCaptureValue',
          type: 'TextComponent',
          x: 0.17,
          y: 0.58,
          width: 0.31,
          height: 0.19,
          ...leftFigure,
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'baseCaptureLabel',
          type: 'TextComponent',
          x: 0.17,
          y: 0.78,
          width: 0.31,
          height: 0.09,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { text: '::label_base_capture_points', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'baseDefense', type: 'ImageComponent', x: 0.53, y: 0.59, width: 0.1, height: 0.3 },
        runtime: { ...image, image: 'gen_defense' },
      },
      {
        design: {
          id: 'baseDefenseValue',
          type: 'TextComponent',
          x: 0.66,
          y: 0.58,
          width: 0.31,
          height: 0.19,
          ...leftFigure,
        },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'baseDefenseLabel',
          type: 'TextComponent',
          x: 0.66,
          y: 0.78,
          width: 0.31,
          height: 0.09,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { text: '::label_base_defense_points', multiline: true, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  ratioStat: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'ratio', type: 'TextComponent', x: 0.1, y: 0.09, width: 0.8, height: 0.53, ...figure },
        runtime: mean,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'ratioTop',
          type: 'TextComponent',
          x: 0.03,
          y: 0.69,
          width: 0.42,
          height: 0.27,
          ...rightFigure,
          font: 'fontnormal',
        },
        runtime: { roundingMode: 'round', digits: 0 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'to', type: 'TextComponent', x: 0.46, y: 0.69, width: 0.08, height: 0.27, ...caption },
        runtime: { text: '??/' },
        styles: { TextColor: style('666666') },
      },
      {
        design: {
          id: 'ratioBottom',
          type: 'TextComponent',
          x: 0.55,
          y: 0.69,
          width: 0.42,
          height: 0.27,
          ...leftFigure,
          font: 'fontnormal',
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
        design: { id: 'masterClass', type: 'ImageComponent', x: 0.05, y: 0.11, width: 0.18, height: 0.49 },
        runtime: { ...image, image: 'gen_badge_master' },
      },
      {
        design: {
          id: 'valueMasterClass',
          type: 'TextComponent',
          x: 0.05,
          y: 0.69,
          width: 0.18,
          height: 0.24,
          ...figure,
        },
        runtime: counting,
        styles: { TextColor: style('FFD657') },
      },
      {
        design: { id: '1stClass', type: 'ImageComponent', x: 0.29, y: 0.11, width: 0.18, height: 0.49 },
        runtime: { ...image, image: 'gen_badge_1st' },
      },
      {
        design: { id: 'value1stClass', type: 'TextComponent', x: 0.29, y: 0.69, width: 0.18, height: 0.24, ...figure },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: '2ndClass', type: 'ImageComponent', x: 0.53, y: 0.11, width: 0.18, height: 0.49 },
        runtime: { ...image, image: 'gen_badge_2nd' },
      },
      {
        design: { id: 'value2ndClass', type: 'TextComponent', x: 0.53, y: 0.69, width: 0.18, height: 0.24, ...figure },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: '3rdClass', type: 'ImageComponent', x: 0.77, y: 0.11, width: 0.18, height: 0.49 },
        runtime: { ...image, image: 'gen_badge_3rd' },
      },
      {
        design: { id: 'value3rdClass', type: 'TextComponent', x: 0.77, y: 0.69, width: 0.18, height: 0.24, ...figure },
        runtime: counting,
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
