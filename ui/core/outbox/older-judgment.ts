import type { JudgmentSource, LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import type { OutboxItem } from './outbox-item'

/** A judgment as older versions described it, with what they took for granted filled in. */
export function legacyJudgmentView(item: OutboxItem) {
  const mode: LearningMode = item.mode ?? 'planned'
  const side: Side = item.side ?? (mode === 'vocabulary' ? 'review' : 'study')
  const judgmentSource: JudgmentSource = item.judgment_source ?? 'manual'
  return {
    userId: item.userId,
    wordId: item.word_id,
    judgment: item.judgment ?? 'unknown',
    side,
    mode,
    dayId: item.day_id || item.progress_id || null,
    operationType: item.is_correction === true ? 'correct' : 'judge',
    reviewRound: null,
    judgmentOrder: item.judgment_order,
    judgmentSource,
    correctedEventId: item.corrected_event_id ?? null,
  } as const
}

/** Ids made from a name depend on it: it must stay the same in every version. */
const NAMESPACE = '7c1b6f0e-52d4-4a1c-9e0b-3f6d8a2b41c7'

/**
 * The event id of an older record that has none. The same record always gets the same id, so that moving it twice
 * does not make two judgments of it.
 */
export async function legacyEventId(item: OutboxItem): Promise<string> {
  const view = legacyJudgmentView(item)
  const name = JSON.stringify([
    view.userId,
    view.wordId,
    view.judgment,
    view.side,
    view.mode,
    view.dayId,
    view.operationType,
    view.reviewRound,
    view.judgmentOrder,
    view.judgmentSource,
    view.correctedEventId,
    item.timestamp,
  ])
  return nameBasedUuid(NAMESPACE, name)
}

/** Version 5 of RFC 4122. */
export async function nameBasedUuid(namespace: string, name: string): Promise<string> {
  const prefix = (namespace.replaceAll('-', '').match(/../g) ?? []).map((byte) => Number.parseInt(byte, 16))
  const input = new Uint8Array([...prefix, ...new TextEncoder().encode(name)])
  const bytes = new Uint8Array(await crypto.subtle.digest('SHA-1', input)).slice(0, 16)
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x50
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5')
}
