/*
 * Builds the accounts that a fresh state starts from, some of them with a past that is lived
 * through day by day instead of being written down as data. A table ties each seed name to an
 * active book and to the function that plays its history on a Past. That function has to call goTo
 * before it studies anything, since the clock of a Past stands at 0 until then. Accounts are made
 * when they are asked for, and kept as long as the date stays the same.
 */
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { type Account, bookState, copyOf, freshAccount, type PasswordDigest } from '../../data/account'
import type { SampleAccount } from '../../data/accounts'
import { bookNamed } from '../../data/catalogue'
import { HOUR } from '../../data/clock'
import { namedId } from '../../data/ids'
import {
  SEED_ACCOUNT_NAMES,
  type SeedAccountName,
  seedAddress,
  seedId,
  seedPhone,
  seedProfile,
} from '../../data/seed-profiles'
import { libraryWords } from '../../data/words/library'
import { rootDraft, rootsOfType, sampleEntries, wordDraft } from './entries'
import { liveMiddleHistory } from './middle'
import { sampleNotifications } from './notifications'
import { Past, recognizeAll } from './past'
import { liveReviewHistory } from './review-history'

/**
 * One Day studied five days ago, in a book whose references include one that is also listed as
 * expired.
 */
function liveOtherHistory(past: Past): void {
  const { account } = past.learner
  const book = bookNamed('b30')
  const old = bookNamed('old').id
  account.expired_book_ids = [old]
  bookState(account, book.id).reference_book_ids = [bookNamed('b720').id, old]
  account.user_set = { learning: { daily_reminder: { enabled: true, times: ['07:30', '20:00'] } } }
  past.goTo(5)
  const [firstDay] = book.days.study
  if (firstDay) past.studyDay(firstDay, recognizeAll)
}

/**
 * The count falls by one for each Day of either side, so the book may have at most 14 Days in all;
 * a fifteenth would land on today.
 */
const DUE_ACCOUNT_START = 14

/** Both sides of a short book are done; of each review Day one word stays well known, the others come back. */
function liveDueHistory(past: Past): void {
  const { account } = past.learner
  const book = bookNamed('b30')
  let daysAgo = DUE_ACCOUNT_START
  for (const day of book.days.study) {
    past.goTo(daysAgo)
    past.studyDay(day, recognizeAll)
    daysAgo -= 1
  }
  past.followProgress()
  for (const day of book.days.review) {
    past.goTo(daysAgo)
    const wellKnown = day.places[0]?.word_id
    past.studyDay(day, (wordId) => (wordId === wellKnown ? 'recognized' : 'fuzzy'))
    daysAgo -= 1
  }
  const state = bookState(account, book.id)
  // Set after the last Day, so nothing in the past above was studied under these limits.
  state.daily_review_limit = 20
  state.new_words_daily_limit = 80
  account.memory_strength = 'standard'
}

const BROWSED_DAYS = 40

function liveBrowseHistory(past: Past): void {
  for (const day of bookNamed('b720').days.study.slice(0, BROWSED_DAYS)) {
    // Day 1 falls 40 days ago and Day 40 on yesterday. As the grade is browse for every word, the
    // attempts are opened with browsing as their way of passing.
    past.goTo(BROWSED_DAYS + 1 - day.number)
    past.studyDay(day, () => 'browse')
  }
}

/**
 * Counts Days of every type, while only those of type study give words to the notebook.
 */
const NOTEBOOK_DAYS = 13
/**
 * How often a word is judged unknown before it is recognized, dealt out in turn: the fifth word
 * gets 5, the sixth 0 and the seventh 1.
 */
const UNKNOWN_COUNTS = [0, 1, 2, 3, 5]

/** Ten Days of new words, all of them in the notebook, with word parts among the latest. */
function liveNotebookHistory(past: Past): void {
  const { account } = past.learner
  const book = bookNamed('b720')
  const days = book.days.study.slice(0, NOTEBOOK_DAYS)
  const words = days
    .filter((day) => day.type === 'study')
    .flatMap((day) => day.places.map((place) => place.word_id))
  const unknownsLeft = new Map(
    words.map((id, index) => [id, UNKNOWN_COUNTS[index % UNKNOWN_COUNTS.length] ?? 0]),
  )
  // Each call uses up one unknown, so asking for a grade changes the next one: a word with 2 left
  // gives unknown, unknown, then recognized.
  const grade = (wordId: string) => {
    const left = unknownsLeft.get(wordId) ?? 0
    unknownsLeft.set(wordId, Math.max(0, left - 1))
    return left > 0 ? ('unknown' as const) : ('recognized' as const)
  }
  for (const day of days) {
    past.goTo(NOTEBOOK_DAYS + 1 - day.number)
    past.studyDay(day, grade)
  }
  // What the Days did not use up is practised off, only with words that still have some left. Each
  // round takes one from each of them, and no word starts with more than 5, so the loop ends after
  // at most five rounds.
  while ([...unknownsLeft.values()].some((left) => left > 0)) {
    const forgotten = words.filter((id) => (unknownsLeft.get(id) ?? 0) > 0)
    past.practise('vocabulary', 'review', null, forgotten, grade)
  }

  const withoutMeaning = libraryWords.find((word) => word.definition_cn === null)
  // The first two words stay out of the notebook, and the first, tenth, nineteenth and so on of
  // the rest are mastered. The last two entries are edge cases for the list: a word without a
  // Chinese definition and an id made from a phrase instead of taken from the library.
  const entries = [
    ...words.slice(2).map((id, index) => wordDraft(book, id, index % 9 === 0)),
    { target_type_id: 1 as const, content_id: withoutMeaning?.id ?? '' },
    { target_type_id: 1 as const, content_id: namedId('a word that has left the library') },
  ]
  // The infinite count lets the search run over all roots, not just the first 14 that are taken
  // below.
  const emptyRoot = rootsOfType('root', Number.POSITIVE_INFINITY).find((root) => root.meaning === '')
  const parts = [
    ...rootsOfType('prefix', 15),
    ...rootsOfType('suffix', 15),
    ...rootsOfType('root', 14),
    ...(emptyRoot ? [emptyRoot] : []),
    ...rootsOfType('base', 15),
  ].map(rootDraft)
  // Puts one part after each entry until the parts run out; the slice is then empty and adds
  // nothing. Parts beyond the number of entries would be lost.
  const mixed = entries.flatMap((entry, index) => [entry, ...parts.slice(index, index + 1)])
  account.vocabulary = sampleEntries('notebook', mixed, past.now - HOUR)
}

function liveAffixHistory(past: Past): void {
  const parts = [...rootsOfType('prefix', 2), ...rootsOfType('suffix', 1), ...rootsOfType('root', 2)]
  past.goTo(1)
  past.learner.account.vocabulary = sampleEntries('affix', parts.map(rootDraft), past.now)
}

/**
 * Without live an account gets no history, and without activeBook it keeps the active book that
 * freshAccount gave it.
 */
interface Sample {
  readonly activeBook?: string
  readonly live?: (past: Past) => void
}

/**
 * The type asks for every seed name, so a new name does not compile until it has a line here, even
 * an empty one.
 */
const samples: Readonly<Record<SeedAccountName, Sample>> = {
  new: {},
  start: { activeBook: 'b30' },
  cards: { activeBook: 'cards' },
  other: { activeBook: 'b30', live: liveOtherHistory },
  review: { activeBook: 'b720', live: liveReviewHistory },
  due: { activeBook: 'b30', live: liveDueHistory },
  browse: { activeBook: 'b720', live: liveBrowseHistory },
  notebook: { activeBook: 'b720', live: liveNotebookHistory },
  affix: { activeBook: 'b30', live: liveAffixHistory },
  middle: { activeBook: 'b30', live: liveMiddleHistory },
  abroad: {},
  merged: {},
  locked: {},
  banned: {},
}

function makeAccount(name: SeedAccountName, password: PasswordDigest, date: string): Account {
  const account = freshAccount(seedProfile(name, password))
  const { activeBook, live } = samples[name]
  // The same reading of noon as in Past.goTo, so notifications and history are counted from the
  // same start of the day.
  const today = businessDayStartOf(`${date}T12:00:00+08:00`)
  if (activeBook !== undefined) account.active_book_id = bookNamed(activeBook).id
  // Has to come before the history: that of the review account counts the unread notifications it
  // finds and adds the rest.
  if (name !== 'new') account.notifications = sampleNotifications(name, today)
  if (live) {
    const past = new Past(account, date)
    live(past)
    past.followProgress()
  }
  return account
}

/** A long past takes a while to live through; after another reset to the same date it is there already. */
class SamplePasts {
  readonly #password: PasswordDigest
  readonly #accounts = new Map<SeedAccountName, Account>()
  #date = ''

  constructor(password: PasswordDigest) {
    this.#password = password
  }

  accountOn(date: string, name: SeedAccountName): Account {
    // Only one date is kept. Another date empties the map first, since each past is counted back
    // from its own date.
    if (date !== this.#date) this.#accounts.clear()
    this.#date = date
    const account = this.#accounts.get(name) ?? makeAccount(name, this.#password, date)
    this.#accounts.set(name, account)
    // Handing out the kept object itself would let changes made in one state turn up again after
    // the next reset to the same date.
    return copyOf(account)
  }
}

/** The accounts that every fresh state begins with; their past is counted back from the date of the reset. */
export function sampleAccounts(password: PasswordDigest): (date: string) => readonly SampleAccount[] {
  // Shared by all calls of the function returned here, which is what lets a second reset find the
  // accounts of the first.
  const pasts = new SamplePasts(password)
  return (date) =>
    SEED_ACCOUNT_NAMES.map((name) => ({
      id: seedId(name),
      email: seedAddress(name),
      phone: seedPhone(name),
      make: () => pasts.accountOn(date, name),
    }))
}
