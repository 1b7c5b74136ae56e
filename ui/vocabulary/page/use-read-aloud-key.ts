import { type RefObject, useRef } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'

/** Lets a key play the word that is shown. What is returned goes to the button that plays it. */
export function useReadAloudKey(containerRef: RefObject<Element | null>, showsWord: boolean) {
  const audioRef = useRef<AudioButtonHandle>(null)
  const { owner } = usePlaybackOwner()
  const read = () => void audioRef.current?.play(issuePlaybackIntent(owner, 'manual'))
  useWordCapabilities(containerRef, { read: showsWord ? read : undefined })
  return audioRef
}
