/*
 * Shows in one checkbox how many of the rows are ticked and passes a click on to the owner,
 * keeping no state of its own. With a shortcut given, the box is wrapped in a tooltip.
 */
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionLeadingSlotClass } from '@/ui/kit/selection/selection-classes'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import type { SelectedShare } from './row-selection'

interface SelectAllCheckboxProps {
  /**
   * 'all' ticks the box and 'some' makes it indeterminate; otherwise it is empty.
   */
  readonly share: SelectedShare
  readonly label: string
  readonly shortcut: KeyAction | undefined
  readonly onToggle: (checked: boolean) => void
}

export function SelectAllCheckbox({ share, label, shortcut, onToggle }: SelectAllCheckboxProps) {
  const checkbox = (
    <Checkbox
      aria-label={label}
      checked={share === 'all'}
      indeterminate={share === 'some'}
      onCheckedChange={onToggle}
    />
  )
  // Once all rows are ticked, the tooltip keeps its label but gets no action: the spread of false
  // adds nothing.
  return (
    <SelectionReveal className={selectionLeadingSlotClass}>
      {shortcut ? (
        <ShortcutTooltip label={label} {...(share !== 'all' && { action: shortcut })}>
          {checkbox}
        </ShortcutTooltip>
      ) : (
        checkbox
      )}
    </SelectionReveal>
  )
}
