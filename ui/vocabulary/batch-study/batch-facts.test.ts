/*
 * Checks what the preview says of a batch: the labels of its facts, whether it can start, and the
 * words that stand in for an empty list. The batches are written out by hand and the state of the
 * read is a plain object, so nothing is fetched or drawn.
 */
import { expect, test, vi } from 'vitest'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { sampleVocabularyWord } from '@/ui/vocabulary/sessions/notebook.fixture'
import { batchAvailability, batchFacts, emptyBatchCopy } from './batch-facts'

const words = [1, 2].map((number) => sampleVocabularyWord(number))
const roots = [sampleVocabularyWord(3, { target_type_id: 2 })]
/**
 * One of two words is done, so the label reads 1 / 2 and 2 - 1 = 1 word is still ahead.
 */
const begun: SessionRecordPeek = {
  kind: 'resumable',
  record: sampleSessionRecord(['1', '2'], { position: 1 }),
}

test.each([
  ['words alone', { words, nonWords: [] }, null, ['这次会过 2 个单词']],
  ['a batch begun before', { words, nonWords: roots }, begun, ['这一场已过 1 / 2', '1 个词根词缀不参与']],
])('says of %s what a start would do', (_, batch, preview, labels) => {
  expect(batchFacts(batch, preview).map(({ label }) => label)).toEqual(labels)
})

const idle = { isFetching: false, isError: false, refetch: vi.fn() }
test.each([
  ['of words', { words, nonWords: roots }, idle, null, { state: 'ready', willPass: 2 }],
  ['begun before', { words, nonWords: [] }, idle, begun, { state: 'ready', willPass: 1 }],
  ['that is read again', { words, nonWords: [] }, { ...idle, isFetching: true }, null, { state: 'loading' }],
  [
    'that could not be read',
    { words: [], nonWords: [] },
    { ...idle, isError: true },
    null,
    { state: 'error' },
  ],
])('lets a batch %s start or says why not', (_, batch, list, preview, expected) => {
  // `toMatchObject` lets the rows leave out `skipped`, `message` and `retry`.
  expect(batchAvailability(batch, {}, list, preview)).toMatchObject(expected)
})

test.each([
  ['an empty notebook', [], {}, '生词本还没有词', '生词本还是空的'],
  ['filters that nothing fits', [], { q: 'x' }, '当前范围里没有单词', '当前范围里没有单词'],
  ['entries that are gone', [], { vocabulary_ids: '1' }, '当前范围里没有单词', '这次选的词已经不在生词本里'],
  ['roots alone', roots, { vocabulary_ids: '3' }, '当前范围里没有单词', '当前范围里没有单词'],
])('calls only an empty notebook empty: %s', (_, nonWords, search, reason, title) => {
  // Without words the state is `empty` in each row, but the title varies: the last row still holds
  // a root, so it must not say that the chosen entries are gone.
  const batch = { words: [], nonWords }
  expect(batchAvailability(batch, search, idle, null)).toMatchObject({ state: 'empty', reason })
  expect(emptyBatchCopy(batch, search).title).toContain(title)
})
