/*
 * Puts every entry into the document at once, as a plain list or as a grid whose count is made up
 * with fillers. Because no entry is left out, a request to scroll needs no computed offsets: the
 * entry is found by its index and brought into view.
 */
import { memo, useRef } from 'react'
import { scrollElementIntoView } from '@/ui/kit/surfaces/scroll-to-item'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { CollectionEntries } from './collection-entries'
import { fillerCount } from './collection-form'
import { type ScrollRequests, useScrollToEntry } from './use-scroll-to-entry'
import { WordWallFillers } from './WordWallFillers'
import { wordWallClass, wordWallRowClass } from './word-wall'

/**
 * The scroll requests are passed on whole to the hook, so that they can change without this
 * component naming them.
 */
interface PlainWordEntriesProps extends ScrollRequests {
  readonly entries: CollectionEntries
  /** Null for a list. */
  readonly columnCount: number | null
  readonly 'aria-label'?: string | undefined
}

/** All entries, in the order of the document. */
export const PlainWordEntries = memo(function PlainWordEntries({
  entries,
  columnCount,
  'aria-label': label,
  ...scrollRequests
}: PlainWordEntriesProps) {
  const listRef = useRef<HTMLUListElement>(null)
  useScrollToEntry(scrollRequests, entries.count, (index, mode) => {
    // Relies on each entry carrying its index in this attribute. An index without an element
    // scrolls nothing.
    const entry = listRef.current?.querySelector(`[data-word-collection-item-index="${index}"]`)
    if (entry) scrollElementIntoView(entry, mode)
  })
  return (
    <ul
      ref={listRef}
      aria-label={label}
      className={columnCount === null ? undefined : mergeClassNames(wordWallClass, wordWallRowClass)}
    >
      {Array.from({ length: entries.count }, (_, index) => entries.draw(index))}
      {columnCount !== null && <WordWallFillers count={fillerCount(entries.count, columnCount)} />}
    </ul>
  )
})
