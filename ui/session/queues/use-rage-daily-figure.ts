import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RageConfig } from '@/shared/contracts/learning/practice'
import type { WrapupOutcome } from '@/ui/session/wrapup/use-session-wrapup'

interface RageAmounts {
  readonly done: number
  readonly target: number
  /** What was done when the session began. */
  readonly startDone: number
}

/** Today's rage practice after a session; null where it means nothing. */
export type RageDailyFigure =
  | ({ readonly status: 'confirmed' } & RageAmounts)
  | { readonly status: 'confirming' }
  | ({
      readonly status: 'local'
      readonly reason: 'reload-failed' | 'unconfirmed' | 'receipt-unsynced'
    } & RageAmounts)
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

export function useRageDailyFigure(_options: RageDailyFigureOptions): RageDailyFigure {
  throw new Error('NOT BUILT')
}
