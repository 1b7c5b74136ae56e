/*
 * Translates the walk, the record and the clock into what the two pages show, one for judging and
 * one for typing. Both states start from the same shared part and add fields of their own, so a
 * rule that must hold on both pages belongs in the shared part. Judgments are looked up by the id
 * of the notebook entry, while the typing page identifies its word by the content id.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { sessionRecordDriftTarget } from '@/ui/session/drift/resume-drift'
import { judgmentSubmissionOf } from '@/ui/session/judgments/judgment-outcomes'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { countJudgments } from '@/ui/session/practice-run/practice-walk'
import type { SessionTopBarWord } from '@/ui/session/screen/SessionTopBar'
import type { SpelledWord, SpellingSessionModel } from '@/ui/session/spelling-screen/spelling-session-model'
import { toSessionProgress } from '@/ui/session/wrapup/session-progress'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { canGoBackInBatch, type PathPlace } from './batch-path'
import type { VocabularyWrapup } from './use-vocabulary-wrapup'
import { judgedBookOf } from './vocabulary-judging'
import type { VocabularyJudgmentSession } from './vocabulary-judgment-session'
import type { VocabularyWalk } from './vocabulary-walk'

interface SessionFacts {
  readonly side: Side
  readonly walk: VocabularyWalk
  readonly clock: StudyClock
  readonly wrapup: VocabularyWrapup
  readonly place: PathPlace
  readonly sessionWords: readonly SessionTopBarWord[]
  /**
   * Undefined while it is not known which entries are in the notebook; no word counts as gone
   * then.
   */
  readonly presentIds: ReadonlySet<string> | undefined
  /** By which the notebook's list is filtered. */
  readonly filteredBookId: string | undefined
  readonly isLoading: boolean
  readonly error: Error | null
  readonly isOffline: boolean
}

/** What holds of a session whether its words are judged or typed. */
function sharedState({ side, walk, clock, wrapup, place, ...facts }: SessionFacts) {
  // Two lengths are in use: totalWords and the queue count path.words, while the progress counts
  // path.all from position 0. A record of three words resumed at position 1 therefore shows 1 of 3
  // from the start.
  const { path, progress, outcome } = wrapup
  const { phase } = walk
  const { recognized, fuzzy } = countJudgments(walk)
  return {
    side,
    markSessionHost: sessionRecordDriftTarget(wrapup.opening),
    currentIndex: place.index,
    totalWords: path.words.length,
    sessionWords: facts.sessionWords,
    sessionQueue: createSessionQueue(path.words.length),
    completedWords: walk.judged.size,
    progress: toSessionProgress({
      kind: 'walk',
      walked: progress,
      start: { position: 0, total: path.all.length },
    }),
    isLoading: facts.isLoading,
    error: facts.error,
    isOffline: facts.isOffline,
    recognizedCount: recognized,
    fuzzyCount: fuzzy,
    canGoBack: canGoBackInBatch(path, place) && walk.unconfirmed === null,
    getTimeSpentSeconds: clock.getTimeSpentSeconds,
    getTodayTotalSeconds: clock.getTodayTotalSeconds,
    // A session that ends before it has a word was never opened, and nothing follows its outcome.
    wrapupOutcome: outcome ?? (phase.kind === 'settled' ? phase.outcome : null),
  }
}

/** The session as a page shows it on which its words are judged. */
export function judgmentState(
  facts: SessionFacts,
): Omit<VocabularyJudgmentSession['state'], 'showExitDialog'> {
  // Recognised ids leave out entries that are known to be gone, but the counts do not. With a and
  // b recognised and only b present, recognizedCount is 2 and the list is b alone. While
  // presentIds is undefined, the comparison with false keeps both.
  const { walk, place, filteredBookId, presentIds } = facts
  const { word } = place
  // lastJudgment belongs to one entry, so its submission is shown on that word alone. isJudging
  // ignores the entry: a judgment under way blocks whichever word is on screen.
  const { judged, lastJudgment, phase } = walk
  // The walk takes a judgment in when its answer comes. During a correction the old judgment is
  // therefore still shown, and the unconfirmed request is what keeps the learner from going on.
  const judgment = word && judged.get(word.id)?.judgment
  return {
    ...sharedState(facts),
    currentWord: word,
    currentWordSourceBookId: word ? judgedBookOf(word, filteredBookId) : undefined,
    judgmentError: walk.judgmentError,
    hasPendingJudgment: walk.unconfirmed !== null,
    judgmentSubmission: word && lastJudgment.entryId === word.id ? judgmentSubmissionOf(lastJudgment) : null,
    isJudging: lastJudgment.status === 'pending' || phase.kind === 'settling',
    hasJudged: Boolean(judgment),
    currentJudgment: judgment ?? null,
    canGoNext: Boolean(judgment) && walk.unconfirmed === null,
    recognizedVocabularyIds: [...judged].flatMap(([id, last]) =>
      last.judgment === 'recognized' && presentIds?.has(id) !== false ? id : [],
    ),
    notRecognizedCount: countJudgments(walk).unknown,
    showCompletionSummary: phase.kind === 'settled',
  }
}

/** The session as a page shows it on which its words are typed. */
export function spellingState(facts: SessionFacts): SpellingSessionModel['state'] {
  const { walk, clock, place, filteredBookId } = facts
  // May be null, for instance before the words are there. The book is looked up even then, with an
  // empty text if there is none, whereas the judging page leaves it undefined.
  const { word } = place
  return {
    ...sharedState(facts),
    bookId: judgedBookOf(word, filteredBookId) ?? '',
    mode: 'vocabulary',
    sessionId: walk.sessionId,
    currentWord: word && spelledWord(word),
    isCurrentWordJudged: word !== null && walk.judged.has(word.id),
    unknownCount: countJudgments(walk).unknown,
    showSummary: walk.phase.kind === 'settled',
    completion: 'round',
    crossedBusinessDay: clock.crossedBusinessDay,
  }
}

function spelledWord(word: VocabularyItem): SpelledWord {
  const { content_id, spelling, pronunciation, definition_cn, source_day_number, from_root_seen } = word
  // content_id becomes word_id, so the result cannot be used to look up walk.judged, whose keys
  // are entry ids. from_root_seen is left out altogether when it is not truthy.
  return {
    word_id: content_id,
    spelling,
    pronunciation,
    definition_cn,
    day_number: source_day_number,
    ...(from_root_seen && { from_root_seen }),
  }
}
