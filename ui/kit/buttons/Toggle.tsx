/*
 * Draws a two-state button on the Base UI toggle and picks its classes from one of two tables.
 * Pills also wrap their children in a label of steady width, so pressing one doesn't push its
 * neighbours.
 */
import { Toggle as TogglePrimitive } from '@base-ui/react/toggle'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { pillClasses } from './pill-variants'
import { SteadyLabel } from './SteadyLabel'
import { type ToggleSize, type ToggleVariant, toggleVariantClasses } from './toggle-variants'

export interface ToggleProps extends PartProps<typeof TogglePrimitive<string>> {
  readonly variant?: ToggleVariant
  readonly size?: ToggleSize
}

/** A button that stays pressed, or not. */
export function Toggle({ variant = 'default', size = 'default', className, children, ...rest }: ToggleProps) {
  // A pill ignores `size`; the check also narrows `variant`, since `toggleVariantClasses` has no
  // `pill` entry.
  const isPill = variant === 'pill'
  const look = isPill ? pillClasses() : toggleVariantClasses({ variant, size })
  return (
    <TogglePrimitive data-slot="toggle" {...rest} className={mergeClassNames(look, className)}>
      {isPill ? (
        <SteadyLabel>
          <span className="inline-flex min-w-0 items-center gap-1">{children}</span>
        </SteadyLabel>
      ) : (
        children
      )}
    </TogglePrimitive>
  )
}
