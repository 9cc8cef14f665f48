import { LayoutDefGenerator } from '../core/layout_builder.ts'
import { layoutdefs as app } from './layout_components/app.ts'
import { layoutdefs as guest } from './layout_components/guest.ts'
import { layoutdefs as settings } from './layout_components/settings.ts'
import { layoutdefs as terms } from './layout_components/terms.ts'
import { layoutdefs as tests } from './layout_components/tests.ts'

/** All screens of the tank applet. */
export const layoutdefs = new LayoutDefGenerator().build([app, guest, settings, terms, tests])
