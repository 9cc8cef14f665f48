import { AppController } from '../../src/appController.ts'
import type { AuthBase } from '../../src/common/auth.ts'
import { AppConfig } from '../../src/config.ts'
import type { Applet } from '../../src/controller/applet.ts'
import type { PluginModule } from '../../src/controller/plugin_registry.ts'
import { app } from '../../src/core/app.ts'
import { copyObject } from '../../src/core/apptools.ts'
import { ImageResolver } from '../../src/core/image_resolver.ts'
import type {
  ElementTable,
  HeightCode,
  LayoutDefinition,
  LayoutGroup,
  LayoutTable,
} from '../../src/core/tilex/layout_types.ts'
import { sendTouch } from './touch_events.ts'

interface TestAppOptions {
  /** "app" is the outer layout unless `outerLayout` names another; "splashScreen" may be left out. */
  layouts?: LayoutTable
  elements?: ElementTable
  renderers?: PluginModule
  touchHandlers?: PluginModule
  resolvers?: PluginModule
  outerLayout?: () => string
  layoutOnResume?: (layoutName: string) => string | undefined
  lastingKeys?: readonly string[]
  width?: number
  height?: number
}

/** A layout with its elements one below the other, each of that height. */
export const column = (height: HeightCode, ...elements: LayoutDefinition['elements']): LayoutGroup => ({
  default: { layout: { numColumns: 1, layoutList: [[1, height]] }, elements },
})

/** Where a finger was when the app started, px: away from the page, lest a test's first tap pass for the second one there. */
export const LAST_TOUCH = -1000

/** The real controller with a small applet made of the given parts, its outer layout on the page. */
export function createTestApp(options: TestAppOptions = {}): AppController {
  const { layouts = {}, elements = {}, width = 360, height = 640, outerLayout = () => 'app' } = options

  class TestApplet implements Applet {
    papi = null
    nations = {}
    lastingKeys = options.lastingKeys ?? []
    constructor(private readonly controller: AppController) {
      controller.imageResolver = new ImageResolver()
      controller.authHandler = {} as AuthBase
    }
    getLayoutDefs = () => ({ splashScreen: column('*'), app: column('*'), ...layouts })
    getElementDefs = () => elements
    getRenderers = () => [options.renderers ?? {}]
    getTouchHandlers = () => [options.touchHandlers ?? {}]
    getResolvers = () => [options.resolvers ?? {}]
    appCheckVersionAndStartForData = (callback?: () => void) => callback?.()
    getPapiGame = () => 'test'
    getLayoutOnResume = (layoutName: string) => options.layoutOnResume?.(layoutName)
    getRealmConfig = () => undefined
    getTypes = () => ({})
    destroy = () => {}
    getOuterLayout(returnCopy = false) {
      const definition = this.controller.getSelectedLayout(outerLayout())
      return returnCopy ? (copyObject(definition) as LayoutDefinition) : definition
    }
  }

  if (app.controller instanceof AppController) app.controller.dispose()
  document.body.replaceChildren()
  document.body.style.margin = '0'
  const container = document.createElement('div')
  container.id = 'outercontainer'
  document.body.append(container)
  app.container = container

  // Where the app listens for errors that nothing catches, they fail no test.
  AppConfig.useRemoteLogging = false
  sendTouch('touchend', document.documentElement, { x: LAST_TOUCH })
  const controller = new AppController(TestApplet)
  controller.Init()
  controller.buildApp()
  controller.curWidth = width
  controller.curHeight = height
  controller.app?.SetSize(width, height)
  controller.goHome()
  return controller
}
