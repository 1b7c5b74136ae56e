/*
 * Turns a Base UI radio into a bordered card around whatever content it is given. The root carries
 * the named group `radio-card`, through which a child such as `RadioCardIndicator` follows its
 * checked state.
 */
import { Radio } from '@base-ui/react/radio'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { disabledClass } from '@/ui/kit/theme/control-states'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface RadioCardProps extends PartProps<typeof Radio.Root> {
  /** What the card lies on. */
  readonly surface?: 'inset' | 'popover'
}

/**
 * Each entry takes its background and `--sf-surface` from the same colour, so change the two
 * together. Just `inset` adds an inner ring when checked.
 */
const surfaceClasses = {
  inset:
    'bg-surface-inset [--sf-surface:var(--surface-inset)] data-checked:inset-ring-1 data-checked:inset-ring-foreground',
  popover: 'bg-surface-popover-muted [--sf-surface:var(--surface-popover-muted)]',
}

/** A choice that explains itself: the whole card is the radio. */
export function RadioCard({ surface = 'inset', className, ...rest }: RadioCardProps) {
  return (
    <Radio.Root
      data-slot="radio-card"
      data-surface={surface}
      {...rest}
      className={mergeClassNames(
        'group/radio-card flex min-w-0 cursor-default flex-col rounded-lg border border-input text-start shadow-xs transition-[border-color,box-shadow] hover:border-muted-foreground',
        'outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring) data-checked:border-foreground',
        surfaceClasses[surface],
        disabledClass,
        className,
      )}
    />
  )
}
