/*
 * Turns the start state into a short status area. Availability picks the main content: a
 * placeholder while loading, facts when ready, a reason when empty, a message with a retry on
 * error. An attempt whose settings have changed replaces the facts with a request to restore them.
 * Lines that must be acted on before starting go through NextStep, which marks them with
 * nextStepProps.
 */
import type { ReactNode } from 'react'
import { useIsPageOnline } from '@/ui/core/connectivity/network-status'
import { skippedLabel } from '@/ui/core/phrases/progress'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SessionFactRow } from '@/ui/session/facts/SessionFactRow'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { emptyReasonMessage, type SessionAvailability } from '@/ui/session/plans/availability'
import type { PlanOverride } from '@/ui/session/plans/plan-config'
import { nextStepProps } from './next-step'
import { type SkippedReveal, scopeFacts } from './scope-facts'
import { endSkipPatch } from './skip-patches'
import type { StartState } from './start-state'

interface SessionScopeLineProps {
  readonly state: StartState
  readonly planScope: SessionEntry
  readonly scopeNote: string | undefined
  readonly skippedReveal: SkippedReveal | undefined
  /** Room for two lines, so that a first change of the settings moves nothing. */
  readonly hasRoom: boolean
  readonly onPatch: (patch: PlanOverride) => void
  readonly onRestoreSettings: () => void
}

/** What this start will pass, or why it can't be made. */
export function SessionScopeLine({
  state,
  planScope,
  scopeNote,
  skippedReveal,
  hasRoom,
  onPatch,
  onRestoreSettings,
}: SessionScopeLineProps) {
  const { availability, resumption } = state
  // No resumption, or one of another kind, counts as not deviated.
  const deviated = resumption?.kind === 'attempt' && resumption.deviated
  // Empty in every case but ready without deviation. The emptiness is used again below to decide
  // whether the skipped count needs a line of its own.
  const facts =
    availability.state === 'ready' && !deviated
      ? scopeFacts(availability, { planScope, scopeNote, skippedReveal })
      : []
  // Loading and error leave the skipped count out. With a count of 3 and an empty scope, facts is
  // empty and the separate line shows the 3 with its reveal button; when facts are drawn,
  // skippedReveal has already been handed to scopeFacts.
  const isSettled = availability.state === 'ready' || availability.state === 'empty'
  return (
    <div
      className={mergeClassNames(
        'flex min-h-control-sm flex-col justify-center text-caption text-muted-foreground',
        hasRoom && 'min-h-11',
      )}
    >
      {availability.state === 'loading' && <ScopeToCome />}
      {state.hasExpiredRecord && (
        <div data-testid="session-record-expired">上次那场已过期，这次从头开始。</div>
      )}
      {deviated && (
        <NextStep
          message="设置改过了：要接着上次，得先换回原来的设置。"
          actionLabel="换回原来的设置"
          onAction={onRestoreSettings}
        />
      )}
      {facts.length > 0 && (
        <div data-testid="session-scope-line">
          <SessionFactRow facts={facts} label="这一次的情况" />
        </div>
      )}
      {availability.state === 'empty' && <EmptyScope availability={availability} onPatch={onPatch} />}
      {availability.state === 'error' && (
        <NextStep message={availability.message} actionLabel="重试" onAction={availability.retry} />
      )}
      {skippedReveal && skippedReveal.count > 0 && isSettled && facts.length === 0 && (
        <InlineFeedback
          role="status"
          message={skippedLabel(skippedReveal.count)}
          actionLabel="查看"
          onAction={skippedReveal.onReveal}
          className={lineClass}
        />
      )}
    </div>
  )
}

/**
 * Read only when a component renders, after the module has been evaluated, so it can stand below
 * SessionScopeLine.
 */
const lineClass = 'py-0 text-caption'

function ScopeToCome(): ReactNode {
  // While offline, a message takes the place of the skeleton, which would promise progress; once
  // the hook reports the page online, the skeleton returns if the state is still loading.
  const isOnline = useIsPageOnline()
  if (!isOnline) {
    return <InlineFeedback role="status" message="网络连接已断开，恢复后可以开始" className={lineClass} />
  }
  return (
    <div role="status" data-testid="session-scope-line">
      <span className="sr-only">加载中</span>
      <Skeleton className="h-control-sm w-40 rounded-full" />
    </div>
  )
}

interface NextStepProps {
  readonly message: string
  readonly actionLabel: string
  readonly onAction: () => void
}

/** Keeps the session from starting until its action is taken. */
function NextStep(props: NextStepProps): ReactNode {
  return (
    <div {...nextStepProps}>
      <InlineFeedback {...props} className={lineClass} />
    </div>
  )
}

interface EmptyScopeProps {
  readonly availability: Extract<SessionAvailability, { state: 'empty' }>
  readonly onPatch: (patch: PlanOverride) => void
}

/**
 * Without an adjustTarget the reason stands alone as plain text. Otherwise the button sends the
 * endSkipPatch of that target through onPatch; nothing here changes the availability, so the line
 * stays until a new state comes in through the props.
 */
function EmptyScope({ availability: { reason, adjustTarget }, onPatch }: EmptyScopeProps) {
  const message = emptyReasonMessage(reason)
  return (
    <div data-testid="session-scope-line">
      {adjustTarget === null ? (
        message
      ) : (
        <NextStep
          message={message}
          actionLabel="不再跳过"
          onAction={() => onPatch(endSkipPatch(adjustTarget))}
        />
      )}
    </div>
  )
}
