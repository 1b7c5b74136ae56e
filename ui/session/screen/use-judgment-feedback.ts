import { useCallback, useEffect, useState } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import type { JudgmentFeedback } from '@/ui/session/canvas/judgment-feedback'
import { giveJudgment, nothingGiven, type StreakWord } from './judgment-streak'

export type RegisterJudgment = (judgment: Judgment, word: StreakWord) => void

interface JudgmentConfirmation {
  /** The last judgment given on the screen, of whatever word. */
  readonly feedback: JudgmentFeedback | null
  /** The same while the buttons of the word in front confirm it. */
  readonly confirmation: JudgmentFeedback | null
  /** Its number once they have done so. */
  readonly settledConfirmationSeq: number | null
  readonly registerJudgment: RegisterJudgment
}

/**
 * Confirms each judgment for a moment, and counts those in a row across words. A word that comes twice in a row needs
 * a `presentation` of its own for each time.
 */
export function useJudgmentFeedback(wordId: string, presentation = wordId): JudgmentConfirmation {
  const [given, setGiven] = useState(nothingGiven)
  const [presented, setPresented] = useState(presentation)
  if (presented !== presentation) {
    setPresented(presentation)
    setGiven({ ...given, confirmation: 'none' })
  }

  const { feedback, confirmation } = given
  const showingSeq = confirmation === 'showing' ? feedback?.seq : undefined
  useEffect(() => {
    if (showingSeq === undefined) return
    const end = () => setGiven((latest) => ({ ...latest, confirmation: 'over' }))
    const timer = setTimeout(end, motionDurationMs('emphasis') + motionDurationMs('base'))
    return () => clearTimeout(timer)
  }, [showingSeq])

  const ofThisWord = feedback?.wordId === wordId ? feedback : null
  return {
    feedback,
    confirmation: confirmation === 'showing' ? ofThisWord : null,
    settledConfirmationSeq: confirmation === 'over' ? (ofThisWord?.seq ?? null) : null,
    registerJudgment: useCallback<RegisterJudgment>(
      (judgment, word) => setGiven((latest) => giveJudgment(latest, judgment, word)),
      [],
    ),
  }
}
