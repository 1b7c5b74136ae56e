/*
 * Types one labelled row around a control: label and control are required, while hints, messages
 * and the disabled state may be left out.
 */
import type { ReactNode } from 'react'

interface SessionFormRowProps {
  readonly label: string
  readonly htmlFor?: string
  readonly tooltip?: string | readonly string[] | undefined
  readonly inlineMessage?: string | undefined
  readonly inlineMessageId?: string
  readonly inlineMessageLive?: boolean
  readonly disabled?: boolean
  readonly control: ReactNode
}

/** One choice of the start dialog. */
export function SessionFormRow(_: SessionFormRowProps): ReactNode {
  return 'NOT BUILT'
}
