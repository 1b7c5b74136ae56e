/*
 * Answers questions about the roots of the library: one root in detail or in outline, one page of
 * a section's items, and a filtered and sorted page of all roots of a type. Single roots go
 * through one lookup that refuses unknown ids, and word counts come from one helper that can
 * narrow them to a book. In both paged lists the cursor is the offset of the next item written as
 * text, so it only fits a request with the same filters and order as the page before.
 */
import type { Accent } from '@/shared/contracts/content/voices'
import { bookById } from '../data/catalogue'
import { shuffledBy } from '../data/hash'
import type { Learner } from '../data/learner'
import { liveEntryId } from '../data/notebook'
import { Refusal } from '../data/refusal'
import { type LibraryRoot, libraryRoots, rootsById } from '../data/roots-content/library'
import type { RootType } from '../data/words/links'
import { deferralsOf } from './deferrals'
import { soundAddress, wordById, wordSound } from './presented'

export function rootById(rootId: string): LibraryRoot {
  const root = rootsById.get(rootId)
  if (!root) throw new Refusal('NOT_FOUND')
  return root
}

/** How many words belong to the family, in one book or in the whole library. */
function familySize(root: LibraryRoot, bookId: string | undefined): number {
  // When the lookup yields no book, the count falls back to the whole family instead of failing.
  const book = bookById(bookId)
  return book ? root.word_ids.filter((wordId) => book.origin.has(wordId)).length : root.word_ids.length
}

function metaWord(learner: Learner, root: LibraryRoot, accent: Accent) {
  if (!root.meta_word) return undefined
  // The word's id and the full set of pronunciations are held back from the spread, so the answer
  // carries just the pronunciation for the asked accent.
  const { word_id, pronunciations, ...meta } = root.meta_word
  return {
    ...meta,
    pronunciation: pronunciations[accent],
    audio_url: wordSound(learner, wordById(word_id), accent),
  }
}

export function describeRoot(learner: Learner, rootId: string, accent: Accent = 'us') {
  const root = rootById(rootId)
  return {
    id: root.id,
    spelling: root.spelling,
    root_type: root.root_type,
    meaning: root.meaning,
    memory_method: root.memory_method,
    markup_links: root.markup_links,
    vocabulary_id: liveEntryId(learner.account, root.id),
    word_count: familySize(root, undefined),
    quota_deferrals: deferralsOf(learner, 'root_affix_section', root.id),
    meta_word: metaWord(learner, root, accent),
  }
}

/**
 * Sections are sent without their items, which sectionItems hands out page by page.
 */
export function rootOutline(learner: Learner, rootId: string, bookId: string | undefined) {
  const root = rootById(rootId)
  return {
    content: {
      id: root.id,
      spelling: root.spelling,
      root_type: root.root_type,
      meaning: root.meaning,
      word_count: familySize(root, bookId),
      vocabulary_id: liveEntryId(learner.account, root.id),
      sections: root.sections.map(({ items: _, ...section }) => section),
    },
  }
}

interface AskedItems {
  readonly accent: Accent
  readonly cursor?: string | undefined
  readonly limit: number
}

export function sectionItems(learner: Learner, rootId: string, sectionId: string, asked: AskedItems) {
  const section = rootById(rootId).sections.find((known) => known.id === sectionId)
  if (!section) throw new Refusal('NOT_FOUND')
  const quota_deferrals = deferralsOf(learner, 'root_affix_section', rootId)
  // While a deferral stands, the page is empty and the cursor null, yet the total below still
  // counts the section's real items.
  const all = quota_deferrals.length > 0 ? [] : section.items
  const start = Number(asked.cursor ?? 0)
  const items = all.slice(start, start + asked.limit).map(({ pronunciations, sound_word_id, ...item }) => ({
    ...item,
    pronunciation: pronunciations?.[asked.accent] ?? null,
    audio_url: sound_word_id === null ? null : soundAddress(learner, `word/${sound_word_id}-${asked.accent}`),
  }))
  // Counted from the items actually returned: 25 items with a limit of 10 give the cursors "10"
  // and "20", then null after the last five.
  const next = start + items.length
  const cursor = next < all.length ? String(next) : null
  return { content: { items, cursor, total: section.items.length }, quota_deferrals }
}

/**
 * Compares by character code, not by locale, so the order is the same on every machine and
 * capitals come before small letters.
 */
function byText(a: string, b: string): number {
  if (a === b) return 0
  return a < b ? -1 : 1
}

interface Listed {
  readonly id: string
  readonly spelling: string
  readonly root_type: RootType
  readonly meaning: string
  readonly word_count: number
}

/**
 * Ties fall back to the id, ascending even in the descending orders. Without this, roots with
 * equal counts would keep whatever order the library has.
 */
const ROOT_ORDERS = {
  alphabet_asc: (a: Listed, b: Listed) => byText(a.spelling, b.spelling) || byText(a.id, b.id),
  alphabet_desc: (a: Listed, b: Listed) => byText(b.spelling, a.spelling) || byText(a.id, b.id),
  word_count_desc: (a: Listed, b: Listed) => b.word_count - a.word_count || byText(a.id, b.id),
  word_count_asc: (a: Listed, b: Listed) => a.word_count - b.word_count || byText(a.id, b.id),
} as const

export const ROOT_SORTS = [
  'default',
  'alphabet_asc',
  'alphabet_desc',
  'word_count_desc',
  'word_count_asc',
  'random',
] as const

interface AskedRoots {
  readonly type: RootType
  readonly sort_by: (typeof ROOT_SORTS)[number]
  readonly shuffle_seed: string
  readonly book_id?: string | undefined
  readonly include_zero: boolean
  readonly cursor?: string | undefined
  readonly limit: number
}

function ordered(roots: readonly Listed[], asked: AskedRoots): readonly Listed[] {
  if (asked.sort_by === 'default') return roots
  // The shuffle is worked out again for each page, so the seed has to stay the same while a caller
  // pages through, or pages may repeat or skip roots.
  if (asked.sort_by === 'random') return shuffledBy(asked.shuffle_seed, roots, (root) => root.id)
  return roots.toSorted(ROOT_ORDERS[asked.sort_by])
}

/**
 * The size filter runs on the counts for the chosen book. Without a book, empty families stay in
 * the list whatever include_zero says.
 */
export function listRoots(asked: AskedRoots) {
  const roots = libraryRoots
    .filter((root) => root.root_type === asked.type)
    .map((root) => ({
      id: root.id,
      spelling: root.spelling,
      root_type: root.root_type,
      meaning: root.meaning,
      word_count: familySize(root, asked.book_id),
    }))
    .filter((root) => asked.book_id === undefined || asked.include_zero || root.word_count > 0)
  const start = Number(asked.cursor ?? 0)
  const end = start + asked.limit
  // The whole list is ordered before it is cut, since a page sorted on its own would not continue
  // the one before.
  return { items: ordered(roots, asked).slice(start, end), cursor: end < roots.length ? String(end) : null }
}
