import type { ReactNode } from 'react'
import type { ReturnTarget } from './return-target'

/** What the end screen offers to go on with. */
export interface SettlementActions {
  readonly back: { readonly to: ReturnTarget; readonly run: () => void }
  readonly continueReview?: (() => void) | undefined
  readonly restart?: (() => void) | undefined
  /** Stands before the others. */
  readonly extra?: ReactNode
}
