import { type QueryCache, QueryClient } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SampleWordPage } from './SampleWordPage.fixture'

interface DrawnWordLists {
  /** The words that were opened. */
  readonly opened: readonly string[]
  /** What has been asked of the server. */
  readonly queries: QueryCache
}

export function drawWordLists(children: ReactNode): DrawnWordLists {
  const opened: string[] = []
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <SampleWordPage client={client} onOpen={(wordId) => opened.push(wordId)}>
      {children}
    </SampleWordPage>,
  )
  return { opened, queries: client.getQueryCache() }
}
