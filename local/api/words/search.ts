/*
 * Searches the library's words and roots for one query and tells how the query was understood. The
 * query is trimmed and lowercased once, and the helpers rely on that. Candidates get a score where
 * lower is better, then are sorted, cut into a page and described with highlights. Near misses in
 * spelling are tried only when no word fits by spelling, meaning or inflected form.
 */
import type { SearchIntent, SearchResults, WordHit } from '@/shared/contracts/content/search'
import type { Learner } from '../data/learner'
import { sortedPage } from '../data/paging'
import { type LibraryRoot, libraryRoots } from '../data/roots-content/library'
import type { Served } from '../data/served'
import { type LibraryWord, libraryWords } from '../data/words/library'
import { rootIdentifier } from '../data/words/links'
import { shownMeaning } from './presented'

type Highlight = Served<typeof WordHit>['highlight'][number]

/** How well something fits: equal, beginning with the query, holding it; no number when it does not fit. */
function closeness(texts: readonly string[], query: string): number | undefined {
  // Only the texts are lowercased here, so a query with capitals would never match.
  const lower = texts.map((text) => text.toLowerCase())
  if (lower.includes(query)) return 0
  if (lower.some((text) => text.startsWith(query))) return 1
  return lower.some((text) => text.includes(query)) ? 2 : undefined
}

/**
 * Skips the common beginning, then drops one letter from the longer word and, at equal length, one
 * from the other too; the rests must be equal. "respect" and "resqect" part at index 3 and both
 * leave "ect". "respect" and "respct" part at index 4, where only the longer loses a letter, and
 * both leave "ct". Two swapped letters do not pass.
 */
function isOneLetterOff(word: string, query: string): boolean {
  if (Math.abs(word.length - query.length) > 1) return false
  let start = 0
  while (start < word.length && word[start] === query[start]) start += 1
  const [longer, shorter] = word.length >= query.length ? [word, query] : [query, word]
  const rest = shorter.slice(longer.length === shorter.length ? start + 1 : start)
  return longer.slice(start + 1) === rest
}

interface Scored<T> {
  readonly item: T
  readonly score: number
}

function score<T>(items: readonly T[], scoreOf: (item: T) => number | undefined): readonly Scored<T>[] {
  return items.flatMap((item) => {
    const found = scoreOf(item)
    // Tested against undefined because 0 is the best score, not a miss.
    return found === undefined ? [] : [{ item, score: found }]
  })
}

/** The single meanings of a text like "v. 尊敬；尊重", without the names of word classes. */
function senses(meaning: string | null): readonly string[] {
  // "v. 尊敬；尊重" becomes 尊敬 and 尊重, so the query 尊重 equals a whole sense and scores 0 instead of 2.
  return (meaning ?? '').split(/[；\n]|[a-z]+\. /).filter((sense) => sense !== '')
}

const spellingsOfRoot = (root: LibraryRoot) => [root.spelling, rootIdentifier(root.spelling, root.root_type)]

function findWords(query: string): {
  readonly intent: SearchIntent | null
  readonly words: readonly Scored<LibraryWord>[]
} {
  const plain = score(libraryWords, (word) =>
    closeness([word.spelling, ...senses(word.definition_cn)], query),
  )
  const inflected = score(libraryWords, (word) => {
    const found = closeness(word.inflected_forms, query)
    // An inflected form scores 1 at best, which keeps it behind a word whose own spelling or
    // meaning equals the query.
    return found === undefined ? undefined : Math.max(1, found)
  })
  // A Map keeps the last value for a key, so a word found both ways takes its plain score, even
  // where the inflected one was better.
  const words = [...new Map([...inflected, ...plain].map((found) => [found.item.id, found])).values()]
  if (words.length > 0) return { intent: plain.length > 0 ? 'spelling' : 'inflection', words }
  const close = score(libraryWords, (word) =>
    isOneLetterOff(word.spelling.toLowerCase(), query) ? 0 : undefined,
  )
  return { intent: close.length > 0 ? 'typo' : null, words: close }
}

function rangesOf(text: string, query: string): readonly { start: number; end: number }[] {
  // Marks the first occurrence only; the end is exclusive.
  const start = text.toLowerCase().indexOf(query)
  return start === -1 ? [] : [{ start, end: start + query.length }]
}

const LINK = /\[\[([^\]|\n]+)(?:\|([^\]|\n]+))?\]\]/g
const PICTURE = /!\[[^\]]*\]\([^)]*\)/g
const SNIPPET_BEFORE = 12
const SNIPPET_LENGTH = 40

function highlightsOf(title: string, memory: string | null, query: string): readonly Highlight[] {
  const inTitle = rangesOf(title, query)
  const spelling: Highlight = {
    field_label: '拼写',
    matched_text_ranges: inTitle.length > 0 ? inTitle : null,
    snippet_text: title,
  }
  // Pictures go first, then a link gives way to its label, or to its target if it has none:
  // "[[a|b]]" becomes "b". Matches are thus looked for in the readable text, not in the markup.
  const text = (memory ?? '')
    .replace(PICTURE, '')
    .replace(LINK, (_, target, shown) => shown ?? target)
    .replaceAll('\n', ' ')
  const found = text.toLowerCase().indexOf(query)
  if (found === -1) return [spelling]
  // A match at 30 gives a snippet of characters 18 to 57, one at 5 starts at 0. The ranges are
  // then measured within the snippet, not the full text.
  const start = Math.max(0, found - SNIPPET_BEFORE)
  const snippet_text = text.slice(start, start + SNIPPET_LENGTH)
  const memoryHit: Highlight = {
    field_label: '巧记',
    matched_text_ranges: rangesOf(snippet_text, query),
    snippet_text,
  }
  return [spelling, memoryHit]
}

interface Asked {
  readonly q: string
  readonly type: 'word' | 'root_family'
  readonly cursor?: string | undefined
  readonly limit: number
}

const nothing = { items: [], cursor: null, hasMore: false }

function pageOf<T extends { readonly id: string; readonly spelling: string }, Hit>(
  found: readonly Scored<T>[],
  asked: Asked,
  describe: (item: T) => Hit,
) {
  // The id comes last in the sort key to separate items with the same score and spelling, so that
  // pages have a fixed order to continue.
  const { items, cursor, hasMore } = sortedPage(found, asked, ({ item, score }) => [
    score,
    item.spelling.toLowerCase(),
    item.id,
  ])
  return { items: items.map(({ item }) => describe(item)), cursor, hasMore }
}

/** Words by spelling, meaning or form, word parts by spelling or meaning, the best fits first. */
export function search(learner: Learner, asked: Asked): Served<typeof SearchResults> {
  const query = asked.q.trim().toLowerCase()
  if (query === '') return { intent: 'spelling', sections: { words: nothing, root_families: nothing } }
  // Roots and words are both searched whatever type was asked for, because the intent depends on
  // both.
  const roots = score(libraryRoots, (root) =>
    closeness([...spellingsOfRoot(root), ...senses(root.meaning)], query),
  )
  const found = findWords(query)
  const words = pageOf(found.words, asked, (word) => ({
    id: word.id,
    title: word.spelling,
    subtitle: word.pronunciations.us || null,
    match_text: shownMeaning(word.definition_cn, learner.settings) ?? '',
    definition_text: shownMeaning(word.definition_cn, learner.settings) ?? '',
    highlight: highlightsOf(word.spelling, word.memory_markup, query),
  }))
  const root_families = pageOf(roots, asked, (root) => ({
    id: root.id,
    title: root.spelling,
    subtitle: root.meaning || null,
    match_text: root.meaning,
    type: root.root_type,
    highlight: highlightsOf(root.spelling, root.memory_method, query),
  }))
  return {
    intent: intentOf(query, found.intent, roots.length > 0),
    sections: {
      words: asked.type === 'word' ? words : nothing,
      root_families: asked.type === 'root_family' ? root_families : nothing,
    },
  }
}

/**
 * The script and the hyphens of the query decide before any results do. After that a matching root
 * makes it "spelling", even if words were found only as inflections or typos.
 */
function intentOf(query: string, found: SearchIntent | null, findsRoots: boolean): SearchIntent {
  if (/\p{Script=Han}/u.test(query)) return 'meaning'
  if (query.startsWith('-') || query.endsWith('-')) return 'morpheme'
  return findsRoots ? 'spelling' : (found ?? 'spelling')
}
