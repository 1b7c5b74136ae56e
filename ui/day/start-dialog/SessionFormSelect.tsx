/*
 * Types a choice among strings: `Value` ties options, current value and callback to the same
 * union, with null for none chosen.
 */
import type { ReactNode } from 'react'

interface SessionFormSelectProps<Value extends string> {
  readonly ariaLabel: string
  readonly options: readonly { readonly value: Value; readonly label: string }[]
  readonly value: Value | null
  readonly disabled?: boolean
  readonly onValueChange: (value: Value) => void
}

export function SessionFormSelect<Value extends string>(_: SessionFormSelectProps<Value>): ReactNode {
  return 'NOT BUILT'
}
