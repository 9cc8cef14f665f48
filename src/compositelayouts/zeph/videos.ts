import { box, filled, picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/** The video guides. */
export const videos = {
  zeph_videoGuide: {
    id: '9qpsklz37k',
    cols: 4,
    rows: 3,
    components: {
      videoImage: { ...picture('placeholder/icon_placeholder'), at: [0, 0, 1, 0.75] },
      TextBacker: { ...filled(style('#115159')), at: [0, 1, 1, 0.25] },
      textBacker: { ...picture('gradbar_blue_01', { scaleMode: 'stretch', visible: false }), at: [0, 1, 1, 0.251] },
      TextBackground: {
        type: 'ShapeComponent',
        at: [0, 1, 1, 0.192],
        runtime: { ...box, border: false, visible: false },
        styles: { fillStyle: style('#115159') },
      },
      lineSeperator: {
        type: 'DotRowComponent',
        at: [0, 0.691, 1, 0.012],
        radius: 0.3,
        separation: 0,
        rowType: 2,
        linecap: 0,
        length: 0.4,
        runtime: { visible: false },
        styles: { style: style('333333') },
      },
      videoName: {
        type: 'TextComponent',
        at: [0.02, 0.775, 0.963, 0.067],
        font: 'roboto-regular',
        halign: 'min',
        valign: 'min',
        runtime: { ...text, multiline: true, text: '!!The !!title !!of !!the !!video' },
        styles: { TextColor: style('#FFFFFF') },
      },
      videoDate: {
        type: 'TextComponent',
        at: [0, 0.928, 1, 0.115],
        font: 'roboto-medium',
        halign: 'center',
        valign: 'center',
        runtime: text,
        styles: { TextColor: style('#666666') },
      },
      playButton: { ...picture('icon_play', { alpha: 0.85 }), at: [0.352, 0.243, 0.3, 0.3] },
    },
  },
} satisfies CompositeTable
