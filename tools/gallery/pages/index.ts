/*
 * Joins the tables of the page files into two: the pages themselves, and the parts that tiles on
 * them load by name.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { buttonPages, buttonParts } from './buttons.ts'
import { cataloguePages } from './catalogue.ts'
import { componentPages } from './components.ts'
import { compositePages, compositeParts } from './composites.ts'
import { formPages, formParts } from './forms.ts'
import { graphPages } from './graphs.ts'
import { listPages } from './lists.ts'
import { loginPages } from './login.ts'
import { picturePages } from './pictures.ts'
import { textPages, textParts } from './texts.ts'

/**
 * Page names have to differ between the files, because a later spread silently replaces an earlier
 * page of the same name. The order of the spreads is also the order of the keys.
 */
export const pages: LayoutTable = {
  ...buttonPages,
  ...textPages,
  ...picturePages,
  ...formPages,
  ...listPages,
  ...compositePages,
  ...loginPages,
  ...graphPages,
  ...componentPages,
  ...cataloguePages,
}

/** What the pages show within themselves. */
export const parts: LayoutTable = { ...buttonParts, ...textParts, ...formParts, ...compositeParts }
