/*
 * Runs StateFile against a real file in a temporary folder while the test moves its gathering
 * timer by hand. One instance lives through several rounds, some of which repeat the state before,
 * and each round has to end with the current state on disk. Timers are faked but disk work is not,
 * so every round first advances the clock and then polls the file.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { StateFile } from './state-file'

let folder = ''
beforeEach(() => {
  // A new folder for each test, so that no state file is left over from another one.
  folder = mkdtempSync(join(tmpdir(), 'state-file-'))
  // Only the two timer functions that StateFile uses are replaced; the rest, file access included,
  // goes on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})
afterEach(() => {
  // The real timers come back first, so that a fake clock does not leak into a later test even if
  // removing the folder fails.
  vi.useRealTimers()
  rmSync(folder, { recursive: true, force: true })
})

test('every change is on disk within 200 ms, also after a time in which nothing changed', async () => {
  let state = 'first'
  const path = join(folder, 'state.json')
  // The file has to exist, since the check below reads it and a missing one would throw. Its empty
  // text equals none of the states, so the first round passes only after a real write.
  writeFileSync(path, '')
  // The state is read anew at each write, into a new buffer. Repeated states are therefore
  // recognized by their bytes, not by being the same object.
  const file = new StateFile(path, () => [Buffer.from(state)])
  // Advancing the fake clock starts the write but does not wait for the disk, hence the polling,
  // with an upper limit of two seconds.
  const isSaved = () => vi.waitUntil(() => readFileSync(path, 'utf8') === state, { timeout: 2000 })
  // The loop assigns to the outer variable, which the callback given to StateFile reads. The
  // second and third "first" lead to no write, and "second" must still be saved after them: a
  // round without a change must not keep later ones from being scheduled.
  for (state of ['first', 'first', 'first', 'second', 'second', 'third']) {
    file.changed()
    // Well beyond the 50 ms for which changes are gathered, so the timer set by changed() has
    // fired by then.
    await vi.advanceTimersByTimeAsync(200)
    // Replaces the general timeout error by one that names the state that is missing on disk.
    await isSaved().catch(() => expect.fail(`"${state}" was not saved`))
  }
})
