/*
 * Takes a practice session from walking through settling to settled, and from there into the next
 * session. The learner's stop, the last word and a record with nothing left all meet in finish,
 * which settles each session id once. handleRestart works only on a settled walk: it waits for
 * judgments on their way, looks for more words, then resets the clock and restarts the run.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { awaitFsrsCompletion, type FsrsCompletion } from '@/ui/session/queues/review-completion'
import type { PracticeRun } from './practice-run'
import { withCompletion, withRefreshing } from './practice-walk'
import type { PracticePool } from './use-practice-pool'
import type { PracticeWrapup } from './use-practice-wrapup'

interface PracticeEndOptions {
  readonly run: PracticeRun
  readonly clock: StudyClock
  readonly totalWords: number
  readonly pool: PracticePool
  readonly wrapup: Pick<PracticeWrapup, 'complete'>
  readonly isOnline: boolean
  /** The record has no word left to go through. */
  readonly isWalkedThrough: boolean
  readonly whenSent: () => Promise<void>
}

const REFRESH_FAILURES = {
  fsrs: '未能确认最新待复习单词',
  rage: '未能确认最新候选，稍后重试',
  speed: '未能确认最新候选，稍后重试',
}

/** Ends a practice session, once, and begins the next one. */
export function usePracticeEnd(options: PracticeEndOptions) {
  const { run, clock, totalWords, pool, wrapup, isOnline, isWalkedThrough, whenSent } = options
  // The end of the latest session that was ended. A second finish for the same id gets the same
  // promise, and its finished argument is ignored: a stop during the settling after the last word
  // doesn't turn true into false. A new session has a new id and so gets its own end.
  const ending = useRef<{ readonly sessionId: string; readonly done: Promise<void> }>(null)

  // A read that throws and one that gives no answer both become null, so callers have one failure
  // to handle.
  const refreshPool = (): Promise<FsrsCompletion | null> => pool.refresh().catch(() => null)

  async function settle(sessionId: string, finished: boolean): Promise<void> {
    // Comes before the first await, so the clock is settled before the wait for the wrapup and the
    // queue.
    clock.settleSessionTime()
    run.change(sessionId, (walk) => ({ ...walk, phase: { kind: 'settling' } }))
    const outcome = await wrapup.complete({ finished })
    // Rage and speed, and smart review while offline, settle as "round" without asking; whether
    // words are left is then found out on restart.
    const asksForMore = run.mode === 'fsrs' && isOnline
    const { completion, late } = asksForMore
      ? await awaitFsrsCompletion(refreshPool())
      : { completion: 'round' as const, late: null }
    run.change(sessionId, (walk) => ({
      ...walk,
      phase: { kind: 'settled', totalWords, outcome, completion, refreshing: false },
    }))
    // The summary is already shown with the first completion; a later answer corrects it, and a
    // null one changes nothing.
    void late?.then((later) => later && run.change(sessionId, (walk) => withCompletion(walk, later)))
  }

  function finish(finished: boolean): Promise<void> {
    const { sessionId } = run.walk()
    if (ending.current?.sessionId !== sessionId) {
      ending.current = { sessionId, done: settle(sessionId, finished) }
    }
    return ending.current.done
  }

  // An effect event sees the latest finish without being a dependency, so the effect runs when
  // isWalkedThrough changes and not on every drawing.
  const finishWalkedThrough = useEffectEvent(() => void finish(true))
  useEffect(() => {
    if (isWalkedThrough) finishWalkedThrough()
  }, [isWalkedThrough])

  /** Whether there are words for another session; says why when there are not. */
  async function findMoreWords(sessionId: string): Promise<boolean> {
    const completion = await refreshPool()
    if (completion === null) showErrorToast('队列刷新失败', { description: REFRESH_FAILURES[run.mode] })
    else run.change(sessionId, (walk) => withCompletion(walk, completion))
    // Only "round" lets another session begin. Any other completion is already written to the walk
    // for the summary to show.
    return completion === 'round'
  }

  async function handleRestart(): Promise<void> {
    const { sessionId, phase } = run.walk()
    // The refreshing flag also keeps a second press from starting another restart while the first
    // still waits.
    if (phase.kind !== 'settled' || phase.refreshing) return
    run.change(sessionId, (walk) => withRefreshing(walk, true))
    // Its answer would set the clock of the next session.
    await whenSent()
    // Offline the next session waits for its words, which must not be those that were read for the last one.
    if (!isOnline) pool.retry().catch(() => {})
    const goesOn = !isOnline || (await findMoreWords(sessionId))
    // Cleared before the decision, so after a failed read or an empty queue the learner can try
    // again.
    run.change(sessionId, (walk) => withRefreshing(walk, false))
    if (!goesOn) return
    clock.resetClock(0)
    run.restart()
  }

  return { finish, handleRestart }
}
