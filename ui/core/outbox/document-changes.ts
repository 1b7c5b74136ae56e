/*
 * Derives changed outbox documents and stores nothing: a caller can keep the old document until
 * the new one is written. The item functions copy the document and its list, and tell items apart
 * by entry key, except replacement, which goes by identity.
 */
import type { JudgeResponse } from '@/shared/contracts/learning/judgments'
import { type OutboxDocument, recordPassPosition } from './outbox-document'
import { type OutboxItem, outboxEntryKey } from './outbox-item'

export function withItem(document: OutboxDocument, item: OutboxItem): OutboxDocument {
  return { ...document, items: [...document.items, item] }
}

export function withoutItem(document: OutboxDocument, entryKey: string): OutboxDocument {
  return { ...document, items: document.items.filter((item) => outboxEntryKey(item) !== entryKey) }
}

export function withItemReplaced(
  document: OutboxDocument,
  old: OutboxItem,
  item: OutboxItem,
): OutboxDocument {
  // Goes by identity: a copy of `old` with the same key would match nothing.
  return { ...document, items: document.items.map((known) => (known === old ? item : known)) }
}

/** The same document when it lacks nothing that the other one holds. */
export function withMissingItems(document: OutboxDocument, { items }: OutboxDocument): OutboxDocument {
  const known = new Set(document.items.map(outboxEntryKey))
  const missing = items.filter((item) => !known.has(outboxEntryKey(item)))
  return missing.length === 0 ? document : { ...document, items: [...document.items, ...missing] }
}

export function withConfirmedPosition(
  document: OutboxDocument,
  attemptId: string | undefined,
  { attempt }: JudgeResponse,
): OutboxDocument {
  // An answer about another attempt, or about none, must not move this one's position.
  if (!attempt || attempt.id !== attemptId) return document
  return recordPassPosition(document, attempt.id, attempt.position)
}

/** Corrections make no sense without the judgment they correct. */
export function correctionsOf(document: OutboxDocument, item: OutboxItem): OutboxItem[] {
  // Without an event id, the comparison below would match every item that corrects nothing,
  // undefined with undefined.
  if (item.corrected_event_id !== undefined || !item.event_id) return []
  return document.items.filter((other) => other !== item && other.corrected_event_id === item.event_id)
}
