/*
 * Shows the daily review limit on a button and opens a popover with the current settings and the
 * form for both limits. The form hands its values to save here, which calls the two setters and
 * closes the popover when both succeed. A running number of openings ties the form and a pending
 * save to the opening they belong to.
 */
import { useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { CalendarCheckIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { useAfterClosing } from '@/ui/kit/popups/use-after-closing'
import { DailyLimitsForm } from './DailyLimitsForm'

/** A daily limit and how to change it; the answer is false when it could not be saved. */
interface SavedLimit {
  readonly value: number
  /**
   * Reports a failure as false, which save below turns into an error for the form.
   */
  readonly onSave: (limit: number) => Promise<boolean>
}

interface SmartReviewSettingsPopoverProps extends SavedLimit {
  readonly dailyReview: SavedLimit
  readonly currentValues: readonly { readonly label: string; readonly value: string }[]
  readonly onOpenSettings: () => void
}

/**
 * Takes the count as text, so that the loading preview can pass a placeholder.
 */
export const dailyReviewLabel = (count: string) => `每天复习 ${count} 个`

/** How much smart review brings a day, of words known and of new ones. */
export function SmartReviewSettingsPopover({
  value,
  onSave,
  dailyReview,
  currentValues,
  onOpenSettings,
}: SmartReviewSettingsPopoverProps) {
  // The number tells one opening from the next. A save begun in opening 1 that ends after the
  // popover was closed and opened again finds 2, and leaves it open.
  const [{ open, opening }, setState] = useState({ open: false, opening: 0 })
  const { afterClosing, onOpenChangeComplete } = useAfterClosing()

  function changeOpen(next: boolean): void {
    // Counts up on opening and not on closing. As the key of the form, it drops abandoned entries
    // at the next opening, while the form is not reset as it closes.
    setState((last) => ({ open: next, opening: next ? last.opening + 1 : last.opening }))
  }
  function goToSettings(): void {
    // Registered before the closing starts, so that the settings open once the popover is gone.
    afterClosing(onOpenSettings)
    changeOpen(false)
  }
  async function save(newWords: number, review: number): Promise<void> {
    // One after the other: new words first, then reviews. An answer of false to the first does not
    // stop the second, so one limit may be saved although the whole is reported as failed.
    const saved = [await onSave(newWords), await dailyReview.onSave(review)]
    // The form catches this, shows its alert and keeps the entries; the popover stays open.
    if (!saved.every(Boolean)) throw new Error('A daily limit was not saved')
    // The learner may have closed the popover meanwhile, and opened it again.
    setState((last) => (last.opening === opening ? { ...last, open: false } : last))
  }

  return (
    <Popover open={open} onOpenChange={changeOpen} onOpenChangeComplete={onOpenChangeComplete}>
      <PopoverTrigger render={<Button variant="secondary" className="tabular-nums" />}>
        <CalendarCheckIcon />
        {dailyReviewLabel(formatCount(dailyReview.value))}
      </PopoverTrigger>
      <PopoverContent align="end" aria-label="每天复习多少" className="w-96 gap-4">
        {currentValues.length > 0 && (
          <div className="flex flex-col items-start gap-2">
            <dl className="flex w-full flex-col gap-1">
              {currentValues.map((current) => (
                <div key={current.label} className="flex justify-between gap-4">
                  <dt className="text-muted-foreground">{current.label}</dt>
                  <dd>{current.value}</dd>
                </div>
              ))}
            </dl>
            <Button variant="link" size="content" onClick={goToSettings}>
              在设置里修改
            </Button>
          </div>
        )}
        <DailyLimitsForm
          key={opening}
          newWords={value}
          dailyReview={dailyReview.value}
          onSave={save}
          onCancel={() => changeOpen(false)}
        />
      </PopoverContent>
    </Popover>
  )
}
