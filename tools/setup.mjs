// What every command does first. Only Node itself may be used here: on a fresh clone there is nothing else.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))

/**
 * Ends the command with the one line that its user needs.
 * @param {string} message
 * @returns {never}
 */
export function giveUp(message) {
  console.error(message)
  process.exit(1)
}

/**
 * Runs a program in this terminal; true when it succeeded.
 * @param {string} program
 * @param {...string} args
 */
export const run = (program, ...args) =>
  // Windows finds npm only through a shell.
  spawnSync(program, args, { stdio: 'inherit', shell: program === 'npm' && process.platform === 'win32' }).status === 0

/**
 * @param {string} file
 * @returns {Record<string, { version: string, optional?: boolean }>} by folder
 */
const lockedPackages = (file) => JSON.parse(readFileSync(file, 'utf8')).packages

function packagesAreInstalled() {
  // npm's own note of what it has put there.
  const note = 'node_modules/.package-lock.json'
  if (!existsSync(note)) return false
  const installed = lockedPackages(note)
  return Object.entries(lockedPackages('package-lock.json')).every(
    // The optional ones are made for other systems.
    ([folder, { version, optional }]) => folder === '' || optional || installed[folder]?.version === version,
  )
}

export function installPackages() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19)) {
    giveUp(`This needs Node 20.19 or newer; here it is ${process.versions.node}.`)
  }
  if (packagesAreInstalled()) return
  console.log('Installing packages ...')
  if (!run('npm', 'ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error')) {
    giveUp('The packages could not be installed with npm.')
  }
}
