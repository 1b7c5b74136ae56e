/*
 * Renders the `main` element that fills the row beside the sidebar, as a raised card unless
 * `frameless`. `min-w-0` lets it become narrower than its content.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SidebarInsetProps extends ComponentPropsWithRef<'main'> {
  /** The page draws its own surfaces. */
  readonly frameless?: boolean
}

/** The page beside the sidebar. */
export function SidebarInset({ frameless = false, className, ...rest }: SidebarInsetProps) {
  // `className` is taken out of the rest and merged, so passing one keeps the layout classes.
  return (
    <main
      data-slot="sidebar-inset"
      {...rest}
      className={mergeClassNames(
        'flex min-w-0 flex-1 flex-col bg-background outline-none',
        !frameless && 'm-2 rounded-xl bg-card shadow-(--elevation-1) [--sf-surface:var(--card)]',
        className,
      )}
    />
  )
}
