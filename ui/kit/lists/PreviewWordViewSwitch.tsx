/*
 * Draws a two-way switch between list and grid. The parent holds the chosen view; a change first
 * gives up any focus that did not come from the keyboard, then reports the new view.
 */
import { isFocusedByKeyboard } from '@/ui/core/keys/keyboard-focus'
import { SegmentedControl, type SegmentedControlProps } from '@/ui/kit/fields/SegmentedControl'
import { GridIcon, ListBulletsIcon } from '@/ui/kit/icons/icons'

export type WordView = 'list' | 'grid'

interface PreviewWordViewSwitchProps extends Pick<SegmentedControlProps<WordView>, 'size'> {
  readonly view: WordView
  readonly onViewChange: (view: WordView) => void
  readonly ariaLabel?: string
}

const views = [
  { value: 'list', label: '列表', icon: <ListBulletsIcon className="size-4" /> },
  { value: 'grid', label: '网格', icon: <GridIcon className="size-4" /> },
] as const

export function PreviewWordViewSwitch({
  view,
  onViewChange,
  ariaLabel = '单词视图',
  size,
}: PreviewWordViewSwitchProps) {
  function change(view: WordView): void {
    // Once clicked, the switch would take the arrow keys for itself, and lead back with the next one.
    const { activeElement } = document
    // Focus that came by keyboard stays, so that whoever steps through the switch with arrow keys
    // can go on. The `instanceof` test also covers null.
    if (activeElement instanceof HTMLElement && !isFocusedByKeyboard(activeElement)) activeElement.blur()
    onViewChange(view)
  }
  return (
    <SegmentedControl<WordView>
      ariaLabel={ariaLabel}
      options={views}
      value={view}
      onValueChange={change}
      size={size}
    />
  )
}
