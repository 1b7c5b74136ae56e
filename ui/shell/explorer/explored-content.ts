/*
 * Reads what a link points to through the query client, as the plain record of a root or the
 * assembled detail of a word.
 */
import type { QueryClient } from '@tanstack/react-query'
import { getCachedActiveBook } from '@/ui/core/books/books-query'
import { assembleWordDetail } from '@/ui/word/content/assemble-word-detail'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import { rootMarkupDetailQuery, sentenceZoneQuery, wordDetailQuery } from '@/ui/word/content/word-queries'
import type { ExploredContent, ExploredTarget } from '@/ui/word/links/content-explorer'

/** What a link leads to. A word comes without its sentences; those of the book in study are on their way by then. */
export async function fetchExploredContent(
  client: QueryClient,
  { targetType, targetId, source }: ExploredTarget,
): Promise<ExploredContent> {
  const accent = currentWordAccent()
  if (targetType !== 'word') {
    const root = await client.fetchQuery(rootMarkupDetailQuery(targetType, targetId, accent))
    // A null memory_method turns into undefined, so the popover's data holds no null there.
    return { kind: 'root', data: { ...root, memory_method: root.memory_method ?? undefined } }
  }
  const book = getCachedActiveBook(client)
  // Started before the word is awaited and not awaited itself. prefetchQuery swallows its own
  // failure, so sentences that can't be read don't fail the word.
  if (book) void client.prefetchQuery(sentenceZoneQuery(targetId, book.id, 'free', source))
  const basic = await client.fetchQuery(wordDetailQuery(targetId, null, source, accent))
  return { kind: 'word', data: assembleWordDetail({ basic, contentSource: source }) }
}
