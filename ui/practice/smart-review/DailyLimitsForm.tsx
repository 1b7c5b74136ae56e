import { type ReactNode, useState } from 'react'
import {
  DAILY_REVIEW_LIMIT_RANGE,
  type LimitRange,
  NEW_WORDS_DAILY_LIMIT_RANGE,
} from '@/shared/contracts/learning/limits'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { NumberField } from '@/ui/kit/fields/NumberField'
import { PopoverFooter } from '@/ui/kit/popups/popover'
import {
  DAILY_REVIEW_LIMIT_TITLE,
  NEW_WORDS_LIMIT_NOTE,
  NEW_WORDS_LIMIT_TITLE,
} from '@/ui/session/review-settings/review-texts'

interface DailyLimitsFormProps {
  readonly newWords: number
  readonly dailyReview: number
  /** Throws when a limit could not be saved; what was entered stays then. */
  readonly onSave: (newWords: number, dailyReview: number) => Promise<void>
  readonly onCancel: () => void
}

const { min, max } = DAILY_REVIEW_LIMIT_RANGE

export function DailyLimitsForm({ onSave, onCancel, ...saved }: DailyLimitsFormProps) {
  const [newWords, setNewWords] = useState<number | null>(saved.newWords)
  const [dailyReview, setDailyReview] = useState<number | null>(saved.dailyReview)
  const [hasFailed, setHasFailed] = useState(false)
  const entered = newWords === null || dailyReview === null ? null : { newWords, dailyReview }

  async function save(): Promise<void> {
    if (!entered) return
    setHasFailed(false)
    try {
      await onSave(entered.newWords, entered.dailyReview)
    } catch (error) {
      setHasFailed(true)
      throw error
    }
  }

  return (
    <form className="flex flex-col gap-[inherit]">
      <LimitRow
        title={NEW_WORDS_LIMIT_TITLE}
        note={NEW_WORDS_LIMIT_NOTE}
        before="每天最多"
        after="个进入复习"
        range={NEW_WORDS_DAILY_LIMIT_RANGE}
        step={1}
        value={newWords}
        onChange={setNewWords}
      />
      <LimitRow
        title={DAILY_REVIEW_LIMIT_TITLE}
        note={`${min}–${max}；达到后会提示，仍可继续复习。`}
        before="每天最多复习"
        after="个到期的词"
        range={DAILY_REVIEW_LIMIT_RANGE}
        step={10}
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
  readonly title: string
  readonly note: ReactNode
  readonly before: string
  readonly after: string
  readonly range: LimitRange
  readonly step: number
  readonly value: number | null
  readonly onChange: (value: number | null) => void
}

function LimitRow({ title, note, before, after, range, step, value, onChange }: LimitRowProps) {
  return (
    <section className="flex flex-col gap-2">
      <div className="flex flex-col gap-1">
        <h3 className="text-l2">{title}</h3>
        <p className="text-caption text-pretty text-muted-foreground">{note}</p>
      </div>
      <div className="flex items-center gap-2">
        {before}
        <NumberField
          ariaLabel={title}
          min={range.min}
          max={range.max}
          step={step}
          value={value}
          onValueChange={onChange}
        />
        {after}
      </div>
    </section>
  )
}
