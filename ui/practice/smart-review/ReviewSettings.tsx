/*
 * Collects the review settings from their separate hooks and feeds them to the popover on the
 * preview's toolbar. The two limits belong to the book and can be edited there; memory strength
 * and the handling of words judged elsewhere are shown for reading, with a way to the settings.
 */
import { useDailyReviewLimit, useNewWordsDailyLimit } from '@/ui/session/review-settings/daily-limits'
import { useSkipOtherModesToday } from '@/ui/session/review-settings/local-flags'
import { useMemoryStrength } from '@/ui/session/review-settings/memory-strength'
import { memoryStrengthLabel, otherModesLabel } from '@/ui/session/review-settings/review-texts'
import { FSRS_REVIEW_SETTINGS_ENTRIES } from '@/ui/settings/entries/learning-entries'
import { openSettings } from '@/ui/settings/entries/open-settings'
import { SmartReviewSettingsPopover } from './SmartReviewSettingsPopover'

/** How smart review is set for the book; nothing before its limits are known. */
export function ReviewSettings({ bookId }: { readonly bookId: string }) {
  const newWords = useNewWordsDailyLimit(true, bookId)
  const dailyReview = useDailyReviewLimit(true, bookId)
  // Not waited for: its row is left out until the value is ready.
  const strength = useMemoryStrength()
  // The comparison with true makes an unset flag count as not skipping.
  const skipsOtherModes = useSkipOtherModesToday().value === true
  // Both limits must be ready, since the popover takes plain numbers and starts its form from
  // them.
  if (!newWords.ready || !dailyReview.ready) return null
  return (
    <SmartReviewSettingsPopover
      value={newWords.value}
      onSave={newWords.setValue}
      dailyReview={{ value: dailyReview.value, onSave: dailyReview.setValue }}
      currentValues={[
        ...(strength.ready ? [{ label: '记忆强度', value: memoryStrengthLabel(strength.value) }] : []),
        { label: '今天别处判过的词', value: otherModesLabel(skipsOtherModes) },
      ]}
      onOpenSettings={() => openSettings('general', FSRS_REVIEW_SETTINGS_ENTRIES.memoryStrength.group)}
    />
  )
}
