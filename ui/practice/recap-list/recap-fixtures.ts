/*
 * Builds a recap word for tests with a fresh random id and plain defaults, on which a test
 * overrides the fields it cares about.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { RecapWord } from '@/shared/contracts/learning/recap'

export const SAMPLE_BOOK_ID = '5b6f0b7e-6c1c-4a53-9d8e-3f6f6f0d2a11'

/** For tests. */
export function sampleRecapWord(spelling: string, fields: Partial<RecapWord> = {}): RecapWord {
  // `fields` is spread last, so it can replace even the id or the spelling.
  return {
    word_id: randomUuid(),
    spelling,
    pronunciation: '',
    definition: '',
    book_id: SAMPLE_BOOK_ID,
    vocabulary_id: null,
    frequency_count: 0,
    source_day_number: 1,
    latest_study_judgment: null,
    unjudged: false,
    browsed: false,
    exempt_by: null,
    from_root_seen: false,
    ...fields,
  }
}
