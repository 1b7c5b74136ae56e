/*
 * Brings the R5 time limit, the guidance record and the path of the round together for the word in
 * front. The introduction lives in introRound: an effect sets it once both settings are there and
 * the round is due, and confirmIntro acknowledges the round before clearing it. Apart from that, a
 * path with details upfront has them revealed for each new word.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { R5Seconds } from './r5-seconds'
import { type ReviewPath, reviewPathOfRound } from './review-paths'
import { useFiveRoundGuidance } from './use-five-round-guidance'
import { useR5TimeLimit } from './use-r5-time-limit'

interface ReviewRoundPathOptions {
  readonly enabled: boolean
  readonly round: ReviewRound | null | undefined
  readonly exampleSentence: string | undefined
  readonly currentWordId: string | undefined
  readonly revealDetails: (wordId: string) => unknown
}

interface ReviewRoundPath {
  readonly path: ReviewPath | null
  readonly r5Seconds: R5Seconds
  readonly settingsReady: boolean
  readonly acknowledging: boolean
  readonly introOpen: boolean
  readonly introRound: ReviewRound | null
  /** A round that is still to be introduced stays open until it is confirmed. */
  readonly setIntroOpen: (open: boolean) => void
  readonly confirmIntro: (suppress: boolean) => Promise<void>
}

/** How the word in front is passed, and whether its round is introduced first. */
export function useReviewRoundPath(options: ReviewRoundPathOptions): ReviewRoundPath {
  const { enabled, round, exampleSentence, currentWordId, revealDetails } = options
  const { ready: isLimitReady, r5Seconds } = useR5TimeLimit()
  const { ready: isGuidanceReady, acknowledging, shouldAutoShow, acknowledgeIntro } = useFiveRoundGuidance()
  const settingsReady = isLimitReady && isGuidanceReady
  // A sentence of blanks counts as none, so such an R4 word is recalled by itself.
  const path = enabled
    ? reviewPathOfRound(round, { hasReviewExample: Boolean(exampleSentence?.trim()) })
    : null

  const [introRound, setIntroRound] = useState<ReviewRound | null>(null)
  // shouldAutoShow changes with the guidance record, so a newer record can open or close the
  // introduction.
  useEffect(() => {
    const isDue = enabled && settingsReady && round && shouldAutoShow(round)
    setIntroRound(isDue ? round : null)
  }, [enabled, settingsReady, round, shouldAutoShow])

  // Calls the latest revealDetails without making a new function a reason to reveal again.
  const reveal = useEffectEvent(revealDetails)
  const showsDetails = path?.detailsUpfront === true
  useEffect(() => {
    if (showsDetails && currentWordId !== undefined) void reveal(currentWordId)
  }, [showsDetails, currentWordId])

  return {
    path,
    r5Seconds,
    settingsReady,
    acknowledging,
    introOpen: introRound !== null,
    introRound,
    // Can only close, and only when the round is no longer due.
    setIntroOpen(open) {
      if (!open && introRound && !shouldAutoShow(introRound)) setIntroRound(null)
    },
    // Waits until the cache holds the round as seen, not for the server, so the dialog closes even
    // if the request fails later.
    async confirmIntro(suppress) {
      if (!introRound || !settingsReady) return
      await acknowledgeIntro(introRound, suppress)
      setIntroRound(null)
    },
  }
}
