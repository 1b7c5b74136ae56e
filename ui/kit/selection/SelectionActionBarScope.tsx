import type { ComponentPropsWithRef, ReactNode } from 'react'

export interface SelectionActionBarScopeProps extends ComponentPropsWithRef<'div'> {
  /** The list. */
  readonly children: ReactNode
  /** A `SelectionActionBar`, or null for a list without one. */
  readonly bar: ReactNode
  /** Takes the focus when the bar vanishes under it. */
  readonly onReturnFocus?: () => void
}

export function SelectionActionBarScope({ children }: SelectionActionBarScopeProps) {
  return children // NOT BUILT
}
