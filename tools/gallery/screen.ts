/*
 * Starts the app with an applet that shows one page of the gallery, named by the page parameter of
 * the address. The steps are nested because each waits for the one before: the language comes
 * first, then the looks for that language, then the composites, and last the building of the app.
 */
import { AppController } from '../../src/appController.ts'
import * as arctool from '../../src/common/arctool.ts'
import { definitions } from '../../src/common/composite/library.ts'
import { initComposite } from '../../src/common/composite_renderer.ts'
import { compositeFile } from '../../src/compositelayouts/written_composite.ts'
import { AppConfig } from '../../src/config.ts'
import { app } from '../../src/core/app.ts'
import { readList } from '../../src/core/data.ts'
import type { LayoutTable } from '../../src/core/tilex/layout_types.ts'
import { loadLooks } from '../../src/style_sheets.ts'
import { Applet } from '../../src/vrkx/vrkx.ts'
import { componentSamples } from './pages/components.ts'
import { designs } from './pages/composites.ts'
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
  /**
   * A naval page changes the shared AppConfig, so whatever reads the image path or the style sheet
   * afterwards gets the naval ones.
   */
  constructor(controller: AppController) {
    super(controller)
    if (page.startsWith('naval')) Object.assign(AppConfig, { imagePath: 'zeph', css: 'zeph.css' })
  }

  /**
   * Later tables win where names are equal, so the frame comes last and keeps its own splash
   * screen and gallery.
   */
  override getLayoutDefs(): LayoutTable {
    return { ...super.getLayoutDefs(), ...pages, ...parts, ...frame }
  }

  override getRenderers() {
    return [...super.getRenderers(), arctool]
  }

  /**
   * Must be a key of the frame above.
   */
  protected override chooseOuterLayout(): string {
    return 'gallery'
  }
}

app.container = document.getElementById('outercontainer') as HTMLElement
const controller = new AppController(Gallery)
controller.Init()
controller.GetLanguagePref(async () => {
  await loadLooks(readList(AppConfig['css']) as string[], controller.language)()
  initComposite(() => {
    for (const sample of compositeFile(componentSamples, designs)) definitions.set(sample.name, sample)
    controller.buildApp()
  })
})
