/*
 * Builds the facts shown about one pass of a Day: how many words it covers, where an open attempt
 * stands, and which words are skipped, covered by other books or not yet judged. `daySessionFacts`
 * splits the words into exempt and planned ones and hands them to small builders, which may return
 * null when there is nothing to tell. The nulls are dropped at the end and the order is kept.
 * Facts that list words carry an action that narrows the list through the caller's `showInList`.
 */
import type { DayPreview } from '@/shared/contracts/learning/days'
import { bookScopeCopy } from '@/ui/books/scope/book-scope-copy'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import { dayNounKind, passScopeLabel, willPassLabel } from '@/ui/core/phrases/progress'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { skippedWordsFact, unjudgedWordsFact } from '@/ui/session/facts/shared-facts'
import { groupWordsBy } from '@/ui/session/facts/word-groups'
import { skipReasonPhrase } from '@/ui/session/plans/skip-reasons'
import { SKIP_SELECTION_ROW_LABEL } from '@/ui/session/plans/skipped-texts'
import type { ListedDayWord } from './listed-words'

const counted = (count: number) => `${formatCount(count)} 个`

/** How many places of the Day are filled by words that other books cover. */
const exemptPlaces = ({ day_total_words, total_words, skipped_total }: DayPreview) =>
  Math.max(0, day_total_words - total_words - skipped_total)

const PER_ROUND_NOTE = '复习按轮次计，同一个词在不同轮次各算一个。'

/**
 * The last row shows `willPass` as it was handed in; it isn't summed up from the rows above.
 */
function scaleFact(day: DayPreview, willPass: number): SessionFact {
  const isReview = day.mode === 'review'
  // Example: a Day of 20 places with 12 in `total_words`, 3 skipped and 5 completed has 20 - 12 -
  // 3 = 5 exempt places, and 20 - 5 - 3 - 5 = 7 words remain to pass. A count of 0 gets no row.
  const subtracted = [
    // A finished Day begins anew with all its words.
    { label: '已完成', count: day.session_entry.status === 'restart' ? 0 : day.completed_words },
    { label: SKIP_SELECTION_ROW_LABEL, count: day.skipped_total },
    { label: '和其它词书去重', count: exemptPlaces(day) },
  ]
  return {
    key: 'scale',
    icon: 'scale',
    label: willPassLabel(willPass, dayNounKind({ kind: day.mode })),
    emphasis: true,
    detail: {
      kind: 'breakdown',
      title: '这次会过多少',
      rows: [
        { label: '这个 Day 共', value: counted(day.day_total_words) },
        ...subtracted.flatMap(({ label, count }) =>
          count > 0 ? [{ label, value: counted(count), subtract: true }] : [],
        ),
        { label: '这次会过', value: counted(willPass), total: true },
      ],
      ...(isReview && { note: PER_ROUND_NOTE }),
    },
  }
}

/** Where the open attempt stands, when that differs from the Day as a whole. */
function attemptFact({ session_entry, completed_words, day_total_words }: DayPreview): SessionFact | null {
  // With 5 of 20 completed, an attempt at position 5 in a queue of 20 would say nothing new and
  // gives null. An attempt at position 2 in a queue of 10 differs, and its label shows the ratio
  // of 2 to 10.
  const { status, attempt, scope } = session_entry
  if (status !== 'continue' || !attempt || !scope) return null
  const total = scope.queue_total
  if (attempt.position === completed_words && total === day_total_words) return null
  const passed = formatRatio(attempt.position, total)
  return { key: 'attempt', icon: 'pass', label: `${passScopeLabel('attempt')}已过 ${passed}` }
}

/**
 * The caller passes only words that carry an exempt label, and the groups are formed by it; the
 * fallback merely satisfies the nullable type.
 */
function exemptFact(words: readonly ListedDayWord[], onShowInList: () => void): SessionFact | null {
  if (words.length === 0) return null
  return {
    key: 'exempt',
    icon: 'exempt',
    label: bookScopeCopy.exemptCount(words.length),
    detail: {
      kind: 'words',
      title: '和其它词书去重的词',
      total: words.length,
      groups: groupWordsBy(words.map(toFactWord), ({ exemptLabel }) => exemptLabel ?? ''),
      note: bookScopeCopy.menuNote,
      actions: [{ label: '在列表里只看这些词', effect: 'dismiss', onSelect: onShowInList }],
    },
  }
}

/** On a review Day a word is skipped once in each round, but listed once. */
function skippedFact(
  { skipped_total: total, mode }: DayPreview,
  planned: readonly ListedDayWord[],
  onShowInList: () => void,
): SessionFact | null {
  // The phrase for the reason becomes the word's group; a word without a reason yields an empty
  // array and so drops out.
  const words = planned.flatMap((word) =>
    word.skipReason ? [{ ...toFactWord(word), group: skipReasonPhrase(word.skipReason) }] : [],
  )
  const fact = skippedWordsFact({ total, words, onShowInList })
  // On the study side the fact stays as it is. On a review Day one word skipped in three rounds
  // adds 3 to `skipped_total` but only one row, so the detail takes the number of listed words as
  // its total, with the note on counting by rounds appended. The fact's own label keeps the count
  // by rounds.
  if (mode === 'study' || fact?.detail?.kind !== 'words') return fact
  const { detail } = fact
  return { ...fact, detail: { ...detail, total: words.length, note: `${detail.note}${PER_ROUND_NOTE}` } }
}

/**
 * Adds `wordId` and `meaning` and keeps the other fields, which the grouping by `exemptLabel`
 * relies on.
 */
const toFactWord = (word: ListedDayWord) => ({ ...word, wordId: word.id, meaning: word.definition_cn })

interface DayFactsInput {
  readonly day: DayPreview
  /** Those that other books cover among them. */
  readonly words: readonly ListedDayWord[]
  /**
   * Made by the caller and placed last; null leaves it out.
   */
  readonly pending: SessionFact | null
  /** Leaves only the words of a status in the list. */
  readonly showInList: (status: 'skipped' | 'exempt' | 'unjudged') => void
}

/** What is to be known of this pass of the Day. */
export function daySessionFacts({ day, words, pending, showInList }: DayFactsInput): readonly SessionFact[] {
  // A Day without places has no facts at all, not even the note on the previous pass.
  if (day.day_total_words === 0) return []
  const { previous_pass_note: note, scope } = day.session_entry
  // Exempt words are split off first, so one that also has a skip reason is listed as exempt only.
  const exempt = words.filter(({ exemptLabel }) => exemptLabel !== null)
  const planned = words.filter(({ exemptLabel }) => exemptLabel === null)
  // The order here is the order of the result. A word that is skipped isn't listed as unjudged
  // too, since this pass doesn't bring it up.
  const facts: readonly (SessionFact | null)[] = [
    note ? { key: 'previous-pass', icon: 'recent', label: note } : null,
    scope && scaleFact(day, scope.will_pass),
    attemptFact(day),
    skippedFact(day, planned, () => showInList('skipped')),
    exemptFact(exempt, () => showInList('exempt')),
    unjudgedWordsFact({
      words: planned.filter(({ unjudged, skipReason }) => unjudged && !skipReason).map(toFactWord),
      onShowInList: () => showInList('unjudged'),
    }),
    pending,
  ]
  return facts.filter((fact) => fact !== null)
}
