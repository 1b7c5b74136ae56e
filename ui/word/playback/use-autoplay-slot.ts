import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'
import { submitAutoplay, useIssuedIntent } from './autoplay-slots'
import { usePresentationGen } from './PresentationSlot'
import { settlePlaybackIntent } from './playback-kernel'
import type { PlaybackIntent, PlaybackKind, PlaybackOwner } from './playback-owner'
import { usePresentations } from './presentations'

export interface AutoplayRequest {
  readonly owner: PlaybackOwner
  /** Names the content; without one nothing is asked for. */
  readonly key: string | null | undefined
  readonly enabled: boolean
  /** There turned out to be nothing to play. */
  readonly settled?: boolean
  readonly kind?: PlaybackKind
  /** Plays a sentence once its turn has come. */
  readonly start?: (intent: PlaybackIntent) => void
  /** Receives what takes the queued sentence back. */
  readonly cancelRef?: RefObject<(() => void) | null>
}

/** The automatic intent to play the content with, once and only where the learner is looking. */
export function useAutoplaySlot({
  owner,
  key,
  enabled,
  settled = false,
  kind = 'word',
  start,
  cancelRef,
}: AutoplayRequest): PlaybackIntent | null {
  const genId = usePresentationGen()?.id ?? null
  const foregroundId = usePresentations((state) => state.foregroundId)
  const issued = useIssuedIntent(key ? { owner, genId, contentKey: key } : null)
  const canStart = start !== undefined
  const startLatest = useEffectEvent((intent: PlaybackIntent) => start?.(intent))

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is in front decides, too
  useLayoutEffect(() => {
    if (!key) return
    submitAutoplay({
      owner,
      genId,
      contentKey: key,
      kind,
      enabled,
      start: canStart ? (intent) => startLatest(intent) : undefined,
      onQueued: (cancel) => {
        if (cancelRef) cancelRef.current = cancel
      },
    })
  }, [owner, genId, key, kind, enabled, canStart, cancelRef, foregroundId])

  useLayoutEffect(() => {
    if (settled && issued) settlePlaybackIntent(issued)
  }, [settled, issued])

  return issued?.owner === owner ? issued : null
}
