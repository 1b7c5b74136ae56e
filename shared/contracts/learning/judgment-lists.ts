import { answerObject, count, id, z } from '@/shared/contracts/content/schema'
import { JUDGMENTS, SIDES } from './enumerations'

/** Words that wait for a first judgment. */
export const JudgmentList = answerObject({
  words: z.array(
    answerObject({
      word_id: id,
      spelling: z.string(),
      pronunciation: z.string(),
      analysis_marked: z.boolean(),
      mnemonic_marked: z.boolean(),
      browsed: z.boolean(),
    }),
  ),
})
export type JudgmentList = z.infer<typeof JudgmentList>

export const JudgmentListSummary = answerObject({ total: count })
export type JudgmentListSummary = z.infer<typeof JudgmentListSummary>

/** Most judgments in one request. */
export const MAX_LIST_JUDGMENTS = 500

export const ListJudgmentItem = z.object({
  /** Sent again, a judgment keeps its id and counts once. */
  event_id: id,
  word_id: id,
  judgment: z.enum(JUDGMENTS),
  /** An earlier judgment of the word in a list, which takes this one's value. */
  corrected_event_id: id.optional(),
})
export type ListJudgmentItem = z.infer<typeof ListJudgmentItem>

const listFields = {
  book_id: id,
  session_id: z.string(),
  items: z.array(ListJudgmentItem).min(1).max(MAX_LIST_JUDGMENTS),
}

export const ListJudgeRequest = z.discriminatedUnion('source', [
  z.object({ source: z.enum(['home_list', 'smart_review_list', 'fsrs_preview_list']), ...listFields }),
  z.object({ source: z.literal('planned_day_list'), day_id: id, ...listFields }),
  z.object({
    source: z.literal('practice_preview_list'),
    practice_page: z.object({ side: z.enum(SIDES), mode: z.enum(['rage', 'speed']) }),
    ...listFields,
  }),
])
export type ListJudgeRequest = z.infer<typeof ListJudgeRequest>

export const ListJudgeResult = answerObject({
  event_id: id,
  /** `ineligible`: the word is no longer in the list; `failed`: not saved. */
  status: z.enum(['applied', 'ineligible', 'failed']),
  // What merely comes along must not make a saved judgment look lost.
  auto_added_to_vocabulary: z.boolean().optional().catch(undefined),
  auto_removed_vocabulary_id: id.nullish().catch(undefined),
})
export type ListJudgeResult = z.infer<typeof ListJudgeResult>

/** One result for each judgment, in their order. */
export const ListJudgeResults = answerObject({ results: z.array(ListJudgeResult) })
export type ListJudgeResults = z.infer<typeof ListJudgeResults>
