import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { tabsTriggerClasses } from './tabs-variants'

interface PillTwinProps extends ComponentPropsWithRef<'span'> {
  /** A selected tab is set in heavier type, so it is the widest that the tab can be. */
  readonly selected?: boolean
}

/** Looks like a tab but isn't one. */
export function PillTwin({ selected = false, className, ...rest }: PillTwinProps) {
  return (
    <span
      data-active={selected ? '' : undefined}
      {...rest}
      className={mergeClassNames(tabsTriggerClasses('pill', 'default'), 'flex-none', className)}
    />
  )
}
