/*
 * Checks the recap rules that need no rendered page: the labels for where words come from, which
 * listed words a session record brings back or leaves to pass, and what the address may ask for.
 * Fixture words and records go straight into the functions, and plain values are compared.
 */
import { expect, test } from 'vitest'
import { sampleRecapWord } from '@/ui/practice/recap-list/recap.fixture'
import { sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { recapBatchFacts } from './recap-batch'
import { recordedBatch, wordsToPass } from './recap-record'
import { validateRecapSearch } from './recap-search'

// A word without a Day still counts as a word but names no Day: 4, 4 and null give 3 words from
// Day 4.
test.each([
  ['several Days', [2, 2, 5], ['这次会过 3 个词 · 来自 2 个 Day']],
  ['one Day, and none', [4, 4, null], ['这次会过 3 个词 · 来自 Day 4']],
  ['no Day', [null], ['这次会过 1 个词']],
  ['nowhere', [], []],
])('says of words from %s where they come from', (_, days, labels) => {
  const words = days.map((source_day_number, index) => sampleRecapWord(index + 1, { source_day_number }))
  expect(recapBatchFacts(words).map(({ label }) => label)).toEqual(labels)
})

test('brings back the words of a record in its order, without those that are gone', () => {
  const listed = [1, 2, 3].map((number) => sampleRecapWord(number))
  // Words 5 and 4 are not in the list of 1 to 3, so 3 and 1 are left, in the order of the record
  // and not of the list.
  const word_ids = [5, 3, 4, 1].map(sampleId)
  const record = (source: Parameters<typeof recordedBatch>[0]['source']) =>
    sampleSessionRecord([], { source })
  const entry = { kind: 'sweep' } as const
  const ofRecap = record({ mode: 'recap', book_id: sampleBookId, word_ids, entry })
  expect(recordedBatch(ofRecap, listed).map(({ spelling }) => spelling)).toEqual(['word3', 'word1'])
  expect(recordedBatch(record({ mode: 'vocabulary', vocabulary_ids: word_ids }), listed)).toEqual([])
})

test('a session that goes on passes only what is left of its words', () => {
  const batch = [3, 1, 2].map((number) => sampleRecapWord(number))
  // Position 1 in the queue 3, 1, 2 means that word 3 is done.
  const record = sampleSessionRecord([3, 1, 2].map(sampleId), { position: 1 })
  const words = wordsToPass(batch, { kind: 'resumable', record })
  expect(words.map(({ spelling }) => spelling)).toEqual(['word1', 'word2'])
  // An expired session gives back the very same array, hence toBe.
  expect(wordsToPass(batch, { kind: 'expired', fresh_queue_total: 3 })).toBe(batch)
})

/**
 * An intent counts when it is complete; the second case lacks its intent field and loses the whole
 * entry.
 */
const record_intent = { id: 'r', intent: 'restart' }
test.each([
  [
    { book_id: 'b', mode: 'review', record_intent },
    { book_id: 'b', mode: 'review', record_intent },
  ],
  [{ book_id: '', mode: 'both', record_intent: { id: 'r' } }, {}],
])('takes from the address what makes sense: %o', (search, expected) => {
  expect(JSON.parse(JSON.stringify(validateRecapSearch(search)))).toEqual(expected)
})
