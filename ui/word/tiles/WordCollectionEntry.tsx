/*
 * Wraps one rendered word in an `li` that carries its place in the whole collection.
 */
import { type ReactNode, useMemo } from 'react'

export interface WordItemState {
  readonly active: boolean
  readonly highlighted: boolean
  readonly selected: boolean
}

export type RenderWordItem<Item> = (item: Item, index: number, state: WordItemState) => ReactNode

interface WordCollectionEntryProps<Item> {
  readonly itemKey: string
  readonly item: Item
  readonly index: number
  /**
   * Counts the whole collection, because only some entries may be in the page: the first of 500 is
   * announced as 1 of 500.
   */
  readonly entryCount: number
  readonly state: Partial<WordItemState> | undefined
  readonly render: RenderWordItem<Item>
  readonly className: string | undefined
}

/** One word of a collection, drawn again only when something about it is new. */
export function WordCollectionEntry<Item>({
  itemKey,
  item,
  index,
  entryCount,
  state: { active = false, highlighted = false, selected = false } = {},
  render,
  className,
}: WordCollectionEntryProps<Item>) {
  // Compares the flags one by one, so a new state object with equal flags draws nothing again.
  // Whatever else `render` reads must give it a new identity when it changes, or the word stays as
  // it was.
  const content = useMemo(
    () => render(item, index, { active, highlighted, selected }),
    [render, item, index, active, highlighted, selected],
  )
  return (
    <li
      aria-posinset={index + 1}
      aria-setsize={entryCount}
      data-word-collection-item-index={index}
      data-word-collection-item-key={itemKey}
      className={className}
    >
      {content}
    </li>
  )
}
