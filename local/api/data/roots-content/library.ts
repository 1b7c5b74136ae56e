/*
 * Builds the full records of word parts from the written entries, once, when the module loads.
 * Words are first indexed by root and by spelling; toLibraryRoot then joins each entry with its
 * family of words and lays out its sections. Both indexes have to be filled before libraryRoots is
 * computed, so the order of these top-level statements matters. Ids are derived from names, which
 * keeps them equal from run to run but changes them when a part or heading is renamed.
 */
import { namedId } from '../ids'
import { type LibraryWord, libraryWords, pronunciationsOf } from '../words/library'
import { type MarkupLink, markupLinks, type RootType, rootId, rootIdentifier, wordId } from '../words/links'
import { writtenRoots } from './entries'
import type { RootEntry } from './types'

interface Pronunciations {
  readonly us: string
  readonly uk: string
}

export interface LibraryItem {
  readonly id: string
  readonly display_text: null
  readonly raw_markup: string
  readonly order_index: number
  readonly markup_links: readonly MarkupLink[]
  readonly pronunciations: Pronunciations | null
  /** The word whose sound the item plays; only the words that bases are made of have one. */
  readonly sound_word_id: string | null
}

export interface LibrarySection {
  readonly id: string
  readonly heading: string
  readonly normalized_heading: string
  readonly heading_level: number
  /**
   * May exceed the number of items given: a section can announce 3 and carry none.
   */
  readonly item_count: number
  readonly items: readonly LibraryItem[]
}

export interface LibraryRoot {
  readonly id: string
  readonly spelling: string
  readonly root_type: RootType
  readonly meaning: string
  readonly memory_method: string | null
  readonly markup_links: readonly MarkupLink[]
  /** The words of the library that belong to the family. */
  readonly word_ids: readonly string[]
  readonly sections: readonly LibrarySection[]
  readonly meta_word?: {
    readonly word_id: string
    readonly memory_markup: string
    readonly markup_links: readonly MarkupLink[]
    readonly definitions: string
    readonly pronunciations: Pronunciations
  }
}

/**
 * Only the markup is required; sectionOf fills in what a draft leaves out.
 */
type Draft = Pick<LibraryItem, 'raw_markup'> & Partial<LibraryItem>

const inOneLine = (text: string) => text.replaceAll('\n', ' ')

/**
 * The draft is spread last, so its own sound and word id replace the null defaults. Item ids
 * contain the index: putting an item in the middle shifts the ids of those after it. Two sections
 * of one part with the same heading would share their ids.
 */
function sectionOf(rootName: string, heading: string, drafts: readonly Draft[], count = drafts.length) {
  return {
    id: namedId(`section:${rootName}/${heading}`),
    heading,
    normalized_heading: heading,
    heading_level: 2,
    item_count: count,
    items: drafts.map((draft, index) => ({
      id: namedId(`item:${rootName}/${heading}/${index}`),
      display_text: null,
      order_index: index,
      markup_links: markupLinks(draft.raw_markup),
      pronunciations: null,
      sound_word_id: null,
      ...draft,
    })),
  }
}

function exampleOfWord(word: LibraryWord): Draft {
  // Line breaks in the definition become spaces, because the first line is the head and the
  // analysis starts on the second.
  const head = `[[${word.spelling}|${word.spelling}]] ${inOneLine(word.definition_cn ?? '')}`
  return { raw_markup: `${head}\n${word.etymology_markup}`, pronunciations: word.pronunciations }
}

/** A word of a base with its first three lines as a head: the word, its sound, its meaning. */
function metaWordOf(word: LibraryWord, memory = ''): Draft {
  // Each of the three has to stay on one line, since views cut the head off by its lines.
  const head = `[[${word.spelling}]]\n音标：${word.pronunciations.us}\n释义：${inOneLine(word.definition_cn ?? '')}`
  return {
    raw_markup: `${head}\n巧记：\n${memory}`,
    pronunciations: word.pronunciations,
    sound_word_id: word.id,
  }
}

const wordsByRoot = new Map<string, LibraryWord[]>()
for (const word of libraryWords) {
  // A word with several roots joins the family of each, in the order of the library.
  for (const id of word.root_ids) wordsByRoot.set(id, [...(wordsByRoot.get(id) ?? []), word])
}
const wordsBySpelling = new Map(libraryWords.map((word) => [word.spelling, word]))

function toLibraryRoot(type: RootType, entry: RootEntry): LibraryRoot {
  const name = rootIdentifier(entry.spelling, type)
  const family = wordsByRoot.get(rootId(name)) ?? []
  // Only a base is looked up as a word; for the other types metaWord stays undefined, and so does
  // all that hangs on it.
  const metaWord = type === 'base' ? wordsBySpelling.get(entry.spelling) : undefined
  const metaItem = metaWord && metaWordOf(metaWord, entry.memory)
  // Returning an empty list drops a spelling that the library does not have.
  const moreMetaItems = (entry.moreMetaWords ?? []).flatMap(([spelling, memory]) => {
    const word = wordsBySpelling.get(spelling)
    return word ? [metaWordOf(word, memory)] : []
  })
  // With memoryWithHead and a word found, this is the whole item, head included, as for courage;
  // otherwise it is the bare text, as for agree.
  const metaMemory = (entry.memoryWithHead && metaItem?.raw_markup) || (entry.memory ?? '')
  // Words of the library come first, then the written examples, whose words need not be in it.
  const examples = [
    ...family.map(exampleOfWord),
    ...(entry.examples ?? []).map(([spelling, meaning, analysis]) => ({
      raw_markup: `${spelling} ${meaning}\n${analysis}`,
      pronunciations: pronunciationsOf(spelling),
    })),
  ]
  // The order here is the order on the page. The memory text appears once: inside 元词汇 when the
  // word was found, else under 巧记.
  const sections = [
    ...(metaItem ? [sectionOf(name, '元词汇', [metaItem, ...moreMetaItems])] : []),
    ...(entry.memory && !metaWord ? [sectionOf(name, '巧记', [{ raw_markup: entry.memory }])] : []),
    // A part without a meaning is still to be written; its page stays empty.
    ...(entry.meaning && examples.length > 0 ? [sectionOf(name, '词汇举例', examples)] : []),
    ...(entry.sections ?? []).map(({ heading, items, itemCount }) =>
      sectionOf(
        name,
        heading,
        items.map((text) => ({ raw_markup: text })),
        itemCount,
      ),
    ),
    ...(entry.source ? [sectionOf(name, '来源', [{ raw_markup: entry.source }])] : []),
  ]
  // For a base with its word, memory_method is null and the text is found in
  // meta_word.memory_markup, so readers have to try both. Without a word, spreading undefined adds
  // nothing and the key meta_word is absent.
  return {
    id: rootId(name),
    spelling: entry.spelling,
    root_type: type,
    meaning: entry.meaning,
    memory_method: metaWord ? null : (entry.memory ?? null),
    markup_links: markupLinks(entry.memory),
    word_ids: family.map((word) => word.id),
    sections,
    ...(metaWord && {
      meta_word: {
        word_id: wordId(entry.spelling),
        memory_markup: metaMemory,
        markup_links: markupLinks(metaMemory),
        definitions: metaWord.definition_cn ?? '',
        pronunciations: metaWord.pronunciations,
      },
    }),
  }
}

/** Every word part, type by type, in the order in which lists show them. */
export const libraryRoots: readonly LibraryRoot[] = (['root', 'prefix', 'suffix', 'base'] as const).flatMap(
  (type) => writtenRoots[type].map((entry) => toLibraryRoot(type, entry)),
)

export const rootsById: ReadonlyMap<string, LibraryRoot> = new Map(
  libraryRoots.map((root) => [root.id, root]),
)
