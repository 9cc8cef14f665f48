/*
 * Checks each folder's composites against the palette beside them: ids and names must be unique,
 * component types known, and styles present.
 */
import { expect, test } from 'vitest'
import type { CompositeDefinition, PaletteFile } from '../common/composite/definitions.ts'
import { getComponentDescriptors } from '../common/infographic_components.ts'
import { compositeFiles } from './index.ts'

/**
 * Gives each repeat after the first occurrence: a, b, a yields just a. An empty result means that
 * all are unique.
 */
const duplicates = (names: readonly unknown[]) => names.filter((name, index) => names.indexOf(name) !== index)

// The empty folder stands for the files at the top, such as 'palette.json'.
test.each(['', 'vrkx/', 'zeph/'])('the composites in "%s" draw with the styles of their own palette', (folder) => {
  const { styles } = compositeFiles[`${folder}palette.json`] as PaletteFile
  const composites = compositeFiles[`${folder}composites.json`] as readonly CompositeDefinition[]
  const styleIds = styles.map(({ id }) => String(id))
  expect(duplicates(styleIds)).toEqual([])
  expect(duplicates(composites.map(({ name }) => name))).toEqual([])
  for (const { name, tileDesign } of composites) {
    const { components } = tileDesign
    // These styles are the component's own and hide the palette's list of the same name, which is
    // why the ids were collected beforehand.
    for (const { design, styles = {} } of components) {
      expect(getComponentDescriptors(), name).toHaveProperty(design.type)
      // The empty id leaves the colour to the component.
      const slots = Object.values(styles)
        .map(({ id }) => id)
        .filter(Boolean)
      // A component without styles gives an empty list, which passes.
      expect(styleIds, name).toEqual(expect.arrayContaining(slots))
    }
  }
})
