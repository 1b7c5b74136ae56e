/*
 * Draws the Days from 1 to `dayCount` as toggle buttons in a scrolling grid, ten to a row, and
 * reports a press through `onPick`. The chosen Day belongs to the caller; the grid holds no choice
 * of its own.
 */
import { useLayoutEffect, useRef } from 'react'
import { ToggleGroup, ToggleGroupItem } from '@/ui/kit/buttons/ToggleGroup'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'

interface DayGridProps {
  readonly dayCount: number
  readonly dayNumber: number
  readonly onPick: (dayNumber: number) => void
}

/** Every Day of a plan, one of them chosen. It opens where that one is. */
export function DayGrid({ dayCount, dayNumber, onPick }: DayGridProps) {
  const viewportRef = useRef<HTMLDivElement>(null)
  // Runs once, before the first paint, so the list doesn't visibly jump, and a later pick doesn't
  // move it under the pointer.
  useLayoutEffect(() => {
    const viewport = viewportRef.current
    const pressed = viewport?.querySelector('[aria-pressed="true"]')
    if (!viewport || !pressed) return
    const [frame, day] = [viewport.getBoundingClientRect(), pressed.getBoundingClientRect()]
    // Moves by the distance between the two centres: a frame from 100 to 340 and a day from 400 to
    // 432 give (832 - 440) / 2 = 196.
    viewport.scrollTop += (day.top + day.bottom - frame.top - frame.bottom) / 2
  }, [])

  return (
    <ScrollView ref={viewportRef} gutter="overlay" viewportClassName="max-h-60">
      <ToggleGroup
        aria-label="选择从哪个 Day 开始"
        value={[String(dayNumber)]}
        // Pressing the chosen Day again would leave none chosen.
        onValueChange={([next]) => next !== undefined && onPick(Number(next))}
        size="sm"
        className="grid w-full grid-cols-10 gap-1 p-1"
      >
        {Array.from({ length: dayCount }, (_, index) => {
          const day = String(index + 1)
          return (
            <ToggleGroupItem
              key={day}
              value={day}
              aria-label={`Day ${day}`}
              className="min-w-0 px-0 tabular-nums"
            >
              {day}
            </ToggleGroupItem>
          )
        })}
      </ToggleGroup>
    </ScrollView>
  )
}
