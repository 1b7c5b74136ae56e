/*
 * Draws fact cells as a description list in a single row, with as many equal columns as there are
 * cells. The same grid serves as skeleton and as finished figures, so both share the cell, label
 * and value classes. A finished cell has two independent extras: `open` turns its value into a
 * button, and `explain` wraps the whole cell in a tooltip.
 */
import { useId } from 'react'
import { ChevronRightIcon } from '@/ui/kit/icons/icons'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { statGridCellClass, statGridClass } from '@/ui/kit/surfaces/stat-grid'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import type { FactCell } from './fact-cells'
import { withoutDigits } from './without-digits'

interface SettlementFactsGridProps {
  readonly cells: readonly FactCell[]
  readonly isPlaceholder?: boolean
}

export function SettlementFactsGrid({ cells, isPlaceholder = false }: SettlementFactsGridProps) {
  // Both cell components take the same props, but they are different types to React, so flipping
  // the flag mounts the cells anew.
  const Cell = isPlaceholder ? PlaceholderCell : SettlementFactCell
  return (
    <dl
      aria-label="这一场的数字"
      style={{ gridTemplateColumns: `repeat(${cells.length}, minmax(0, 1fr))` }}
      className={mergeClassNames(statGridClass, 'w-full')}
    >
      {cells.map((cell) => (
        <Cell key={cell.key} cell={cell} />
      ))}
    </dl>
  )
}

const UNKNOWN_VALUE = '—'
/** The value stands above its label, which is read first. */
const cellClass = mergeClassNames(
  statGridCellClass,
  'relative flex min-w-0 flex-col-reverse items-center justify-end gap-1 text-center',
)
const labelClass = 'text-caption text-muted-foreground'
const valueClass = 'text-l2 tabular-nums'

interface CellProps {
  readonly cell: FactCell
}

function PlaceholderCell({ cell: { value, denominator, label } }: CellProps) {
  // Mirrors the text of the finished cell: value "12" with denominator "50" gives "12 / 50", and a
  // null value gives the dash.
  const shape = `${value ?? UNKNOWN_VALUE}${denominator === undefined ? '' : ` / ${denominator}`}`
  return (
    <div className={cellClass}>
      <dt className={labelClass}>
        <SkeletonInline sample={withoutDigits(label)} />
      </dt>
      <dd className={valueClass}>
        <SkeletonInline sample={withoutDigits(shape)} />
      </dd>
    </div>
  )
}

function SettlementFactCell({ cell }: CellProps) {
  const { value, denominator, label, reached, explain, open } = cell
  // Called even when there is no explanation, because hooks must run in the same order on each
  // render and the early return comes later.
  const explanationId = useId()
  const shownValue = (
    <>
      {value ?? UNKNOWN_VALUE}
      {denominator !== undefined && (
        <span className="font-normal text-muted-foreground"> / {denominator}</span>
      )}
    </>
  )
  // Shared by both returns below. The button's `after:absolute` layer stretches to the nearest
  // positioned ancestor, which is the cell through `relative` in `cellClass`; without that class
  // the pressable area would spread beyond the cell. The button's `aria-label` replaces its
  // visible text for screen readers, so `open.name` has to include the value.
  const content = (
    <>
      <dt className={mergeClassNames(labelClass, 'flex items-center justify-center')}>
        <span>
          {label}
          {reached && <span className="whitespace-nowrap text-(--readable-success)"> · 已达成</span>}
        </span>
        {open && <ChevronRightIcon className="-me-1 size-icon-sm shrink-0" />}
      </dt>
      <dd className={valueClass}>
        {open ? (
          <button
            type="button"
            aria-label={open.name}
            onClick={open.onOpen}
            // The whole cell can be pressed.
            className="after:absolute after:inset-0 focus-visible:outline-none focus-visible:after:outline-2 focus-visible:after:outline-ring focus-visible:after:-outline-offset-2"
          >
            {shownValue}
          </button>
        ) : (
          shownValue
        )}
      </dd>
    </>
  )
  if (!explain) {
    return (
      <div className={mergeClassNames(cellClass, 'transition-colors has-[button:hover]:bg-accent')}>
        {content}
      </div>
    )
  }
  // The trigger is rendered as a div, so it needs `tabIndex` to be reachable by keyboard. The
  // hidden span gives `aria-describedby` a target that exists while the tooltip is closed.
  return (
    <Tooltip>
      <TooltipTrigger
        render={<div />}
        tabIndex={0}
        aria-describedby={explanationId}
        className={mergeClassNames(
          cellClass,
          'cursor-help focus-visible:outline-2 focus-visible:outline-ring focus-visible:-outline-offset-2',
        )}
      >
        {content}
        <span id={explanationId} hidden>
          {explain}
        </span>
      </TooltipTrigger>
      <TooltipContent className="max-w-80 text-pretty">{explain}</TooltipContent>
    </Tooltip>
  )
}
