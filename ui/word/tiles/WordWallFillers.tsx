import { wordWallCellClass } from './word-wall'

/** Empty cells that complete the last row. */
export function WordWallFillers({ count }: { readonly count: number }) {
  return Array.from({ length: count }, (_, filler) => (
    <li
      // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing but their place
      key={filler}
      aria-hidden="true"
      data-word-collection-grid-filler=""
      className={wordWallCellClass}
    />
  ))
}
