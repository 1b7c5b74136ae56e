/*
 * Explains the lock on reviewing and offers the way out of it. What is shown follows from days and
 * the smallest number among them: unknown Days leave the explanation alone, no Days left leads
 * over to reviewing, and otherwise the unfinished ones are listed as cards. Whatever leads away
 * from here closes the dialog first.
 */
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { smallestDay } from '@/ui/books/day-actions/day-actions'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { dialogInsetClass } from '@/ui/kit/dialogs/dialog-surfaces'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { DayCardWall } from './DayCardWall'

interface ReviewLockedDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  /** Reviewing had been open, until a study Day became unfinished again. */
  readonly isReopening: boolean
  /** The study Days that keep reviewing locked, in the order of the plan; null while they aren't known. */
  readonly days: readonly PlanDay[] | null
  readonly onOpenDay: (day: PlanDay) => void
  /** Leads to the unlearned words of the first of them. */
  readonly onCatchUp: (dayNumbers: readonly number[]) => void
  readonly onSwitchToReview: () => void
}

/** Why reviewing is not open yet, and the Days that would open it. */
export function ReviewLockedDialog({
  open,
  onOpenChange,
  isReopening,
  days,
  onOpenDay,
  onCatchUp,
  onSwitchToReview,
}: ReviewLockedDialogProps) {
  const dayNumbers = days?.map((day) => day.day_number) ?? []
  // Null both while the Days aren't known and when none is left, which is why the code below also
  // asks for days itself before saying that all is done.
  const firstDay = smallestDay(dayNumbers)
  // Pressing a card or the footer button doesn't dismiss the dialog by itself, so the close is
  // requested here, ahead of the step that leads elsewhere.
  const closeFirst = (goOn: () => void) => {
    onOpenChange(false)
    goOn()
  }
  // Falsy means no footer. That is so while days is null, and also when unfinished Days are listed
  // without isReopening, since the cards are the way on then. With isReopening and Days 2 and 3
  // the button names Day 2, but onCatchUp gets both numbers.
  const nextStep =
    firstDay === null
      ? days && { label: '切换到复习阶段', run: onSwitchToReview }
      : isReopening && { label: `去学完 Day ${firstDay}`, run: () => onCatchUp(dayNumbers) }
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent size="2xl" scroll="content">
        <DialogHeader>
          <DialogTitle>{isReopening ? '复习阶段暂时关闭了' : '复习阶段还没解锁'}</DialogTitle>
          <DialogDescription>
            {isReopening
              ? '撤掉标记后，有学习 Day 变回了没学完。学完它，复习阶段就会重新开放。'
              : '学完全部学习 Day，复习阶段就会解锁。'}
          </DialogDescription>
        </DialogHeader>
        {days && firstDay === null && <p>所有学习 Day 已完成，可以切换到复习阶段</p>}
        {days && firstDay !== null && (
          <>
            <div className="flex flex-col gap-1">
              <SubsectionTitle variant="reading">
                未完成的学习 Day（共 {formatCount(days.length)} 个）
              </SubsectionTitle>
              <p className="text-caption text-muted-foreground">点击任意卡片即可开始对应 Day 的学习</p>
            </div>
            <DialogBody
              aria-label="未完成学习 Day 列表"
              className="-mx-5 [--day-wall-paper:var(--surface-popover-muted)]"
              contentClassName={dialogInsetClass}
            >
              <DayCardWall days={days} onOpenDay={(day) => closeFirst(() => onOpenDay(day))} />
            </DialogBody>
          </>
        )}
        {nextStep && (
          <DialogFooter>
            <Button onClick={() => closeFirst(nextStep.run)}>{nextStep.label}</Button>
          </DialogFooter>
        )}
      </DialogContent>
    </Dialog>
  )
}
