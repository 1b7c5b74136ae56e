/*
 * Checks what a client sends when a timed session starts and when it ends, above all which fields
 * may go together. At the start the mode decides whether a book and a Day must be named. The end
 * carries no mode, so the fields that are present decide whether the rules for rereading a Day
 * apply. The rule for a reread position is shared by its own schema and the end request.
 */
import { count, id, type ReportIssue, time, withRules, z } from '@/shared/contracts/content/schema'
import { LEARNING_SESSION_MODES, SIDES } from './enumerations'
import { MAX_COUNT, MAX_WORD_IDS } from './limits'

/** Made by the client, for example from the mode, the side and an event id. */
export const LearningSessionId = z
  .string()
  .min(1)
  .max(200)
  .regex(/^[A-Za-z0-9:_-]*$/)
export type LearningSessionId = z.infer<typeof LearningSessionId>

export const LearningSessionStartRequest = withRules(
  z.strictObject({
    id: LearningSessionId,
    book_id: id.nullable(),
    mode: z.enum(LEARNING_SESSION_MODES),
    side: z.enum(SIDES),
    started_at: time,
    day_id: id.optional(),
    pass_method: z.enum(['judgment', 'browse']).optional(),
  }),
  (body, report) => {
    // Reports when just one of the two holds: a vocabulary session that names a book, or another
    // mode with a null book.
    if ((body.book_id === null) !== (body.mode === 'vocabulary')) {
      report(['book_id'], '仅生词本会话不归属词书')
    }
    if (body.mode === 'rebrowse') {
      if (body.day_id === undefined) report(['day_id'], '复看会话必须携带 day_id')
    } else if (body.day_id !== undefined) {
      report(['day_id'], '非复看会话不得携带 day_id')
    }
  },
)
export type LearningSessionStartRequest = z.infer<typeof LearningSessionStartRequest>

const rebrowsePositionFields = z.strictObject({ position: count, queue_total: count })
export type RebrowsePosition = z.infer<typeof rebrowsePositionFields>

/**
 * Kept apart from the schema so that the end request can run it on its nested position. A position
 * equal to `queue_total` passes: 20 of 20 is fine, 21 of 20 is reported.
 */
function checkRebrowsePosition({ position, queue_total }: RebrowsePosition, report: ReportIssue): void {
  if (position > queue_total) report(['position'], '断点位置不能超过队列长度')
}

export const RebrowsePosition = withRules(rebrowsePositionFields, checkRebrowsePosition)

const storedCount = count.max(MAX_COUNT)

export const LearningSessionEndRequest = withRules(
  z.strictObject({
    ended_at: time,
    duration_ms: count,
    word_count: storedCount,
    recognized_count: storedCount,
    fuzzy_count: storedCount,
    unknown_count: storedCount,
    last_interaction_at: time.optional(),
    interaction_ats: z.array(time).min(1).max(MAX_WORD_IDS).optional(),
    rebrowse_position: rebrowsePositionFields.optional(),
    browsed_word_count: storedCount.optional(),
  }),
  (body, report) => {
    const { interaction_ats, last_interaction_at, rebrowse_position, browsed_word_count } = body
    const judged = body.recognized_count + body.fuzzy_count + body.unknown_count
    // The sum may fall short of the word count but not exceed it: 3 + 2 + 1 passes with 10 words
    // and is reported with 5.
    if (judged > body.word_count) report(['word_count'], '三态数量之和不能超过背词数量')

    if (interaction_ats) {
      // Times are compared as strings. The first has no predecessor and is held against an empty
      // string, which no string sorts before, so it never counts as a descent; equal neighbours
      // pass as well.
      const descent = interaction_ats.findIndex((at, index) => at < (interaction_ats[index - 1] ?? ''))
      if (descent !== -1) report(['interaction_ats', descent], '翻页时间点必须按时间升序')
    }
    if (rebrowse_position) {
      // The prefix makes the issue point to `rebrowse_position.position` and not to a top-level
      // `position`.
      checkRebrowsePosition(rebrowse_position, (path, message) =>
        report(['rebrowse_position', ...path], message),
      )
    }

    // Any one of these fields marks the end of a reread, and the rules below then ask for those
    // that belong with it.
    const settlesRebrowse = [
      interaction_ats,
      last_interaction_at,
      rebrowse_position,
      browsed_word_count,
    ].some((part) => part !== undefined)
    if (!settlesRebrowse) return
    // True when both are missing or both are present, so a request with only `rebrowse_position`
    // is reported here.
    if ((interaction_ats === undefined) === (last_interaction_at === undefined)) {
      report(['interaction_ats'], '复看结算必须且只能携带 interaction_ats 或 last_interaction_at 之一')
    }
    // With `interaction_ats` the position may be left out; with `last_interaction_at` it is
    // required.
    if (last_interaction_at !== undefined && !rebrowse_position) {
      report(['rebrowse_position'], '复看结算必须携带 rebrowse_position')
    }
    if (browsed_word_count === undefined) {
      report(['browsed_word_count'], '复看结算必须携带 browsed_word_count')
    }
    if (rebrowse_position && judged > 0) {
      report(['recognized_count'], '复看不写判断，三态计数必须为 0')
    }
  },
)
export type LearningSessionEndRequest = z.infer<typeof LearningSessionEndRequest>
