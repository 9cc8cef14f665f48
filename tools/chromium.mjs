/*
 * Finds a Chromium for the tests, or installs one. Callers run needChromium first, which returns
 * once a browser is at hand, and then pass the result of findChromium to Playwright, where
 * undefined stands for Playwright's own browser.
 */
import { spawnSync } from 'node:child_process'
import { accessSync, constants, existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { giveUp, run } from './setup.mjs'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** @param {string} file */
function isProgram(file) {
  try {
    accessSync(file, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/**
 * The browser of the tests: the one that `CHROMIUM` names, else the first one on the PATH. Where there is none,
 * Playwright starts its own.
 */
export function findChromium() {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM']
  const folders = (process.env['PATH'] ?? '').split(delimiter)
  // The order of names outranks that of folders: "chromium" in the last folder wins over
  // "google-chrome" in the first.
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram)
}

/**
 * Windows has no getuid, so this is false there.
 */
const isRoot = process.getuid?.() === 0

const isDebian = () => existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))

/** @param {...string} args */
const runNode = (...args) => spawnSync(process.execPath, args, { stdio: 'ignore' }).status === 0

/**
 * Really launches the browser in a process of its own: a failed import or launch ends it with a
 * status other than 0.
 */
const startsOwn = () =>
  runNode('-e', "import('playwright').then(({ chromium }) => chromium.launch()).then((browser) => browser.close())")

const installOwn = () =>
  runNode('node_modules/playwright/cli.js', 'install', '--only-shell', ...(isRoot ? ['--with-deps'] : []), 'chromium')

export function needChromium() {
  const chromium = findChromium()
  if (chromium && isProgram(chromium)) return
  // Only a path from CHROMIUM can get here, since those from the PATH have already passed
  // isProgram.
  if (chromium) giveUp(`CHROMIUM names ${chromium}, which is no program.`)
  if (startsOwn()) return
  console.log('Installing Chromium ...')
  if (isRoot && isDebian() && run('apt-get', 'update', '-qq') && run('apt-get', 'install', '-y', '-qq', 'chromium')) {
    return
  }
  if (installOwn() && startsOwn()) return
  giveUp(
    "No Chromium could be installed and started: get one from your system's package manager, or set CHROMIUM to it.",
  )
}
