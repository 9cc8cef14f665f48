import { box, image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/** The video guides. */
export const videos: CompositeTable = {
  zeph_videoGuide: {
    id: '9qpsklz37k',
    cols: 4,
    rows: 3,
    components: [
      {
        design: { id: 'videoImage', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 0.75 },
        runtime: { ...image, image: 'placeholder/icon_placeholder' },
      },
      {
        design: { id: 'TextBacker', type: 'ShapeComponent', x: 0, y: 1, width: 1, height: 0.25 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('#115159') },
      },
      {
        design: { id: 'textBacker', type: 'ImageComponent', x: 0, y: 1, width: 1, height: 0.251 },
        runtime: { ...image, image: 'gradbar_blue_01', scaleMode: 'stretch', visible: false },
      },
      {
        design: { id: 'TextBackground', type: 'ShapeComponent', x: 0, y: 1, width: 1, height: 0.192 },
        runtime: { ...box, border: false, visible: false },
        styles: { fillStyle: style('#115159') },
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
        runtime: { visible: false },
        styles: { style: style('333333') },
      },
      {
        design: {
          id: 'videoName',
          type: 'TextComponent',
          x: 0.02,
          y: 0.775,
          width: 0.963,
          height: 0.067,
          font: 'roboto-regular',
          halign: 'min',
          valign: 'min',
        },
        runtime: { ...text, multiline: true, text: '!!The !!title !!of !!the !!video' },
        styles: { TextColor: style('#FFFFFF') },
      },
      {
        design: {
          id: 'videoDate',
          type: 'TextComponent',
          x: 0,
          y: 0.928,
          width: 1,
          height: 0.115,
          font: 'roboto-medium',
          halign: 'center',
          valign: 'center',
        },
        runtime: text,
        styles: { TextColor: style('#666666') },
      },
      {
        design: { id: 'playButton', type: 'ImageComponent', x: 0.352, y: 0.243, width: 0.3, height: 0.3 },
        runtime: { ...image, image: 'icon_play', alpha: 0.85 },
      },
    ],
  },
}
