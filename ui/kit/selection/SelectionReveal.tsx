import type { ReactNode } from 'react'

interface SelectionRevealProps {
  readonly className?: string | undefined
  readonly children: ReactNode
}

/** A checkbox that shows only while it is of use. */
export function SelectionReveal({ className, children }: SelectionRevealProps) {
  return <span className={className}>{children}</span> // NOT BUILT
}
