import type { SessionPlan, SessionPlanConfig, SessionPlanMode } from './session-plans'
import type { SkipChoice } from './skip-choice'

export interface SessionPlanBinding {
  readonly plans: readonly SessionPlan[]
  readonly selectedPlan: SessionPlan
  readonly effectiveConfig: SessionPlanConfig
  readonly configOf: (plan: SessionPlan) => SessionPlanConfig
  readonly skipChoiceOf: (plan: SessionPlan) => SkipChoice
  readonly isOverridden: (planId: string) => boolean
  readonly selectPlan: (planId: string) => void
  readonly patchPlan: (planId: string, patch: Partial<SessionPlanConfig>) => void
  readonly resetPlan: (planId: string) => void
  readonly autoAddVocabularyReady: boolean
}

/** The start plans of one kind of session, as the learner has adjusted them. */
export function useSessionPlan(_mode: SessionPlanMode): SessionPlanBinding {
  throw new Error('NOT BUILT')
}
