import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { findGradeByKey } from '@/ui/session/canvas/judgment-grades'
import type { SessionCenter } from './session-center'
import type { RegisterJudgment } from './use-judgment-feedback'
import type { WordShelf } from './word-shelf'

/** The word as it was last drawn, and what its screen can do. */
export interface ActedWord {
  readonly wordId: string
  readonly center: SessionCenter
  readonly shelf: WordShelf
  readonly registerJudgment: RegisterJudgment
  readonly setRejudging: (isRejudging: boolean) => void
  readonly focusWord: () => void
}

/** What a key or a button does with the word in front. The functions stay the same as words come and go. */
export function createWordActions(latest: () => ActedWord) {
  function judge(judgment: Judgment): void {
    const { wordId, center, shelf, registerJudgment, setRejudging, focusWord } = latest()
    if (center.kind !== 'judgment' || shelf.judge !== 'ready') return
    setRejudging(false)
    focusWord()
    if (judgment === center.currentJudgment) return
    registerJudgment(judgment, { wordId, countsTowardCombo: center.currentJudgment === null })
    center.onJudge(judgment)
  }

  return {
    judge,
    judgeByKey(key: string) {
      const grade = findGradeByKey(latest().shelf.grades, key)
      if (grade) judge(grade.value)
    },
    rejudge() {
      const { shelf, setRejudging, focusWord } = latest()
      if (!shelf.canRejudge) return
      setRejudging(true)
      focusWord()
    },
    next() {
      const { shelf } = latest()
      if (shelf.next === 'ready') shelf.onNext()
    },
    prev() {
      const { shelf } = latest()
      if (shelf.prev === 'ready') shelf.onPrev()
    },
    interrupt() {
      latest().shelf.interrupt?.onTrigger()
    },
  }
}

export type WordActions = ReturnType<typeof createWordActions>
