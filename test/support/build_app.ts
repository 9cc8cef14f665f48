/*
 * Runs the start command as a child process until it prints its address, then stops it and keeps
 * only the folder with the build, whose path the test files receive through Vitest.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder that holds it. */
    builtApp: string
  }
}

/** Builds the app by the very command that its users type, once for all test files. */
export default async function buildApp({ provide }: TestProject): Promise<() => Promise<void>> {
  const folder = await mkdtemp(join(tmpdir(), 'app-'))
  const server = spawn(process.execPath, ['tools/start.mjs'], {
    env: { ...process.env, NODE_ENV: 'production', PORT: '0', TEST_BUILD: folder },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  await printedAddress(server)
  server.kill('SIGINT')
  provide('builtApp', folder)
  return () => rm(folder, { recursive: true })
}

function printedAddress(server: ChildProcess): Promise<string> {
  return new Promise((resolve, reject) => {
    let output = ''
    // The output comes in pieces that can end anywhere, so all of it so far is searched each time.
    server.stdout?.on('data', (text) => {
      output += text
      const address = /alone\s+(\S+)/.exec(output)?.[1]
      if (address) resolve(address)
    })
    // This also fires after the kill, but the promise is settled by then and the rejection has no
    // effect.
    server.on('exit', () => reject(new Error(`The app could not be started. ${output}`)))
  })
}
