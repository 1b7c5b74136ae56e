/*
 * Answers the requests of recap tests from memory. The inner function own handles the scope, a
 * given session record and the recap reads; what it leaves undefined goes on to the practice
 * server, which is built from the same word ids and spellings. A test can swap the words or set a
 * refusal while the server is in use, since own reads both at each request.
 */
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import type { BookScope } from '@/shared/contracts/learning/book-scope'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { type FakeAnswer, fakeHost, success } from '@/ui/core/api/fake-host'
import { sampleId, samplePracticeWord } from '@/ui/session/endpoints/study-fixtures'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice-fixtures'

/** For tests: a word that was learned on the first Day and judged as known. */
export const sampleRecapWord = (number: number, fields: Partial<RecapWord> = {}): RecapWord => ({
  word_id: sampleId(number),
  spelling: `word${number}`,
  pronunciation: '',
  definition: `释义${number}`,
  book_id: sampleBookId,
  vocabulary_id: null,
  frequency_count: 10 - number,
  source_day_number: 1,
  latest_study_judgment: 'recognized',
  unjudged: false,
  browsed: false,
  exempt_by: null,
  from_root_seen: false,
  ...fields,
})

const scope: BookScope = {
  candidates: [],
  exempt_total: 0,
  latest_change_at: null,
  new_session_notice: null,
  promotion_notice: null,
}

/** For tests: a server with one book, whose words can be looked back on and judged. */
export function recapServer(words: readonly RecapWord[], record?: SessionRecord) {
  // The sample numbers follow the place in the list, from 1, but id and spelling are taken from
  // the recap word, so both servers speak of the same words.
  const sessions = practiceServer(
    words.map(({ word_id, spelling }, index) => samplePracticeWord(index + 1, { word_id, spelling })),
    record && { record },
  )
  const recap = {
    words,
    /** In place of the recap's words. */
    refusal: undefined as FakeAnswer | undefined,
  }

  function own({ endpoint, method }: ProxiedRequest): FakeAnswer | undefined {
    const [path = ''] = endpoint.split('?')
    // The order counts: scope and record requests are answered before the refusal is looked at, so
    // a refusal hits only the reads of the recap.
    if (path.endsWith('/scope')) return success(scope)
    if (record && method === 'GET' && path.endsWith(`/session-records/${record.id}`)) return success(record)
    if (!path.includes('/recap/')) return undefined
    if (recap.refusal) return recap.refusal
    return success(
      path.endsWith('/sweep')
        ? { words_by_day: [{ day_number: 1, words: recap.words }], total_words: recap.words.length }
        : {
            day_id: sampleId(800),
            day_number: 1,
            book_id: sampleBookId,
            completed_words: recap.words.length,
            words: recap.words,
          },
    )
  }
  const host = fakeHost(async (request) => own(request) ?? sessions.host.request(request))
  // Object.assign returns recap itself, so a refusal set on the returned server is seen by own. A
  // spread copy would cut that tie.
  return Object.assign(recap, { host, steps: sessions.steps })
}
