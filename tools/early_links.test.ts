/*
 * Builds the app in memory with given settings and reads the links in its index.html, to see that
 * the chosen applet's files are asked for early and the other's aren't. The first case has empty
 * settings and so covers the default applet.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build, type Rollup } from 'vite'
import { expect, test } from 'vitest'

test.each([
  [{}, 'vrkx', 'zeph'],
  [{ common: { appFile: './zeph/zeph' } }, 'zeph', 'vrkx'],
])(
  'with the settings %j the page asks early for the files of %s, and for none of %s',
  async (settings, applet, other) => {
    // A public folder that holds nothing but the settings takes the place of the app's own for
    // this build.
    const publicDir = await mkdtemp(join(tmpdir(), 'settings-'))
    await writeFile(join(publicDir, 'settings.json'), JSON.stringify(settings))
    const { output } = (await build({ publicDir, build: { write: false }, logLevel: 'warn' })) as Rollup.RolldownOutput
    await rm(publicDir, { recursive: true })

    const page = output.find(({ fileName }) => fileName === 'index.html') as Rollup.OutputAsset
    // The pattern begins in the middle of the rel attribute, so it finds both "preload" and
    // "modulepreload".
    const files = [...String(page.source).matchAll(/preload".* href="(.+?)"/g)].map(([, file]) => file)
    const kinds = ['/settings.json', `/${applet}-.+\\.js`, `/${applet}-.+\\.css`, 'latin-.+\\.woff2']
    expect(files).toEqual(expect.arrayContaining(kinds.map((kind) => expect.stringMatching(kind))))
    expect(files.filter((file) => file?.includes(other))).toEqual([])
  },
)
