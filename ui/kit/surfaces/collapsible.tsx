/*
 * Wraps the three parts of Base UI's collapsible, each marked with a `data-slot`. The root and the
 * trigger pass their props through, while the panel brings its own animation between no height and
 * the one the primitive provides as a CSS variable.
 */
import { Collapsible as CollapsiblePrimitive } from '@base-ui/react/collapsible'
import type { ComponentProps } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function Collapsible(props: ComponentProps<typeof CollapsiblePrimitive.Root>) {
  return <CollapsiblePrimitive.Root data-slot="collapsible" {...props} />
}

export function CollapsibleTrigger(props: ComponentProps<typeof CollapsiblePrimitive.Trigger>) {
  return <CollapsiblePrimitive.Trigger data-slot="collapsible-trigger" {...props} />
}

/** Opens downwards and pushes on what follows; it closes faster than it opens. */
export function CollapsiblePanel({ className, ...rest }: PartProps<typeof CollapsiblePrimitive.Panel>) {
  // `className` is taken out of the rest and merged last, so a caller adds to the transition
  // classes instead of replacing them all.
  return (
    <CollapsiblePrimitive.Panel
      data-slot="collapsible-panel"
      {...rest}
      className={mergeClassNames(
        'h-(--collapsible-panel-height) overflow-hidden transition-[height,opacity] duration-(--motion-duration-base) ease-(--motion-ease-out)',
        'data-starting-style:h-0 data-starting-style:opacity-0',
        'data-ending-style:h-0 data-ending-style:opacity-0 data-ending-style:duration-(--motion-duration-fast) data-ending-style:ease-(--motion-ease-exit)',
        className,
      )}
    />
  )
}
