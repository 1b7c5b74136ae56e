/*
 * Runs LocalApi without HTTP on a machine clock that the test moves by hand, to show that the
 * study date turns by its own clock.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, test } from 'vitest'
import { LocalApi } from './local-api'

const folder = mkdtempSync(join(tmpdir(), 'local-api-'))
let now = Date.parse('2026-03-01T23:59:59+08:00')
const api = new LocalApi({
  stateFile: join(folder, 'state.json'),
  soundFolder: folder,
  signingKey: 'test-key',
  seedPassword: 'Learner123',
  machineNow: () => now,
})

afterEach(async () => {
  await api.close()
  rmSync(folder, { recursive: true })
})

test('studying that begins at noon sees no date end when the machine does', () => {
  api.reset(null, true)
  // The machine passes midnight, but the study clock goes from noon to 23:00.
  now += 11 * 3_600_000
  expect(api.studyDate).toBe('2026-03-01')
  api.setStudyDate('2026-05-01')
  // The new date kept the hour: 59 minutes 59 seconds lead to 23:59:59, one more second to the
  // next day.
  now += 3_599_000
  expect(api.studyDate).toBe('2026-05-01')
  now += 1000
  expect(api.studyDate).toBe('2026-05-02')
})
