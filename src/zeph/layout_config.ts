import { LayoutDefGenerator } from '../core/layout_builder.ts'
import { layoutdefs as app } from './layout_components/app.ts'
import { layoutdefs as home } from './layout_components/home.ts'
import { layoutdefs as serviceRecord } from './layout_components/service_record.ts'

/** All screens of the naval applet. */
export const layoutdefs = new LayoutDefGenerator().build([app, home, serviceRecord])
