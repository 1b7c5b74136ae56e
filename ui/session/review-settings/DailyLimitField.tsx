/*
 * Draws the number field of a daily limit, bare or set inside a sentence, and keeps the draft for
 * limits that are saved on entry. A `DailyLimit` carries the title, range and step, which the
 * field hands to `NumberField`; the sentence wraps that same field, so both forms keep the same
 * bounds.
 */
import { useState } from 'react'
import {
  DAILY_REVIEW_LIMIT_RANGE,
  type LimitRange,
  NEW_WORDS_DAILY_LIMIT_RANGE,
} from '@/shared/contracts/learning/limits'
import { NumberField, type NumberFieldProps } from '@/ui/kit/fields/NumberField'
import { DAILY_REVIEW_LIMIT_TITLE, NEW_WORDS_LIMIT_TITLE } from './review-texts'

export interface DailyLimit {
  readonly title: string
  readonly range: LimitRange
  readonly step: number
  /** What stands around the number when it is read as a sentence. */
  readonly sentence: readonly [before: string, after: string]
}

export const DAILY_REVIEW_LIMIT: DailyLimit = {
  title: DAILY_REVIEW_LIMIT_TITLE,
  range: DAILY_REVIEW_LIMIT_RANGE,
  step: 10,
  sentence: ['每天最多复习', '个到期的词'],
}

export const NEW_WORDS_LIMIT: DailyLimit = {
  title: NEW_WORDS_LIMIT_TITLE,
  range: NEW_WORDS_DAILY_LIMIT_RANGE,
  step: 1,
  sentence: ['每天最多', '个进入复习'],
}

const wholeNumber = { maximumFractionDigits: 0 }

interface DailyLimitFieldProps extends NumberFieldProps {
  readonly limit: DailyLimit
}

/**
 * The caller's own props are spread last, so they win over the limit's: a `step` passed in would
 * replace the 10 of `DAILY_REVIEW_LIMIT`.
 */
export function DailyLimitField({ limit: { title, range, step }, ...rest }: DailyLimitFieldProps) {
  return (
    <NumberField
      ariaLabel={title}
      min={range.min}
      max={range.max}
      step={step}
      format={wholeNumber}
      {...rest}
    />
  )
}

export function DailyLimitSentence(props: DailyLimitFieldProps) {
  const [before, after] = props.limit.sentence
  return (
    <div className="flex items-center gap-2 text-control">
      {before}
      <DailyLimitField {...props} />
      {after}
    </div>
  )
}

/** For a limit that is saved as soon as it is entered: the field shows what is being typed, else `shown`. */
export function useEnteredLimit(shown: number, onEntered: (limit: number) => void) {
  // Null means that no draft is held. A typed 0 is a draft too, which `??` keeps where `||` would
  // fall back to `shown`.
  const [draft, setDraft] = useState<number | null>(null)
  return {
    value: draft ?? shown,
    onValueChange: setDraft,
    onValueCommitted(entered: number | null) {
      // The draft is dropped even when null is committed, so the field then goes back to `shown`
      // and nothing is saved.
      setDraft(null)
      if (entered !== null) onEntered(entered)
    },
  }
}
