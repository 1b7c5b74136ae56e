/*
 * Shows the wall of Day cards and the dialog for locked reviewing with sample data, in the states
 * worth comparing by eye. The walls and dialogs get callbacks that do nothing, so the only thing
 * that changes here is whether a dialog is open.
 */
import { useState } from 'react'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { samplePlanDay } from '@/ui/core/books/books.fixture'
import { Button } from '@/ui/kit/buttons/Button'
import { DayCardWall } from './DayCardWall'
import { ReviewLockedDialog } from './ReviewLockedDialog'

export const title = 'Day 计划'

const done: Partial<PlanDay> = { status: 'completed', completed_words: 20, completion_percentage: 100 }
const begun: Partial<PlanDay> = { status: 'in_progress', completed_words: 12, completion_percentage: 60 }

/**
 * Each Day differs in what its card has to show: Day 5 is current, begun, a review Day and partly
 * exempt all at once, and Day 8 has a count that needs a thousands separator.
 */
const mixedDays = [
  samplePlanDay(1, done),
  samplePlanDay(2, { ...done, exempt_words: 5 }),
  samplePlanDay(3, { ...done, day_type: 'review' }),
  samplePlanDay(4, begun),
  samplePlanDay(5, { ...begun, is_current_day: true, day_type: 'review', exempt_words: 4 }),
  samplePlanDay(6, { day_type: 'review' }),
  samplePlanDay(7, { exempt_words: 20 }),
  samplePlanDay(8, { total_words: 1280 }),
]
/**
 * Thirty Days are done and Day 31 is the current one; Day 34 is begun as well, ahead of its turn.
 */
const manyDays = Array.from({ length: 52 }, (_, index) =>
  samplePlanDay(
    index + 1,
    index < 30 ? done : index === 30 ? { ...begun, is_current_day: true } : index === 33 ? begun : {},
  ),
)
const ignore = () => {}

/**
 * The dialogs get the 22 Days from Day 31 on, then Days 5 to 7, then an empty list.
 */
export default function DayWallShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <div className="flex gap-2">
        <LockedDialog label="还没解锁" days={manyDays.slice(30)} />
        <LockedDialog label="暂时关闭" days={mixedDays.slice(4, 7)} isReopening />
        <LockedDialog label="都学完了" days={[]} />
      </div>
      <DayCardWall days={mixedDays} onOpenDay={ignore} onDayAction={ignore} />
      <DayCardWall days={mixedDays} showsProgress onOpenDay={ignore} onDayAction={ignore} />
      <DayCardWall days={manyDays} onOpenDay={ignore} onDayAction={ignore} />
    </div>
  )
}

interface LockedDialogProps {
  readonly label: string
  readonly days: readonly PlanDay[]
  readonly isReopening?: boolean
}

/**
 * Holds its own open state, so each of the dialogs opens and closes independently of the others.
 */
function LockedDialog({ label, days, isReopening = false }: LockedDialogProps) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button variant="outline" aria-haspopup="dialog" onClick={() => setOpen(true)}>
        {label}
      </Button>
      <ReviewLockedDialog
        open={open}
        onOpenChange={setOpen}
        isReopening={isReopening}
        days={days}
        onOpenDay={ignore}
        onCatchUp={ignore}
        onSwitchToReview={ignore}
      />
    </>
  )
}
