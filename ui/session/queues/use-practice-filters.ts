import type { PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'

export interface PracticeFilterParams extends ExclusionFields {
  readonly hide_done: boolean
  readonly order: PracticeWordOrder
}

export interface HideDonePreference {
  /** False until it is known, and in smart review, which doesn't hide words. */
  readonly hideDone: boolean
  readonly isLoading: boolean
}

export function useHideDonePreference(_mode: 'rage' | 'speed' | 'fsrs'): HideDonePreference {
  throw new Error('NOT BUILT')
}

export function usePracticeFilterParams(_mode: 'rage' | 'speed'): HideDonePreference & {
  readonly filterParams: PracticeFilterParams
} {
  throw new Error('NOT BUILT')
}
