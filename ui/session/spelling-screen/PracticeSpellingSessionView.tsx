/*
 * Chooses what a session of typed words shows, and ties leaving, stopping and switching forms to
 * its run. The state is checked in a fixed order: loading, summary, failed opening, load error, no
 * current word, and at last the canvas with its top bar. All hooks are called before these early
 * returns, as React needs the same hooks on every render. The canvas, the options menu and the
 * exit dialog share one inputRef, so focus can return to where letters are typed.
 */
import { type ReactNode, useState } from 'react'
import type { SessionEntrySource, SpellingErrorMode } from '@/shared/contracts/learning/enumerations'
import { CanvasTriptych } from '@/ui/session/canvas/CanvasTriptych'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { SESSION_ENTRY_KINDS, type SessionEntry } from '@/ui/session/kinds/session-kinds'
import { dayAllSkippedCopy, dayNoWordsCopy, practiceEmptyCopy } from '@/ui/session/plans/scene-copy'
import {
  type ShownSpellingForm,
  useSessionPreviewConfig,
} from '@/ui/session/plans/use-session-preview-config'
import { OpeningFailedScene } from '@/ui/session/screen/OpeningFailedScene'
import { PracticeSessionEnd } from '@/ui/session/screen/PracticeSessionEnd'
import { SessionExitConfirmDialog } from '@/ui/session/screen/SessionExitConfirmDialog'
import { SessionFrame } from '@/ui/session/screen/SessionFrame'
import { SessionScene } from '@/ui/session/screen/SessionScene'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import { SpellingCuePlaceholder } from '@/ui/session/spelling-stage/SpellingCuePlaceholder'
import { SpellingCanvas } from './SpellingCanvas'
import { SpellingOptionsMenu } from './SpellingOptionsMenu'
import type { SpellingSessionModel } from './spelling-session-model'
import { useSpellingRun } from './use-spelling-run'

interface PracticeSpellingSessionViewProps {
  readonly page: SpellingSessionModel
  readonly form: ShownSpellingForm
  readonly errorMode?: SpellingErrorMode
  readonly sessionEntrySource?: SessionEntrySource | undefined
  /** In place of the model's own way back. */
  readonly onExit?: (() => void) | undefined
  /** Leaving settles the session, or asks first. */
  readonly exitMode?: 'stop' | 'confirm'
  readonly entry?: SessionEntry | undefined
  readonly summaryExtraAction?: ReactNode
}

/**
 * Entries from the plan tell a day whose words were all skipped from a day that has none; other
 * entries have copy by entry alone.
 */
function emptyCopy(entry: SessionEntry, { state }: SpellingSessionModel) {
  if (entry !== 'planned-study' && entry !== 'planned-review') return practiceEmptyCopy(entry)
  return state.allWordsExcluded
    ? dayAllSkippedCopy(state.dayTotalWords ?? state.totalWords)
    : dayNoWordsCopy(state.side)
}

/** A session whose words are typed. */
export function PracticeSpellingSessionView({
  page,
  form,
  errorMode = 'free_correction',
  sessionEntrySource,
  onExit,
  exitMode = 'stop',
  entry = page.state.mode,
  summaryExtraAction,
}: PracticeSpellingSessionViewProps) {
  const { state, actions } = page
  const { mode, side, progress, currentWord } = state
  // The stage registers itself through stageRef once SpellingCanvas mounts it, so during loading
  // and in the other scenes the run has no stage from here.
  const { run, stageRef, inputRef } = useSpellingRun(page, entry, sessionEntrySource)
  // Changes to form and error mode are written here but come back as props, so the caller has to
  // pass the new values down. The letter hint mode is read straight from these settings.
  const settings = useSessionPreviewConfig(mode)
  // A given onExit takes the place of the model's target, and the label of the back button follows
  // whichever was chosen.
  const back = useSettlementReturn(onExit ? { entry, host: onExit } : actions.settlementReturn)
  const backAction = { label: RETURN_TARGET_LABELS[back.to], onClick: back.run }
  const [isStopping, setIsStopping] = useState(false)

  // The exit shows as busy until the run has stopped. The finally block clears that after a
  // failure too, or the top bar would stay busy for good.
  async function stop(): Promise<void> {
    setIsStopping(true)
    try {
      await run.stop()
    } finally {
      setIsStopping(false)
    }
  }
  async function changeForm(next: ShownSpellingForm): Promise<void> {
    // Choosing the current form again does nothing, because the first test fails and leaveForm
    // isn't called. Otherwise the form is saved only if leaveForm answers with a truthy value; on
    // false the learner stays in the old one.
    if (next !== form && (await run.leaveForm())) settings.setForm(next)
  }

  const asksFirst = exitMode === 'confirm'
  // The run's leave isn't awaited, so the dialog opens at once. Its counts come from the state and
  // are updated by later renders.
  function askToLeave(): void {
    // The question tells how far the learner has come, the word in front included.
    void run.leave()
    actions.setExitDialogOpen?.(true)
  }
  const exit = asksFirst ? askToLeave : () => void stop()
  // In stop mode the offline exit goes straight back and doesn't wait for run.stop, as the
  // ordinary exit does. In confirm mode both ask first.
  const offline = {
    isOffline: state.isOffline,
    onReconnect: actions.handleReconnect,
    pausedLabel: SESSION_ENTRY_KINDS[entry].sessionLabel,
    onExit: asksFirst ? askToLeave : back.run,
  }

  // Leaving while the session loads never asks: the dialog's onExit stands after the spread of
  // offline and replaces the one in it.
  if (state.isLoading) {
    return (
      <SessionFrame
        panel="canvas"
        topBar={<SessionTopBar placeholder progress={progress} entry={entry} side={side} onExit={back.run} />}
      >
        <span role="status" className="sr-only">
          会话加载中
        </span>
        <CanvasTriptych centerContent={<SpellingCuePlaceholder />} />
        <NetworkLostDialog open={offline.isOffline} context="browse" {...offline} onExit={back.run} />
      </SessionFrame>
    )
  }
  // Checked before the missing word, so a finished session with no word in front shows its end and
  // not the empty scene.
  if (state.showSummary) return <PracticeSessionEnd page={page} back={back} extra={summaryExtraAction} />
  if (state.openingFailure) return <OpeningFailedScene failure={state.openingFailure} back={backAction} />
  if (state.error) {
    const { message: detail } = state.error
    const retry = actions.handleRetryLoad
    return <SessionScene scene={{ kind: 'error', title: '单词加载失败', detail, retry, back: backAction }} />
  }
  if (!currentWord) {
    return (
      <SessionScene scene={{ kind: 'empty', ...emptyCopy(entry, page), action: backAction }}>
        <NetworkLostDialog open={offline.isOffline} context="session" {...offline} />
      </SessionScene>
    )
  }
  // The exit dialog is mounted in confirm mode only. Both the canvas and the top bar receive the
  // same exit and the same changeForm, so a change made in either place takes the same path.
  return (
    <>
      <SpellingCanvas
        page={page}
        current={currentWord}
        form={form}
        errorMode={errorMode}
        letterHintMode={settings.letterHintMode}
        run={run}
        stageRef={stageRef}
        inputRef={inputRef}
        onExit={exit}
        onFormChange={changeForm}
        offline={offline}
        topBar={
          <SessionTopBar
            progress={progress}
            completed={state.completedWords}
            entry={entry}
            side={side}
            sessionWords={state.sessionWords}
            openEnded={mode === 'speed' ? state : undefined}
            exitBusy={isStopping}
            onExit={exit}
            actions={
              <SpellingOptionsMenu
                form={form}
                onFormChange={changeForm}
                errorMode={errorMode}
                onErrorModeChange={settings.setErrorMode}
                letterHintMode={settings.letterHintMode}
                onLetterHintModeChange={settings.setLetterHintMode}
                finalFocusRef={inputRef}
              />
            }
          />
        }
      />
      {asksFirst && (
        <SessionExitConfirmDialog
          open={state.showExitDialog ?? false}
          onOpenChange={(open) => actions.setExitDialogOpen?.(open)}
          onConfirm={run.confirmExit}
          mode={side}
          finalFocusRef={inputRef}
          currentProgress={{
            progress,
            recognizedCount: state.recognizedCount,
            fuzzyCount: state.fuzzyCount,
            notRecognizedCount: state.unknownCount,
            getTimeSpentSeconds: state.getTimeSpentSeconds,
            getTodayTotalSeconds: state.getTodayTotalSeconds,
          }}
        />
      )}
    </>
  )
}
