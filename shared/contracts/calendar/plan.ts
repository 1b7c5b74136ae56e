import { answerObject, id, ordinal, z } from '@/shared/contracts/content/schema'
import { CalendarDate } from './calendar-date'

/** The Day of the plan that the learner aligns today with. */
export const PlanAnchorRequest = z.object({ day_number: ordinal })
export type PlanAnchorRequest = z.infer<typeof PlanAnchorRequest>

export const PlanAnchor = answerObject({
  anchor_date: CalendarDate,
  anchor_day: ordinal,
  set_by: z.literal('user'),
  box_day: ordinal,
  finish_date: CalendarDate,
})
export type PlanAnchor = z.infer<typeof PlanAnchor>

/** The offer to align the plan of a book whose schedule has drifted. */
export const PlanAlignPrompt = answerObject({
  book_id: id,
  book_title: z.string(),
  box_day: ordinal,
  first_unfinished: ordinal,
  total_days: ordinal,
})
export type PlanAlignPrompt = z.infer<typeof PlanAlignPrompt>

export const PlanHeader = z.discriminatedUnion('kind', [
  answerObject({ kind: z.literal('no_book') }),
  answerObject({ kind: z.literal('not_started') }),
  answerObject({
    kind: z.literal('in_progress'),
    finish_date: CalendarDate,
    box_day: ordinal,
    first_unfinished: ordinal,
    total_days: ordinal,
    can_align: z.boolean(),
  }),
  answerObject({ kind: z.literal('study_finished') }),
])
export type PlanHeader = z.infer<typeof PlanHeader>
