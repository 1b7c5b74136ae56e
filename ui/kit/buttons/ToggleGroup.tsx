/*
 * Lays out a set of toggles and hands them one shared look. The group puts size, variant,
 * orientation and joining into a context; an item reads it and lets its own `size` or `variant`
 * win. Which items are pressed is left to the Base UI group.
 */
import { ToggleGroup as ToggleGroupPrimitive } from '@base-ui/react/toggle-group'
import { createContext, useContext, useMemo } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { Toggle, type ToggleProps } from './Toggle'

interface GroupLook extends Required<Pick<ToggleProps, 'size' | 'variant'>> {
  readonly orientation: 'horizontal' | 'vertical'
  /** Without any spacing the items share their borders. */
  readonly isJoined: boolean
}

/**
 * An item drawn outside a group falls back to these values, which match the toggle's own defaults.
 */
const GroupLookContext = createContext<GroupLook>({
  size: 'default',
  variant: 'default',
  orientation: 'horizontal',
  isJoined: false,
})

export interface ToggleGroupProps
  extends PartProps<typeof ToggleGroupPrimitive<string>>,
    Pick<ToggleProps, 'size' | 'variant'> {
  /** 0 joins the items; any other number gives the one gap there is. */
  readonly spacing?: number
}

export function ToggleGroup({
  orientation = 'horizontal',
  size = 'default',
  variant = 'default',
  spacing = 2,
  className,
  ...rest
}: ToggleGroupProps) {
  const isJoined = spacing === 0
  // Keeps the same object until one of the four values changes, so a mere redraw of the group
  // doesn't redraw its items through the context.
  const look = useMemo(
    () => ({ size, variant, orientation, isJoined }),
    [size, variant, orientation, isJoined],
  )
  return (
    <GroupLookContext value={look}>
      <ToggleGroupPrimitive
        data-slot="toggle-group"
        data-spacing={spacing}
        data-variant={variant}
        orientation={orientation}
        {...rest}
        className={mergeClassNames(
          'flex w-fit items-center',
          orientation === 'vertical' && 'flex-col',
          isJoined ? 'gap-0' : 'gap-2',
          className,
        )}
      />
    </GroupLookContext>
  )
}

/**
 * Each item but the first drops its leading border, so neighbours share a single line; only the
 * outer corners of the row or column stay round.
 */
const joinedClasses = {
  horizontal: 'rounded-none border-l-0 first:rounded-l-lg first:border-l last:rounded-r-lg',
  vertical: 'rounded-none border-t-0 first:rounded-t-lg first:border-t last:rounded-b-lg',
}

export function ToggleGroupItem({ size, variant, className, ...rest }: ToggleProps) {
  const group = useContext(GroupLookContext)
  // Settled first because it goes to the toggle and also decides whether the shadow is removed.
  const ownVariant = variant ?? group.variant
  return (
    <Toggle
      data-slot="toggle-group-item"
      {...rest}
      variant={ownVariant}
      size={size ?? group.size}
      className={mergeClassNames(
        'min-w-0 shrink-0 focus-visible:z-1',
        ownVariant !== 'pill' && 'shadow-none',
        group.isJoined && joinedClasses[group.orientation],
        className,
      )}
    />
  )
}
