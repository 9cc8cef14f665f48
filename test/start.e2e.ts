import { expect, test } from 'vitest'
import { openApp } from './support/open_app.ts'

test('the start page shows the first screen of the configured applet', async () => {
  const page = await openApp()
  await page.waitForFunction(() => window.app.controller?.app?.container?.layoutName === 'EulaScreen')
  expect(await page.locator('#outercontainer').innerText()).not.toBe('')
})

test('plug-ins keep their declared names in the built app', async () => {
  const page = await openApp()
  await page.waitForFunction(() => window.app.controller?.app)
  const names = await page.evaluate(() => {
    const { controller } = window.app
    return [
      controller.getRenderer('Text'),
      controller.getTouchHandler('Button'),
      controller.getDataResolver('Config'),
    ].map((plugin) => plugin?.constructor.name)
  })
  expect(names).toEqual(['Text_Renderer', 'Button_TouchHandler', 'Config_Resolver'])
})
