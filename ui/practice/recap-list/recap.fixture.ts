import type { RecapWord } from '@/shared/contracts/learning/recap'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { sampleBookId } from '@/ui/session/practice-run/practice.fixture'

/** For tests: a word that was learned on the first Day, and not judged yet. */
export const sampleRecapWord = (number: number, fields: Partial<RecapWord> = {}): RecapWord => ({
  word_id: sampleId(number),
  spelling: `word${number}`,
  pronunciation: '',
  definition: `释义${number}`,
  book_id: sampleBookId,
  vocabulary_id: null,
  frequency_count: 0,
  source_day_number: 1,
  latest_study_judgment: null,
  unjudged: false,
  browsed: false,
  exempt_by: null,
  from_root_seen: false,
  ...fields,
})
