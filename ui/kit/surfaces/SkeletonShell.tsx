import type { ReactNode } from 'react'

interface SkeletonShellProps {
  readonly children: ReactNode
  readonly className?: string
  readonly inline?: boolean
}

/** Real markup that only lends a placeholder its shape: nobody can reach it or hears of it. */
export function SkeletonShell({ children, className, inline = false }: SkeletonShellProps) {
  const Element = inline ? 'span' : 'div'
  return (
    <Element data-slot="skeleton-shell" inert aria-hidden="true" className={className}>
      {children}
    </Element>
  )
}
