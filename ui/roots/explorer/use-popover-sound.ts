import { useEffect, useRef, useState } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { useWordAutoPlayDecision } from '@/ui/word/detail/use-word-auto-play-decision'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { usePresentationForeground } from '@/ui/word/playback/use-presentation-foreground'

export const POPOVER_SCENE = 'markup-popover'

interface PopoverSoundInputs {
  readonly open: boolean
  readonly contentKey: string
  readonly hasArrived: boolean
  readonly audioUrl: string | null | undefined
  /** Fetches the word again, whose sound may have got another address meanwhile. */
  readonly refetch: () => Promise<unknown>
}

/** How the word of a popover is heard: by itself only where it has just opened and the learner is looking. */
export function usePopoverSound({ open, contentKey, hasArrived, audioUrl, refetch }: PopoverSoundInputs) {
  const speaker = useRef<AudioButtonHandle>(null)
  const { owner } = usePlaybackOwner()
  const { shouldAutoPlay } = useWordAutoPlayDecision(POPOVER_SCENE)
  const { foreground, openedFresh } = usePresentationForeground()
  const { soundKey, renew } = useRenewedSound(contentKey, refetch)
  const autoPlayIntent = useAutoplaySlot({
    owner,
    key: open ? soundKey : null,
    enabled: shouldAutoPlay,
    // Sentences that wait for the word would wait for ever.
    settled: hasArrived && !audioUrl,
  })

  const autoPlay = shouldAutoPlay && openedFresh
  const lacksSound = open && autoPlay && foreground && audioUrl === null
  useEffect(() => {
    if (lacksSound) showSceneNoticeOnce(POPOVER_SCENE, 'missing-url')
  }, [lacksSound])

  return {
    soundKey,
    speaker: { ref: speaker, foreground, autoPlay, autoPlayIntent, onPlaybackError: () => void renew() },
    read: () => void speaker.current?.play(issuePlaybackIntent(owner, 'manual')),
  }
}

/** A sound that failed is tried once more, as another one, before the learner is told. */
function useRenewedSound(contentKey: string, refetch: () => Promise<unknown>) {
  const [renewal, setRenewal] = useState({ contentKey, hasFailed: false, isRenewed: false })
  if (renewal.contentKey !== contentKey) setRenewal({ contentKey, hasFailed: false, isRenewed: false })

  async function renew() {
    if (renewal.hasFailed) {
      showSceneNoticeOnce(POPOVER_SCENE, 'autoplay-failed')
      return
    }
    setRenewal({ contentKey, hasFailed: true, isRenewed: false })
    await refetch()
    setRenewal((latest) => (latest.contentKey === contentKey ? { ...latest, isRenewed: true } : latest))
  }

  return { soundKey: renewal.isRenewed ? `${contentKey}:renewed` : contentKey, renew }
}
