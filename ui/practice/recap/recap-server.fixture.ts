/*
 * Builds a fake host for recap tests on top of the practice server, so that looking back on words
 * and judging them run against the same word ids and spellings. Recap requests get the given words
 * or a set refusal, and a given record can be fetched by its id.
 */
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { type FakeAnswer, success } from '@/ui/core/api/host.fixture'
import { practiceHost } from '@/ui/practice/entry-dialog/practice-page.fixture'
import { sampleId, samplePracticeWord } from '@/ui/session/endpoints/study.fixture'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'

/** For tests: a server with one book, whose words can be looked back on and judged. */
export function recapServer(words: readonly RecapWord[], record?: SessionRecord) {
  const sessions = practiceServer(
    words.map(({ word_id, spelling }, index) => samplePracticeWord(index + 1, { word_id, spelling })),
    record && { record },
  )
  // Answers read this object at the time of the request, so a test that replaces words or sets a
  // refusal changes the next answer. The words of the practice server were made once, above, and
  // do not follow.
  const recap = {
    words,
    /** In place of the recap's words. */
    refusal: undefined as FakeAnswer | undefined,
  }
  const answerOf = (path: string) =>
    path.endsWith('/sweep')
      ? { words_by_day: [{ day_number: 1, words: recap.words }], total_words: recap.words.length }
      : {
          day_id: sampleId(800),
          day_number: 1,
          book_id: sampleBookId,
          completed_words: recap.words.length,
          words: recap.words,
        }
  const host = practiceHost(sessions, {
    answer({ endpoint, method }) {
      const [path = ''] = endpoint.split('?')
      if (record && method === 'GET' && path.endsWith(`/session-records/${record.id}`)) return success(record)
      return path.includes('/recap/') ? (recap.refusal ?? success(answerOf(path))) : undefined
    },
  })
  // Extends and returns the same object that the answers read, not a copy.
  return Object.assign(recap, { host, steps: sessions.steps })
}
