import type { Menu } from '@base-ui/react/menu'
import { CheckIcon } from '@/ui/kit/icons/icons'

interface MenuCheckMarkProps {
  readonly slot: string
  readonly indicator: typeof Menu.CheckboxItemIndicator | typeof Menu.RadioItemIndicator
}

/** Keeps its place when the item isn't chosen, so that the texts of all items line up. */
export function MenuCheckMark({ slot, indicator: Indicator }: MenuCheckMarkProps) {
  return (
    <span data-slot={slot} className="flex size-icon-md shrink-0 items-center justify-center">
      <Indicator>
        <CheckIcon />
      </Indicator>
    </span>
  )
}
