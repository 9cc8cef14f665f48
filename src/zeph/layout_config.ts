import { LayoutDefGenerator } from '../core/layout_builder.ts'
import { layoutdefs as app } from './layout_components/app.ts'

/** All screens of the naval applet. */
export const layoutdefs = new LayoutDefGenerator().build([app])
