/*
 * Searches, sorts, pages and counts the live entries of a notebook. Each entry is first turned
 * into `Traits`, the values that filters and sorting need, and `testsOf` turns a filter into one
 * test for each dimension. Listing, sorting and locating run all these tests and share one sort
 * key, while `filterCounts` leaves out one test at a time. Only the entries of the asked page are
 * described in full.
 */
import { businessDateOf, mondayOf } from '@/shared/contracts/calendar/business-date'
import { type MORPHEME_TYPE_IDS, MORPHEME_TYPE_NAMES } from '@/shared/contracts/content/morphemes'
import type { NotebookEntry } from '../data/account'
import { isReviewedInNotebook, unknownCount } from '../data/facts'
import type { Learner } from '../data/learner'
import { compareKeys, type SortKey, sortedPage } from '../data/paging'
import { rootsById } from '../data/roots-content/library'
import { wordsById } from '../data/words/library'
import { describeEntry, sourceBookIds, spellingOf } from './entries'

export type TargetType = keyof typeof MORPHEME_TYPE_IDS

/**
 * A field left undefined switches its test off; the others must all hold together.
 */
export interface EntryFilter {
  readonly q?: string | undefined
  readonly filter_book_id?: string | undefined
  readonly filter_target_type?: TargetType | undefined
  readonly filter_is_mastered?: boolean | undefined
  readonly filter_reviewed?: boolean | undefined
  readonly filter_unknown_count?: number | undefined
}

export interface EntrySort {
  readonly sort_by: 'created_at' | 'unknown_count' | 'spelling'
  readonly sort_order: 'ASC' | 'DESC'
}

/** What an entry is looked up by. */
interface Traits {
  readonly entry: NotebookEntry
  readonly type: TargetType
  /**
   * Spelling and meaning in lower case, with a line break between them so that a query on one line
   * can't match across the two.
   */
  readonly text: string
  readonly bookIds: readonly string[]
  /**
   * Undefined for anything but a word, and so equal to neither true nor false: asking for
   * unmastered entries leaves roots out as well.
   */
  readonly mastered: boolean | undefined
  readonly reviewed: boolean | undefined
  readonly unknowns: number
}

/** Being known or reviewed is something that only words can be. */
function traitsOf({ account }: Learner, entry: NotebookEntry): Traits {
  const word = wordsById.get(entry.content_id)
  const meaning = word ? word.definition_cn : rootsById.get(entry.content_id)?.meaning
  const type = MORPHEME_TYPE_NAMES[entry.target_type_id]
  const isWord = type === 'word'
  return {
    entry,
    type,
    text: `${spellingOf(entry.content_id)}\n${meaning ?? ''}`.toLowerCase(),
    bookIds: sourceBookIds(entry),
    mastered: isWord ? entry.is_mastered : undefined,
    reviewed: isWord ? isReviewedInNotebook(account, entry.content_id) : undefined,
    unknowns: unknownCount(account, entry.content_id),
  }
}

/** One test for each dimension of the filter, so that a dimension can be counted under all others. */
function testsOf(filter: EntryFilter) {
  // A query of blanks alone is trimmed to nothing and lets every entry through.
  const query = filter.q?.trim().toLowerCase() ?? ''
  return {
    // The keys of this object are also the names that `filterCounts` passes to `dimension`, so the
    // two must be renamed together.
    query: (traits: Traits) => query === '' || traits.text.includes(query),
    books: ({ bookIds }: Traits) =>
      filter.filter_book_id === undefined || bookIds.includes(filter.filter_book_id),
    target_types: ({ type }: Traits) =>
      filter.filter_target_type === undefined || type === filter.filter_target_type,
    mastered: ({ mastered }: Traits) =>
      filter.filter_is_mastered === undefined || mastered === filter.filter_is_mastered,
    reviewed: ({ reviewed }: Traits) =>
      filter.filter_reviewed === undefined || reviewed === filter.filter_reviewed,
    // The asked count is a minimum: 3 also lets through an entry that was unknown five times.
    unknown_count: ({ unknowns }: Traits) =>
      filter.filter_unknown_count === undefined || unknowns >= filter.filter_unknown_count,
  }
}

function liveTraits(learner: Learner): readonly Traits[] {
  return learner.account.vocabulary
    .filter((entry) => !entry.is_removed)
    .map((entry) => traitsOf(learner, entry))
}

function filtered(learner: Learner, filter: EntryFilter): readonly Traits[] {
  const tests = Object.values(testsOf(filter))
  return liveTraits(learner).filter((traits) => tests.every((test) => test(traits)))
}

function sortKeyOf({ sort_by }: EntrySort) {
  return ({ entry, unknowns }: Traits): SortKey => {
    const value = {
      created_at: entry.created_at,
      unknown_count: unknowns,
      spelling: spellingOf(entry.content_id).toLowerCase(),
    }[sort_by]
    // The id settles ties, so entries with the same time, count or spelling still have a fixed
    // order from page to page.
    return [value, entry.id]
  }
}

interface AskedPage {
  readonly cursor?: string | undefined
  readonly limit: number
}

export function listEntries(learner: Learner, filter: EntryFilter, sort: EntrySort, asked: AskedPage) {
  const page = sortedPage(filtered(learner, filter), asked, sortKeyOf(sort), sort.sort_order)
  return { ...page, items: page.items.map(({ entry }) => describeEntry(learner, entry)) }
}

/** All entries that fit, in the order of the list. */
export function sortedEntries(
  learner: Learner,
  filter: EntryFilter,
  sort: EntrySort,
): readonly NotebookEntry[] {
  const keyOf = sortKeyOf(sort)
  return filtered(learner, filter)
    .toSorted((a, b) => compareKeys(keyOf(a), keyOf(b), sort.sort_order))
    .map(({ entry }) => entry)
}

export function locateEntry(
  learner: Learner,
  filter: EntryFilter,
  sort: EntrySort,
  wanted: { readonly content_id: string; readonly target_type_id: number },
) {
  // The position counts from zero within the filtered and sorted list, not within the whole
  // notebook. An entry that the filter hides is reported as not found.
  const position = sortedEntries(learner, filter, sort).findIndex(
    (entry) => entry.content_id === wanted.content_id && entry.target_type_id === wanted.target_type_id,
  )
  return position === -1 ? { found: false, position: null } : { found: true, position }
}

export function notebookStats(learner: Learner) {
  const traits = liveTraits(learner)
  // The week starts on the Monday of the current business date by the study clock. An entry
  // revived too late for an undo has a new `created_at` and counts as new again.
  const today = businessDateOf(learner.clock.studyNow())
  const count = (test: (traits: Traits) => boolean) => traits.filter(test).length
  const word_count = count(({ type }) => type === 'word')
  return {
    total: traits.length,
    word_count,
    affix_total: traits.length - word_count,
    prefix_count: count(({ type }) => type === 'prefix'),
    suffix_count: count(({ type }) => type === 'suffix'),
    root_count: count(({ type }) => type === 'root'),
    base_count: count(({ type }) => type === 'base'),
    weekly_new: count(({ entry }) => businessDateOf(entry.created_at) >= mondayOf(today)),
    mastered: count(({ mastered }) => mastered === true),
  }
}

const TARGET_TYPES: readonly TargetType[] = ['word', 'prefix', 'suffix', 'root', 'base']
/**
 * These steps are minimums and overlap: an entry unknown four times is counted under 2 and 3 but
 * not under 5, so the counts don't add up to the total.
 */
const UNKNOWN_STEPS = [2, 3, 5] as const

/** How many entries each choice of each dimension would leave, the other dimensions as they are. */
export function filterCounts(learner: Learner, filter: EntryFilter) {
  const all = liveTraits(learner)
  const tests = Object.entries(testsOf(filter))
  const dimension = (
    name: string,
    choices: readonly (readonly [value: string, test: (traits: Traits) => boolean])[],
  ) => {
    // The dimension's own test is skipped, so choosing "prefix" still shows how many suffixes
    // could be chosen instead. The query has no choices of its own and therefore narrows every
    // dimension.
    const others = all.filter((traits) => tests.every(([other, test]) => other === name || test(traits)))
    const values = choices
      .map(([value, test]) => ({ value, count: others.filter(test).length }))
      .filter(({ value, count }) => count > 0 || value === 'word')
    // `all` is taken before the choices are applied. For mastered and reviewed it may exceed the
    // sum of the values, because roots fit neither choice.
    return { all: others.length, values }
  }
  // The books come from all live entries, before any filter; those without a match fall out later
  // by their zero count.
  const bookIds = [...new Set(all.flatMap((traits) => traits.bookIds))]
  return {
    books: dimension(
      'books',
      bookIds.map((id) => [id, (traits) => traits.bookIds.includes(id)]),
    ),
    target_types: dimension(
      'target_types',
      TARGET_TYPES.map((type) => [type, (traits) => traits.type === type]),
    ),
    mastered: dimension('mastered', [
      ['mastered', ({ mastered }) => mastered === true],
      ['unmastered', ({ mastered }) => mastered === false],
    ]),
    reviewed: dimension('reviewed', [
      ['reviewed', ({ reviewed }) => reviewed === true],
      ['unreviewed', ({ reviewed }) => reviewed === false],
    ]),
    unknown_count: dimension(
      'unknown_count',
      UNKNOWN_STEPS.map((step) => [String(step), ({ unknowns }) => unknowns >= step]),
    ),
  }
}
