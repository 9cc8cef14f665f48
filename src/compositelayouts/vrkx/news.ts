import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, title } from './texts.ts'

const cut = { multiline: true, fitMode: 'truncate' } as const

/** The news and the larger form of the video guides. */
export const news: CompositeTable = {
  NewsComponent: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'NewsIcon', type: 'ImageComponent', x: 0.033, y: 0.13, width: 0.156, height: 0.519 },
        runtime: image,
      },
      {
        design: {
          id: 'NewsTitle',
          type: 'TextComponent',
          x: 0.228,
          y: 0.269,
          width: 0.733,
          height: 0.157,
          ...title,
          halign: 'min',
          valign: 'max',
        },
        runtime: { multiline: true, maxLines: 2 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'NewsStory',
          type: 'TextComponent',
          x: 0.228,
          y: 0.463,
          width: 0.733,
          height: 0.12,
          ...caption,
          halign: 'min',
          valign: 'min',
        },
        runtime: { ...cut, maxLines: 2 },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'NewsType',
          type: 'TextComponent',
          x: 0.228,
          y: 0.787,
          width: 0.389,
          height: 0.111,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'NewsDate',
          type: 'TextComponent',
          x: 0.639,
          y: 0.787,
          width: 0.322,
          height: 0.111,
          ...caption,
          halign: 'max',
        },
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
        design: { id: 'NewsIcon', type: 'ImageComponent', x: 0.033, y: 0.13, width: 0.2, height: 0.667 },
        runtime: image,
      },
      {
        design: {
          id: 'NewsTitle',
          type: 'TextComponent',
          x: 0.272,
          y: 0.12,
          width: 0.689,
          height: 0.13,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'NewsStory',
          type: 'TextComponent',
          x: 0.272,
          y: 0.315,
          width: 0.689,
          height: 0.093,
          ...caption,
          halign: 'min',
          valign: 'min',
        },
        runtime: { ...cut, maxLines: 4 },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'NewsType',
          type: 'TextComponent',
          x: 0.272,
          y: 0.806,
          width: 0.333,
          height: 0.083,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'NewsDate',
          type: 'TextComponent',
          x: 0.628,
          y: 0.806,
          width: 0.333,
          height: 0.083,
          ...caption,
          halign: 'max',
        },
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
        design: { id: 'videoImage', type: 'ImageComponent', x: 0, y: 0, width: 0.5, height: 1 },
        runtime: image,
      },
      {
        design: { id: 'playButton', type: 'ImageComponent', x: 0.189, y: 0.296, width: 0.122, height: 0.407 },
        runtime: { ...image, image: 'gen_videoplay', alpha: 0.85 },
      },
      {
        design: {
          id: 'videoName',
          type: 'TextComponent',
          x: 0.539,
          y: 0.167,
          width: 0.422,
          height: 0.148,
          ...title,
          halign: 'min',
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'videoDate',
          type: 'TextComponent',
          x: 0.539,
          y: 0.741,
          width: 0.422,
          height: 0.111,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('666666') },
      },
    ],
  },
}
