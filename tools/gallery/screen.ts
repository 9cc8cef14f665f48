import { AppController } from '../../src/appController.ts'
import { initComposite } from '../../src/common/composite_renderer.ts'
import { AppConfig } from '../../src/config.ts'
import { app } from '../../src/core/app.ts'
import type { LayoutTable } from '../../src/core/tilex/layout_types.ts'
import { addStyleSheets } from '../../src/style_sheets.ts'
import { Applet } from '../../src/vrkx/vrkx.ts'
import { pages, parts } from './pages/index.ts'

const page = new URLSearchParams(location.search).get('page') ?? ''

const frame = {
  splashScreen: { default: { layout: { numColumns: 1, layoutList: [] }, elements: [] } },
  gallery: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']], pinBottom: true },
      elements: [{ content: page, id: 'maincontent', touchHandler: 'Scroll', allowscroll: true }],
    },
  },
} satisfies LayoutTable

/** The tank applet with a page of the gallery in place of its own screens. */
class Gallery extends Applet {
  override getLayoutDefs(): LayoutTable {
    return { ...super.getLayoutDefs(), ...pages, ...parts, ...frame }
  }

  protected override chooseOuterLayout(): string {
    return 'gallery'
  }
}

app.container = document.getElementById('outercontainer') as HTMLElement
const controller = new AppController(Gallery)
controller.Init()
controller.GetLanguagePref(async () => {
  await addStyleSheets([AppConfig.css ?? []].flat() as string[], controller.language)
  initComposite(() => controller.buildApp())
})
