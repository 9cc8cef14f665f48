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

/** The browser of the tests: the one that `CHROMIUM` names, else the first one on the PATH. */
export function findChromium() {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM']
  const folders = (process.env['PATH'] ?? '').split(delimiter)
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram)
}

const isRootOnDebian = () =>
  process.getuid?.() === 0 &&
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))

export function needChromium() {
  const chromium = findChromium()
  if (chromium && isProgram(chromium)) return
  if (chromium) giveUp(`CHROMIUM names ${chromium}, which is no program.`)
  if (isRootOnDebian()) {
    console.log('Installing Chromium ...')
    if (run('apt-get', 'update', '-qq') && run('apt-get', 'install', '-y', '-qq', 'chromium')) return
  }
  giveUp("The tests need Chromium: install it with your system's package manager, or set CHROMIUM to its path.")
}
