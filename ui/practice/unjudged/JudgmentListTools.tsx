import type { PreviewListControls } from '@/ui/day/preview-shell/use-session-preview-list'
import { ListFilterButton } from '@/ui/kit/lists/ListFilterButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'

export function JudgmentListTools({ filters, columns }: Omit<PreviewListControls, 'host'>) {
  return (
    <ListToolbar aria-label="判断列表" className="gap-1">
      <ListFilterButton view={filters} />
      <ListDisplayPopover>
        <ColumnVisibilityPills columns={columns} />
        <Separator />
        <DisplayResetRow onAction={columns.reset} />
      </ListDisplayPopover>
    </ListToolbar>
  )
}
