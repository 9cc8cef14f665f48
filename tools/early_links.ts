import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type HtmlTagDescriptor, type Plugin, type Rollup, runnerImport } from 'vite'
import { AppConfig } from '../src/config.ts'
import type { LayoutTable } from '../src/core/tilex/layout_types.ts'

/**
 * The start learns step by step what it needs. The head of the built page asks for it at once: for the settings, and for
 * the code, the looks and the splash screen's picture of the one applet that they choose.
 */
export function earlyLinks(): Plugin {
  let settingsFile = ''
  return {
    name: 'early-links',
    apply: 'build',

    configResolved({ publicDir }) {
      settingsFile = join(publicDir, 'settings.json')
    },

    transformIndexHtml: {
      order: 'post',
      async handler(page, { bundle = {} }) {
        const { common } = JSON.parse(await readFile(settingsFile, 'utf8'))
        const appFile = String(common?.appFile ?? AppConfig.appFile).replace('./', '')
        const folder = appFile.split('/')[0] ?? ''
        return [
          link('preload', 'settings.json', 'fetch'),
          ...codeOf(appFile, bundle)
            .filter((file) => !page.includes(file))
            .map((file) => link('modulepreload', file)),
          ...looksOf(folder, bundle),
          ...(await splashPictures(folder)).map((file) => link('preload', file, 'image')),
        ]
      },
    },
  }
}

function link(rel: string, file: string, as?: string): HtmlTagDescriptor {
  // The browser takes an early file only for a request of the same kind, and pictures are asked for in another way.
  const attrs = { rel, as: as ?? false, crossorigin: as !== 'image', href: `./${file}` }
  return { tag: 'link', attrs, injectTo: 'head' }
}

/** The file of the applet's module, and of all that it imports. */
function codeOf(appFile: string, bundle: Rollup.OutputBundle): string[] {
  const chunk = (file: string) => bundle[file] as Partial<Rollup.OutputChunk> | undefined
  const isApplet = (file: string) => chunk(file)?.facadeModuleId?.endsWith(`/src/${appFile}.ts`)
  const files = new Set(Object.keys(bundle).filter(isApplet))
  for (const file of files) for (const imported of chunk(file)?.imports ?? []) files.add(imported)
  return [...files]
}

/** The applet's style sheet, and of its fonts the Latin letters, which texts of all languages hold. */
function looksOf(folder: string, bundle: Rollup.OutputBundle): HtmlTagDescriptor[] {
  const sheet = Object.values(bundle).find(
    (file) => file.type === 'asset' && file.originalFileNames.includes(`src/styles/${folder}.css`),
  ) as Rollup.OutputAsset | undefined
  if (!sheet) return []
  const fonts = new Set(String(sheet.source).match(/[\w-]+-latin-\d[\w-]+\.woff2/g))
  return [
    link('preload', sheet.fileName, 'style'),
    ...[...fonts].map((font) => link('preload', `assets/${font}`, 'font')),
  ]
}

async function splashPictures(folder: string): Promise<string[]> {
  const { module } = await runnerImport<{ layoutdefs: LayoutTable }>(`./src/${folder}/layout_components/app.ts`, {
    configFile: false,
  })
  const elements = module.layoutdefs['splashScreen']?.default?.elements ?? []
  return elements.flatMap((element) => (typeof element === 'object' && (element.data?.['imgsrc'] as string)) || [])
}
