import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export type Pane = 'meta' | 'reference'

export const panes = [
  { value: 'meta', label: '元词汇' },
  { value: 'reference', label: '词汇举例' },
] as const satisfies readonly { value: Pane; label: string }[]

/** A column after the first, with a line before it. */
export const dividedClass = 'min-h-0 min-w-0 border-s ps-6'

interface SidePaneProps {
  readonly own: Pane
  /** Which pane shows where both share a column; null where each has its own. */
  readonly shown: Pane | null
  readonly children: ReactNode
}

/** Stays as it is, with all that was done in it, whether it has a column of its own or takes turns in one. */
export function SidePane({ own, shown, children }: SidePaneProps) {
  const isAway = shown !== null && shown !== own
  return (
    <section
      role={shown ? 'tabpanel' : undefined}
      aria-label={panes.find(({ value }) => value === own)?.label}
      inert={isAway}
      className={mergeClassNames(
        dividedClass,
        shown ? 'col-start-2 row-start-2' : 'row-span-full',
        isAway && 'invisible',
      )}
    >
      {children}
    </section>
  )
}
