/*
 * Gathers the composites of four imported tables and the one written here, and passes each through
 * adapt, which drops or overrides components according to the changes table. That table is keyed
 * by the composite's name and then by the id in the component's design, so renaming either one
 * silently disconnects its entry.
 */
import type { ComponentDefinition, CompositeDefinition } from '../common/composite/definitions.ts'
import type { DataRecord } from '../core/data.ts'
import { text, threeLines } from './parts.ts'
import { commonStyles, stylesByName } from './styles.ts'
import { comparison } from './vrkx/comparison.ts'
import { ratings } from './vrkx/ratings.ts'
import { trials } from './vrkx/trials.ts'
import { videos } from './vrkx/videos.ts'
import { type CompositeTable, compositeFile } from './written_composite.ts'

/**
 * Looks styles up in the same list that is exported as the palette, so a component here refers to
 * a style the palette has.
 */
const style = stylesByName(commonStyles)

const more = {
  rankTopAlign: {
    id: '5e1ad6',
    cols: 4,
    rows: 1.25,
    components: {
      text: {
        type: 'TextComponent',
        at: [0, 0, 1, 0.225],
        halign: 'center',
        valign: 'min',
        runtime: { ...text, ...threeLines, text: '::12', value: '123456', roundingMode: 'round' },
        styles: { TextColor: style('CCCCCC') },
      },
    },
  },

  dotBorderCircleValueGraph: {
    id: '65f42f',
    cols: 2,
    rows: 2,
    components: {
      buttonification: {
        type: 'ShapeComponent',
        at: [0, 0, 1, 1],
        runtime: { scaleMode: 'fit', halign: 'center', valign: 'center', shape: 'box' },
      },
    },
  },
} satisfies CompositeTable

/** What is other than in the tank applet, by composite and component. Null leaves the component out. */
const changes: Record<string, Record<string, { design?: DataRecord; runtime?: DataRecord } | null>> = {
  TestComposite: { '818vo7a8e8': null },
  TankCompareSelector: { CancelButton: { runtime: { enabled: false, enabledImage: '' } } },
  ButtonTest: { f8ae67: { runtime: { enabled: undefined } } },
  TankStatComparison: { label: null, TankComparison: { design: { height: 1 } }, Icon: { design: { y: 0.36 } } },
}

/** The typefaces belong to the tank applet too. */
const noFonts = { font: undefined, labelfont: undefined }

/**
 * Builds new objects and leaves the definitions it is given untouched.
 */
function adapt({ tileDesign, ...definition }: CompositeDefinition): CompositeDefinition {
  // flatMap lets a component vanish by returning an empty list. Null and undefined differ here:
  // null removes the component, while undefined, for one without an entry, keeps it and only
  // clears its fonts. In TankStatComparison, for example, 'label' goes, 'Icon' moves to y 0.36,
  // and a component not named there keeps its place.
  const components = tileDesign.components.flatMap(({ design, runtime, ...component }): ComponentDefinition[] => {
    const change = changes[definition.name]?.[design.id]
    if (change === null) return []
    return [
      {
        ...component,
        design: { ...design, ...noFonts, ...change?.design },
        runtime: { ...runtime, ...noFonts, ...change?.runtime },
      },
    ]
  })
  // The order of the spreads above matters: a change comes last and so beats both the original and
  // the cleared fonts. Its undefined values count too, so ButtonTest's 'f8ae67' loses whatever
  // 'enabled' it had.
  return { ...definition, tileDesign: { components } }
}

/** For an app that is set to no applet: the tank applet's first composites in a plain form. */
export const common = {
  palette: { styles: commonStyles },
  composites: compositeFile(trials, comparison, videos, ratings, more).map(adapt),
}
