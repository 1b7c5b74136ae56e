import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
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
