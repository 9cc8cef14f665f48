/*
 * Checks that `initComposite` fills the composites and the palette from two JSON files and calls
 * back even when both fail. A test sets the image path, then `load` answers `fetch` from a record
 * of addresses and returns the lines logged. The log spy set before each test both silences the
 * console and records it, so `load` relies on it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { definitionOf } from '../../test/support/composite.ts'
import { AppConfig } from '../config.ts'
import { palette } from './composite/library.ts'
import { getComposite, initComposite } from './composite_renderer.ts'

const { imagePath } = AppConfig

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(() => {
  // `AppConfig` is shared between the tests, so the path read at import is put back.
  AppConfig['imagePath'] = imagePath
  vi.restoreAllMocks()
})

const folder = 'downloaded/js/compositelayouts/'

/** Loads the composites from these files; a number is the status of a failure. */
async function load(files: Record<string, unknown>): Promise<string[]> {
  vi.spyOn(window, 'fetch').mockImplementation(async (url) => {
    const file = files[String(url)]
    return typeof file === 'number' ? new Response('', { status: file }) : Response.json(file)
  })
  // The callback settles the promise, so a start that never goes on shows as a timeout.
  await new Promise<void>(initComposite)
  return vi.mocked(console.log).mock.calls.map(([line]) => String(line))
}

test("the applet's composites are known by name, the last of a name", async () => {
  AppConfig['imagePath'] = 'vrkx'
  const lines = await load({
    [`${folder}vrkx/composites.json`]: ['old', 'new'].map((id) => ({ ...definitionOf([]), id })),
    [`${folder}vrkx/palette.json`]: { styles: [{ id: 2, name: 'black', type: 'color', color: 'black' }] },
  })
  // Sorted, so that it doesn't matter which file is done first.
  expect(lines.toSorted()).toEqual(['Composite Infographics loaded.', 'Composite Palette loaded.'])
  expect(getComposite('test').definition.id).toBe('new')
  expect(palette.getStyle('2')?.name).toBe('black')
  expect(() => getComposite('other')).toThrow('There is no composite other.')
})

test('the start goes on without the files', async () => {
  AppConfig['imagePath'] = undefined
  // A 404 fails as a request, while `null` arrives as valid JSON with nothing usable in it.
  const lines = await load({ [`${folder}composites.json`]: 404, [`${folder}palette.json`]: null })
  expect(lines.toSorted()).toEqual([
    expect.stringContaining('failed to load composites '),
    expect.stringContaining('failed to load palette '),
  ])
})
