/*
 * Picks the one screen that a Day shows right now. The checks run in a fixed order: loading,
 * error, outcome, the word handed in as children, and last an empty scene. The first that applies
 * wins, so an outcome stays hidden while the session loads or has failed, and the word stays
 * hidden once there is an outcome.
 */
import type { ReactNode } from 'react'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { dayAllSkippedCopy, dayNoWordsCopy } from '@/ui/session/plans/scene-copy'
import { SessionScene } from '@/ui/session/screen/SessionScene'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import { sideActionLabel } from '@/ui/session/screen/session-words'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { DayEnd } from './DayEnd'
import type { PlannedDaySession } from './use-planned-day-session'

interface DaySceneProps extends Pick<PlannedDaySession, 'state' | 'actions'> {
  /** The word on screen, if there is one. */
  readonly children: ReactNode
}

/** Shows the word, or what stands in its place. */
export function DayScene({ state, actions, children }: DaySceneProps) {
  const { mode, progress, error, outcome } = state
  const back = { label: RETURN_TARGET_LABELS.preview, onClick: actions.returnToPreview }
  if (state.isLoading) {
    const topBar = (
      <SessionTopBar
        placeholder
        entry={`planned-${mode}`}
        side={mode}
        progress={progress}
        onExit={actions.returnToPreview}
      />
    )
    // The dialog sits inside the loading scene too, so a learner who is offline before a word has
    // arrived can still reconnect or leave.
    return (
      <SessionScene scene={{ kind: 'loading', topBar }}>
        <NetworkLostDialog
          open={state.isOffline}
          onReconnect={actions.handleReconnect}
          context="browse"
          pausedLabel={sideActionLabel(mode)}
          onExit={actions.returnToPreview}
        />
      </SessionScene>
    )
  }
  if (error) {
    const retry = actions.handleRetry
    return (
      <SessionScene
        scene={{ kind: 'error', title: '单词数据加载失败', detail: error.message, retry, back }}
      />
    )
  }
  if (outcome) {
    return (
      <DayEnd
        state={state}
        actions={actions}
        outcome={outcome}
        passMethod="judgment"
        backLabel={back.label}
      />
    )
  }
  // PlannedDaySessionView hands in the word screen only when there is a word. Without one a falsy
  // child arrives here and falls through to the empty scene.
  if (children) return children
  const copy = state.allWordsExcluded ? dayAllSkippedCopy(state.dayTotalWords) : dayNoWordsCopy(mode)
  return <SessionScene scene={{ kind: 'empty', ...copy, action: back }} />
}
