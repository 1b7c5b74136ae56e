/*
 * Lays out a section title with something optional beside it, and turns the title into a button
 * when a trigger is given. The button's `after` layer covers the whole row, which must therefore
 * stay `relative`; otherwise the layer would stretch to a farther ancestor. A class name inside
 * the trigger is overridden.
 */
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'

interface WordDetailSectionHeadingProps {
  readonly children: string
  readonly trailing?: ReactNode
  /** Makes the text a button, which can be pressed anywhere in the row. */
  readonly trigger?: ComponentPropsWithRef<'button'> | undefined
}

export function WordDetailSectionHeading({ children, trailing, trigger }: WordDetailSectionHeadingProps) {
  return (
    <div className="relative flex min-h-control-md items-center gap-2">
      <SubsectionTitle as="h2" variant="reading" className={trigger && 'min-w-0 flex-1'}>
        {trigger ? (
          <button
            type="button"
            {...trigger}
            className="w-full rounded-sm text-start outline-none after:absolute after:inset-0 focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
          >
            {children}
          </button>
        ) : (
          children
        )}
      </SubsectionTitle>
      {trailing}
    </div>
  )
}
