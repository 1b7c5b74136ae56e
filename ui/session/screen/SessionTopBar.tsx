import type { ReactNode } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionProgress } from '@/ui/session/day-attempt/session-progress'
import type { SessionEntry } from '@/ui/session/endpoints/session-kinds'

export interface SessionTopBarWord {
  readonly id: string
  readonly spelling: string
  readonly meaning?: string | null | undefined
  readonly rosterIndex?: number | undefined
}

export interface SessionTopBarProps {
  readonly progress: SessionProgress
  readonly completed?: number
  readonly roundLabel?: string | null | undefined
  readonly entry: SessionEntry
  readonly side?: Side
  readonly exitBusy?: boolean
  readonly sessionWords?: readonly SessionTopBarWord[] | undefined
  readonly actions?: ReactNode
  /** A session without an end of its own shows time and count in place of progress. */
  readonly openEnded?: { readonly getTimeSpentSeconds: () => number } | undefined
  readonly onExit: () => void
  readonly placeholder?: boolean
}

export function SessionTopBar(_: SessionTopBarProps): ReactNode {
  return 'NOT BUILT'
}
