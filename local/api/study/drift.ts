import type { ExclusionReason, Side } from '@/shared/contracts/learning/enumerations'
import type { DriftPlace, ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { wasJudgedElsewhereToday } from '../books/review-load'
import type { Account } from '../data/account'
import { dayById } from '../data/catalogue'
import { isoTime } from '../data/clock'
import { passCount, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Answer, MarkChange, SkipSegment, Skips } from '../data/study-log'
import { wordLine } from '../words/presented'
import { type SkippedWord, skipReason, stillSkipped } from './skips'

/** What the learner can go on with: an attempt of a Day or a session record. */
export interface Resumable {
  readonly id: string
  readonly book_id: string
  readonly side: Side
  readonly started_at: number
  readonly skips: Skips
  /** Words still to come, each once. */
  readonly ahead: readonly string[]
  readonly skipped: readonly SkipSegment[]
  /** Whether a change was made inside it; those the learner has seen happen. */
  readonly madeInside: (change: Answer | MarkChange) => boolean
  readonly hidesDone: boolean
  /** The mode whose own judgments of today do not count, when words judged elsewhere today are left out. */
  readonly leavesOutJudgedToday: boolean
}

type Change = { readonly answer: Answer } | { readonly mark: MarkChange }

function changedAt(change: Change): number {
  return 'answer' in change ? (change.answer.corrected_at ?? change.answer.at) : change.mark.at
}

function placeOfAnswer({ mode, entry, list, side }: Answer): DriftPlace {
  if (list === 'home_list' || list === 'smart_review_list') return 'judgment_list'
  if (list !== undefined) return 'preview'
  if (entry === 'recap_assault' || entry === 'recap_sweep') return 'recap'
  if (mode !== 'planned') return mode ?? 'elsewhere'
  return side === 'review' ? 'planned_review_day' : 'planned_study_day'
}

/** Only a change made on a Day itself is told with its number. */
function dayNumberOfAnswer(answer: Answer): number | null {
  const isOnDay = answer.mode === 'planned' && answer.list === undefined
  return (isOnDay && dayById(answer.day_id)?.number) || null
}

const PLACE_OF_MARK: Readonly<Record<MarkChange['entry_context'], DriftPlace>> = {
  preview: 'preview',
  root_page: 'root_page',
  book_session: 'in_session',
  no_book: 'elsewhere',
}

function lastMarkChange(account: Account, wordId: string, isAnalysis: boolean): MarkChange | undefined {
  return account.marks.items.findLast(
    (change) => change.word_id === wordId && (change.root_id !== undefined) === isAnalysis,
  )
}

/** The change by which a reason came to hold, or no longer holds. */
function causeOf(
  account: Account,
  resumable: Resumable,
  { word_id, reason }: SkippedWord,
): Change | undefined {
  const word = wordInBook(account, resumable.book_id, word_id)
  if (reason === 'analysis_mark' || reason === 'mnemonic_mark') {
    const mark = lastMarkChange(account, word_id, reason === 'analysis_mark')
    return mark && { mark }
  }
  const others = reason === 'done' ? [...word.browses, ...word.seen] : []
  const answers = [...word.judgments, ...others].filter(
    (answer) => reason !== 'judged_today' || answer.mode !== 'fsrs',
  )
  const answer = answers.toSorted((a, b) => a.at - b.at).at(-1)
  return answer && { answer }
}

function wasMadeElsewhereSince(resumable: Resumable, change: Change | undefined): change is Change {
  if (!change || changedAt(change) <= resumable.started_at) return false
  return !resumable.madeInside('answer' in change ? change.answer : change.mark)
}

/** Why the word would be left out, had the learner begun today. */
function reasonNow(learner: Learner, resumable: Resumable, wordId: string): ExclusionReason | null {
  const { account } = learner
  const reason = skipReason(account, resumable.book_id, wordId, resumable.skips)
  if (reason) return reason
  if (resumable.hidesDone && passCount(wordInBook(account, resumable.book_id, wordId), resumable.side) > 0)
    return 'done'
  const isLeftOut =
    resumable.leavesOutJudgedToday && wasJudgedElsewhereToday(learner, resumable.book_id, wordId)
  return isLeftOut ? 'judged_today' : null
}

function describe(learner: Learner, { word_id, reason }: SkippedWord, change: Change): ResumeDriftItem {
  const { spelling, definition_cn } = wordLine(learner, word_id)
  return {
    word_id,
    spelling,
    definition_cn,
    reason,
    place: 'answer' in change ? placeOfAnswer(change.answer) : PLACE_OF_MARK[change.mark.entry_context],
    day_number: 'answer' in change ? dayNumberOfAnswer(change.answer) : null,
    changed_at: isoTime(changedAt(change)),
  }
}

function items(learner: Learner, resumable: Resumable, words: readonly SkippedWord[]) {
  return words.flatMap((word) => {
    const change = causeOf(learner.account, resumable, word)
    return wasMadeElsewhereSince(resumable, change) ? [describe(learner, word, change)] : []
  })
}

/** What has changed elsewhere since it began: words that could now be skipped, or taken back in. */
export function resumeDrift(learner: Learner, resumable: Resumable) {
  const skippable = resumable.ahead.flatMap((word_id) => {
    const reason = reasonNow(learner, resumable, word_id)
    return reason ? [{ word_id, reason }] : []
  })
  const restorable = stillSkipped(resumable.skipped).filter(
    ({ word_id, reason }) =>
      reason !== 'done' &&
      reason !== 'judged_today' &&
      skipReason(learner.account, resumable.book_id, word_id, resumable.skips) === null,
  )
  const skip = items(learner, resumable, skippable)
  const restore = items(learner, resumable, restorable)
  return skip.length + restore.length > 0 ? { target_id: resumable.id, skip, restore } : null
}

/** Adds what a decision changes to the record of skipped words. */
export function decidedSkips(
  learner: Learner,
  resumable: Resumable,
  decision: ResumeDriftDecision,
): readonly SkipSegment[] {
  if (decision.target_id !== resumable.id) throw new Refusal('RESUME_DRIFT_TARGET_CHANGED')
  const at = learner.clock.studyNow()
  const restored = new Set(decision.restore_word_ids)
  const before = resumable.skipped.map((segment) => ({
    ...segment,
    words: segment.words.map((word) =>
      word.restored_at === undefined && restored.has(word.word_id) ? { ...word, restored_at: at } : word,
    ),
  }))
  const words = resumable.ahead
    .filter((wordId) => decision.skip_word_ids.includes(wordId))
    .map((word_id) => ({ word_id, reason: reasonNow(learner, resumable, word_id) ?? ('judged' as const) }))
  return [...before, { id: decision.command_id, at, words }]
}

export function wasApplied(account: Account, decision: ResumeDriftDecision | undefined): boolean {
  return decision !== undefined && account.applied_decisions.get(decision.command_id) !== undefined
}

/**
 * The same decision sent again gets its first answer, whatever has become of its target; another one under its id
 * is refused.
 */
export function answerOnce(
  account: Account,
  decision: ResumeDriftDecision | undefined,
  run: () => Record<string, unknown>,
): Record<string, unknown> {
  if (!decision) return run()
  const applied = account.applied_decisions.get(decision.command_id)
  if (applied) {
    if (JSON.stringify(applied.decision) === JSON.stringify(decision)) return applied.data
    throw new Refusal('RESUME_DRIFT_COMMAND_CONFLICT')
  }
  const data = run()
  account.applied_decisions.put({ id: decision.command_id, decision, data })
  return data
}
