/*
 * Gives the word card one stable function that reads its word aloud. It prefers the mounted audio
 * button and falls back to direct playback, under the same playback owner in both cases.
 */
import { useQueryClient } from '@tanstack/react-query'
import { type RefObject, useCallback } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { playCurrentWordNow } from '@/ui/word/audio/play-current-word'
import type { CurrentWordAudio } from '@/ui/word/audio/use-current-word-audio'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'

interface WordToRead {
  readonly wordId: string
  readonly spelling: string
  readonly bookId: string
  readonly audio: CurrentWordAudio
  readonly controllerRef: RefObject<AudioButtonHandle | null>
}

/** Reads the word on the card aloud: through its button, or without one in whatever voice there is. */
export function useReadAloud({ wordId, spelling, bookId, audio, controllerRef }: WordToRead): () => void {
  const { owner } = usePlaybackOwner()
  const queryClient = useQueryClient()
  // Taken out of audio so that the callback depends on refetch alone and not on the identity of
  // the whole object.
  const { refetch } = audio
  return useCallback(() => {
    // Read at the time of the call, so a button that mounted after the last render is still found.
    const button = controllerRef.current
    if (!button) {
      playCurrentWordNow({ queryClient, bookId, wordId, spelling, owner })
      return
    }
    void button.play(issuePlaybackIntent(owner, 'manual')).then(({ status }) => {
      // The audio is asked for again for a later attempt; this call does not play a second time.
      if (status === 'unavailable') void refetch()
    })
  }, [queryClient, wordId, spelling, bookId, owner, controllerRef, refetch])
}
