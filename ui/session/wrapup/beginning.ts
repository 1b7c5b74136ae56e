/*
 * Sends the session's begin request through the account guard and passes a failure on to the
 * caller after reporting it where needed.
 */
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { AccountGuard } from './account-guard'
import type { FailureReport } from './failure-report'
import type { WrapupOptions } from './session-wrapup'
import { untilSuccess } from './until-success'

interface BeginningParts {
  readonly account: AccountGuard
  readonly failures: FailureReport
  readonly begin: () => WrapupOptions<unknown>['begin']
}

/** Opens the timed learning session, once; without one there is nothing to do. */
export function createBeginning({ account, failures, begin }: BeginningParts): () => Promise<unknown> {
  const beginOnce = untilSuccess(async () => {
    try {
      return await account.ask(async () => begin()?.())
    } catch (error) {
      // Other verdicts go unreported here: the rethrow lets the record's end be held and call this
      // again.
      if (classifyReplayFailure(error) === 'fail') failures.report(error, { stage: 'begin', queued: false })
      throw error
    }
  })
  // Looked up at every call, so a begin that appears later is still used.
  return async () => (begin() ? beginOnce() : undefined)
}
