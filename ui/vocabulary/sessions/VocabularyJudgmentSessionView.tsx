/*
 * Draws the page of a judgment session from the state and actions handed to it, and keeps no
 * session state of its own. A finished session gives the whole page to the end screen. Otherwise
 * one body stands under a shared top bar, chosen in the order loading, unconfirmed judgment, list
 * error, current word, nothing to judge. The exit dialog is drawn beside that body, so it can open
 * over whichever one is showing.
 */
import { type ReactNode, useRef } from 'react'
import { joinSceneReason } from '@/ui/core/failures/scene-reason'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ArrowLeftIcon, CardsIcon } from '@/ui/kit/icons/icons'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { SESSION_ENTRY_KINDS } from '@/ui/session/kinds/session-kinds'
import { SessionExitConfirmDialog } from '@/ui/session/screen/SessionExitConfirmDialog'
import { SessionFrame } from '@/ui/session/screen/SessionFrame'
import { SessionScene } from '@/ui/session/screen/SessionScene'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import type { SettlementActions } from '@/ui/session/settlement/settlement-actions'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import { JudgedBatchEnd } from './JudgedBatchEnd'
import { JudgedWordScreen } from './JudgedWordScreen'
import type { VocabularyJudgmentSession } from './vocabulary-judgment-session'

interface VocabularyJudgmentSessionViewProps {
  readonly result: VocabularyJudgmentSession
  /**
   * Picks the wording and the way back; left out, it means the notebook.
   */
  readonly entry?: 'vocabulary' | 'recap'
  /**
   * Undefined when no host has to take the learner back; it is then passed on undefined to the
   * return hook.
   */
  readonly onExit?: (() => void) | undefined
  /** Only where the batch has filters. */
  readonly onClearFilters?: (() => void) | undefined
  /** Stands on the end screen. */
  readonly summaryExtraAction?: ReactNode
}

/** Shows a pass over entries of the notebook in which the learner judges each word. */
export function VocabularyJudgmentSessionView({
  result: { state, actions },
  entry = 'vocabulary',
  onExit,
  onClearFilters,
  summaryExtraAction,
}: VocabularyJudgmentSessionViewProps) {
  // Called before the early return below, because React needs the same hooks in the same order on
  // each render. The end screen, the offline dialog and the empty batch share this one way back.
  const back = useSettlementReturn({ entry, host: onExit })
  // Tested before loading and errors, so a list that reloads or fails after the end cannot push
  // the summary off the page.
  if (state.showCompletionSummary) {
    return (
      <JudgedBatchEnd
        outcome={state.wrapupOutcome}
        summary={actions.getStudySummary()}
        actions={{ back, extra: summaryExtraAction }}
      />
    )
  }

  const { side, progress, sessionWords, isLoading, error, currentWord } = state
  // An error counts here while its judgment is still pending. Without a pending judgment the value
  // is null and the page goes on to the list error or the word.
  const unconfirmed = state.hasPendingJudgment ? state.judgmentError : null
  // One element serves each of the bodies below. `answersExitKey` is false in just one case, a
  // word on screen with nothing loading or failed.
  const topBar = (
    <SessionTopBar
      placeholder={isLoading}
      progress={progress}
      entry={entry}
      side={side}
      sessionWords={sessionWords}
      answersExitKey={isLoading || unconfirmed !== null || error !== null || currentWord === null}
      onExit={actions.handleExit}
    />
  )
  // The two failures take the same position in the tree, so their different keys make React mount
  // a new one when a judgment failure gives way to a list failure. The second then claims the
  // focus afresh instead of inheriting the first one's button.
  return (
    <>
      {isLoading ? (
        <SessionScene scene={{ kind: 'loading', topBar }}>
          <NetworkLostDialog
            open={state.isOffline}
            onReconnect={actions.handleReconnect}
            context="browse"
            pausedLabel={SESSION_ENTRY_KINDS[entry].sessionLabel}
            onExit={back.run}
          />
        </SessionScene>
      ) : unconfirmed ? (
        <Failure
          key="judgment"
          topBar={topBar}
          message={joinSceneReason('判断结果尚未确认', unconfirmed.message)}
          actionLabel="重试提交"
          onAction={actions.handleRetryJudgment}
          isPending={state.isJudging}
        />
      ) : error ? (
        <Failure
          key="list"
          topBar={topBar}
          message={joinSceneReason('生词列表加载失败', error.message)}
          actionLabel="重试"
          onAction={actions.handleRetry}
        />
      ) : currentWord ? (
        <JudgedWordScreen word={currentWord} state={state} actions={actions} topBar={topBar} />
      ) : (
        <NothingToJudge topBar={topBar} entry={entry} back={back} onClearFilters={onClearFilters} />
      )}
      <SessionExitConfirmDialog
        open={state.showExitDialog}
        onOpenChange={actions.setExitDialogOpen}
        onConfirm={async () => actions.confirmExit()}
        mode={side}
        currentProgress={state}
      />
    </>
  )
}

function emptyDescription(entry: 'vocabulary' | 'recap', canClearFilters: boolean): string {
  // The recap is settled first, so `canClearFilters` matters for the notebook alone: with it the
  // text offers both clearing and returning, without it just returning.
  if (entry === 'recap') return '回到复盘重新选一批词。'
  return canClearFilters ? '清除筛选，或返回生词本换一批。' : '返回生词本换一批。'
}

interface NothingToJudgeProps extends Pick<VocabularyJudgmentSessionViewProps, 'onClearFilters'> {
  readonly topBar: ReactNode
  readonly entry: 'vocabulary' | 'recap'
  readonly back: SettlementActions['back']
}

/**
 * Explains an empty batch and puts the keyboard on the most useful button: clearing the filters
 * where that is possible, going back otherwise.
 */
function NothingToJudge({ topBar, entry, back, onClearFilters }: NothingToJudgeProps) {
  const clearRef = useRef<HTMLButtonElement>(null)
  const backRef = useRef<HTMLButtonElement>(null)
  // The presence of the handler is the whole switch: it decides the text, whether the clear button
  // is drawn and which button is to get the focus.
  const canClear = onClearFilters !== undefined
  // Both hooks run on each render, as React requires, but their conditions are opposites, so the
  // two buttons never compete for the focus. `clearRef` stays null while its button is not drawn.
  useFocusWhenFree(clearRef, canClear)
  useFocusWhenFree(backRef, !canClear)
  return (
    <SessionFrame panel="single" topBar={topBar}>
      <Empty
        fill
        icon={CardsIcon}
        title="这一批没有可复习的词"
        description={emptyDescription(entry, canClear)}
        action={
          <>
            {canClear && (
              <Button ref={clearRef} variant="outline" onClick={onClearFilters} onKeyDown={ignoreHeldEnter}>
                清除筛选
              </Button>
            )}
            <Button ref={backRef} variant="outline" onClick={back.run} onKeyDown={ignoreHeldEnter}>
              <ArrowLeftIcon data-icon="inline-start" />
              {RETURN_TARGET_LABELS[back.to]}
            </Button>
          </>
        }
      />
    </SessionFrame>
  )
}

interface FailureProps {
  readonly topBar: ReactNode
  readonly message: string
  readonly actionLabel: string
  readonly onAction: () => void
  /**
   * Set for a judgment that is being sent again; a list that reloads leaves it undefined.
   */
  readonly isPending?: boolean
}

/** Takes the place of the word, and the keyboard with it. */
function Failure({ topBar, message, actionLabel, onAction, isPending }: FailureProps) {
  // Handed down to the action button inside the feedback. The condition in the next line is
  // constant, since a failure has one button to focus.
  const actionRef = useRef<HTMLButtonElement>(null)
  useFocusWhenFree(actionRef, true)
  return (
    <SessionFrame panel="single" topBar={topBar}>
      <div className="flex min-h-0 flex-1 items-center justify-center p-inset-page">
        <InlineFeedback
          message={message}
          actionLabel={actionLabel}
          onAction={onAction}
          actionPending={isPending}
          actionRef={actionRef}
        />
      </div>
    </SessionFrame>
  )
}
