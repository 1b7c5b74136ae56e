/*
 * Turns the loaded roots into entries for either the plain or the virtual list. Both take the same
 * `entries` object, with a count, a key for each index and a function that draws one, so the look
 * of a row is settled in one place. The values build on each other: facts by root id, then the
 * info columns, the row renderer and at last the entries.
 */
import { useCallback, useMemo } from 'react'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import type { CollectionEntries } from '@/ui/word/tiles/collection-entries'
import { PlainWordEntries } from '@/ui/word/tiles/PlainWordEntries'
import type { ScrollRequests } from '@/ui/word/tiles/use-scroll-to-entry'
import { VirtualWordEntries } from '@/ui/word/tiles/VirtualWordEntries'
import { type RenderWordItem, WordCollectionEntry } from '@/ui/word/tiles/WordCollectionEntry'
import { RootRow } from './RootRow'

/**
 * Goes to the virtual list alone, which has to reckon with a height for rows that it hasn't drawn.
 */
const ROW_ESTIMATE_PX = 52

interface RootRowsProps extends ScrollRequests {
  readonly roots: readonly RootListItem[]
  readonly selectedId: string | undefined
  readonly columns: ColumnPreferences
  readonly isConcealed: boolean
  readonly isVirtual: boolean
  readonly viewport: HTMLElement | null
  readonly onChoose: (root: RootListItem) => void
}

export function RootRows({
  roots,
  selectedId,
  columns,
  isConcealed,
  isVirtual,
  viewport,
  onChoose,
  ...scrollRequests
}: RootRowsProps) {
  // The ids are the keys of the map, so a root that came twice would be listed once, at its first
  // place.
  const { ids, factsOf } = useMemo(() => {
    const facts = new Map(roots.map(({ id, word_count: wordCount }) => [id, { wordCount }]))
    return { ids: [...facts.keys()], factsOf: (id: string) => facts.get(id) }
  }, [roots])
  const info = useInfoColumns({ visible: columns.visible, ids, factsOf, layout: 'narrow' })
  // Learns from the entry's state whether the row is active. The selected id stays out of the
  // dependencies, so choosing another root doesn't by itself make a new renderer.
  const renderRow = useCallback<RenderWordItem<RootListItem>>(
    (root, _index, { active }) => (
      <RootRow
        root={root}
        isSelected={active}
        showMeaning={info.showDefinition}
        conceal={isConcealed}
        slots={info.narrowSlots(root.id)}
        onChoose={onChoose}
      />
    ),
    [info, isConcealed, onChoose],
  )
  const entries = useMemo((): CollectionEntries => {
    // Past the end the index itself becomes the key: with 40 roots, keyOf(40) is '40', and `draw`
    // gives undefined there.
    const keyOf = (index: number) => roots[index]?.id ?? String(index)
    return {
      count: roots.length,
      keyOf,
      draw(index) {
        const root = roots[index]
        return (
          root && (
            <WordCollectionEntry
              key={keyOf(index)}
              itemKey={keyOf(index)}
              item={root}
              index={index}
              entryCount={roots.length}
              state={{ active: root.id === selectedId }}
              render={renderRow}
              className={undefined}
            />
          )
        )
      },
    }
  }, [roots, selectedId, renderRow])

  const list = { ...scrollRequests, entries, columnCount: null, 'aria-label': '词根条目' }
  // The two lists are different components, so the rows are mounted anew when a list changes from
  // one to the other, as a short one does once its last page is in.
  if (!isVirtual) return <PlainWordEntries {...list} />
  return <VirtualWordEntries {...list} rowEstimate={ROW_ESTIMATE_PX} scrollMargin={0} viewport={viewport} />
}
