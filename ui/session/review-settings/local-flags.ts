import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { type CacheKey, queryKeys } from '@/ui/core/cache/query-keys'
import { applyUserSettingsPatch, useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { Preference } from './preference'

const FLAG_KEYS = {
  auto_add_vocabulary: queryKeys.learningAutoAddVocabulary(),
  smart_review_onboarding_completed: queryKeys.learningSmartReviewOnboardingCompleted(),
  fsrs_skip_other_modes_today: queryKeys.learningFsrsSkipOtherModesToday(),
} satisfies Record<string, CacheKey>

type LocalFlag = keyof typeof FLAG_KEYS

/** Writes the flag where it is kept, and where views that read it through the cache look. */
function writeFlag(client: QueryClient, flag: LocalFlag, value: boolean | null): void {
  const written = { [flag]: value }
  applyUserSettingsPatch({ learning: written })
  client.setQueryData(FLAG_KEYS[flag], written)
}

/** A preference that is kept on this computer is always at hand. */
function localPreference<Value>(
  enabled: boolean,
  value: Value,
  write: (value: Value) => unknown,
): Preference<Value> {
  return {
    value,
    ready: enabled,
    loading: false,
    error: null,
    retry: () => {},
    async setValue(next) {
      if (enabled) await write(next)
      return enabled
    },
  }
}

/** Words judged as not known go to the notebook by themselves. */
export function useAutoAddVocabulary(enabled = true): Preference<boolean> {
  const client = useQueryClient()
  const value = useLocalPreferencesStore(({ learning }) => learning.auto_add_vocabulary)
  return localPreference(enabled, value, (next) => writeFlag(client, 'auto_add_vocabulary', next))
}

export function useSmartReviewOnboardingCompleted(enabled = true): Preference<boolean> {
  const client = useQueryClient()
  const value = useLocalPreferencesStore(({ learning }) => learning.smart_review_onboarding_completed)
  return localPreference(enabled, value, (next) =>
    writeFlag(client, 'smart_review_onboarding_completed', next),
  )
}

/** Smart review leaves out words that other modes have judged today. Null before any choice. */
export function useSkipOtherModesToday(): Preference<boolean | null> {
  const client = useQueryClient()
  const value = useLocalPreferencesStore(({ learning }) => learning.fsrs_skip_other_modes_today)
  return localPreference(true, value, (next) => {
    writeFlag(client, 'fsrs_skip_other_modes_today', next)
    return client.invalidateQueries({ queryKey: queryKeys.fsrsReviewQueueRoot() })
  })
}

/** The learner has read what judgments in the list of a Day are good for. */
export function useDayListJudgmentNoteSeen(): Preference<boolean> {
  const value = useLocalPreferencesStore(({ learning }) => learning.day_list_judgment_note_seen)
  return localPreference(true, value, (next) =>
    applyUserSettingsPatch({ learning: { day_list_judgment_note_seen: next } }),
  )
}
