import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { legacyEventId, legacyJudgmentView } from './older-judgment'
import type { OutboxItem } from './outbox-item'

/** The request that sends a waiting judgment; what it lacks is left out. */
export async function buildReplayRequest(
  item: OutboxItem,
  position = item.expected_position,
): Promise<JudgmentRequest> {
  const { judgment, side, mode, dayId } = legacyJudgmentView(item)
  if (mode === 'planned' && dayId === null) throw new Error('离线队列缺少day_id')
  // The one makes no sense without the other.
  const namesAttempt = item.attempt_id !== undefined && position !== undefined
  return {
    // The same id every time it is sent: the server recognises the judgment by it.
    event_id: item.event_id || (await legacyEventId(item)),
    word_id: item.word_id,
    judgment,
    side,
    mode,
    day_id: dayId ?? undefined,
    book_id: item.book_id,
    day_number: item.day_number,
    session_id: item.session_id,
    judgment_order: item.judgment_order,
    timestamp: item.timestamp,
    response_time_ms: item.response_time_ms,
    response_time_status: item.response_time_status,
    delivery_channel: 'offline_replay' as const,
    is_correction: item.is_correction ?? false,
    corrected_event_id: item.corrected_event_id,
    judgment_source: item.judgment_source,
    spelling_form: item.spelling_form,
    spelling_event_id: item.spelling_event_id,
    session_entry_source: item.session_entry_source,
    auto_add_vocabulary: item.auto_add_vocabulary,
    attempt_id: namesAttempt ? item.attempt_id : undefined,
    expected_position: namesAttempt ? position : undefined,
    visit_id: item.visit_id,
    // Says how the answer is wanted, which whoever sends it decides.
    next_word_fields: undefined,
    // A member that is not named here would be dropped without a word.
  } satisfies Record<keyof JudgmentRequest, unknown>
}
