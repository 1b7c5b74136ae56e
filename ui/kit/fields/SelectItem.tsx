/*
 * Draws one option of a select, its text followed by the place for a check mark. That place keeps
 * its size in unselected options too, since only the indicator inside it comes and goes, so the
 * text does not shift.
 */
import { Select } from '@base-ui/react/select'
import { CheckIcon } from '@/ui/kit/icons/icons'
import { useMenuItemClass } from '@/ui/kit/popups/menu-context'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

/**
 * `useMenuItemClass` is a hook although it is called within the markup, so it has to run on every
 * render and must not move behind a condition.
 */
export function SelectItem({ className, children, ...rest }: PartProps<typeof Select.Item>) {
  return (
    <Select.Item
      data-slot="select-item"
      {...rest}
      className={mergeClassNames(useMenuItemClass(false), 'w-full', className)}
    >
      <Select.ItemText className="flex flex-1 shrink-0 items-center gap-2 whitespace-nowrap">
        {children}
      </Select.ItemText>
      <span className="flex size-icon-md shrink-0 items-center justify-center">
        <Select.ItemIndicator>
          <CheckIcon className="pointer-events-none" />
        </Select.ItemIndicator>
      </span>
    </Select.Item>
  )
}
