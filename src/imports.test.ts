import { expect, test } from 'vitest'

const sources = import.meta.glob<string>('./{platform,core,common,vrkx,zeph}/**/*.ts', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** A layer may use those before it. The games never use each other. */
const layers = [['platform'], ['core'], ['common'], ['vrkx', 'zeph']]
const levelOf = (folder: string) => layers.findIndex((layer) => layer.includes(folder))

test('imports point one way: platform, core, common, game', () => {
  const wrong = Object.entries(sources).flatMap(([file, source]) => {
    const from = file.split('/')[1]!
    const used = [...source.matchAll(/\b(?:from|import\(?) ?'(\..*?)'/g)].map(
      ([, path]) => new URL(path!, `file:///${file}`).pathname.split('/')[1]!,
    )
    return used.filter((to) => to !== from && levelOf(to) >= levelOf(from)).map((to) => `${file} uses ${to}`)
  })
  expect(Object.keys(sources).length).toBeGreaterThan(100)
  expect(wrong).toEqual([])
})
