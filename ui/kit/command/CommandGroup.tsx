/*
 * Wraps options in an autocomplete group and labels it with the heading, if there is one. The
 * caller's props reach the group, while `headingClassName` styles the label.
 */
import { Autocomplete } from '@base-ui/react/autocomplete'
import type { ReactNode } from 'react'
import { scrollViewStickyHeaderProps } from '@/ui/kit/surfaces/scroll-view-props'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface CommandGroupProps extends PartProps<typeof Autocomplete.Group> {
  readonly heading?: ReactNode
  readonly headingClassName?: string
  /** The heading stays in sight while its options scroll. */
  readonly headingSticky?: boolean
}

/**
 * A sticky heading needs a background, or the options scrolling beneath would show through. It
 * takes `--sf-surface` from its surroundings and falls back to the popover colour. An empty
 * heading renders no label at all.
 */
export function CommandGroup({
  heading,
  headingClassName,
  headingSticky = false,
  className,
  children,
  ...rest
}: CommandGroupProps) {
  return (
    <Autocomplete.Group data-slot="command-group" {...rest} className={mergeClassNames('p-1', className)}>
      {heading && (
        <Autocomplete.GroupLabel
          data-slot="command-group-heading"
          {...(headingSticky ? scrollViewStickyHeaderProps : undefined)}
          className={mergeClassNames(
            'px-control-inset-md py-1.5 font-medium text-control-sm text-muted-foreground',
            headingSticky && 'sticky top-0 z-(--sf-sticky-layer) bg-(--sf-surface,var(--popover))',
            headingClassName,
          )}
        >
          {heading}
        </Autocomplete.GroupLabel>
      )}
      {children}
    </Autocomplete.Group>
  )
}
