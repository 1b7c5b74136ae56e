/*
 * Picks the one scene that fits the state of a judged practice session and hands the word on to
 * PracticeWordScreen when there is one. The checks run in a fixed order: loading, summary, failed
 * opening, other errors, no word, and last the word itself. Until a word is shown, leaving goes
 * through the settlement return rather than through a stop of the session.
 */
import type { ReactNode } from 'react'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { SESSION_ENTRY_KINDS } from '@/ui/session/kinds/session-kinds'
import { practiceEmptyCopy } from '@/ui/session/plans/scene-copy'
import type { PracticeSession } from '@/ui/session/practice-run/use-practice-session'
import { OpeningFailedScene } from '@/ui/session/screen/OpeningFailedScene'
import { PracticeSessionEnd } from '@/ui/session/screen/PracticeSessionEnd'
import { SessionScene } from '@/ui/session/screen/SessionScene'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import { PracticeWordScreen } from './PracticeWordScreen'

/** Practice in which each word is judged, from the first word to the end screen. */
export function JudgmentSessionView({ state, actions }: PracticeSession): ReactNode {
  const { mode, side, progress, openingFailure, error, currentWord } = state
  // One way back serves all the scenes here: the label and the action both come from it, so a
  // button can't name another target than the one it leads to.
  const back = useSettlementReturn(actions.settlementReturn)
  const backAction = { label: RETURN_TARGET_LABELS[back.to], onClick: back.run }
  // Used by the loading and the empty scene. The word screen doesn't get this dialog, because it
  // passes the offline state to its own canvas.
  const networkLost = (
    <NetworkLostDialog
      open={state.isOffline}
      onReconnect={actions.handleReconnect}
      context={state.isLoading ? 'browse' : 'session'}
      pausedLabel={SESSION_ENTRY_KINDS[mode].sessionLabel}
      // Before the first word there is nothing to settle.
      onExit={back.run}
    />
  )
  if (state.isLoading) {
    // The bar is a placeholder while the words load; speed practice also hands it the state, since
    // it has no fixed end.
    const topBar = (
      <SessionTopBar
        placeholder
        progress={progress}
        entry={mode}
        side={side}
        openEnded={mode === 'speed' ? state : undefined}
        onExit={back.run}
      />
    )
    return <SessionScene scene={{ kind: 'loading', topBar }}>{networkLost}</SessionScene>
  }
  // Checked before the failures and the missing word, so a session that is over shows its end even
  // if one of those also holds.
  if (state.showSummary) return <PracticeSessionEnd page={{ state, actions }} back={back} />
  if (openingFailure) return <OpeningFailedScene failure={openingFailure} back={backAction} />
  if (error) {
    const { message: detail } = error
    const retry = actions.handleRetryLoad
    return (
      <SessionScene scene={{ kind: 'error', title: '练习单词加载失败', detail, retry, back: backAction }} />
    )
  }
  // Reached once loading is over without a failure and there is still no word to show, which makes
  // it an empty session and not an error.
  if (!currentWord) {
    return (
      <SessionScene scene={{ kind: 'empty', ...practiceEmptyCopy(mode), action: backAction }}>
        {networkLost}
      </SessionScene>
    )
  }
  return <PracticeWordScreen word={currentWord} state={state} actions={actions} />
}
