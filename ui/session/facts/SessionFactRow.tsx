import type { ReactNode } from 'react'
import type { SessionFact } from './session-fact'

interface SessionFactRowProps {
  readonly facts: readonly SessionFact[]
  /** In place of the facts while they load. */
  readonly pendingSamples?: readonly { readonly label: string; readonly expandable: boolean }[] | undefined
  readonly label?: string
}

/** What is to be known of a session, as a row of chips. */
export function SessionFactRow(_: SessionFactRowProps): ReactNode {
  return 'NOT BUILT'
}
