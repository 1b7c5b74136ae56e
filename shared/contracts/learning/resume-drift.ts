import { answerObject, ordinal, z } from '@/shared/contracts/content/schema'
import { EXCLUSION_REASONS } from './enumerations'
import { ResumeDriftDecision } from './session-records'

/** Where the learner changed a word's judgment or mark meanwhile. */
const DRIFT_PLACES = [
  'rage',
  'speed',
  'fsrs',
  'vocabulary',
  'recap',
  'judgment_list',
  'preview',
  'root_page',
  'in_session',
  'elsewhere',
  'planned_study_day',
  'planned_review_day',
] as const
export type DriftPlace = (typeof DRIFT_PLACES)[number]

export const ResumeDriftItem = answerObject({
  word_id: z.string(),
  spelling: z.string(),
  definition_cn: z.string().nullable(),
  /** Why it would be left out now, or which reason to leave it out no longer holds. */
  reason: z.enum(EXCLUSION_REASONS),
  place: z.enum(DRIFT_PLACES).catch('elsewhere'),
  /** The Day, where the change was made on one. */
  day_number: ordinal.nullable(),
  changed_at: z.string(),
})
export type ResumeDriftItem = z.infer<typeof ResumeDriftItem>

/** What no longer fits the settings that an attempt or a session record began with. */
export const ResumeDrift = answerObject({
  target_id: z.string(),
  /** Words still to come that would be left out now. */
  skip: z.array(ResumeDriftItem),
  /** Words left out at the start that would be taken in now. */
  restore: z.array(ResumeDriftItem),
})
export type ResumeDrift = z.infer<typeof ResumeDrift>

/**
 * Travels with everything that can be resumed. A missing `resume_drift` says that the server can't tell; null, that
 * nothing has changed.
 */
export const resumeDriftFields = {
  resume_drift: ResumeDrift.nullable().optional(),
  /** The decision that this answer has carried out. */
  resume_drift_applied: ResumeDriftDecision.strip().optional(),
}
