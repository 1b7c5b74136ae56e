/*
 * Joins the chosen plan's id, pass method, exclusions and word order with what the caller adds, in
 * the shape that a record's settings have.
 */
import type { PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { StudySessionFilter, StudySessionSettings } from '@/shared/contracts/learning/session-records'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'

interface OwnSettings {
  readonly order?: PracticeWordOrder | undefined
  readonly hideDone?: boolean | undefined
  readonly filter?: StudySessionFilter | undefined
}

/** The settings of the chosen plan, as a session record keeps them. The server resumes a record by them. */
export function useRecordSettings(
  mode: SessionEntry,
  { order, hideDone = true, filter }: OwnSettings = {},
): StudySessionSettings {
  const exclusions = useSessionExclusionSettings(mode)
  const { selectedPlan } = useSessionPlan(mode)
  // The caller's `order` outranks the plan's, and 'day_order' steps in when neither has one. A
  // caller that gives no `hideDone` sends true, and `filter` is left out when there is none.
  return {
    pass_method: exclusions.passMethod,
    scheme: selectedPlan.id,
    ...exclusionFields(exclusions),
    order: order ?? exclusions.wordOrder ?? 'day_order',
    hide_done: hideDone,
    ...(filter && { filter }),
  }
}
