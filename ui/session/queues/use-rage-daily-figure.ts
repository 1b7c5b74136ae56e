import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RageConfig } from '@/shared/contracts/learning/practice'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { useIsPageOnline } from '@/ui/core/connectivity/network-status'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import { EMPTY_RAGE_POOL, rageConfigQuery } from './rage-config'

interface RageAmounts {
  readonly done: number
  readonly target: number
  /** What was done when the session began. */
  readonly startDone: number
}

type LocalReason = 'reload-failed' | 'unconfirmed' | 'receipt-unsynced'

/** Today's rage practice after a session; null where it means nothing. */
export type RageDailyFigure =
  | ({ readonly status: 'confirmed' } & RageAmounts)
  | { readonly status: 'confirming' }
  | ({ readonly status: 'local'; readonly reason: LocalReason } & RageAmounts)
  | null

interface RageDailyFigureOptions {
  readonly bookId: string
  readonly side: Side
  readonly enabled: boolean
  readonly sessionKey: string
  readonly config: RageConfig | undefined
  readonly outcomeStatus: WrapupOutcome['status'] | null
  /** Words judged in this session. */
  readonly sessionDone: number
  readonly crossedMidnight: boolean
}

interface SessionStart {
  readonly sessionKey: string
  readonly config: RageConfig
}

/** Today's figure read once more, after the session was settled. A later change of the target doesn't reach it. */
function figureAfterSession(bookId: string, side: Side, sessionKey: string) {
  return {
    ...rageConfigQuery({ bookId, side, pool: EMPTY_RAGE_POOL }),
    queryKey: appendKey(queryKeys.rageConfigRoot(), 'settled', bookId, side, sessionKey),
    staleTime: 'static',
    retry: 1,
    meta: silentQueryMeta,
  } as const
}

export function useRageDailyFigure({
  bookId,
  side,
  enabled,
  sessionKey,
  config,
  outcomeStatus,
  sessionDone,
  crossedMidnight,
}: RageDailyFigureOptions): RageDailyFigure {
  const isOnline = useIsPageOnline()
  const [start, setStart] = useState<SessionStart | null>(null)
  const [localShownFor, setLocalShownFor] = useState<string | null>(null)

  const isSettled = enabled && outcomeStatus === 'settled' && !crossedMidnight
  const reading = useQuery({
    ...figureAfterSession(bookId, side, sessionKey),
    enabled: isSettled && isOnline,
  })
  const isPaused = isSettled && !isOnline && !reading.data

  // What is known of the day at first may be from before the last session. With the first word it is fixed.
  const isFixed = start?.sessionKey === sessionKey && (sessionDone > 0 || start.config === config)
  if (enabled && config && !isFixed) setStart({ sessionKey, config })
  const showsLocal = isPaused || (outcomeStatus !== null && outcomeStatus !== 'settled')
  if (showsLocal && localShownFor !== sessionKey) setLocalShownFor(sessionKey)

  if (!enabled || crossedMidnight || start?.sessionKey !== sessionKey) return null
  const { done_today: startDone, daily_target: target } = start.config
  const local = (reason: LocalReason): RageDailyFigure => ({
    status: 'local',
    reason,
    done: startDone + sessionDone,
    target,
    startDone,
  })
  if (!isSettled) return local('receipt-unsynced')
  if (reading.data) return { status: 'confirmed', done: reading.data.done_today, target, startDone }
  if (isPaused) return local('unconfirmed')
  if (reading.isError) return local('reload-failed')
  // What the learner has read already doesn't turn into a placeholder again.
  return localShownFor === sessionKey ? local('unconfirmed') : { status: 'confirming' }
}
