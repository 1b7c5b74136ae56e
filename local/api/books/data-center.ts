/*
 * Works out a learner's statistics over all books in one go: streaks, focus time, a year's
 * heatmap, trends, and the roots, words and times of day that stand out. dataCenter first derives
 * what several figures share, such as seconds per date, dates studied and last judgments, and
 * passes these or the account to the helpers above it. Its calendar is that of business dates,
 * counted back from the learner's clock.
 */
import { TIME_BUCKETS } from '@/shared/contracts/books/data-center'
import { addDays, businessDateOf, mondayOf } from '@/shared/contracts/calendar/business-date'
import type { Account } from '../data/account'
import { books } from '../data/catalogue'
import { answersInTime, isLearned, lastJudgments, unknownCount } from '../data/facts'
import type { Learner } from '../data/learner'
import { libraryRoots } from '../data/roots-content/library'
import type { Answer } from '../data/study-log'
import { libraryWords, wordsById } from '../data/words/library'
import { currentStreak, longestStreak } from './streak'
import { studiedDates } from './studied-dates'
import { bucketOf, longestSession, secondsByBucket, secondsByDate } from './study-time'

const HEATMAP_DAYS = 365
/**
 * Counts days that have focus time, not calendar days, so the list can reach back further than a
 * month.
 */
const RECENT_STUDY_DAYS = 30
const WORDS_FOR_LEVERAGE = 3
const UNKNOWNS_FOR_STUBBORN = 2
/** Fewer judgments say nothing about a time of day. */
const JUDGMENTS_FOR_RECALL = 10

/**
 * Oldest date first, today last: a count of 3 gives the offsets -2, -1 and 0.
 */
function lastDates(today: string, count: number): readonly string[] {
  return Array.from({ length: count }, (_, index) => addDays(today, index + 1 - count))
}

/**
 * Goes through the library's words rather than the books, so that a word learned in several books
 * is counted once.
 */
function learnedAnywhere(account: Account): readonly string[] {
  const isLearnedSomewhere = (wordId: string) =>
    books.some((book) => book.origin.has(wordId) && isLearned(account, book.id, wordId))
  return libraryWords.map((word) => word.id).filter(isLearnedSomewhere)
}

/**
 * Both weeks run from Monday to Sunday. Dates still to come have no seconds and add 0, so before
 * Sunday a part of a week is set against a whole one. With 5400 seconds after 3600 the change is
 * 50; after a week of 0 it is null, since nothing can be divided by it.
 */
function weekComparison(seconds: ReadonlyMap<string, number>, today: string) {
  const monday = mondayOf(today)
  const sumFrom = (first: string) =>
    lastDates(addDays(first, 6), 7).reduce((sum, date) => sum + (seconds.get(date) ?? 0), 0)
  const current = sumFrom(monday)
  const previous = sumFrom(addDays(monday, -7))
  return {
    change_percent: previous === 0 ? null : Math.round(((current - previous) / previous) * 100),
    current_focus_seconds: current,
    previous_focus_seconds: previous,
  }
}

/**
 * Only a word's last judgment counts: once recognized but since judged unknown, it no longer adds
 * to its root.
 */
function rootLeverage(last: ReadonlyMap<string, Answer>) {
  return libraryRoots
    .filter((root) => root.root_type === 'root')
    .map((root) => ({
      root_id: root.id,
      root_type: root.root_type,
      spelling: root.spelling,
      remembered_word_count: root.word_ids.filter((id) => last.get(id)?.judgment === 'recognized').length,
    }))
    .filter((root) => root.remembered_word_count >= WORDS_FOR_LEVERAGE)
    .toSorted((a, b) => b.remembered_word_count - a.remembered_word_count)
}

/**
 * An entry that the library has no word for is still listed, with an empty spelling.
 */
function stubbornWords(account: Account) {
  return account.vocabulary
    .filter((entry) => !entry.is_removed && entry.target_type_id === 1)
    .map((entry) => ({
      content_id: entry.content_id,
      spelling: wordsById.get(entry.content_id)?.spelling ?? '',
      unknown_count: unknownCount(account, entry.content_id),
    }))
    .filter((word) => word.unknown_count >= UNKNOWNS_FOR_STUBBORN)
    .toSorted((a, b) => b.unknown_count - a.unknown_count)
}

/**
 * Counters are laid out in the order of TIME_BUCKETS, and the sort is stable, so a tie goes to the
 * earlier bucket. A fuzzy answer counts as recalled. Nine of nine is passed over as too few, while
 * 9 of 12 (0.75) beats 14 of 20 (0.7).
 */
function bestRecall(account: Account) {
  const counts = new Map(TIME_BUCKETS.map((bucket) => [bucket, { bucket, judged: 0, recalled: 0 }]))
  for (const answer of answersInTime(account)) {
    const count = answer.kind === 'judgment' ? counts.get(bucketOf(answer.at)) : undefined
    if (!count) continue
    count.judged += 1
    if (answer.judgment !== 'unknown') count.recalled += 1
  }
  const [best] = [...counts.values()]
    .filter((count) => count.judged >= JUDGMENTS_FOR_RECALL)
    .toSorted((a, b) => b.recalled / b.judged - a.recalled / a.judged)
  return {
    available: best !== undefined,
    bucket: best?.bucket ?? null,
    recall_rate: best ? best.recalled / best.judged : null,
    sample_count: best?.judged ?? 0,
  }
}

/** The learner's whole record, over all books, each word once. */
export function dataCenter({ account, clock }: Learner) {
  const today = businessDateOf(clock.studyNow())
  const seconds = secondsByDate(account)
  const heatmapDates = lastDates(today, HEATMAP_DAYS)
  const studied = studiedDates(account)
  const last = lastJudgments(account)
  const learned = learnedAnywhere(account)
  const daily = (count: number) =>
    lastDates(today, count).map((date) => ({ date, focus_time_seconds: seconds.get(date) ?? 0 }))
  // Newest first, which the cut to the most recent study days relies on. Dates are unique keys, so
  // the comparison needs no case for equal ones.
  const studyDays = [...seconds].filter(([, focus]) => focus > 0).toSorted(([a], [b]) => (a < b ? 1 : -1))
  const buckets = secondsByBucket(account)
  // The 0 in front of the spread covers a learner without studied dates, for whom Math.max alone
  // would give -Infinity.
  return {
    overview: {
      best_day_words: Math.max(0, ...[...studied.values()].map((date) => date.allWords.size)),
      current_streak_days: currentStreak(account, today),
      longest_streak_days: longestStreak(account),
      longest_session_seconds: longestSession(account),
    },
    study_time: {
      total_words_learned: learned.length,
      unscheduled_words: learned.filter((wordId) => !last.has(wordId)).length,
      active_days: studied.size,
      total_focus_seconds: studyDays.reduce((sum, [, focus]) => sum + focus, 0),
      recent_study_days: studyDays
        .slice(0, RECENT_STUDY_DAYS)
        .map(([date, focus_seconds]) => ({ date, focus_seconds })),
    },
    heatmap: {
      days: heatmapDates.map((date) => ({
        date,
        words: studied.get(date)?.allWords.size ?? 0,
        leave: account.leave_days.includes(date),
      })),
    },
    trends: { week_comparison: weekComparison(seconds, today), daily: { '7': daily(7), '30': daily(30) } },
    efficiency: {
      root_leverage: rootLeverage(last),
      stubborn_words: stubbornWords(account),
      time_buckets: {
        distribution: TIME_BUCKETS.map((bucket) => ({ bucket, sample_count: buckets.get(bucket) ?? 0 })),
        best_recall_time_bucket: bestRecall(account),
      },
    },
  }
}
