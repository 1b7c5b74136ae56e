import { createStore, type StoreApi } from 'zustand'
import type { DayStartFields } from '@/shared/contracts/learning/day-bodies'
import type { DayAttempt, DayPreview, DaySession } from '@/shared/contracts/learning/days'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { StartWishes } from './start-plan'

interface DayRequests {
  /** Never from the cache: a Day changes with every word studied. */
  readonly readPreview: () => Promise<DayPreview>
  readonly start: (dayId: string, fields: DayStartFields, exclusions: ExclusionFields) => Promise<DaySession>
  readonly readProgress: (dayId: string) => Promise<DaySession>
}

export interface AttemptSurroundings {
  readonly wishes: StartWishes
  /** False for a finished Day that the learner hasn't asked for: its preview asks them. */
  readonly mayBegin: (preview: DayPreview) => boolean
  readonly requests: DayRequests
  /** The attempt on screen is not the Day's any more. */
  readonly onInvalidated: () => void
  /** The same, when the learner has just asked for it or decided something about it: they are told why. */
  readonly onChangedElsewhere: () => void
}

export type AttemptStart =
  | { readonly status: 'idle' }
  | { readonly status: 'pending' }
  /** Words have changed elsewhere; the learner decides what becomes of them. */
  | { readonly status: 'asking'; readonly session: DaySession }
  | {
      readonly status: 'ready'
      readonly session: DaySession
      /** Null when a finished Day is only read again, of which the server keeps no attempt. */
      readonly visitId: string | null
      /** The learner has skipped every word still to come: what is left is to end the Day. */
      readonly isOver: boolean
    }
  | { readonly status: 'failed'; readonly error: Error }

type Resynchronization =
  | { readonly status: 'idle' }
  | { readonly status: 'running'; readonly answer: Promise<DaySession | null> }
  | { readonly status: 'failed'; readonly error: Error }

/** An answer counts only as long as the step that waits for it is the one kept here. */
interface DayAttemptState {
  readonly start: AttemptStart
  readonly resync: Resynchronization
}
export type DayAttemptStore = StoreApi<DayAttemptState>

export const idle = { status: 'idle' } as const
export const createAttemptStore = () => createStore<DayAttemptState>()(() => ({ start: idle, resync: idle }))

export const failureOf = (error: unknown, otherwise: string) => ({
  status: 'failed' as const,
  error: error instanceof Error ? error : new Error(otherwise),
})

/** The attempt that the learner goes through now. */
export function runningAttempt(start: AttemptStart): DayAttempt | null {
  return start.status === 'ready' && start.visitId !== null ? start.session.session_entry.attempt : null
}
