import { AppController } from './appController.ts'
import { initComposite } from './common/composite_renderer.ts'
import { AppConfig } from './config.ts'
import type { AppletClass } from './controller/applet.ts'
import { app } from './core/app.ts'
import { readList } from './core/data.ts'
import { appProfile } from './core/profiler.ts'
import { SyncObject } from './core/syncObject.ts'
import { loadLooks } from './style_sheets.ts'

// What both games need is smaller when it is packed together with the start than in a file of its own.
import './common/PAPI.ts'
import './common/papi/shared_groups.ts'
import './common/renderers/panel.ts'
import './controller/applet_base.ts'

const applets = import.meta.glob<{ Applet: AppletClass }>(['./vrkx/vrkx.ts', './zeph/zeph.ts'])

type Started = (controller: AppController) => void

const importApplet = () => applets[`${AppConfig.appFile}.ts`]?.()

/** Has the configured applet's module there when the app starts. What goes wrong here shows again then. */
export const preloadApplet = (): Promise<unknown> => Promise.resolve(importApplet()).catch(() => {})

/** Starts the app: loads the configured applet, its looks, its data and the login state, then hands out the controller. */
export function realApp(callback: Started): void {
  const endFrame = appProfile.startFrame('RealAppStart')
  const loading = importApplet()
  if (!loading) throw new Error(`There is no applet ${AppConfig.appFile}.`)
  loading.then(({ Applet }) => startApplet(Applet, endFrame, callback))
  appProfile.endFrame()
}

function startApplet(Applet: AppletClass, endFrame: () => void, callback: Started): void {
  if (app.controller instanceof AppController) {
    app.controller.dispose()
    app.controller.ShowFullScreenLoadingAnim()
  }
  const controller = new AppController(Applet)
  controller.Init()
  controller.profileEndFunc = endFrame
  controller.GetLanguagePref(() => {
    const sync = new SyncObject()
    initComposite(sync.addCallback())
    const looksAreThere = loadLooks(readList(AppConfig['css']) as string[], controller.language)
    preloadPictures(controller, 'splashScreen')
    controller.applet.appCheckVersionAndStartForData(() => {
      if (app.controller !== controller) {
        // The app has started again meanwhile. What this start has opened since goes too.
        controller.dispose()
        return
      }
      sync.wait(() => looksAreThere().then(() => callback(controller)))
    })
  })
}

/** Has the pictures of a layout's tiles there when it is drawn. */
function preloadPictures(controller: AppController, layoutName: string): void {
  for (const element of controller.getSelectedLayout(layoutName)?.elements ?? []) {
    const picture = typeof element === 'object' && element.data?.['imgsrc']
    if (typeof picture !== 'string') continue
    document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'image', href: picture }))
  }
}

/** The device's back button. */
export function OnBackButton(): void {
  app.controller?.handleBackButton()
}

/** The app has come back from the background. A start that has found no network gets another try. */
export function OnResume(): void {
  console.log('Got OnResume')
  const { controller } = app
  // Who reads one of the agreements comes back to what he has ticked.
  if (controller?.app?.container?.layoutName === 'EulaScreen') return
  if (controller instanceof AppController && !controller.bNetworkInitializationError) controller.refreshFromNavHistory()
  else if (!isBuying()) app.initialize()
}

/** Started anew, the app would say no word of how a purchase ends, and sell the same again. */
function isBuying(): boolean {
  const { controller } = app
  const page = controller?.GetContainer('maincontent')?.container?.layout
  return !!page?.keepOnRefresh || !!controller?.purchase
}
