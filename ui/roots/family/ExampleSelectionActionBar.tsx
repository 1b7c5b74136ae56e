import { PuzzleIcon } from '@/ui/kit/icons/icons'
import { SelectionActionBar } from '@/ui/kit/selection/SelectionActionBar'
import { SelectionBarButton } from '@/ui/kit/selection/SelectionBarButton'

interface ExampleSelectionActionBarProps {
  readonly selectedCount: number
  /** How many examples there are. */
  readonly selectionCapacity: number
  /** How many of the selected words are still without their mark, and how many have it. */
  readonly markCount: number
  readonly unmarkCount: number
  readonly pending: boolean
  readonly onMark: () => void
  readonly onUnmark: () => void
  readonly onClearSelection: () => void
}

/** Sets the analysis marks of all selected examples, or takes them away. */
export function ExampleSelectionActionBar({
  selectedCount,
  selectionCapacity,
  markCount,
  unmarkCount,
  pending,
  onMark,
  onUnmark,
  onClearSelection,
}: ExampleSelectionActionBarProps) {
  return (
    <SelectionActionBar
      label="已选词汇举例操作"
      selectedCount={selectedCount}
      selectionCapacity={selectionCapacity}
      onClear={onClearSelection}
      clearDisabled={pending}
    >
      <SelectionBarButton
        aria-label={`为选中的 ${markCount} 条添加分析标记`}
        disabled={pending || markCount === 0}
        focusableWhenDisabled
        onClick={onMark}
      >
        <PuzzleIcon />
        添加分析标记
      </SelectionBarButton>
      {unmarkCount > 0 && (
        <SelectionBarButton
          aria-label={`取消选中的 ${unmarkCount} 条分析标记`}
          disabled={pending}
          focusableWhenDisabled
          onClick={onUnmark}
        >
          <PuzzleIcon filled />
          取消分析标记
        </SelectionBarButton>
      )}
    </SelectionActionBar>
  )
}
