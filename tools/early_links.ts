import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { HtmlTagDescriptor, Plugin, Rollup } from 'vite'
import { AppConfig } from '../src/config.ts'

/**
 * The start learns step by step what it needs. The head of the built page asks for it at once: for the settings, and for
 * the code and the looks of the one applet that they choose.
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
        const { common } = await readJson(settingsFile)
        const appFile = String(common?.appFile ?? AppConfig.appFile).replace('./', '')
        const folder = appFile.split('/')[0] ?? ''
        return [
          link('preload', 'settings.json', 'fetch'),
          ...codeOf(appFile, bundle)
            .filter((file) => !page.includes(file))
            .map((file) => link('modulepreload', file)),
          ...looksOf(folder, bundle),
        ]
      },
    },
  }
}

async function readJson(file: string) {
  const text = await readFile(file, 'utf8')
  try {
    return JSON.parse(text)
  } catch (error) {
    throw new Error(`${file} can't be read: ${error}`)
  }
}

function link(rel: string, file: string, as?: string): HtmlTagDescriptor {
  const attrs = { rel, as: as ?? false, crossorigin: true, href: `./${file}` }
  return { tag: 'link', attrs, injectTo: 'head' }
}

/** The file of the applet's module, and those of all that it imports. */
function codeOf(appFile: string, bundle: Rollup.OutputBundle): string[] {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const applet = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(`/src/${appFile}.ts`))
  const files = new Set(applet && [applet.fileName])
  for (const file of files) {
    for (const imported of chunks.find(({ fileName }) => fileName === file)?.imports ?? []) files.add(imported)
  }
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
