import type { Ref } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { wordWallClass, wordWallRowClass } from './word-wall'

interface CollectionProbesProps {
  readonly gridRef: Ref<HTMLDivElement>
  readonly listRef: Ref<HTMLDivElement>
}

/** Unseen samples of a row of tiles and a row of a list, which take no room. */
export function CollectionProbes({ gridRef, listRef }: CollectionProbesProps) {
  return (
    <div
      aria-hidden="true"
      className="pointer-events-none invisible absolute inset-x-0 top-0 h-0 overflow-hidden"
    >
      <div ref={gridRef} className={mergeClassNames(wordWallClass, wordWallRowClass, 'h-36')} />
      <div ref={listRef} className="h-12" />
    </div>
  )
}
