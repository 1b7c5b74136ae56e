/*
 * Plays the word's sound on its own, on request or as a retry, and tells whether a dictated word
 * may be typed yet. The audio address comes first; once it is settled, autoplay and a waiting
 * manual request each start through an effect. Autoplay and manual starts alike hand cue.play an
 * intent issued for the same playback owner. For dictation the outcome becomes ready, failed or
 * late, while the other forms are ready from the start.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { spellingFormScene } from '@/ui/core/preferences/auto-play'
import { useLatest } from '@/ui/session/screen/use-latest'
import type { TypedForm } from '@/ui/session/spelling/spelling-options'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { isSpeechSynthesisAvailable } from '@/ui/word/audio/speech-fallback'
import { useCurrentWordAudio } from '@/ui/word/audio/use-current-word-audio'
import { useWordAutoPlayDecision } from '@/ui/word/detail/use-word-auto-play-decision'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { useCuePlayback } from './use-cue-playback'

/** So long a dictated word may keep the learner waiting before they are offered another way. */
const CUE_TIMEOUT_MS = 4000

interface CueOptions {
  readonly form: TypedForm
  readonly wordId: string
  readonly bookId: string
  readonly spelling: string
  readonly isOffline: boolean
  readonly sessionId: string
  readonly detailsRevealed: boolean
}

const nextTask = () => new Promise((resolve) => setTimeout(resolve))

/** The sound of the word to be typed. A dictated word can be typed only once it was heard. */
export function useSpellingCue(options: CueOptions) {
  const { form, wordId, bookId, spelling, isOffline, sessionId, detailsRevealed } = options
  // The form is part of the key, so the same word in the same session counts as new when it comes
  // back in another form.
  const key = `${form}:${sessionId}:${wordId}`
  const { owner } = usePlaybackOwner()
  const address = useCurrentWordAudio({
    wordId,
    bookId: isUuid(bookId) ? bookId : null,
    enabled: !isOffline,
  })
  const { audioUrl, signNow, refetch } = address
  const isMissing = audioUrl === null && (address.isError || address.rateLimited)
  // A missing address is settled too. Until either case holds, nothing is started, since it isn't
  // known yet whether there will be a URL.
  const canStart = audioUrl !== null || isMissing
  const isMute = isMissing && !isSpeechSynthesisAvailable()
  const cue = useCuePlayback({ key, spelling, audioUrl, owner })

  const scene = spellingFormScene(form) ?? undefined
  const { shouldAutoPlay } = useWordAutoPlayDecision(scene, { wordId, detailsRevealed })
  const issued = useAutoplaySlot({ owner, key, enabled: shouldAutoPlay, settled: isMute })
  const playedFor = useRef<string>(null)
  const playOnce = useEffectEvent((start: PlaybackIntent) => {
    // The effect below can run again for the same word, for instance when canStart turns true or a
    // new intent is issued. The key kept here lets only the first run play.
    if (playedFor.current === key) return
    playedFor.current = key
    cue.play(start)
  })
  useEffect(() => {
    if (issued && canStart && !isMute) playOnce(issued)
  }, [issued, canStart, isMute])
  useEffect(() => {
    if (shouldAutoPlay && isMute && scene) showSceneNoticeOnce(scene, 'missing-url')
  }, [shouldAutoPlay, isMute, scene])

  const isAwaited = form === 'dictation' && !cue.hasPlayed
  const hasFailed = isAwaited && (cue.hasFailed || isMute)
  // The clock starts only when the sound could start, so time spent on fetching the address
  // doesn't count toward the 4000 ms. A failed cue stops it, since that is offered another way
  // already.
  const isWaiting = isAwaited && !hasFailed && canStart
  const markLate = useEffectEvent(cue.markLate)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every word and every try has its own time
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => markLate(), CUE_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [isWaiting, key, cue.tries])

  // A dictated word can't wait until it is clear that the learner stays with it.
  useEffect(() => {
    if (isAwaited) signNow()
  }, [isAwaited, signNow])

  // A request made before the address is settled waits here, and a second one replaces it. It is
  // cleared as it is played, so that a later change of canStart can't play it again.
  const [asked, setAsked] = useState<PlaybackIntent | null>(null)
  const playAsked = useEffectEvent((start: PlaybackIntent) => {
    setAsked(null)
    cue.play(start)
  })
  useEffect(() => {
    if (asked && canStart) playAsked(asked)
  }, [asked, canStart])

  // After the awaits in retry, its own closure would still hold the play function of the render
  // before the refetch. This getter gives the current one.
  const playLatest = useLatest(cue.play)
  return {
    isReady: !isAwaited,
    hasFailed,
    isLate: isAwaited && cue.isLate,
    isPlaying: cue.isPlaying,
    hasPlayed: cue.hasPlayed,
    play(): void {
      signNow()
      setAsked(issuePlaybackIntent(owner, 'manual'))
    },
    async retry(): Promise<void> {
      // Issued before the first await, so that it stands for the moment of the request and not for
      // the arrival of the address.
      const start = issuePlaybackIntent(owner, 'manual')
      await refetch()
      // By then the page was drawn with the new address.
      await nextTask()
      playLatest()(start)
    },
    audioElement: (
      <audio {...cue.audioEvents} src={audioUrl ?? undefined} preload="auto" data-slot="spelling-cue" />
    ),
  }
}
