/*
 * Lists shortcut groups in one or two columns and finds out which of the two fits. While the
 * decision is 'measuring', an invisible copy of the rows is drawn beside the list, and a layout
 * effect reads its widths and reports 'one' or 'two' through onDecide. The owner keeps the
 * decision and passes it back, which removes the copy and stops further measuring.
 */
import { useLayoutEffect, useRef } from 'react'
import type { LiveShortcutGroup } from '@/ui/core/keys/live-shortcuts'
import { Empty } from '@/ui/kit/feedback/Empty'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { ShortcutRow } from './ShortcutRow'

export type ColumnDecision = 'one' | 'two' | 'measuring'

interface ShortcutColumnsProps {
  /** All groups, whatever the filter leaves of them. */
  readonly groups: readonly LiveShortcutGroup[]
  /**
   * What is drawn. The measure takes the full groups instead, so a filter can't change which width
   * counts.
   */
  readonly visibleGroups: readonly LiveShortcutGroup[]
  readonly decision: ColumnDecision
  readonly onDecide: (decision: ColumnDecision) => void
}

export function ShortcutColumns({ groups, visibleGroups, decision, onDecide }: ShortcutColumnsProps) {
  const columnsRef = useRef<HTMLDivElement>(null)
  const rowsRef = useRef<HTMLDivElement>(null)
  // A layout effect runs before the browser paints, so the learner should not see the list change
  // its columns.
  useLayoutEffect(() => {
    const columns = columnsRef.current
    if (decision !== 'measuring' || !columns || !rowsRef.current) return
    // One width for each system's list. Each list is as wide as its widest row, because its rows
    // don't wrap.
    const widths = [...rowsRef.current.children].map((rows) => rows.scrollWidth)
    // A gap of 'normal' parses to NaN, which counts as 0 here.
    const gap = Number.parseFloat(getComputedStyle(columns).columnGap) || 0
    // Both columns are equally wide, so the widest row has to fit twice with the gap between. Rows
    // of 300 and a gap of 24 need 624: a list 640 wide gets two columns, one 620 wide gets one.
    onDecide(Math.max(...widths) * 2 + gap <= columns.clientWidth ? 'two' : 'one')
  }, [decision, onDecide])

  if (visibleGroups.length === 0) {
    return <Empty variant="compact" icon={SearchIcon} title="没有名称相符的动作" />
  }
  return (
    <div
      ref={columnsRef}
      data-columns={decision}
      className="relative gap-x-6 data-[columns=two]:columns-2 [&>section~section]:mt-section"
    >
      {visibleGroups.map(({ group, label, keys }) => (
        <section key={group} aria-label={label} className="break-inside-avoid">
          <SubsectionTitle className="pb-2">{label}</SubsectionTitle>
          <dl className="overflow-hidden rounded-lg bg-surface-inset">
            {keys.map((shortcut) => (
              <ShortcutRow
                key={shortcut.action}
                shortcut={shortcut}
                className="hover:bg-surface-inset-accent"
              />
            ))}
          </dl>
        </section>
      ))}
      {decision === 'measuring' && <RowMeasure ref={rowsRef} groups={groups} />}
    </div>
  )
}

interface RowMeasureProps {
  readonly ref: React.Ref<HTMLDivElement>
  readonly groups: readonly LiveShortcutGroup[]
}

/** All rows at their natural width. The names of both systems' keys count, so that the panel is the same on both. */
function RowMeasure({ ref, groups }: RowMeasureProps) {
  return (
    <div
      ref={ref}
      aria-hidden="true"
      className="pointer-events-none invisible absolute size-0 overflow-hidden"
    >
      {(['mac', 'windows'] as const).map((platform) => (
        <dl key={platform} className="w-max">
          {groups
            .flatMap(({ keys }) => keys)
            .map((shortcut) => (
              <ShortcutRow
                key={shortcut.action}
                shortcut={shortcut}
                platform={platform}
                className="whitespace-nowrap [&>dd]:flex-nowrap"
              />
            ))}
        </dl>
      ))}
    </div>
  )
}
