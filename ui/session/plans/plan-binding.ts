/*
 * Binds the plans of one mode to the learner's stored choice and to the store's actions, for a
 * screen that lists plans and adjusts them. Each config is layered: the plan's own values, then
 * the autoAddVocabulary setting, then the learner's override, and for the effective config a
 * normalising of the skip flags. The result is a snapshot, so it has to be built again when the
 * choice changes.
 */
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { ModePlanChoice } from './plan-choices'
import {
  effectiveSessionPlanConfig,
  mergedSessionPlanConfig,
  type PlanOverride,
  sessionPlanBaseConfig,
} from './plan-config'
import { findSessionPlan, SESSION_PLANS_BY_MODE } from './plan-table'
import type { SessionPlan, SessionPlanConfig } from './session-plans'
import { useSessionPlansStore } from './session-plans-store'
import { type SkipChoice, skipChoiceOfConfig } from './skip-choice'

export interface SessionPlanBinding {
  readonly plans: readonly SessionPlan[]
  readonly selectedPlan: SessionPlan
  readonly effectiveConfig: SessionPlanConfig
  readonly configOf: (plan: SessionPlan) => SessionPlanConfig
  readonly skipChoiceOf: (plan: SessionPlan) => SkipChoice
  readonly isOverridden: (planId: string) => boolean
  readonly selectPlan: (planId: string) => void
  readonly patchPlan: (planId: string, patch: PlanOverride) => void
  readonly resetPlan: (planId: string) => void
  readonly autoAddVocabularyReady: boolean
}

/** `autoAddVocabulary` is the learner's setting, null where the mode doesn't follow it. */
export function bindPlans(
  mode: SessionEntry,
  choice: ModePlanChoice | undefined,
  autoAddVocabulary: boolean | null,
): SessionPlanBinding {
  const plans = SESSION_PLANS_BY_MODE[mode]
  // A plan that this version doesn't know leaves the learner with the default one.
  const selectedPlan = findSessionPlan(mode, choice?.selected ?? null) ?? plans[0]
  const overrideOf = (planId: string): PlanOverride => choice?.overrides[planId] ?? {}
  const configOf = (plan: SessionPlan) =>
    effectiveSessionPlanConfig(plan, overrideOf(plan.id), autoAddVocabulary)
  // getState reads the actions without subscribing, which lets this be a plain function and not a
  // hook.
  const { selectPlan, patchPlan, resetPlan } = useSessionPlansStore.getState()
  return {
    plans,
    selectedPlan,
    effectiveConfig: configOf(selectedPlan),
    configOf,
    // Taken from the merged config before the skip flags are normalised, unlike effectiveConfig.
    skipChoiceOf: (plan) =>
      skipChoiceOfConfig(mergedSessionPlanConfig(plan, overrideOf(plan.id), autoAddVocabulary)),
    isOverridden: (planId) => Object.keys(overrideOf(planId)).length > 0,
    selectPlan: (planId) => selectPlan(mode, planId),
    patchPlan(planId, patch) {
      const plan = findSessionPlan(mode, planId)
      // An unknown plan id is ignored, as there is no plan to compare with. The base config holds
      // the learner's autoAddVocabulary, which the plan table leaves out.
      if (plan) patchPlan(mode, planId, patch, sessionPlanBaseConfig(plan, autoAddVocabulary))
    },
    resetPlan: (planId) => resetPlan(mode, planId),
    autoAddVocabularyReady: autoAddVocabulary !== null,
  }
}
