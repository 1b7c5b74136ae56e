import { useMemo } from 'react'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { useAutoAddVocabulary } from '@/ui/session/review-settings/local-flags'
import { bindPlans, type SessionPlanBinding } from './plan-binding'
import { useSessionPlansStore } from './session-plans-store'

/** The start plans of one kind of session, as the learner has adjusted them. */
export function useSessionPlan(mode: SessionEntry): SessionPlanBinding {
  const choice = useSessionPlansStore(({ byMode }) => byMode[mode])
  // Words studied from the notebook are in it already.
  const followsSetting = mode !== 'vocabulary'
  const setting = useAutoAddVocabulary(followsSetting).value
  const autoAddVocabulary = followsSetting ? setting : null
  return useMemo(() => bindPlans(mode, choice, autoAddVocabulary), [mode, choice, autoAddVocabulary])
}
