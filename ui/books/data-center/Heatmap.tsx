/*
 * Draws the days as a grid of blocks, with month labels below and one tip shared by all. Pointer,
 * focus and key events are handled on the table, which finds the block through its data-day index.
 * Focus or pointer makes a block active, and from it follow the tab stop, the marked blocks and
 * the label of the tip. Keys only move the focus; the focus event that this sets off does the
 * rest.
 */
import './heatmap.css'
import {
  type AnimationEvent,
  type CSSProperties,
  type FocusEvent,
  type KeyboardEvent,
  type PointerEvent,
  type SyntheticEvent,
  useId,
  useMemo,
  useState,
} from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { HeatmapBlock } from './HeatmapBlock'
import { HeatmapTip } from './HeatmapTip'
import { type HeatmapDays, heatmapKeyTarget, heatmapWave } from './heatmap-days'
import { type HeatmapMode, heatmapSummary, readHeatmap } from './heatmap-modes'

interface HeatmapProps {
  readonly days: HeatmapDays
  readonly mode: HeatmapMode
  /** The blocks come in one after the other once only. */
  readonly hasEntered: boolean
  readonly onEntered: () => void
}

interface ActiveBlock {
  /** Its place changes when a new day begins. */
  readonly date: string | undefined
  /**
   * The tip is anchored here, while the date above is what finds the day again.
   */
  readonly element: HTMLElement
}

const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6] as const

/** The block that an event comes from. */
function blockOf({ target }: SyntheticEvent): HTMLElement | null {
  return target instanceof Element ? target.closest<HTMLElement>('[data-day]') : null
}

/**
 * Without a block this is NaN, which equals no index, so comparisons fail by themselves.
 */
const indexOf = (block: HTMLElement | null): number => Number(block?.dataset.day)

/** A year at a glance, and for the keyboard one stop, from which the arrows lead from day to day. */
export function Heatmap({ days, mode, hasEntered, onEntered }: HeatmapProps) {
  const { cells, weeks, months } = days
  const readings = useMemo(() => readHeatmap(days, mode), [days, mode])
  const wave = useMemo(() => heatmapWave(cells), [cells])
  const summaryId = useId()
  const [active, setActive] = useState<ActiveBlock | null>(null)
  const [isTipOpen, setTipOpen] = useState(false)
  const isStill = usePrefersReducedMotion() || hasEntered
  // Looked up by date, so the same day stays active when the cells shift by a place. It is -1 when
  // nothing is active or the date is no longer among the cells.
  const activeIndex = active ? cells.findIndex(({ date }) => date === active.date) : -1
  // With no active day the last cell takes the tab stop: index 364 of 365 cells.
  const tabStop = activeIndex === -1 ? cells.length - 1 : activeIndex
  // In week mode the whole column of the active day is marked while the tip is open. Otherwise
  // this is undefined and matches no column.
  const markedWeek = isTipOpen && mode === 'week' ? cells[tabStop]?.weekIndex : undefined

  function show(block: HTMLElement | null) {
    // The gaps between blocks belong to the table and give no block. The last one then stays
    // active with its tip open, so nothing flickers on the way across.
    if (!block) return
    setActive({ date: cells[indexOf(block)]?.date, element: block })
    setTipOpen(true)
  }

  /** A learner who reads by keyboard goes on where the focus is. */
  function leave({ currentTarget }: PointerEvent) {
    const focused = currentTarget.querySelector<HTMLElement>(':focus-visible')
    if (focused) show(focused)
    else setTipOpen(false)
  }

  function blur({ currentTarget, relatedTarget }: FocusEvent) {
    // Going from block to block keeps the focus inside the table, and the tip stays open; it
    // closes only when the focus goes elsewhere.
    if (!currentTarget.contains(relatedTarget)) setTipOpen(false)
  }

  function move(event: KeyboardEvent) {
    const block = blockOf(event)
    // Keys pressed with a modifier are left to the browser's shortcuts.
    if (!block || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return
    const target = heatmapKeyTarget(cells, indexOf(block), event.key)
    if (target === null) return
    // Held back only once a target is known, so the page doesn't scroll along with the focus and
    // other keys keep their default.
    event.preventDefault()
    event.currentTarget.querySelector<HTMLElement>(`[data-day="${target}"]`)?.focus()
  }

  function endWave(event: AnimationEvent) {
    // The end of each block's animation bubbles up to the table. Only the last block with the
    // greatest wave value reports that all are in: for the values 0, 2, 1, 2 that is index 3.
    if (indexOf(blockOf(event)) === wave.lastIndexOf(Math.max(...wave))) onEntered()
  }

  const style: CSSProperties & Record<'--weeks', number> = { '--weeks': weeks.length }
  return (
    <div className="heatmap" style={style}>
      <p id={summaryId} hidden>
        {heatmapSummary(cells)}
      </p>
      <table
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the arrow keys lead from cell to cell
        role="grid"
        aria-label={`学习热力图，过去 ${cells.length} 天`}
        aria-describedby={summaryId}
        aria-colcount={weeks.length}
        className={mergeClassNames('heatmap-grid heatmap-days', !isStill && 'heatmap-wave')}
        onFocus={(event) => show(blockOf(event))}
        onBlur={blur}
        onPointerOver={(event) => show(blockOf(event))}
        onPointerLeave={leave}
        onKeyDown={move}
        onAnimationEnd={endWave}
      >
        <tbody className="contents">
          {WEEKDAYS.map((weekday) => (
            <tr key={weekday} className="contents">
              {cells.map((cell, index) => {
                const reading = readings[index]
                // Each row goes through all cells and keeps those of its weekday. That way index
                // stays the position in the whole list, which readings, wave and data-day share.
                if (cell.weekday !== weekday || !reading) return null
                return (
                  <HeatmapBlock
                    key={cell.date}
                    cell={cell}
                    index={index}
                    level={reading.level}
                    label={reading.label}
                    wave={wave[index] ?? 0}
                    isTabStop={index === tabStop}
                    isMarked={cell.weekIndex === markedWeek || (isTipOpen && index === tabStop)}
                  />
                )
              })}
            </tr>
          ))}
        </tbody>
      </table>
      <div aria-hidden="true" className="heatmap-grid mt-2 text-caption text-muted-foreground">
        {months.map(({ weekIndex, weekCount, label }) => (
          <span
            key={weekIndex}
            style={{ gridColumn: `${weekIndex + 1} / span ${weekCount}` }}
            className={mergeClassNames('whitespace-nowrap', weekCount === 1 && 'justify-self-end')}
          >
            {label}
          </span>
        ))}
      </div>
      <HeatmapTip
        anchor={active?.element ?? null}
        label={readings[tabStop]?.label ?? ''}
        isOpen={isTipOpen}
        onDismiss={() => setTipOpen(false)}
      />
    </div>
  )
}
