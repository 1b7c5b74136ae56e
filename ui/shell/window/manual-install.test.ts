/*
 * Runs `manualInstallReason` over a table of partial facts: each row names a situation, the facts
 * that differ from the defaults and the reason expected back. The rows with `retriedAutoUpdate`
 * cover what holds after a retry: no reason while a download advances, the earlier one while a
 * check runs, and one of its own once the retry has failed.
 */
import { expect, test } from 'vitest'
import type { InstallRecovery, UpdateStatus } from '@/shared/contracts/bridge/updates'
import { manualInstallReason } from './manual-install'

const left = (reason: InstallRecovery['reason']): InstallRecovery => ({ reason, downloadUrl: null })
const status = (kind: UpdateStatus['status'], error?: 'integrity' | 'offline'): UpdateStatus => ({
  status: kind,
  version: '2.0.0',
  ...(error && { error: { kind: error, message: '' } }),
})

test.each([
  ['nothing went wrong', { recovery: left(null) }, null],
  ['the last install left the old version', { recovery: left('not-applied') }, 'not-applied'],
  [
    'it also says so while a check runs',
    { recovery: left('not-applied'), status: status('checking') },
    'not-applied',
  ],
  ['the download was tampered with', { status: status('error', 'integrity') }, 'blocked-during-download'],
  ['the download broke off', { status: status('error', 'offline'), hasFailed: true }, null],
  [
    'another automatic update comes along',
    { recovery: left('not-applied'), retriedAutoUpdate: true, status: status('downloading') },
    null,
  ],
  [
    'another automatic update is being looked for',
    { recovery: left('not-applied'), retriedAutoUpdate: true, status: status('checking') },
    'not-applied',
  ],
  [
    'so it is after a download that was tampered with',
    { retriedAutoUpdate: true, status: status('checking') },
    'blocked-during-download',
  ],
  [
    'another automatic update failed',
    {
      recovery: left('not-applied'),
      retriedAutoUpdate: true,
      status: status('error', 'offline'),
      hasFailed: true,
    },
    'retry-failed',
  ],
])('%s', (_, facts, reason) => {
  // Each row overrides just what it names. `hasFailed` stands apart from the status, so a row with
  // an error status still counts as not failed unless it says so.
  const nothing = { status: null, recovery: null, retriedAutoUpdate: false, hasFailed: false }
  expect(manualInstallReason({ ...nothing, ...facts })).toBe(reason)
})
