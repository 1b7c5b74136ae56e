import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFlags } from '@/shared/contracts/learning/exclusions'
import type { SessionPlanMode } from './session-plans'

export interface SessionExclusionSettings extends ExclusionFlags {
  readonly wordOrder: PracticeWordOrder | null
  readonly passMethod: PassMethod
  readonly autoAddVocabulary: boolean | null
  readonly ready: true
}

/** What the chosen plan of a kind of session leaves out, and how it goes through the rest. */
export function useSessionExclusionSettings(_mode: SessionPlanMode): SessionExclusionSettings {
  throw new Error('NOT BUILT')
}
