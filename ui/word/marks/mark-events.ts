/*
 * Builds what is sent to the server when marks change, for one word or for a batch. Both carry the
 * place of marking, a time and, where there is one, the confirmation.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { MarkBatch, MarkWrite } from '@/shared/contracts/learning/marks'
import type { MarkEntryContext } from '@/ui/word/links/mark-context'

/** What the server gave with the impact to which the learner agreed; null when there was nothing to agree to. */
export type MarkConfirmation = string | null

/**
 * Spreading an empty object leaves the field out altogether, instead of sending it as null.
 */
const confirmed = (confirmation: MarkConfirmation) =>
  confirmation === null ? {} : { revoke_confirmation: confirmation }

export function buildMarkEvent(context: MarkEntryContext, confirmation: MarkConfirmation = null): MarkWrite {
  return {
    ...context,
    event_id: randomUuid(),
    occurred_at: new Date().toISOString(),
    ...confirmed(confirmation),
  }
}

export function buildAnalysisBatchMarkEvent(
  context: MarkEntryContext,
  rootId: string,
  wordIds: readonly string[],
  confirmation: MarkConfirmation = null,
): MarkBatch {
  // Each word has an event id of its own, while root, time and confirmation hold for the whole
  // batch.
  return {
    ...context,
    root_id: rootId,
    items: wordIds.map((word_id) => ({ word_id, event_id: randomUuid() })),
    occurred_at: new Date().toISOString(),
    ...confirmed(confirmation),
  }
}
