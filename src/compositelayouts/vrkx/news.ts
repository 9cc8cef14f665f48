import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { leftCaption, leftTitle, rightCaption } from './texts.ts'

const cut = { multiline: true, fitMode: 'truncate' } as const

/** The news and the larger form of the video guides. */
export const news: CompositeTable = {
  NewsComponent: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'NewsIcon', type: 'ImageComponent', x: 0.03, y: 0.13, width: 0.16, height: 0.52 },
        runtime: image,
      },
      {
        design: {
          id: 'NewsTitle',
          type: 'TextComponent',
          x: 0.23,
          y: 0.28,
          width: 0.73,
          height: 0.16,
          ...leftTitle,
          valign: 'max',
        },
        runtime: { multiline: true, maxLines: 2 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'NewsStory',
          type: 'TextComponent',
          x: 0.23,
          y: 0.47,
          width: 0.73,
          height: 0.12,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { ...cut, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'NewsType', type: 'TextComponent', x: 0.23, y: 0.8, width: 0.39, height: 0.11, ...leftTitle },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'NewsDate', type: 'TextComponent', x: 0.64, y: 0.8, width: 0.32, height: 0.11, ...rightCaption },
        styles: { TextColor: style('666666') },
      },
    ],
  },

  /** Twice the size leaves room for more of the story. */
  NewsComponentTablet: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'NewsIcon', type: 'ImageComponent', x: 0.03, y: 0.13, width: 0.2, height: 0.67 },
        runtime: image,
      },
      {
        design: { id: 'NewsTitle', type: 'TextComponent', x: 0.27, y: 0.13, width: 0.69, height: 0.13, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'NewsStory',
          type: 'TextComponent',
          x: 0.27,
          y: 0.32,
          width: 0.69,
          height: 0.09,
          ...leftCaption,
          valign: 'min',
        },
        runtime: { ...cut, maxLines: 4 },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'NewsType', type: 'TextComponent', x: 0.27, y: 0.81, width: 0.33, height: 0.08, ...leftTitle },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'NewsDate', type: 'TextComponent', x: 0.63, y: 0.81, width: 0.33, height: 0.08, ...rightCaption },
        styles: { TextColor: style('666666') },
      },
    ],
  },

  videoGuideLarge: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('161616') },
      },
      {
        design: { id: 'videoImage', type: 'ImageComponent', x: 0, y: 0, width: 0.53, height: 1 },
        runtime: image,
      },
      {
        design: { id: 'playButton', type: 'ImageComponent', x: 0.21, y: 0.3, width: 0.12, height: 0.41 },
        runtime: { ...image, image: 'gen_videoplay', alpha: 0.85 },
      },
      {
        design: {
          id: 'videoName',
          type: 'TextComponent',
          x: 0.57,
          y: 0.18,
          width: 0.39,
          height: 0.15,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'videoDate', type: 'TextComponent', x: 0.57, y: 0.75, width: 0.39, height: 0.11, ...leftCaption },
        styles: { TextColor: style('666666') },
      },
    ],
  },
}
