/*
 * Turns the facts of a running practice session into one flat object for its page. It stores
 * nothing and changes nothing: the answer follows from the arguments, so it has to be called again
 * once the walk, the words or the wrap-up change. Small helpers each derive one group of fields,
 * which are spread into the result beside the fields passed straight through. Ratings, position
 * and phase come from the walk, the words and their record from the source, and the outcome from
 * the wrap-up.
 */
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { sessionRecordDriftTarget } from '@/ui/session/drift/resume-drift'
import { judgmentSubmissionOf } from '@/ui/session/judgments/judgment-outcomes'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { fsrsSoftTargetNotice } from '@/ui/session/queues/review-completion'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import { toSessionProgress } from '@/ui/session/wrapup/session-progress'
import { openingState } from './opening-state'
import { practiceTitle } from './practice-identity'
import type { PracticeRun } from './practice-run'
import { canGoBack, countJudgments, isPracticeBusy, type PracticeWalk } from './practice-walk'
import type { PracticePool } from './use-practice-pool'
import type { PracticeWords } from './use-practice-words'
import type { PracticeWrapup } from './use-practice-wrapup'

interface PracticeFacts {
  readonly run: PracticeRun
  readonly walk: PracticeWalk
  readonly clock: StudyClock
  readonly bookId: string
  readonly source: PracticeWords
  readonly wrapup: PracticeWrapup
  readonly rageDaily: RageDailyFigure
  readonly isOffline: boolean
}

/** A practice session as its page shows it. */
export function practiceState({
  run,
  walk,
  clock,
  bookId,
  source,
  wrapup,
  rageDaily,
  isOffline,
}: PracticeFacts) {
  const { mode, side } = run
  const { words, pool, record } = source
  // A roster record brings its own position and total for the progress. Otherwise the count starts
  // at 0 over the words at hand, so 20 words give position 0 of 20. The clock's functions are
  // handed on uncalled.
  return {
    bookId,
    mode,
    side,
    sessionId: walk.sessionId,
    title: practiceTitle(mode, side),
    words,
    sessionWords: source.sessionWords,
    totalWords: words.length,
    sessionQueue: createSessionQueue(words.length),
    progress: toSessionProgress({
      kind: 'walk',
      walked: wrapup.progress,
      start: record.source.kind === 'roster' ? record.source : { position: 0, total: words.length },
    }),
    ...currentWordState(walk, source.currentWord),
    ...judgmentState(walk),
    ...openingState({ ...wrapup, isLoading: source.isLoading, isOffline }),
    error: source.error,
    resumeDrift: wrapup.drift,
    markSessionHost: sessionRecordDriftTarget(wrapup.opening),
    ...endState(walk, words.length, wrapup),
    ...poolState(run, pool),
    isOffline,
    getTimeSpentSeconds: clock.getTimeSpentSeconds,
    getTodayTotalSeconds: clock.getTodayTotalSeconds,
    crossedBusinessDay: clock.crossedBusinessDay,
    rageDaily,
    openingSkipped: source.openingSkipped,
  }
}

function currentWordState(walk: PracticeWalk, currentWord: SessionPoolWord | null) {
  // Undefined stands both for no current word and for a word without a rating yet, and both read
  // as not judged.
  const judged = currentWord ? walk.judged.get(currentWord.word_id) : undefined
  // The reveal is tied to a word id, so moving to another word hides it without a reset. Stepping
  // back to that word shows it again, unless the request was withdrawn or replaced.
  return {
    currentWord,
    currentIndex: walk.index,
    isCurrentWordJudged: judged !== undefined,
    currentJudgment: judged?.judgment ?? null,
    revealRequested: currentWord !== null && walk.revealedWordId === currentWord.word_id,
    canGoBack: canGoBack(walk),
  }
}

function judgmentState(walk: PracticeWalk) {
  const { recognized, fuzzy, unknown } = countJudgments(walk)
  // The map holds one entry per word, so the three counts add up to the completed words: a word
  // rated fuzzy and then unknown counts once, as unknown. Being busy is wider than a pending
  // receipt, as it also covers saving a spelling, settling and refreshing.
  return {
    completedWords: walk.judged.size,
    recognizedCount: recognized,
    fuzzyCount: fuzzy,
    unknownCount: unknown,
    isJudging: isPracticeBusy(walk),
    judgmentReceiptPending: walk.lastJudgment.status === 'pending',
    judgmentSubmission: judgmentSubmissionOf(walk.lastJudgment),
  }
}

function endState({ phase }: PracticeWalk, totalWords: number, { outcome }: PracticeWrapup) {
  // Settling lands here too, so the summary stays away until the end of the session has been
  // settled.
  if (phase.kind !== 'settled') {
    return {
      showSummary: false,
      summaryTotalWords: totalWords,
      completion: 'round' as const,
      wrapupOutcome: outcome,
    }
  }
  // The total is the one kept when the session settled, so words loaded for another session cannot
  // change this summary.
  return {
    showSummary: true,
    summaryTotalWords: phase.totalWords,
    completion: phase.completion,
    // A session that ends before it has a word was never opened, and nothing follows its outcome.
    wrapupOutcome: outcome ?? phase.outcome,
  }
}

/**
 * A missing queue or configuration gives null rather than 0, so the page can tell an unknown
 * figure from a real zero.
 */
function poolState({ mode }: PracticeRun, { queue, rageConfig, hideDone }: PracticePool) {
  return {
    hideDone,
    canUseHideDone: mode !== 'fsrs',
    baseline: rageConfig?.baseline ?? null,
    dailyTarget: rageConfig?.daily_target ?? null,
    remainingCandidates: rageConfig?.remaining_candidates ?? null,
    remainingDays: rageConfig?.remaining_days ?? null,
    fsrsDailyLimit: queue?.daily_limit ?? null,
    fsrsTotalDue: queue?.total_due ?? null,
    fsrsLimited: queue?.limited ?? false,
    fsrsSoftTargetNotice: fsrsSoftTargetNotice(queue),
  }
}
