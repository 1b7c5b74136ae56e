/*
 * Draws the word once it is judged: a scrolling part with its title and detail, and a foot with
 * the status line and the way on. It keeps no state of its own; what is shown and what the buttons
 * do both come from the stage passed in. While rejudging runs, the judgment row takes the place of
 * the next button, and the button that starts it is gone.
 */
import type { ReactNode } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SessionNavRow, SessionNextButton, SessionRejudgeButton } from '@/ui/session/canvas/SessionNavRow'
import { judgmentOfRating, spellingCells } from '@/ui/session/spelling/spelling-word'
import { centerContentClass, centerTextClass } from '@/ui/word/canvas/center-spacing'
import { SpellingWordStream } from './SpellingWordStream'
import { StageJudgmentRow } from './StageJudgmentRow'
import { StageStatusLine } from './StageStatusLine'
import type { Stage, StageWord } from './use-spelling-stage'

interface RevealedViewProps {
  readonly word: StageWord
  readonly form: Stage['attempt']['form']
  /**
   * Takes away the whole navigation row, the next button included, and leaves the status line.
   */
  readonly isOffline: boolean
  /**
   * Null or undefined falls back to the word's sense. An element counts as given even if it draws
   * nothing, and then the sense isn't shown either.
   */
  readonly detail: ReactNode
  readonly stage: Stage
}

/** The word with all there is to know of it, and the way on. */
export function RevealedView({ word, form, isOffline, detail, stage }: RevealedViewProps) {
  // A null userJudgment leaves nothing to rejudge, so the button is left out. With a judgment it
  // is shown unless rejudging is 'running', but it gets a handler only when that is 'possible'.
  // isPending holds back the next button alone; going back depends on canGoPrev.
  const { attempt, actions, judge, rejudging, isPending } = stage
  return (
    <div className="flex h-full flex-col">
      <ScrollView
        tabIndex={-1}
        height="panel"
        gutter="overlay"
        viewportClassName="outline-none"
        contentClassName={centerContentClass}
      >
        <SpellingWordStream
          cells={spellingCells(attempt)}
          form={form}
          caretIndex={attempt.committed.length}
          phase="revealed"
          reject={null}
          plainText={word.word}
        />
        {/* The pronunciation belongs to the word. */}
        <div className={`${centerTextClass} -mt-6 w-full`}>{detail ?? <p>{word.sense}</p>}</div>
      </ScrollView>
      <div className="relative shrink-0">
        {/* In the space below the buttons, so that nothing moves. */}
        <div className="absolute inset-x-0 bottom-0 flex h-6 items-center justify-center text-control-sm">
          <StageStatusLine status={stage.status} />
        </div>
        {!isOffline && (
          <SessionNavRow
            canGoBack={stage.canGoPrev}
            onPrev={actions.prev}
            leading={
              attempt.userJudgment !== null &&
              rejudging !== 'running' && (
                <SessionRejudgeButton
                  onRejudge={rejudging === 'possible' ? actions.startRejudging : undefined}
                />
              )
            }
          >
            {rejudging === 'running' ? (
              <StageJudgmentRow
                grades={stage.grades}
                current={attempt.userJudgment && judgmentOfRating[attempt.userJudgment]}
                onJudge={judge}
              />
            ) : (
              <SessionNextButton
                canGoNext
                isLastWord={stage.isLastWord}
                disabled={isPending}
                onNext={actions.advance}
              />
            )}
          </SessionNavRow>
        )}
      </div>
    </div>
  )
}
