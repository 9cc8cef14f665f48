import { expect, test } from 'vitest'
import { type CompositeTable, compositeFile } from './written_composite.ts'

/**
 * `as const` makes this a tuple of four, as a component's `at` demands; a plain array would be
 * `number[]` and fail to fit.
 */
const at = [0, 0, 0.5, 1] as const
/**
 * The smallest component that is valid: a type and a place. Both tests spread it and add to it, so
 * a key added here shows up in the expected design as well.
 */
const ring = { type: 'WeightedCircleComponent', at } as const

// Covers the fallback of the id to the key, the split of `at` into four numbers, and the sorting
// of the remaining values into `design`, `runtime` and `styles`.
test('a composite is written shorter than the app loads it', () => {
  const blue = { id: 'blue', fill: true } as const
  const rings = {
    ring: {
      cols: 2,
      rows: 1,
      components: { left: { ...ring, font: 'bold', runtime: { values: [1] }, styles: { color0: blue } } },
    },
  } satisfies CompositeTable
  // The id comes from the component's key `left`, and `at` [0, 0, 0.5, 1] is spread out into x, y,
  // width and height. `font` lands here because whatever isn't `type`, `at`, `runtime` or `styles`
  // goes into the design.
  const design = { id: 'left', type: 'WeightedCircleComponent', x: 0, y: 0, width: 0.5, height: 1, font: 'bold' }
  // No `id` is written in the table, so the key `ring` serves for both id and name. What is left
  // of the composite besides `components`, here `cols` and `rows`, becomes `tileSettings`.
  expect(compositeFile(rings)).toEqual([
    {
      id: 'ring',
      name: 'ring',
      tileSettings: { cols: 2, rows: 1 },
      tileDesign: { components: [{ design, runtime: { values: [1] }, styles: { color0: blue } }] },
    },
  ])
})

/** The compiler is the test: it complains about an expected error that doesn't come. */
test('a misspelt key is a type error, also in a part that components share', () => {
  // Valid proportions for every case, so that the misspelt key is the one thing wrong in each.
  const size = { cols: 1, rows: 1 }
  // Slips written in place, where `satisfies` finds them by the compiler's own check for excess
  // keys. An expectation covers just the line after it, so each case has to stay on a single line.
  const written = {
    // @ts-expect-error
    value: { ...size, components: { ring: { ...ring, outerCircleThicknes: 0.1 } } },
    // @ts-expect-error
    runtime: { ...size, components: { ring: { ...ring, runtime: { outerCircleThicknes: 0.1 } } } },
    // @ts-expect-error
    color: { ...size, components: { ring: { ...ring, styles: { inerCircleColor: { id: '' } } } } },
    // @ts-expect-error
    composite: { ...size, captureInputEvent: true, components: {} },
  } satisfies CompositeTable

  // No errors are expected here, as these objects aren't held against a type yet. Once spread or
  // passed on from a variable they escape the compiler's check for excess keys, and `NoStrayKeys`
  // has to catch them.
  const slips = [
    { ...ring, outerCircleThicknes: 0.1 },
    { ...ring, runtime: { outerCircleThicknes: 0.1 } },
    { ...ring, styles: { inerCircleColor: { id: '' } } },
  ] as const
  // The `const` type parameter keeps the exact type of what is passed, stray keys included;
  // declared as a general component type, the slip would vanish before `compositeFile` could see
  // it.
  const composite = <const Ring>(shared: Ring) => ({ slip: { ...size, components: { ring: shared } } })
  // The counterpart without a slip: it has to compile, which shows that the errors expected below
  // come from the stray keys and not from the wrapper.
  compositeFile(composite(ring))
  // @ts-expect-error
  compositeFile(composite(slips[0]))
  // @ts-expect-error
  compositeFile(composite(slips[1]))
  // @ts-expect-error
  compositeFile(composite(slips[2]))
  // @ts-expect-error
  compositeFile({ slip: { ...size, ...{ captureInputEvent: true }, components: { ring } } })
  // One for each case in `written`; a case added above has to be counted here.
  expect(Object.keys(written)).toHaveLength(4)
})
