/*
 * Offers the order of the entries and the visible columns in one popover. It has no state of its
 * own: a new sort goes out through onSortChange, while the columns are changed through the
 * preferences object. The select deals in strings, so the sort becomes an option value on the way
 * in and is looked up on the way out.
 */
import { Separator } from '@/ui/kit/surfaces/Separator'
import {
  DEFAULT_VOCABULARY_SORT,
  sortFromOptionValue,
  sortOptionValue,
  type VocabularySort,
  vocabularySortOptions,
} from '@/ui/vocabulary/notebook/vocabulary-sort'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { DisplaySelectRow } from '@/ui/word/columns/DisplaySelectRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'

interface VocabularyAdjustPopoverProps {
  readonly sort: VocabularySort
  readonly onSortChange: (sort: VocabularySort) => void
  readonly columns: ColumnPreferences
  readonly overlayOwner: string
}

/** In which order the notebook lists its entries, and what it says of each. */
export function VocabularyAdjustPopover({
  sort,
  onSortChange,
  columns,
  overlayOwner,
}: VocabularyAdjustPopoverProps) {
  // The sort and the columns are kept apart, so both have to be told; with one call alone, half of
  // the popover would keep its settings.
  const reset = () => {
    onSortChange(DEFAULT_VOCABULARY_SORT)
    columns.reset()
  }
  return (
    <ListDisplayPopover overlayOwner={overlayOwner}>
      <DisplaySelectRow
        label="排序"
        value={sortOptionValue(sort)}
        options={vocabularySortOptions}
        onValueChange={(value) => onSortChange(sortFromOptionValue(value))}
        overlayOwner={overlayOwner}
      />
      <Separator />
      <ColumnVisibilityPills columns={columns} />
      <Separator />
      <DisplayResetRow onAction={reset} />
    </ListDisplayPopover>
  )
}
