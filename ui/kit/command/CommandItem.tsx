/*
 * Renders one option of a command list, in one of two ways. An enabled option is an autocomplete
 * item, whose click runs the caller's `onClick` and then `onSelect`; a disabled one is a plain
 * element that looks alike but stays outside the list's keyboard handling.
 */
import { Autocomplete } from '@base-ui/react/autocomplete'
import { CheckIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface CommandItemProps extends Omit<PartProps<typeof Autocomplete.Item>, 'value' | 'onSelect'> {
  readonly value?: string
  /** Called for a click and for Enter, unless `onClick` prevented the default. */
  readonly onSelect?: (value: string) => void
}

/**
 * Shared by enabled and disabled options. The check mark depends on the group name `command-item`
 * set here.
 */
const itemClass = [
  'group/command-item relative flex min-h-control-lg cursor-default select-none items-center gap-2 rounded-md px-control-inset-md py-1.5 outline-none',
  'in-data-[slot=dialog-content]:rounded-lg',
  'data-highlighted:bg-accent data-highlighted:text-accent-foreground data-selected:bg-accent',
  "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-md",
].join(' ')

export function CommandItem({
  value,
  disabled = false,
  onClick,
  onSelect,
  className,
  children,
  ...rest
}: CommandItemProps) {
  // Just the class and the children are handed on: handlers, `value` and other props of a disabled
  // option have no effect.
  if (disabled) return <DisabledItem className={className}>{children}</DisabledItem>
  const choose: CommandItemProps['onClick'] = (event) => {
    onClick?.(event)
    // Comes after `onClick`, which can thus hold the choice back. An option without a value
    // reports an empty string.
    if (!event.defaultPrevented) onSelect?.(value ?? '')
  }
  return (
    <Autocomplete.Item
      data-slot="command-item"
      {...rest}
      value={value}
      onClick={choose}
      className={mergeClassNames(itemClass, className)}
    >
      {children}
      <CheckIcon className="ms-auto hidden group-data-selected/command-item:block group-has-data-[slot=command-shortcut]/command-item:hidden" />
    </Autocomplete.Item>
  )
}

/** The list doesn't know it, so the highlight steps over it. */
function DisabledItem({ className, children }: Pick<CommandItemProps, 'className' | 'children'>) {
  return (
    <div
      role="option"
      aria-disabled="true"
      aria-selected="false"
      tabIndex={-1}
      data-slot="command-item"
      data-disabled=""
      className={mergeClassNames(itemClass, 'pointer-events-none opacity-50', className)}
    >
      {children}
    </div>
  )
}
