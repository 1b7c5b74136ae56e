import { useLayoutEffect, useMemo, useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useBrowseMoveKeys } from '@/ui/kit/lists/use-browse-move-keys'
import { selectionActiveProps } from '@/ui/kit/selection/selection-classes'
import { longListKeys } from '@/ui/kit/surfaces/long-list-keys'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import type { CollectionEntries } from '@/ui/word/tiles/collection-entries'
import { VirtualWordEntries } from '@/ui/word/tiles/VirtualWordEntries'
import { RecapWordRow } from './RecapWordRow'
import type { RecapRows } from './recap-rows'

const ROW_ESTIMATE_PX = 52

interface RecapWordListProps {
  readonly words: readonly RecapWord[]
  readonly rows: RecapRows
  readonly selectedWordId: string | undefined
  readonly tickedIds: ReadonlySet<string>
}

/** The words in sight, among them the selected one whenever it or the order of the list is new. */
export function RecapWordList({ words, rows, selectedWordId, tickedIds }: RecapWordListProps) {
  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  const [followItemIndex, follow] = useState<number | null>(null)
  const selectedIndex = words.findIndex(({ word_id }) => word_id === selectedWordId)
  // Words that only say something new of themselves leave the learner where the list was scrolled to.
  const order = useMemo(() => words.map(({ word_id }) => word_id).join(), [words])
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another order the same place is another one
  useLayoutEffect(() => {
    if (viewport && selectedIndex >= 0) follow(selectedIndex)
  }, [viewport, order, selectedIndex])

  useBrowseMoveKeys({
    viewport,
    enabled: !rows.isDisabled,
    currentIndex: selectedIndex,
    totalWords: words.length,
    onSelectIndex(index) {
      const word = words[index]
      if (word) rows.onChoose(word)
    },
  })

  // The footer that comes with the first tick would cover a row at the lower edge.
  useLayoutEffect(() => {
    const row = rows.isSelecting && viewport?.querySelector('li:focus-within')
    if (row) row.scrollIntoView({ block: 'nearest' })
  }, [rows.isSelecting, viewport])

  const entries = useMemo((): CollectionEntries => {
    const keyOf = (index: number) => words[index]?.word_id ?? String(index)
    return {
      count: words.length,
      keyOf,
      draw(index) {
        const word = words[index]
        return (
          word && (
            <RecapWordRow
              key={keyOf(index)}
              {...{ rows, word, index }}
              wordCount={words.length}
              isActive={word.word_id === selectedWordId}
              isTicked={tickedIds.has(word.word_id)}
            />
          )
        )
      },
    }
  }, [words, rows, selectedWordId, tickedIds])

  return (
    <ScrollView
      {...selectionActiveProps(rows.isSelecting)}
      ref={setViewport}
      role="group"
      aria-label="单词列表"
      tabIndex={-1}
      height="full"
      gutter="overlay"
      onKeyDown={longListKeys}
    >
      <VirtualWordEntries
        aria-label="单词列表"
        entries={entries}
        columnCount={null}
        rowEstimate={ROW_ESTIMATE_PX}
        scrollMargin={0}
        viewport={viewport}
        followItemIndex={followItemIndex}
        onFollowItemSettled={() => follow(null)}
      />
    </ScrollView>
  )
}
