/*
 * Writes 400 days of learning into one account and steers the end so that a chosen set of words is
 * due today. A long loop studies new Days, repeats old ones and practises in between; a short one
 * then rewrites the last 12 dates. Judgments and choices come from hashes and fixed seeds, not
 * from chance. The dates must run forward, as each step builds on the schedule that the earlier
 * ones left.
 */
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { bookState } from '../../data/account'
import { bookNamed } from '../../data/catalogue'
import { DAY } from '../../data/clock'
import { wordInBook } from '../../data/facts'
import { hashOf, shuffledBy } from '../../data/hash'
import { wordsById } from '../../data/words/library'
import { NO_SKIPS } from '../skips'
import { sampleEntries, wordDraft } from './entries'
import { unreadReminders } from './notifications'
import type { Past } from './past'

const HISTORY_DAYS = 400
/** The plan is gone through in this time, a new Day every third date; the rest is repetition. */
const FIRST_PASS_DAYS = 150
const DAYS_BETWEEN_NEW = 3
const RAGE_EVERY = 5
const RAGE_WORDS = 24
const NOTEBOOK_ENTRIES = 60
const DUE_WORDS = 150
const UNREAD = 230
/** The last dates are written so that exactly the wanted words are due today. */
const LAST_DATES = 12
const CLEAN_UP_DATES = 3

const MARKED_SKIPS = { ...NO_SKIPS, exclude_analysis_marked: true, exclude_mnemonic_marked: true }

/** A learner of more than a year: the study side of a long book is completed, its review side not begun. */
export function liveReviewHistory(past: Past): void {
  const { account } = past.learner
  const book = bookNamed('b720')
  const days = book.days.study
  const studyDays = days.filter((day) => day.type === 'study')

  // Words of Day 3 are left out because the mnemonic word is taken from the third Day, and no word
  // should get both kinds of mark.
  const rooted = book.word_ids.filter(
    (id) => (wordsById.get(id)?.root_ids.length ?? 0) > 0 && book.origin.get(id)?.day_number !== 3,
  )
  const mnemonic = days[2]?.places[4]?.word_id ?? ''
  const analysed = rooted.slice(0, 4)
  const neverJudged = new Set([mnemonic, ...analysed])
  const judged = book.word_ids.filter((id) => !neverJudged.has(id))

  const mixed = shuffledBy('mixed', judged, (id) => id)
  const noted = mixed.slice(0, NOTEBOOK_ENTRIES)
  // In turn, the noted words are judged unknown 0, 1, 2 or 3 times before anything else; grade
  // counts this down with each call.
  const unknownsLeft = new Map(noted.map((id, index) => [id, index % 4]))
  const grade = (wordId: string): Judgment => {
    const left = unknownsLeft.get(wordId) ?? 0
    if (left > 0) {
      unknownsLeft.set(wordId, left - 1)
      return 'unknown'
    }
    // The time is part of the hash, so a word can be fuzzy on one date and recognized on another.
    return hashOf(`${wordId}/${past.now}`) < 0.15 ? 'fuzzy' : 'recognized'
  }

  const restsOn = (daysAgo: number) => daysAgo % 17 === 5
  // Neither studied nor entered as leave, so these dates are real gaps, one of them three days
  // long.
  const missedOn = (daysAgo: number) => [61, 62, 143, 204, 205, 206, 331].includes(daysAgo)
  account.leave_days = Array.from({ length: HISTORY_DAYS }, (_, index) => HISTORY_DAYS - index)
    .filter(restsOn)
    .map((daysAgo) => past.date(daysAgo))

  let nextNew = 0
  for (let daysAgo = HISTORY_DAYS; daysAgo > LAST_DATES; daysAgo -= 1) {
    if (restsOn(daysAgo) || missedOn(daysAgo)) continue
    past.goTo(daysAgo)
    // Marks come before the first Day is studied, since its skips look at them. The first date
    // must be neither a rest nor a missed one, or no mark would be made: 400 % 17 is 9, not 5.
    if (daysAgo === HISTORY_DAYS) {
      past.mark(mnemonic)
      for (const id of analysed) past.mark(id, wordsById.get(id)?.root_ids[0])
    }
    // True down to 239 days ago, as 400 - 150 - 12 is 238. Until then a new Day comes only on
    // dates that 3 divides; after that any Days left over come one per date, and once they run out
    // the loop only repeats.
    const isFirstPass = daysAgo > HISTORY_DAYS - FIRST_PASS_DAYS - LAST_DATES
    const newDay = isFirstPass && daysAgo % DAYS_BETWEEN_NEW !== 0 ? undefined : days[nextNew]
    if (newDay) {
      past.studyDay(newDay, grade, MARKED_SKIPS)
      nextNew += 1
      if (nextNew === days.length) past.followProgress()
    } else {
      const known = studyDays.filter((day) => day.number <= nextNew)
      // Before the first new Day nothing is known, the index is 0 and again is undefined, so the
      // date passes without study.
      const again = known[Math.floor(hashOf(`again/${daysAgo}`) * known.length)]
      if (again) past.studyDay(again, grade, MARKED_SKIPS)
    }
    if (daysAgo % RAGE_EVERY === 0 && nextNew > 0) {
      // A word without an origin counts as one of the last Day, so it is met only when all Days
      // are done.
      const met = mixed.filter((id) => (book.origin.get(id)?.day_number ?? days.length) <= nextNew)
      // Moves the window with the date, without going round at the end: 100 met words at 395 days
      // ago give start 80 and only 20 words.
      const start = (daysAgo * RAGE_WORDS) % met.length
      past.practise('rage', 'study', book, met.slice(start, start + RAGE_WORDS), grade)
    }
  }

  // The last dates repeat the study Days at places 1 to 12, so the words to be due come from place
  // 18 on, out of their reach.
  const lateWords = studyDays.slice(18).flatMap((day) => day.places.map((place) => place.word_id))
  const due = shuffledBy('due', lateWords, (id) => id)
    .filter((id) => !neverJudged.has(id))
    .slice(0, DUE_WORDS)
  const isDue = new Set(due)
  const today = businessDayStartOf(`${past.date(0)}T12:00:00+08:00`)
  // A word without a schedule counts as due since time 0, so it is too soon as well.
  const comesTooSoon = (id: string) =>
    !isDue.has(id) && (wordInBook(account, book.id, id).schedule?.due_from ?? 0) <= today
  for (let daysAgo = LAST_DATES; daysAgo > 0; daysAgo -= 1) {
    past.goTo(daysAgo)
    const again = studyDays[daysAgo]
    if (again) past.studyDay(again, () => 'recognized', MARKED_SKIPS)
    // Gives 14 words a date for the 150. The tenth share ends at 140, the eleventh has the last 10
    // two days ago, and yesterday gets none.
    const share = Math.ceil(DUE_WORDS / (LAST_DATES - 1))
    const forgotten = due.slice((LAST_DATES - daysAgo) * share, (LAST_DATES - daysAgo + 1) * share)
    if (forgotten.length > 0) past.practise('speed', 'study', book, forgotten, () => 'fuzzy')
    if (daysAgo <= CLEAN_UP_DATES) {
      // Looked up anew on each date, then a third, a half and finally all of it is practised. 90
      // words make 30, 30 and 30, if those recognized drop out of the list.
      const soon = judged.filter(comesTooSoon)
      past.practise(
        'fsrs',
        'review',
        book,
        soon.slice(0, Math.ceil(soon.length / daysAgo)),
        () => 'recognized',
      )
    }
  }

  account.vocabulary = sampleEntries(
    'review',
    noted.map((id) => wordDraft(book, id)),
    today - 2 * DAY,
  )
  // Six of the seven usual notifications are unread, so 224 reminders are added to reach 230.
  const unread = account.notifications.filter((notification) => notification.read_at === null).length
  account.notifications.push(...unreadReminders('review', UNREAD - unread, today))
  bookState(account, book.id).rage_target.study = 30
}
