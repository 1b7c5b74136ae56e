import { useEffect, useRef } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { useWordAutoPlayDecision } from '@/ui/word/detail/use-word-auto-play-decision'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { usePresentationForeground } from '@/ui/word/playback/use-presentation-foreground'

export const POPOVER_SCENE = 'markup-popover'

interface PopoverSoundInputs {
  /** Null while the popover is closed. */
  readonly contentKey: string | null
  readonly hasArrived: boolean
  readonly audioUrl: string | null | undefined
}

/** How the word of a popover is heard: by itself only where it has just opened and the learner is looking. */
export function usePopoverSound({ contentKey, hasArrived, audioUrl }: PopoverSoundInputs) {
  const speaker = useRef<AudioButtonHandle>(null)
  const { owner } = usePlaybackOwner()
  const { shouldAutoPlay } = useWordAutoPlayDecision(POPOVER_SCENE)
  const { foreground, openedFresh } = usePresentationForeground()
  const autoPlayIntent = useAutoplaySlot({
    owner,
    key: contentKey,
    enabled: shouldAutoPlay,
    // Sentences that wait for the word would wait for ever.
    settled: hasArrived && !audioUrl,
  })

  const autoPlay = shouldAutoPlay && openedFresh
  const lacksSound = contentKey !== null && autoPlay && foreground && audioUrl === null
  useEffect(() => {
    if (lacksSound) showSceneNoticeOnce(POPOVER_SCENE, 'missing-url')
  }, [lacksSound])

  return {
    speaker,
    foreground,
    autoPlay,
    autoPlayIntent,
    read: () => void speaker.current?.play(issuePlaybackIntent(owner, 'manual')),
  }
}
