import { useMemo } from 'react'
import { useAutoAddVocabulary } from '@/ui/session/review-settings/local-flags'
import { bindPlans, type SessionPlanBinding } from './plan-binding'
import { SESSION_PLAN_MODE_ORDER } from './plan-table'
import type { SessionPlanMode } from './session-plans'
import { useSessionPlansStore } from './session-plans-store'

/** The start plans of one kind of session, as the learner has adjusted them. */
export function useSessionPlan(mode: SessionPlanMode): SessionPlanBinding {
  const choice = useSessionPlansStore(({ byMode }) => byMode[mode])
  const followsSetting = SESSION_PLAN_MODE_ORDER.includes(mode)
  const setting = useAutoAddVocabulary(followsSetting).value
  const autoAddVocabulary = followsSetting ? setting : null
  return useMemo(() => bindPlans(mode, choice, autoAddVocabulary), [mode, choice, autoAddVocabulary])
}
