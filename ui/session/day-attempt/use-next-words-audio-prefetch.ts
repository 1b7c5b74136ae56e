/*
 * Asks the content supply for the audio of the words that follow the current one, in the present
 * accent. Without a book or a settled word it asks for nothing.
 */
import { useId } from 'react'
import { useThrottledValue } from '@/ui/word/audio/use-throttled-value'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'

const SOUNDS_AHEAD = 5

interface WordsAhead {
  readonly bookId: string | null | undefined
  readonly words: readonly { readonly id: string }[]
  readonly currentIndex: number
  readonly enabled?: boolean
}

/** Has the sounds of the next words ready, unless the learner is leafing through them. */
export function useNextWordsAudioPrefetch({ bookId, words, currentIndex, enabled = true }: WordsAhead): void {
  const accent = useWordAccent()
  const [settledWordId] = useThrottledValue(words[currentIndex]?.id)
  // At index 3 this takes indexes 4 to 8; near the end `slice` simply gives fewer.
  const next =
    settledWordId === undefined ? [] : words.slice(currentIndex + 1, currentIndex + 1 + SOUNDS_AHEAD)
  // `useId` keeps the scopes of two components using this hook apart.
  useContentSupplyDemands({
    scope: `word-audio-prefetch:${useId()}`,
    demands: bookId ? next.map(({ id }) => ({ need: 'audio', wordId: id, bookId, accent })) : [],
    enabled,
  })
}
