/*
 * Joins the parts of a practice session into one state and one set of actions for a screen. A run,
 * created once, holds the walk in a store; the hooks for words, wrapup, judging and ending share
 * that run, the drawn walk and one clock. Control goes from a judgment to handleNext, which steps
 * forward or ends the session, and a restart puts a new session into the same run. Functions that
 * may be called before the next drawing read run.walk() instead of walk.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useRouter } from '@tanstack/react-router'
import { useState } from 'react'
import { useStore } from 'zustand'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { changeHideDone } from '@/ui/session/queues/hide-done'
import { useRageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import { practiceSideOf } from './practice-identity'
import { createPracticeRun } from './practice-run'
import { practiceState } from './practice-state'
import { type PracticeWalk, requestReveal, stepBack, stepForward } from './practice-walk'
import { useFirstWord } from './use-first-word'
import { useOutboxConnectivity } from './use-outbox-connectivity'
import { usePracticeEnd } from './use-practice-end'
import { usePracticeJudging } from './use-practice-judging'
import { usePracticeWords } from './use-practice-words'
import { type PracticeExits, usePracticeWrapup } from './use-practice-wrapup'

export interface PracticeSessionOptions extends PracticeExits {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly openIntent?: PracticeWalk['openIntent'] | undefined
  /** Begins with this word. */
  readonly startWordId?: string | undefined
  /** The learner goes on past today's soft target of smart review. */
  readonly fsrsBeyondTarget?: boolean | undefined
  readonly onContinueBeyondTarget?: (() => void) | undefined
}

export type PracticeSession = ReturnType<typeof usePracticeSession>

/** Runs one session of rage, speed or smart review after the other, whatever way the words are passed. */
export function usePracticeSession(options: PracticeSessionOptions) {
  const { bookId, mode, openIntent = 'continue', startWordId, fsrsBeyondTarget = false } = options
  const client = useQueryClient()
  const router = useRouter()
  // The initializer runs once per mount, so the mode, the side from the address and the open
  // intent are fixed from then on. To change any of them a host has to mount the hook anew, for
  // example with another key.
  const [run] = useState(() =>
    createPracticeRun(mode, practiceSideOf(mode, router.state.location.searchStr), openIntent),
  )
  const walk = useStore(run.store)
  const clock = useStudyClock()
  const { isOnline, isOffline, handleReconnect } = useOutboxConnectivity()
  const common = { run, walk, clock, bookId }

  const source = usePracticeWords({ ...common, beyondTarget: fsrsBeyondTarget, startWordId, isOnline })
  const { words, currentWord, pool } = source
  const wrapup = usePracticeWrapup({ ...options, ...common, source })
  // While the words load or the wrapup holds the session, no word counts as being in front, and
  // the study time must not begin.
  const wordInFront = source.isLoading || wrapup.holds ? null : currentWord
  useFirstWord(walk.firstWord, clock, wordInFront !== null)
  // During a hold the judging gets null for the word, which makes handleJudge return without doing
  // anything.
  const { handleJudge, submitSpellingWord, whenSent } = usePracticeJudging({
    ...common,
    words,
    currentWord: wrapup.holds ? null : currentWord,
    isOffline,
    onJudged: wrapup.passWord,
  })
  // Comes after the judging because a restart has to wait on its whenSent. The session can be
  // walked through in two ways: its record had no word left, or the answer about changed words
  // left none.
  const { finish, handleRestart } = usePracticeEnd({
    ...common,
    totalWords: words.length,
    pool,
    wrapup,
    isOnline,
    isWalkedThrough: source.record.walkedThrough || wrapup.drift.walkedThrough,
    whenSent,
  })
  const rageDaily = useRageDailyFigure({
    bookId,
    side: run.side,
    enabled: mode === 'rage',
    sessionKey: walk.sessionId,
    config: pool.rageConfig,
    outcomeStatus: wrapup.outcome?.status ?? null,
    sessionDone: walk.judged.size,
    crossedMidnight: clock.crossedBusinessDay(),
  })

  /** "blocked" keeps the learner on a word that has no judgment yet. */
  function handleNext(): 'blocked' | 'advanced' | 'completed' {
    // What was judged a moment ago may not be drawn yet.
    const { sessionId, index, judged } = run.walk()
    // The index is that of the store, while words are those of this drawing; a session keeps its
    // words, so the two fit together.
    const word = words[index]
    // A missing word blocks as well, so an empty list can't be completed from here.
    if (!word || !judged.has(word.word_id)) return 'blocked'
    wrapup.passWord(index)
    // With 20 words, index 18 steps forward to 19, and index 19 ends the session.
    if (createSessionQueue(words.length).isLastIndex(index)) {
      // Not awaited: the caller hears "completed" at once, while the settling goes on and shows in
      // the phase of the walk.
      void finish(true)
      return 'completed'
    }
    run.change(sessionId, stepForward)
    return 'advanced'
  }

  return {
    state: practiceState({ ...common, source, wrapup, rageDaily, isOffline }),
    actions: {
      handleJudge,
      submitSpellingWord,
      handleNext,
      handlePrev: () => run.change(walk.sessionId, stepBack),
      // Ends the session as not finished and resolves once it is settled. If the last word has
      // already ended it, this only waits for that end.
      handleStop: () => finish(false),
      handleRestart,
      handleContinueBeyondTarget: mode === 'fsrs' ? options.onContinueBeyondTarget : undefined,
      settlementReturn: { entry: mode, host: options.onReturnToPreview },
      handleReconnect,
      async handleHideDoneChange(value: boolean): Promise<void> {
        await changeHideDone(client, value)
      },
      handleRetryLoad: source.retry,
      // Names the word along with the request, so that it is tied to the word the learner had on
      // screen; without a word nothing happens.
      requestReveal(): void {
        if (currentWord) run.change(walk.sessionId, (current) => requestReveal(current, currentWord.word_id))
      },
    },
  }
}
