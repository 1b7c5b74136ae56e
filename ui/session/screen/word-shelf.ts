/*
 * Works out which controls the shelf under a word shows, and whether they can be pressed. The
 * centre is first brought into one common form, whatever its kind; the online state, a running
 * confirmation and the wish to judge anew are then laid over it. Nothing is kept between calls:
 * the same input gives the same states. A control is absent when it has no place now, and disabled
 * when it keeps its place but has to wait.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentFeedback } from '@/ui/session/canvas/judgment-feedback'
import {
  type JudgmentGrade,
  type JudgmentGradeSet,
  judgmentGrades,
} from '@/ui/session/canvas/judgment-grades'
import type { RejudgeState, ShelfControlState } from '@/ui/session/canvas/shelf-states'
import type { SessionCenter, SessionInterrupt } from './session-center'

/** What every kind of centre tells of the way past its word. */
interface Passage {
  /**
   * Browsed words count as judged and words to be seen don't; for spelling it follows whether the
   * details are revealed.
   */
  readonly hasJudged: boolean
  /**
   * Something is being sent. Next and prev stay in sight but can't be pressed.
   */
  readonly isBusy: boolean
  readonly onNext: () => void
  readonly onPrev: () => void
  readonly canGoBack: boolean
  readonly canGoNext: boolean
  readonly isLastWord: boolean
  readonly interrupt: SessionInterrupt | undefined
}

const nowhere = () => {}

function passageOf(center: SessionCenter, detailsRevealed: boolean): Passage {
  switch (center.kind) {
    case 'judgment':
      // The interrupt is named again because a centre may leave it out, while a passage must have
      // the key.
      return { ...center, isBusy: center.isJudging, interrupt: center.interrupt }
    case 'seen':
      return {
        ...center,
        hasJudged: false,
        isBusy: center.isSubmitting,
        onNext: center.onSeen,
        // While the mark is on its way the button stays, and waits.
        canGoNext: true,
        interrupt: center.interrupt,
      }
    case 'browse': {
      // Behind the last word the next button completes the session instead of moving on.
      const isLastWord = center.sessionQueue.isLastIndex(center.currentIndex)
      return {
        hasJudged: true,
        isBusy: center.isEnding,
        onNext: isLastWord ? center.onComplete : center.onNext,
        onPrev: center.onPrev,
        canGoBack: center.currentIndex > 0,
        canGoNext: true,
        isLastWord,
        interrupt: { onTrigger: center.onExit, kind: 'exit' },
      }
    }
    // The shelf offers no way on or back here: both flags are false, so the empty handlers stand
    // behind absent buttons.
    case 'spelling':
      return {
        hasJudged: detailsRevealed,
        isBusy: false,
        onNext: nowhere,
        onPrev: nowhere,
        canGoBack: false,
        canGoNext: false,
        isLastWord: false,
        interrupt: undefined,
      }
  }
}

export interface PresentedWord {
  readonly center: SessionCenter
  readonly detailsRevealed: boolean
  readonly isOffline: boolean
  readonly confirmation: JudgmentFeedback | null
  /** The learner has asked to judge the word anew. */
  readonly wantsRejudging: boolean
  readonly gradeSet: JudgmentGradeSet
}

/** What can be done with the word in front. */
export interface WordShelf extends Passage {
  readonly confirmation: JudgmentFeedback | null
  readonly canRejudge: boolean
  readonly isRejudging: boolean
  readonly judge: ShelfControlState
  readonly next: ShelfControlState
  readonly prev: ShelfControlState
  readonly grades: readonly JudgmentGrade[]
  /** Only where words are judged. What starts it is the screen's to add. */
  readonly rejudge: RejudgeState | undefined
}

export function wordShelfOf(presented: PresentedWord): WordShelf {
  const { center, detailsRevealed, isOffline, wantsRejudging, gradeSet } = presented
  const passage = passageOf(center, detailsRevealed)
  const { hasJudged, isBusy, canGoBack, canGoNext } = passage
  const judging = center.kind === 'judgment' ? center : null
  const currentJudgment = judging?.currentJudgment ?? null

  // A confirmation counts only where words are judged; for other centres it is dropped, so it
  // can't hide anything there.
  const confirmation = judging && presented.confirmation
  // The confirmation may be over before the session counts the judgment: the grades must not come back meanwhile.
  const awaitsReceipt = !hasJudged && judging?.judgmentReceiptPending === true
  // Offline, while something is sent or while a confirmation shows, the wish to judge anew has no
  // effect. It isn't cleared here and counts again once these are over.
  const canRejudge = currentJudgment !== null && hasJudged && !isOffline && !isBusy && !confirmation
  const isRejudging = wantsRejudging && canRejudge
  // Grades show for a word not yet judged, or for one being judged anew. A judged word that is
  // still being sent fails canRejudge, so its grades stay hidden even if the learner asked for
  // them.
  const showsGrades = judging !== null && !confirmation && !awaitsReceipt && (!hasJudged || isRejudging)

  // Offline a new word keeps its grades in sight, disabled. Only "ready" lets a judgment through.
  const judge = !showsGrades ? 'absent' : isBusy || isOffline ? 'disabled' : 'ready'
  // Grades and next exclude each other. While a receipt is pending, next already takes its place
  // although canGoNext is still false, and so comes out disabled below.
  const hasNext = !showsGrades && !isOffline && (canGoNext || awaitsReceipt)
  const next = !hasNext ? 'absent' : canGoNext && !isBusy ? 'ready' : 'disabled'
  const prev = !canGoBack || isOffline ? 'absent' : isBusy ? 'disabled' : 'ready'

  // The passage is spread first, so the states worked out here win over a field of the same name.
  return {
    ...passage,
    confirmation,
    canRejudge,
    isRejudging,
    judge,
    next,
    prev,
    grades: judgmentGrades(gradeSet, judging?.judgmentLabels),
    rejudge: judging ? rejudgeStateOf(currentJudgment, isRejudging) : undefined,
  }
}

/**
 * Without a judgment there is nothing to do anew, so the state is pending and carries no judgment.
 */
function rejudgeStateOf(currentJudgment: Judgment | null, isRejudging: boolean): RejudgeState {
  if (currentJudgment === null) return { kind: 'pending' }
  return { kind: isRejudging ? 'active' : 'idle', currentJudgment }
}
