/*
 * Joins the screen of a judged Day with its two dialogs, handing out state, actions and round from
 * one planned session. DayScene chooses between the word and what replaces it, while the dialogs
 * stand beside it and so do not depend on which scene is showing. The intro dialog exists on the
 * review side alone.
 */
import { FiveRoundIntroDialog } from '@/ui/day/rounds/FiveRoundIntroDialog'
import { SessionExitConfirmDialog } from '@/ui/session/screen/SessionExitConfirmDialog'
import { DayScene } from './DayScene'
import { DayWordScreen } from './DayWordScreen'
import type { PlannedDaySession } from './use-planned-day-session'

type SessionProps = Pick<PlannedDaySession, 'state' | 'actions' | 'round'>

/** A Day whose words are judged, from the first word to the end screen. */
export function PlannedDaySessionView({ state, actions, round }: SessionProps) {
  // The clock's getters are passed on uncalled, so the exit dialog can ask for the time when it
  // needs it.
  const { mode, word, counts, progress, clock } = state
  // Dismissing the intro runs the same action as confirming an exit. Confirming it needs settings
  // that are ready and no acknowledgement under way.
  const { path, r5Seconds, introRound, introOpen } = round
  return (
    <>
      <DayScene state={state} actions={actions}>
        {word && (
          <DayWordScreen
            state={state}
            actions={actions}
            word={word}
            path={path}
            r5Seconds={r5Seconds}
            isIntroOpen={introOpen}
          />
        )}
      </DayScene>
      {mode === 'review' && (
        <FiveRoundIntroDialog
          round={introRound}
          open={introOpen}
          onOpenChange={round.setIntroOpen}
          onConfirm={round.confirmIntro}
          onDismiss={actions.handleConfirmExit}
          r5Seconds={r5Seconds}
          confirmEnabled={round.settingsReady && !round.acknowledging}
        />
      )}
      <SessionExitConfirmDialog
        open={state.showExitDialog}
        onOpenChange={actions.setExitDialogOpen}
        onConfirm={actions.handleConfirmExit}
        mode={mode}
        currentProgress={{
          progress,
          recognizedCount: counts.recognized,
          fuzzyCount: counts.fuzzy,
          notRecognizedCount: counts.unknown,
          getTimeSpentSeconds: clock.getTimeSpentSeconds,
          getTodayTotalSeconds: clock.getTodayTotalSeconds,
        }}
      />
    </>
  )
}
