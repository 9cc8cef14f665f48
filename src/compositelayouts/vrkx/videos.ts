import { box, image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const caption = { font: 'fontnormal', halign: 'center', valign: 'center' } as const

/** The video guides. */
export const videos: CompositeTable = {
  videoGuide: {
    id: '8b18de',
    cols: 2,
    rows: 1,
    components: [
      {
        design: { id: 'videoImage', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 0.7 },
        runtime: { ...image, image: 'top_modules_suspension' },
      },
      {
        design: { id: 'TextBackground', type: 'ShapeComponent', x: 0, y: 1, width: 1, height: 0.3 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('161616') },
      },
      {
        design: {
          id: 'lineSeperator',
          type: 'DotRowComponent',
          x: 0,
          y: 0.691,
          width: 1,
          height: 0.012,
          radius: 0.3,
          separation: 0,
          rowType: 2,
          linecap: 0,
          length: 0.4,
        },
        styles: { style: style('333333') },
      },
      {
        design: { id: 'videoName', type: 'TextComponent', x: 0.025, y: 0.733, width: 0.95, height: 0.16, ...caption },
        runtime: text,
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'videoDate', type: 'TextComponent', x: 0, y: 0.928, width: 1, height: 0.115, ...caption },
        runtime: text,
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'playButton', type: 'ImageComponent', x: 0.352, y: 0.216, width: 0.25, height: 0.25 },
        runtime: { ...image, image: 'gen_videoplay', alpha: 0.85 },
      },
    ],
  },
}
