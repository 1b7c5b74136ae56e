/*
 * Draws the controls over a preview's words: hiding the meanings, filtering, and choosing or
 * resetting the columns. Filters and columns arrive ready in `controls`, which
 * useSessionPreviewList puts together. Whether the meanings are hidden is looked up here by
 * `controls.host`, just as SessionPreviewWordList does with its own `host`, so both must be given
 * the same one.
 */
import { ConcealToggleButton } from '@/ui/kit/lists/ConcealToggleButton'
import { ListFilterButton } from '@/ui/kit/lists/ListFilterButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import { usePreviewConceal } from './preview-view-state'
import type { PreviewListControls } from './use-session-preview-list'

interface SessionPreviewToolbarProps {
  readonly controls: PreviewListControls
  readonly label?: string
  /** The list shows meanings, which can be hidden. */
  readonly hasMeanings?: boolean
}

export function SessionPreviewToolbar({
  controls,
  label = '预览列表',
  hasMeanings = true,
}: SessionPreviewToolbarProps) {
  const { host, filters, columns } = controls
  // Called even without meanings, since a hook can't depend on a condition; then just the button
  // is left out.
  const [concealed, setConcealed] = usePreviewConceal(host)
  return (
    <ListToolbar aria-label={label} className="gap-1">
      {hasMeanings && <ConcealToggleButton concealed={concealed} onToggle={() => setConcealed(!concealed)} />}
      <ListFilterButton view={filters} />
      <ListDisplayPopover>
        <ColumnVisibilityPills columns={columns} />
        <Separator />
        <DisplayResetRow onAction={columns.reset} />
      </ListDisplayPopover>
    </ListToolbar>
  )
}
