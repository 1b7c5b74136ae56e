/*
 * Shows fixed views of a day side by side in panels of one size, with no query behind them.
 */
import { StartTodayLearningProvider } from '@/ui/books/day-actions/start-today-learning'
import { CalendarDaySummary } from './CalendarDaySummary'
import type { ReadyDayView } from './calendar-day-view'

export const title = '学习日历的一天'

/**
 * The default total is the plain sum, so [20, 60, 1] gives 81; a smaller one can be passed for
 * words that count twice.
 */
const studied = (
  [first, review, practice]: readonly [number, number, number],
  total = first + review + practice,
): ReadyDayView => ({
  kind: 'amount',
  amounts: { new: first, review, practice },
  total,
  minutes: 42,
  reviewStage: false,
})

/**
 * The amounts run from none to 1,234,567 to try the room for the number. A studied day with no
 * words is real: `pastView` gives one when only time was recorded.
 */
const views: readonly ReadyDayView[] = [
  studied([20, 60, 1]),
  studied([20, 0, 0]),
  studied([4_000, 8_000, 345]),
  studied([1_234_567, 0, 0]),
  studied([0, 0, 0]),
  { kind: 'plan', words: 20, dayNumber: 9, daysAway: 3 },
  { kind: 'empty', reason: 'not_started', today: false },
  { kind: 'empty', reason: 'leave', today: true },
  { kind: 'empty', reason: 'no_study', today: true },
  { kind: 'empty', reason: 'off_plan', today: false },
]

const startToday = { start: async () => {}, isPending: false }

/**
 * The JSON of a view is its key, so no two views in the list may be equal.
 */
export default function CalendarDayShowcase() {
  return (
    <StartTodayLearningProvider value={startToday}>
      <div className="flex flex-wrap gap-4">
        {views.map((view) => (
          <div key={JSON.stringify(view)} className="workspace-panel h-60 w-56 shrink-0 p-2">
            <CalendarDaySummary view={view} />
          </div>
        ))}
      </div>
    </StartTodayLearningProvider>
  )
}
