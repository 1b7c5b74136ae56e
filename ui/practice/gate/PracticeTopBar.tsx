/*
 * Fills the top bar of a practice word with the progress, the way out and the session options. The
 * counts of past study and review move with the reveal: before it they are badges in the bar,
 * after it the word goes to the options menu as its statistics. The way out stops the session
 * through its actions and is marked busy while a judgment is being saved.
 */
import type { PracticeSession } from '@/ui/session/practice-run/use-practice-session'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import { PracticeCountBadge } from './PracticeCountBadge'
import { SessionOptionsMenu } from './SessionOptionsMenu'

interface PracticeTopBarProps extends PracticeSession {
  readonly word: SessionPoolWord
  /**
   * Decides where the counts show, so they don't appear in both places at once.
   */
  readonly isRevealed: boolean
}

/** Before the learner has judged a word, they see at a glance how well they should know it. */
export function PracticeTopBar({ state, actions, word, isRevealed }: PracticeTopBarProps) {
  const { mode, side } = state
  return (
    <SessionTopBar
      progress={state.progress}
      completed={state.completedWords}
      entry={mode}
      side={side}
      exitBusy={state.isJudging}
      openEnded={mode === 'speed' ? state : undefined}
      sessionWords={state.sessionWords}
      onExit={actions.handleStop}
      actions={
        <>
          {!isRevealed && (
            <>
              <PracticeCountBadge side="study" count={word.memorized_count} />
              <PracticeCountBadge side="review" count={word.reviewed_count} />
            </>
          )}
          <SessionOptionsMenu
            mode={mode}
            hideDone={state.hideDone}
            canUseHideDone={state.canUseHideDone}
            fsrsTotalDue={state.fsrsTotalDue}
            onHideDoneChange={actions.handleHideDoneChange}
            revealedStats={isRevealed ? word : null}
          />
        </>
      }
    />
  )
}
