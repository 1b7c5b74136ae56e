/*
 * Shows the examples table twice: by itself, and in a panel whose height it fills and whose header
 * takes its toolbar. Both read from one QueryClient that holds the marks beforehand. A click on a
 * word in the panel puts its id into the heading and makes it the active word.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { markIdsKey } from '@/ui/word/marks/mark-reads'
import { exampleTableRows } from './example-rows'
import { examplePages } from './examples.fixture'
import type { RootWordClick } from './root-family'
import { WordExamplesTable } from './WordExamplesTable'

export const title = '词汇举例'

/**
 * The query keys of the marks are built from these ids, so they have to be the ones that the table
 * asks for, or it wouldn't find the marks set below.
 */
const exampleIds = exampleTableRows(examplePages).flatMap(({ example }) => example.wordId ?? [])

function knownMarks() {
  // Data that never goes stale isn't fetched again when the tables mount.
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } })
  const key = markIdsKey(exampleIds)
  const time = '2026-01-01T00:00:00Z'
  // Marks the second to the fourth word, and the next call the fourth to the sixth. With six words
  // the fourth has both marks and the first has neither.
  client.setQueryData(queryKeys.wordAnalysisSeen(key), {
    items: exampleIds.slice(1, 4).map((word_id) => ({ word_id, root_id: 'spect', seen_at: time })),
  })
  client.setQueryData(queryKeys.mnemonicMarks(key), {
    items: exampleIds.slice(3, 6).map((word_id) => ({ word_id, marked_at: time })),
  })
  return client
}

function Panel() {
  // State and not a ref: it is null on the first render, and setting the element renders again,
  // which hands it to the table.
  const [toolbarHost, setToolbarHost] = useState<HTMLElement | null>(null)
  const [chosen, setChosen] = useState('')
  return (
    <section className="workspace-panel flex h-120 flex-col gap-2 p-inset-panel">
      <header className="flex items-center justify-between">
        <h3 className="text-section">词汇举例 {chosen}</h3>
        <div ref={setToolbarHost} className="flex gap-1" />
      </header>
      <WordExamplesTable
        pages={examplePages}
        rootId="spect"
        currentBookId={null}
        height="full"
        className="flex-1"
        toolbarHost={toolbarHost}
        activeWordId={chosen}
        onWordClick={useCallback(({ id }: RootWordClick) => setChosen(id), [])}
      />
    </section>
  )
}

export default function WordExamplesShowcase() {
  const [client] = useState(knownMarks)
  return (
    <QueryClientProvider client={client}>
      <div className="flex flex-col gap-section p-inset-page">
        <WordExamplesTable pages={examplePages} rootId="spect" currentBookId={null} />
        <Panel />
      </div>
    </QueryClientProvider>
  )
}
