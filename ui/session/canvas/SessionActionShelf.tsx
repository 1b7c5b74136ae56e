import { type ReactNode, useState } from 'react'
import type { JudgmentFeedback } from './judgment-feedback'
import { sessionActionWidthClass } from './nav-row-layout'
import { SessionJudgmentRow, type SessionJudgmentRowProps } from './SessionJudgmentRow'
import { SessionNavRow, SessionNextButton, SessionRejudgeButton } from './SessionNavRow'
import type { RejudgeState, ShelfControlState } from './shelf-states'

interface SessionActionShelfProps
  extends Pick<
    SessionJudgmentRowProps,
    'judgmentLabels' | 'grades' | 'showKeyboardBadges' | 'onRecognized' | 'onFuzzy' | 'onNotRecognized'
  > {
  readonly judge: ShelfControlState
  readonly next: ShelfControlState
  readonly prev: ShelfControlState
  readonly isLastWord?: boolean
  readonly actionMode?: 'judge' | 'seen'
  /** Only where words are judged. */
  readonly rejudge?: RejudgeState | undefined
  readonly confirmation?: JudgmentFeedback | null
  readonly settledConfirmationSeq?: number | null
  readonly onPrev: () => void
  readonly onNext: () => void
  readonly emphasized?: boolean
}

/** What a learner can do with the word in front. */
export function SessionActionShelf({
  judge,
  next,
  prev,
  isLastWord = false,
  actionMode = 'judge',
  rejudge,
  confirmation = null,
  settledConfirmationSeq = null,
  onPrev,
  onNext,
  emphasized = false,
  ...judging
}: SessionActionShelfProps) {
  const showsGrades = judge !== 'absent' || confirmation !== null
  const fadesIn = useFollowsConfirmation(showsGrades, settledConfirmationSeq)
  const rejudgeButton = rejudge && !showsGrades && (
    <FadingIn fades={fadesIn}>
      <SessionRejudgeButton onRejudge={rejudge.kind === 'idle' ? rejudge.onEnter : undefined} />
    </FadingIn>
  )
  return (
    // Above the fading edge of the card, into which the badge of a streak reaches.
    <div data-slot="session-action-shelf" className="relative z-2">
      <SessionNavRow
        canGoBack={prev !== 'absent'}
        prevDisabled={prev === 'disabled'}
        onPrev={onPrev}
        leading={rejudgeButton}
      >
        {showsGrades && (
          <SessionJudgmentRow
            {...judging}
            activeJudgment={rejudge && rejudge.kind !== 'pending' ? rejudge.currentJudgment : null}
            confirmation={confirmation}
            disabled={judge !== 'ready'}
          />
        )}
        {!showsGrades && next !== 'absent' && (
          <FadingIn fades={fadesIn}>
            <SessionNextButton
              canGoNext
              isLastWord={isLastWord}
              label={actionMode === 'seen' ? '看过' : undefined}
              disabled={next === 'disabled'}
              emphasized={emphasized}
              passesUnjudged={!rejudge}
              onNext={onNext}
            />
          </FadingIn>
        )}
        {/* Without a connection there is no way on for a while, and the word above must not move. */}
        {!showsGrades && next === 'absent' && <div className={`h-control-lg ${sessionActionWidthClass}`} />}
      </SessionNavRow>
    </div>
  )
}

/**
 * Whether the grades gave way at the end of a confirmation. One that ended while they were there, as when the learner
 * judges anew, is over and done with.
 */
function useFollowsConfirmation(showsGrades: boolean, settledSeq: number | null): boolean {
  const [knownSeq, setKnownSeq] = useState(settledSeq)
  if (showsGrades && knownSeq !== settledSeq) setKnownSeq(settledSeq)
  return !showsGrades && settledSeq !== null && settledSeq !== knownSeq
}

function FadingIn({ fades, children }: { readonly fades: boolean; readonly children: ReactNode }) {
  return (
    <div
      className={`flex min-w-0 ${fades ? 'motion-fade transition-opacity motion-safe:starting:opacity-0' : ''}`}
    >
      {children}
    </div>
  )
}
