/*
 * Offers the display settings of the columns and a button that enters or leaves selection mode. It
 * keeps no state: preferences and selection come from the caller, and the same controls are drawn
 * either in place or through a portal.
 */
import { createPortal } from 'react-dom'
import { Button } from '@/ui/kit/buttons/Button'
import type { SelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'

interface ExamplesToolbarProps {
  readonly columns: ColumnPreferences
  readonly selection: Pick<SelectionMode<unknown>, 'isSelecting' | 'enterSelection' | 'exitSelection'>
  /** Where it is drawn instead of here. */
  readonly host: HTMLElement | null | undefined
}

export function ExamplesToolbar({ columns, selection, host }: ExamplesToolbarProps) {
  const { isSelecting, enterSelection, exitSelection } = selection
  // isSelecting picks the label, the text and the handler of the one button, so the three have to
  // change together.
  const controls = (
    <>
      <ListDisplayPopover>
        <ColumnVisibilityPills columns={columns} />
        <DisplayResetRow onAction={columns.reset} />
      </ListDisplayPopover>
      <Button
        variant="ghost"
        aria-label={isSelecting ? '完成选择' : '进入选择模式'}
        onClick={isSelecting ? exitSelection : enterSelection}
      >
        {isSelecting ? '完成' : '选择'}
      </Button>
    </>
  )
  // The portal carries the controls without the wrapper below, so the host has to lay them out
  // itself.
  if (host) return createPortal(controls, host)
  return (
    <div data-slot="word-examples-selection" className="flex justify-end gap-1">
      {controls}
    </div>
  )
}
