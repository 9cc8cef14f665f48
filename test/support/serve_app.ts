/*
 * Runs the built app in a child process for the tests and hands them its address through Vitest's
 * `provide`. The address is read from what the server prints, so setup lasts until that line
 * appears. The returned function is the teardown: it signals the server to stop, then removes the
 * temporary folder.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built app is, with a final "/". */
    address: string
  }
}

/** Builds and serves the app by the very command that its users type. */
export default async function serveApp({ provide }: TestProject): Promise<() => Promise<void>> {
  const folder = await mkdtemp(join(tmpdir(), 'app-'))
  const server = spawn(process.execPath, ['tools/start.mjs', folder], {
    env: { ...process.env, NODE_ENV: 'production', PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  provide('address', await printedAddress(server))
  return async () => {
    server.kill('SIGINT')
    await rm(folder, { recursive: true })
  }
}

function printedAddress(server: ChildProcess): Promise<string> {
  return new Promise((resolve, reject) => {
    let output = ''
    server.stdout?.on('data', (text) => {
      // Output arrives in chunks, so the search covers everything printed so far.
      output += text
      const address = /alone\s+(\S+)/.exec(output)?.[1]
      if (address) resolve(address)
    })
    // An exit after the address was found, as at teardown, changes nothing: a promise settles only
    // once.
    server.on('exit', () => reject(new Error(`The app could not be started. ${output}`)))
  })
}
