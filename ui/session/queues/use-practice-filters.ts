/*
 * Turns the learner's settings into the filter of a practice: whether done words are hidden, what
 * is excluded and how the words are ordered. The hide-done preference is passed on whole, so a
 * caller can wait for its `isLoading` before relying on `hide_done`.
 */
import type { PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import { type ExclusionFields, exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { type UserSettings, useUserSettings } from '@/ui/core/settings/user-settings'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { type HideDonePreference, useHideDonePreference } from './hide-done'

export interface PracticeFilterParams extends ExclusionFields {
  readonly hide_done: boolean
  readonly order: PracticeWordOrder
}

/** The order that the learner's settings give the words of a mode. */
export function practiceWordOrder(mode: PracticeMode, { learning }: UserSettings): PracticeWordOrder {
  // Only speed has its own order here; smart review gets that of rage as well.
  return (mode === 'speed' ? learning.speed : learning.rage).word_order
}

/** Which words of a book a practice draws on, and in which order. */
export function usePracticeFilterParams(mode: PracticeMode): HideDonePreference & {
  readonly filterParams: PracticeFilterParams
} {
  const preference = useHideDonePreference(mode)
  const settings = useUserSettings()
  const exclusions = useSessionExclusionSettings(mode)
  // An order chosen among the session's exclusion settings wins. The general setting steps in only
  // when that is null or undefined.
  return {
    ...preference,
    filterParams: {
      hide_done: preference.hideDone,
      order: exclusions.wordOrder ?? practiceWordOrder(mode, settings.data),
      ...exclusionFields(exclusions),
    },
  }
}
