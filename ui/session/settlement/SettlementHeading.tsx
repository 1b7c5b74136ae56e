import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SettlementHeadingProps {
  /** Stands before the title, which stays in the middle. */
  readonly icon?: ReactNode
  readonly title: ReactNode
  readonly children: ReactNode
  readonly notes: ReactNode
  /** Whether one of the notes is there from the start. */
  readonly hasLastingNote: boolean
}

/**
 * The top of the end screen. Notes that come and go with the state of the sync are laid into the gap below, so that
 * nothing else moves.
 */
export function SettlementHeading(props: SettlementHeadingProps) {
  const { icon, title, children, notes, hasLastingNote } = props
  return (
    <div className="flex flex-col items-center gap-2 text-center text-body text-muted-foreground">
      <div className="flex items-center gap-2 text-foreground">
        <span className="flex size-icon-lg items-center justify-center">{icon}</span>
        {title}
        <span className="size-icon-lg" />
      </div>
      {children}
      <div className={mergeClassNames('flex flex-col gap-0.5 text-caption', hasLastingNote ? 'h-lh' : 'h-0')}>
        {notes}
      </div>
    </div>
  )
}
