import type { QueryClient } from '@tanstack/react-query'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { wordDetailQuery } from '@/ui/word/content/word-queries'

/** A word on the card: at least its line, and whatever else has been fetched. */
export type CardWord = Pick<WordDetailRecord, 'id' | 'spelling' | 'pronunciation'> & Partial<WordDetailRecord>

interface ListedWord extends Pick<WordDetailRecord, 'id' | 'spelling' | 'pronunciation'> {
  readonly round?: string | undefined
  readonly review_round?: string | undefined
  readonly review_example?: WordDetailRecord['review_example']
}

/** What is already known of the word, best of all as its session card completed it. */
export function readCachedWord(client: QueryClient, wordId: string, bookId: string): WordDetailRecord | null {
  const completed = client.getQueryData<WordDetailRecord>(queryKeys.learningSessionWord(wordId))
  const { queryKey } = wordDetailQuery(wordId, bookId, null, currentWordAccent())
  return completed ?? client.getQueryData(queryKey) ?? null
}

export function resolveSessionWord(
  index: number,
  words: readonly ListedWord[],
  client: QueryClient,
  bookId: string,
): CardWord | null {
  const listed = words[index]
  if (!listed) return null
  const { id, spelling, pronunciation, review_example } = listed
  const review_round = listed.round ?? listed.review_round
  // Round and example belong to the place, not to the word, which may have been completed in an earlier round.
  const { review_example: _, ...known }: CardWord = readCachedWord(client, id, bookId) ?? {
    id,
    spelling,
    pronunciation,
  }
  // A list without examples says nothing of them.
  return { ...known, review_round, ...(review_example && { review_example }) }
}

/** The word at the index with what the server has just said of it; that alone when it speaks of another place. */
export function mergeCurrentWord(
  index: number,
  words: readonly ListedWord[],
  client: QueryClient,
  bookId: string,
  override?: CardWord | null,
): CardWord | null {
  const word = resolveSessionWord(index, words, client, bookId)
  if (!word || !override) return override ?? word
  const isSamePlace = word.id === override.id && word.review_round === override.review_round
  return isSamePlace ? { ...word, ...override } : override
}
