/*
 * Brings together the state of the word in front: the grade set, the feedback on its judgment and
 * the wish to judge it anew. From these it derives the shelf of controls, and it hands out actions
 * that read the newest state when they run.
 */
import { useState } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { SessionCenter } from './session-center'
import { useJudgmentFeedback } from './use-judgment-feedback'
import { useLatest } from './use-latest'
import { createWordActions } from './word-actions'
import { wordShelfOf } from './word-shelf'

export interface ControlledWord {
  readonly wordId: string
  readonly swapKey: string
  readonly center: SessionCenter
  readonly detailsRevealed: boolean
  readonly isOffline: boolean
}

/** What can be done with the word in front, and what does it. */
export function useWordControls(word: ControlledWord, focusWord: () => void) {
  const { wordId, swapKey, center } = word
  const gradeSet = useLocalPreferencesStore((state) => (state.twoGradeJudgment ? 'two' : 'three'))
  const { registerJudgment, feedback, confirmation, settledConfirmationSeq } = useJudgmentFeedback(
    wordId,
    swapKey,
  )
  // Holds the `swapKey` of the word being judged anew instead of a flag, so the wish doesn't carry
  // over to the next word.
  const [rejudged, setRejudged] = useState<string | null>(null)
  const shelf = wordShelfOf({ ...word, gradeSet, confirmation, wantsRejudging: rejudged === swapKey })
  // What ends the rejudging of a word ends it for good.
  if (rejudged !== null && !shelf.isRejudging) setRejudged(null)

  const latest = useLatest({
    wordId,
    center,
    shelf,
    registerJudgment,
    setRejudging: (isRejudging: boolean) => setRejudged(isRejudging ? swapKey : null),
    focusWord,
  })
  // Made once per mount, so the actions stay the same in every render, as `useSessionKeys` asks;
  // `latest` is what keeps them from working on an old word.
  const [actions] = useState(() => createWordActions(latest))
  // `feedback` outlives the word it was given for, so `givenJudgment` is null unless the ids
  // match.
  return {
    shelf,
    actions,
    gradeSet,
    settledConfirmationSeq,
    givenJudgment: feedback?.wordId === wordId ? feedback.kind : null,
  } as const
}
