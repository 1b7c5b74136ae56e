/*
 * Lets the learner edit both daily limits together and save them in one go. Each row reports its
 * value up to the form, which holds the drafts until the save button hands them to the caller. A
 * failed save shows an alert and keeps the drafts for another try.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { PopoverFooter } from '@/ui/kit/popups/popover'
import {
  DAILY_REVIEW_LIMIT,
  type DailyLimit,
  DailyLimitSentence,
  NEW_WORDS_LIMIT,
} from '@/ui/session/review-settings/DailyLimitField'
import { NEW_WORDS_LIMIT_NOTE } from '@/ui/session/review-settings/review-texts'

interface DailyLimitsFormProps {
  readonly newWords: number
  readonly dailyReview: number
  /** Throws when a limit could not be saved; what was entered stays then. */
  readonly onSave: (newWords: number, dailyReview: number) => Promise<void>
  readonly onCancel: () => void
}

/**
 * The bounds are used in the note under the title; the field gets the whole limit object.
 */
const { min, max } = DAILY_REVIEW_LIMIT.range

export function DailyLimitsForm({ onSave, onCancel, ...saved }: DailyLimitsFormProps) {
  // The saved values are just the starting point: later changes of the props do not reach these
  // drafts. The popover gives the form a new key at each opening to start afresh.
  const [newWords, setNewWords] = useState<number | null>(saved.newWords)
  const [dailyReview, setDailyReview] = useState<number | null>(saved.dailyReview)
  const [hasFailed, setHasFailed] = useState(false)
  // Null as soon as one field has no number, which disables saving. The test is against null, so a
  // 0 still counts as entered.
  const entered = newWords === null || dailyReview === null ? null : { newWords, dailyReview }

  async function save(): Promise<void> {
    if (!entered) return
    // Takes the alert of the last attempt away before the next one starts.
    setHasFailed(false)
    try {
      await onSave(entered.newWords, entered.dailyReview)
    } catch (error) {
      setHasFailed(true)
      // Passed on so that the button that runs the action learns of the failure too.
      throw error
    }
  }

  return (
    <form className="flex flex-col gap-[inherit]">
      <LimitRow limit={NEW_WORDS_LIMIT} note={NEW_WORDS_LIMIT_NOTE} value={newWords} onChange={setNewWords} />
      <LimitRow
        limit={DAILY_REVIEW_LIMIT}
        note={`${min}–${max}；达到后会提示，仍可继续复习。`}
        value={dailyReview}
        onChange={setDailyReview}
      />
      {hasFailed && (
        <p role="alert" className="text-control-sm text-(--readable-destructive)">
          没能保存这项设置。
        </p>
      )}
      <PopoverFooter>
        <Button variant="outline" onClick={onCancel}>
          取消
        </Button>
        <LoadingButton type="submit" disabled={entered === null} onAction={save}>
          保存
        </LoadingButton>
      </PopoverFooter>
    </form>
  )
}

interface LimitRowProps {
  readonly limit: DailyLimit
  readonly note: string
  /**
   * Null while the field holds no number.
   */
  readonly value: number | null
  readonly onChange: (value: number | null) => void
}

function LimitRow({ limit, note, value, onChange }: LimitRowProps) {
  return (
    <section className="flex flex-col gap-2">
      <div className="flex flex-col gap-1">
        <h3 className="text-l2">{limit.title}</h3>
        <p className="text-caption text-pretty text-muted-foreground">{note}</p>
      </div>
      <DailyLimitSentence limit={limit} value={value} onValueChange={onChange} />
    </section>
  )
}
