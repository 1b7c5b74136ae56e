import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { orderByRecordRoster } from '@/ui/session/records/roster-order'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** The way of a session through its words. */
export interface BatchPath {
  /** All of them, in the order that stays. */
  readonly all: readonly VocabularyItem[]
  /** Those that are still to be had. */
  readonly words: readonly VocabularyItem[]
  /** Where each entry stands: in the session's record, or else among all. */
  readonly places: ReadonlyMap<string, number>
  /** With which entry the session begins. */
  readonly startId: string | undefined
  /** The record has no word left. */
  readonly isWalkedThrough: boolean
}

/** Orders the words of a session by its record, when it has one. */
export function layPath(
  batch: readonly VocabularyItem[],
  record: Pick<SessionRecord, 'word_ids' | 'position'> | null,
  /** The entries that are still there; undefined while that is not known. */
  presentIds: ReadonlySet<string> | undefined,
): BatchPath {
  const roster =
    record && orderByRecordRoster(batch, ({ content_id }) => content_id, record.word_ids, record.position)
  const all = roster?.words ?? batch
  return {
    all,
    words: presentIds ? all.filter(({ id }) => presentIds.has(id)) : all,
    places: new Map(
      all.map(({ id, content_id }, index) => [id, roster?.rosterIndexById.get(content_id) ?? index]),
    ),
    startId: all[roster?.startIndex ?? 0]?.id,
    isWalkedThrough: roster?.walkedThrough ?? false,
  }
}

export interface PathPlace {
  /** Among the words that are still there. */
  readonly index: number
  /** Null when there is none to be shown. */
  readonly word: VocabularyItem | null
  /** Every word is passed, or gone. */
  readonly isPastEnd: boolean
}

/** Where the learner stands who went to an entry, or nowhere yet. For one that is gone the next one stands in. */
export function placeOnPath(path: BatchPath, targetId: string | undefined): PathPlace {
  const { words, places, startId, isWalkedThrough } = path
  const at = (index: number): PathPlace => ({ index, word: words[index] ?? null, isPastEnd: false })
  const pastEnd: PathPlace = { index: Math.max(words.length - 1, 0), word: null, isPastEnd: true }

  const aimedAt = targetId ?? startId
  if (aimedAt === undefined) return isWalkedThrough ? pastEnd : at(0)
  const aim = places.get(aimedAt)
  if (aim === undefined) return at(0)
  const index = words.findIndex(({ id }) => (places.get(id) ?? 0) >= aim)
  return index === -1 ? pastEnd : at(index)
}

/** Not behind the word with which the session began. */
export const canGoBackInBatch = ({ words, startId }: BatchPath, { index }: PathPlace): boolean =>
  index >
  Math.max(
    words.findIndex(({ id }) => id === startId),
    0,
  )
