// `npm test`: types, lint, tests in Node and Chromium, then journeys in the real window. Ends with one line that counts them.
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setUp } from './setup.mjs'

setUp()
const results = mkdtempSync(join(tmpdir(), 'lanfan-tests-'))
let failedSteps = 0

/** @param {string} name @param {string} binary @param {string[]} args @param {NodeJS.ProcessEnv} [env] */
function step(name, binary, args, env = {}) {
  const started = Date.now()
  process.stdout.write(`\n── ${name}\n`)
  const command = binary === 'node' ? process.execPath : join('node_modules', '.bin', binary)
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  })
  process.stdout.write(
    `── ${name}: ${status === 0 ? 'ok' : 'FAILED'} (${((Date.now() - started) / 1000).toFixed(1)} s)\n`,
  )
  if (status !== 0) failedSteps++
  return status === 0
}

/** @param {string} file @returns {any} */
function readResult(file) {
  try {
    return JSON.parse(readFileSync(join(results, file), 'utf8'))
  } catch {
    return null
  }
}

step('types of host and tools', 'tsc', ['-p', 'tsconfig.node.json'])
step('types of the page', 'tsc', ['-p', 'tsconfig.page.json'])
step('lint and format', 'biome', ['check', '--error-on-warnings', '.'])
const built = step('build', 'node', ['scripts/build.mjs'])
step('tests in Node and Chromium', 'vitest', [
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile.json=${join(results, 'unit.json')}`,
])
if (built) {
  step('journeys in the window', 'playwright', ['test', '--reporter=list,json'], {
    PLAYWRIGHT_JSON_OUTPUT_NAME: join(results, 'journeys.json'),
  })
}

const unit = readResult('unit.json')
const journeys = readResult('journeys.json')?.stats
const passed = (unit?.numPassedTests ?? 0) + (journeys?.expected ?? 0)
const failed = (unit?.numFailedTests ?? 0) + (journeys?.unexpected ?? 0) + (journeys?.flaky ?? 0)
rmSync(results, { recursive: true, force: true })
// Said again at the end: of a long output, often only that is kept.
for (const file of unit?.testResults ?? []) {
  if (file.message) process.stdout.write(`\nFAILED ${file.name}\n${file.message}\n`)
  for (const test of file.assertionResults) {
    if (test.status !== 'failed') continue
    process.stdout.write(`\nFAILED ${file.name}\n${test.fullName}\n${test.failureMessages.join('\n')}\n`)
  }
}
process.stdout.write(`\n${passed} passed, ${failed} failed\n`)
process.exit(failedSteps === 0 && failed === 0 && passed > 0 ? 0 : 1)
