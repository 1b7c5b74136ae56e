// NOT BUILT
import type { QueryClient } from '@tanstack/react-query'
import type { PlaybackOwner } from '@/ui/word/playback/playback-owner'

export interface WordToPlay {
  readonly queryClient: QueryClient
  readonly bookId: string | null | undefined
  readonly wordId: string
  readonly spelling: string
  readonly owner: PlaybackOwner
}

/** Plays a word that has no button on the screen, in the system's voice when there is no other. */
export function playCurrentWordNow(_word: WordToPlay): void {}
