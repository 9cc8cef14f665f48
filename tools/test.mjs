/*
 * Runs the type check, the linter and the tests, and sums them up in one count and exit code. Each
 * outcome is a boolean in `results`, where extra false entries stand for failures that no single
 * test shows. A new check must add its outcome there to count.
 */
import { needChromium } from './chromium.mjs'
import { installPackages, run } from './setup.mjs'

installPackages()
needChromium()

console.log('Types and lint')
/**
 * Both entries are evaluated, so the linter runs even after the type check has failed.
 */
const results = [
  run(process.execPath, 'node_modules/typescript/bin/tsc'),
  run(process.execPath, 'node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'),
]

const { startVitest } = await import('vitest/node')
const filters = process.argv.slice(2)
const vitest = await startVitest('test', filters)
const stumbles = []
for (const file of vitest.state.getTestModules()) {
  const tests = [...file.children.allTests()]
  const states = tests.map((test) => test.result().state)
  results.push(...states.filter((state) => state !== 'skipped').map((state) => state === 'passed'))
  // A file can fail outside of its tests.
  if (!file.ok() && !states.includes('failed')) results.push(false)
  stumbles.push(...tests.filter((test) => test.diagnostic()?.flaky))
}
for (const filter of filters) {
  // A filter without a match counts as a failure, even when others found tests.
  if ((await vitest.getRelevantTestSpecifications([filter])).length) continue
  console.log(`No test file has "${filter}" in its path.`)
  results.push(false)
}
// So can the whole run.
if (process.exitCode && !results.includes(false)) results.push(false)

for (const test of stumbles) {
  console.log(`Passed only at the second try: ${test.module.relativeModuleId} > ${test.fullName}`)
  console.log(test.result().errors?.[0]?.stack)
}

const passed = results.filter(Boolean).length
const failed = results.length - passed
if (failed) process.exitCode = 1
console.log(`${passed} passed, ${failed} failed`)
