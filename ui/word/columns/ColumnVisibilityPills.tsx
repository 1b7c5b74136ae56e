/*
 * Shows one pill for each available column and turns a press into a single toggle of the column
 * preferences. The pressed pills follow `visible`, so a refused toggle leaves them as they were
 * and only brings up the notice.
 */
import { useState } from 'react'
import { ToggleGroup, ToggleGroupItem } from '@/ui/kit/buttons/ToggleGroup'
import { type ListColumnId, listColumns, orderListColumns } from './list-columns'
import type { ColumnPreferences } from './use-column-preferences'

/** The columns that a list can show, each to be turned on or off. */
export function ColumnVisibilityPills({ columns }: { readonly columns: ColumnPreferences }) {
  const [isFull, setIsFull] = useState(false)
  const { page, visible } = columns
  const available = orderListColumns(page.available, page.available)

  // The group reports the whole new selection, so the changed column is found by comparison. With
  // status and marks visible, pressing round reports all three, and only round differs. An added
  // column goes before a removed one, and one call toggles at most one column.
  const change = (pressed: readonly string[]) => {
    const differs = (id: ListColumnId) => pressed.includes(id) !== visible.includes(id)
    const changed = available.find((id) => differs(id) && !visible.includes(id)) ?? available.find(differs)
    // Any other outcome takes the notice away again.
    if (changed) setIsFull(columns.toggle(changed) === 'narrow-limit')
  }

  return (
    <div>
      <p className="mb-2 text-control font-medium">显示</p>
      <ToggleGroup
        multiple
        variant="pill"
        aria-label="显示"
        className="w-full flex-wrap"
        value={visible}
        onValueChange={change}
      >
        {available.map((id) => (
          <ToggleGroupItem key={id} value={id}>
            {listColumns[id].label}
          </ToggleGroupItem>
        ))}
      </ToggleGroup>
      <div className="text-caption text-muted-foreground">
        <p role="status" className="not-empty:mt-2">
          {isFull && '窄栏最多同时显示两项'}
        </p>
        {!isFull && page.available.includes('marks') && (
          <p className="mt-2">标记：左＝分析标记，右＝巧记标记</p>
        )}
      </div>
    </div>
  )
}
