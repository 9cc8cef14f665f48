import { expect, test } from 'vitest'

const sources = import.meta.glob<string>(['./**/*.ts', '!./**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** A layer may use those before it. The games never use each other. */
const layers = [['platform'], ['core'], ['common'], ['controller'], ['vrkx', 'zeph', 'compositelayouts']]
const levelOf = (folder: string) => layers.findIndex((layer) => layer.includes(folder))

/** The files beside the folders start the app and belong to the controller, but for the configuration, which all read. */
function folderOf(path: string): string {
  const name = path.split('/')[1]!
  if (name === 'config.ts') return 'core'
  return name.endsWith('.ts') ? 'controller' : name
}

test('imports point one way: platform, core, common, controller, game', () => {
  const wrong = Object.entries(sources).flatMap(([file, source]) => {
    const from = folderOf(file)
    const used = [...source.matchAll(/\b(?:from|import\(?) ?'(\..*?)'/g)].map(([, path]) =>
      folderOf(new URL(path!, `file:///${file}`).pathname),
    )
    return used.filter((to) => to !== from && levelOf(to) >= levelOf(from)).map((to) => `${file} uses ${to}`)
  })
  expect(Object.keys(sources).length).toBeGreaterThan(100)
  expect(wrong).toEqual([])
})
