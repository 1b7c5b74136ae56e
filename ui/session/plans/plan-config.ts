import type { SessionPlan, SessionPlanConfig } from './session-plans'
import { normalizeSkipConfig } from './skip-flags'

/** What the learner has changed of a plan on this computer. */
export type PlanOverride = Partial<SessionPlanConfig>

/** The learner's setting, as far as the plan's mode follows it. */
type AutoAddVocabulary = SessionPlanConfig['autoAddVocabulary']

export function sessionPlanBaseConfig(
  { config }: SessionPlan,
  autoAddVocabulary: AutoAddVocabulary,
): SessionPlanConfig {
  return { ...config, autoAddVocabulary }
}

export function mergedSessionPlanConfig(
  plan: SessionPlan,
  override: PlanOverride,
  autoAddVocabulary: AutoAddVocabulary,
): SessionPlanConfig {
  return { ...sessionPlanBaseConfig(plan, autoAddVocabulary), ...override }
}

/** What a session starts with. */
export function effectiveSessionPlanConfig(
  plan: SessionPlan,
  override: PlanOverride,
  autoAddVocabulary: AutoAddVocabulary,
): SessionPlanConfig {
  return normalizeSkipConfig(mergedSessionPlanConfig(plan, override, autoAddVocabulary))
}
