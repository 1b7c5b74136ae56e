/*
 * Fills a place that has no content, with a single status line or a panel. `Empty` chooses by
 * `variant` and passes its props on whole.
 */
import type { ReactNode } from 'react'
import { leaveFocusInPlace } from '@/ui/kit/surfaces/hold-focus'
import { type EmptyIcon, EmptyPanel, type EmptyPanelProps } from './EmptyPanel'

interface EmptyLineProps {
  readonly icon?: EmptyIcon
  readonly title: string
  readonly action?: ReactNode
}

/**
 * `variant` tells the two shapes apart, so checking it narrows the props for each branch. It may
 * be left out only for the panel.
 */
export type EmptyProps =
  ({ readonly variant: 'compact' } & EmptyLineProps) | ({ readonly variant?: 'panel' } & EmptyPanelProps)

/** Stands where content would be: one line with `compact`, else a panel. */
export function Empty(props: EmptyProps) {
  return props.variant === 'compact' ? <EmptyLine {...props} /> : <EmptyPanel {...props} />
}

function EmptyLine({ icon: Icon, title, action }: EmptyLineProps) {
  return (
    <div
      ref={leaveFocusInPlace}
      data-slot="empty"
      data-variant="compact"
      role="status"
      className="flex flex-wrap items-center gap-x-2 gap-y-1 text-body text-muted-foreground"
    >
      {Icon && <Icon className="size-icon-md shrink-0" />}
      <span className="min-w-0 wrap-anywhere">{title}</span>
      {action}
    </div>
  )
}
