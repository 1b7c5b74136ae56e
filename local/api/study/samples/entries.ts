/*
 * Turns short drafts into full notebook entries: the draft functions name a word or a word part,
 * and sampleEntries adds ids, times and defaults.
 */
import type { NotebookEntry } from '../../data/account'
import type { Book } from '../../data/catalogue'
import { MINUTE } from '../../data/clock'
import { namedId } from '../../data/ids'
import { type LibraryRoot, libraryRoots } from '../../data/roots-content/library'
import type { RootType } from '../../data/words/links'

/**
 * Word parts only; words have the type id 1, which wordDraft sets itself.
 */
const TYPE_IDS = { prefix: 2, suffix: 3, root: 4, base: 5 } as const

/**
 * Only the target has to be given. Any other field that is given wins over the default, because
 * the draft is spread last.
 */
type Draft = Pick<NotebookEntry, 'target_type_id' | 'content_id'> & Partial<NotebookEntry>

/** Entries in the order of the list: the first was added last. */
export function sampleEntries(name: string, drafts: readonly Draft[], latest: number): NotebookEntry[] {
  return drafts.map((draft, index) => {
    // Entries lie 37 minutes apart, so the third is 74 minutes older than the first. Ids come from
    // list name and content, so content should appear once in a list.
    const at = latest - index * 37 * MINUTE
    return {
      id: namedId(`entry:${name}/${draft.content_id}`),
      is_mastered: false,
      is_removed: false,
      source_book_id: null,
      source_day_number: null,
      created_at: at,
      updated_at: at,
      ...draft,
    }
  })
}

export function wordDraft(book: Book, content_id: string, isMastered = false): Draft {
  return {
    target_type_id: 1,
    content_id,
    is_mastered: isMastered,
    source_book_id: book.id,
    source_day_number: book.origin.get(content_id)?.day_number ?? null,
    source_side: 'study',
  }
}

export function rootDraft({ id, root_type }: LibraryRoot): Draft {
  return { target_type_id: TYPE_IDS[root_type], content_id: id }
}

export function rootsOfType(type: RootType, count: number): readonly LibraryRoot[] {
  return libraryRoots.filter((root) => root.root_type === type).slice(0, count)
}
