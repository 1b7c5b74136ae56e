import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecord, SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { LearningSessionSource } from '@/shared/contracts/learning/session-records'
import type { RecapEntrySource } from './recap-judgment-copy'

/** From which recap a session record comes. */
export type RecapRecordEntry = Extract<LearningSessionSource, { mode: 'recap' }>['entry']

/** Every sweep is alike to a record; a Day has to be named. */
export const recordEntryOf = (
  entry: RecapRecordEntry | undefined,
  entrySource: RecapEntrySource,
): RecapRecordEntry | null => entry ?? (entrySource === 'recap_sweep' ? { kind: 'sweep' } : null)

/** The words that a record names, in its order, as far as the recap still lists them. */
export function recordedBatch(
  { source }: Pick<SessionRecord, 'source'>,
  listed: readonly RecapWord[],
): readonly RecapWord[] {
  if (source.mode !== 'recap') return []
  const wordOf = new Map(listed.map((word) => [word.word_id, word]))
  return source.word_ids.flatMap((id) => wordOf.get(id) ?? [])
}

/** The words of the batch that a start would pass: what was begun before goes on where it was left. */
export function wordsToPass(
  batch: readonly RecapWord[],
  preview: SessionRecordPeek | null,
): readonly RecapWord[] {
  if (preview?.kind !== 'resumable') return batch
  const { word_ids, position } = preview.record
  const left = new Set(word_ids.slice(position))
  return batch.filter(({ word_id }) => left.has(word_id))
}
