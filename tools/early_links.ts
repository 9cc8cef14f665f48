import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import { AppConfig } from '../src/config.ts'

const link = (file: string, attrs: Record<string, string>): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { ...attrs, crossorigin: true, href: `./${file}` },
  injectTo: 'head',
})

/**
 * The start learns step by step what it needs. The built page fetches all of it at once: the settings, and of the applet
 * that they choose the module, the style sheet and the fonts.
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
      async handler(_page, { bundle = {} }) {
        const { common }: { common?: Partial<typeof AppConfig> } = JSON.parse(await readFile(settingsFile, 'utf8'))
        const applet = (common?.appFile ?? AppConfig.appFile).replace('./', 'src/')
        const sheet = `src/styles/${applet.split('/').at(-1)}.css`
        const links = [link('settings.json', { rel: 'preload', as: 'fetch' })]
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk') {
            if (!file.facadeModuleId?.endsWith(`/${applet}.ts`)) continue
            links.push(link(file.fileName, { rel: 'modulepreload' }))
          } else if (file.originalFileNames.includes(sheet)) {
            links.push(link(file.fileName, { rel: 'preload', as: 'style' }))
            // Texts of all languages hold Latin letters.
            const fonts = new Set(String(file.source).match(/[\w-]+-latin-\d[\w-]+\.woff2/g))
            for (const font of fonts) links.push(link(`assets/${font}`, { rel: 'preload', as: 'font' }))
          }
        }
        return links
      },
    },
  }
}
