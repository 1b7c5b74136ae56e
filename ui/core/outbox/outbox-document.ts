import { parseJson } from '@/shared/contracts/values/json'
import { isRecord } from '@/shared/contracts/values/record'
import { type OutboxItem, parseOutboxItem } from './outbox-item'

export const OUTBOX_FORMAT = 3
/** Unsent judgments of one account that may wait for a replay. */
export const OUTBOX_CAPACITY = 100
/** Longest document that is written, in bytes of UTF-8. */
export const OUTBOX_MAX_BYTES = 5_242_880
/** Positions of attempts that nothing in the outbox refers to any more. */
export const PASS_POSITIONS_KEPT = 20

/** How far the server has confirmed an attempt at a Day. */
export interface PassPosition {
  readonly attemptId: string
  readonly position: number
}

/** What an account keeps stored. The order of the fields is that of the stored text. */
export interface OutboxDocument {
  readonly format: typeof OUTBOX_FORMAT
  /** In the order in which they were admitted. */
  readonly items: readonly OutboxItem[]
  /** The attempt that was raised last stands last. */
  readonly passPositions: readonly PassPosition[]
  /** The stores of older versions were merged in. */
  readonly legacyMigrated: boolean
  /** The stores of older versions were deleted since. */
  readonly legacyCleared: boolean
}

export function emptyOutboxDocument(): OutboxDocument {
  return {
    format: OUTBOX_FORMAT,
    items: [],
    passPositions: [],
    legacyMigrated: false,
    legacyCleared: false,
  }
}

/** Null when the text is no document of this format. */
export function parseOutboxDocument(text: string): OutboxDocument | null {
  const stored = parseJson(text)
  if (!isRecord(stored) || stored.format !== OUTBOX_FORMAT) return null
  const { items, passPositions } = stored
  if (!Array.isArray(items) || !Array.isArray(passPositions)) return null
  return {
    format: OUTBOX_FORMAT,
    items: items.map(parseOutboxItem).filter((item) => item !== null),
    passPositions: passPositions.filter(isPassPosition),
    legacyMigrated: stored.legacyMigrated === true,
    legacyCleared: stored.legacyCleared === true,
  }
}

function isPassPosition(value: unknown): value is PassPosition {
  if (!isRecord(value) || typeof value.attemptId !== 'string') return false
  return typeof value.position === 'number' && Number.isInteger(value.position) && value.position >= 0
}

function confirmedPosition(document: OutboxDocument, attemptId: string): number {
  return document.passPositions.find((reached) => reached.attemptId === attemptId)?.position ?? 0
}

/** The position to send with an item: never behind what the server has confirmed for its attempt. */
export function effectiveExpectedPosition(
  document: OutboxDocument,
  { attempt_id, expected_position }: Pick<OutboxItem, 'attempt_id' | 'expected_position'>,
): number | undefined {
  if (attempt_id === undefined || expected_position === undefined) return expected_position
  return Math.max(expected_position, confirmedPosition(document, attempt_id))
}

export function recordPassPosition(
  document: OutboxDocument,
  attemptId: string,
  position: number,
): OutboxDocument {
  const raised = { attemptId, position: Math.max(position, confirmedPosition(document, attemptId)) }
  const others = document.passPositions.filter((reached) => reached.attemptId !== attemptId)
  return { ...document, passPositions: [...others, raised] }
}

/** Forgets the oldest positions beyond 20 that no item and no admission under way needs. */
export function prunePassPositions(
  document: OutboxDocument,
  protectedAttemptIds: Iterable<string>,
): OutboxDocument {
  const needed = new Set<string | undefined>([
    ...protectedAttemptIds,
    ...document.items.map((item) => item.attempt_id),
  ])
  const unneeded = document.passPositions.filter(({ attemptId }) => !needed.has(attemptId))
  if (unneeded.length <= PASS_POSITIONS_KEPT) return document
  const forgotten = new Set(unneeded.slice(0, -PASS_POSITIONS_KEPT))
  return { ...document, passPositions: document.passPositions.filter((reached) => !forgotten.has(reached)) }
}
