import type { ReactNode } from 'react'
import type { SettlementActions } from './settlement-actions'
import type { SettlementState } from './settlement-state'

interface SettlementViewProps {
  readonly settlement: SettlementState
  readonly actions: SettlementActions
}

/** The end of a session: what came of it, and the ways on. */
export function SettlementView(_: SettlementViewProps): ReactNode {
  return 'NOT BUILT'
}
