/*
 * Draws the review group: memory strength, two daily limits and what happens to words judged in
 * other modes today. Each value has a hook of its own, and usePreferenceRow turns what that hook
 * returns into the props of a row.
 */
import {
  DAILY_REVIEW_LIMIT,
  type DailyLimit,
  DailyLimitSentence,
  NEW_WORDS_LIMIT,
  useEnteredLimit,
} from '@/ui/session/review-settings/DailyLimitField'
import { useDailyReviewLimit, useNewWordsDailyLimit } from '@/ui/session/review-settings/daily-limits'
import { useSkipOtherModesToday } from '@/ui/session/review-settings/local-flags'
import { useMemoryStrength } from '@/ui/session/review-settings/memory-strength'
import { MEMORY_STRENGTH_OPTIONS, OTHER_MODES_OPTIONS } from '@/ui/session/review-settings/review-texts'
import { FSRS_REVIEW_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import { EntryRow } from '@/ui/settings/rows/EntryRow'
import type { RowState } from '@/ui/settings/rows/row-state'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { useSavedField } from '@/ui/settings/rows/use-saved-field'
import { MemoryStrengthInfoTip } from './MemoryStrengthInfoTip'
import { RadioRow } from './RadioRow'
import { SegmentedRow } from './SegmentedRow'
import { usePreferenceRow } from './use-preference-row'

export function FsrsReviewSettings() {
  // One badge serves all four rows. The name given to usePreferenceRow tells them apart, so no two
  // rows may use the same one.
  const badge = useSavedField()
  const strength = usePreferenceRow(useMemoryStrength(), 'memory_strength', badge)
  const dailyReview = usePreferenceRow(useDailyReviewLimit(), 'fsrs_daily_review_limit', badge)
  const newWords = usePreferenceRow(useNewWordsDailyLimit(), 'new_words_daily_limit', badge)
  const otherModes = usePreferenceRow(useSkipOtherModesToday(), 'fsrs_skip_other_modes_today', badge)
  // RadioRow works with strings, so the yes or no of `otherModes` goes in as 'true' or 'false' and
  // is turned back on change. A null stays null and leaves both options unchosen instead of
  // passing for a no. The two props must follow the spread, or the boolean ones would win.
  return (
    <SettingsGroup title={entries.memoryStrength.group} description="当前词书">
      <SegmentedRow
        entry={entries.memoryStrength}
        labelAccessory={<MemoryStrengthInfoTip />}
        options={MEMORY_STRENGTH_OPTIONS}
        {...strength}
      />
      <LimitRow entry={entries.dailyReview} limit={DAILY_REVIEW_LIMIT} {...dailyReview} />
      <LimitRow entry={entries.newWords} limit={NEW_WORDS_LIMIT} {...newWords} />
      <RadioRow
        entry={entries.otherModes}
        options={OTHER_MODES_OPTIONS}
        {...otherModes}
        value={otherModes.value === null ? null : otherModes.value ? 'true' : 'false'}
        onChange={(answer) => otherModes.onChange(answer === 'true')}
      />
    </SettingsGroup>
  )
}

interface LimitRowProps extends RowState<number> {
  readonly entry: SettingsEntry
  readonly limit: DailyLimit
}

/**
 * `disabled` goes to the field in the sentence, and the rest of the row state to the row around
 * it.
 */
function LimitRow({ entry, limit, value, onChange, disabled, ...row }: LimitRowProps) {
  // A limit equal to the present one is not saved again: with 50 in place, entering 50 does
  // nothing and entering 60 calls `onChange` with 60.
  const entering = useEnteredLimit(value, (entered) => {
    if (entered !== value) onChange(entered)
  })
  return (
    <EntryRow entry={entry} {...row}>
      <DailyLimitSentence limit={limit} disabled={disabled} {...entering} />
    </EntryRow>
  )
}
