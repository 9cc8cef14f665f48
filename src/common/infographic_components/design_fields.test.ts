/*
 * Holds the lists that design_fields.ts adds to each descriptor against the texts the type
 * declares and the colours two layouts use. The bare import has to stay: the type import is erased
 * and would not run that module.
 */
import { expect, test } from 'vitest'
import { vrkx } from '../../compositelayouts/vrkx/index.ts'
import { zeph } from '../../compositelayouts/zeph/index.ts'
import { getComponentDescriptors } from '../infographic_components.ts'
import type { DescriptorField } from './design_fields.ts'
import './design_fields.ts'

const flatten = (fields: readonly DescriptorField[] = []): DescriptorField[] =>
  fields.flatMap((field) => (field.group ? flatten(field.group) : field))

test.each(Object.entries(getComponentDescriptors()))('an editor can set what %s shows', (type, component) => {
  const { design, runtime, styles, localeTexts = [] } = component!.descriptor
  const texts = flatten([...design!, ...runtime!]).filter((field) => field.type === 'localetext')
  expect(texts.map(({ id }) => id).sort()).toEqual([...localeTexts].sort())

  const shipped = [...vrkx.composites, ...zeph.composites].flatMap(({ tileDesign }) => tileDesign.components)
  // `design` in the callback is the used component's own, not the descriptor's list above.
  const colors = shipped.filter(({ design }) => design.type === type).flatMap((used) => Object.keys(used.styles ?? {}))
  expect(colors.filter((name) => !styles?.includes(name))).toEqual([])
})
