/*
 * Checks the rules of a notebook session without drawing anything: where the learner stands on a
 * path, how far back they may go, which entries make up a batch, how a shuffle is remembered and
 * what a recap's record is opened with. Most cases share four sample words, named by number. The
 * number is turned into an entry id or a content id as the rule under test needs.
 */
import { expect, it, test } from 'vitest'
import { type BatchPath, canGoBackInBatch, layPath, placeOnPath } from './batch-path'
import { sampleVocabularyWord } from './notebook.fixture'
import { buildRecapStartRequest } from './start-requests'
import { fitsFilters, inDayOrder, splitVocabularyBatch } from './vocabulary-batch'
import { createWordShuffle } from './word-shuffle'

const words = [1, 2, 3, 4].map((number) => sampleVocabularyWord(number))
const idOf = (number: number) => sampleVocabularyWord(number).id
const idsOf = (numbers: readonly number[]) => new Set(numbers.map(idOf))
/**
 * A record lists content ids, whereas `idOf` gives entry ids. The fixture keeps the two apart, so
 * a rule that mixes them up finds no match here.
 */
const record = (numbers: readonly number[], position: number) => ({
  word_ids: numbers.map((number) => sampleVocabularyWord(number).content_id),
  position,
})

// Places decide where a target that is gone leads. Without word3 the places left are 0, 1 and 3;
// the aim is 2, so word4 at 3 stands in. Without word4 no place reaches 3, and the path is past
// its end. In the record 4, 9, 2, 1 left at 1, word9 is not in the batch, so word2 comes next. An
// empty batch is not past its end, which keeps "nothing to walk" apart from "walked through".
test.each<[string, BatchPath, number | undefined, string | null, boolean]>([
  ['without a step', layPath(words, null, undefined), undefined, 'word1', false],
  ['at a word', layPath(words, null, undefined), 3, 'word3', false],
  ['at a word that is gone', layPath(words, null, idsOf([1, 2, 4])), 3, 'word4', false],
  ['at the last word, which is gone', layPath(words, null, idsOf([1, 2, 3])), 4, null, true],
  ['in a record', layPath(words, record([4, 9, 2, 1], 1), undefined), undefined, 'word2', false],
  ['at a word that the record leaves out', layPath(words, record([4, 2], 1), undefined), 3, 'word4', false],
  ['in a record that is passed', layPath(words, record([1, 2], 2), undefined), undefined, null, true],
  ['in a record whose words are gone', layPath(words, record([9], 0), undefined), undefined, null, true],
  ['without words', layPath([], null, undefined), undefined, null, false],
])('the learner stands %s', (_, path, target, spelling, isPastEnd) => {
  // An undefined target has to stay undefined, as it means that no step was taken yet; `idOf`
  // would turn it into an id.
  const place = placeOnPath(path, target === undefined ? target : idOf(target))
  expect([place.word?.spelling ?? null, place.isPastEnd]).toEqual([spelling, isPastEnd])
})

it('goes back no further than where the record was left, and counts places by the record', () => {
  // Position 2 of the record is word2. The words present run 4, 2, 1, so word2 has index 1 and
  // going back needs an index above 1: word1 at 2 may, word2 at 1 and word4 at 0 may not.
  const path = layPath(words, record([4, 9, 2, 1], 2), idsOf([1, 2, 4]))
  expect([1, 2, 4].map((number) => canGoBackInBatch(path, placeOnPath(path, idOf(number))))).toEqual([
    true,
    false,
    false,
  ])
  // Word9 is missing from the batch but keeps its place 1, so word2 stays at 2 and word1 at 3.
  expect([4, 2, 1].map((number) => path.places.get(idOf(number)))).toEqual([0, 2, 3])
})

it('takes the chosen words that fit, in the order of their Days', () => {
  // Each entry that must drop out fails on one point: word3 on its count of 1, word4 on not being
  // chosen, word5 on its type, word6 on being reviewed and word7 on being mastered.
  const items = [
    sampleVocabularyWord(1, { unknown_count: 3 }),
    sampleVocabularyWord(2, { unknown_count: 2, source_day_number: 5 }),
    sampleVocabularyWord(3, { unknown_count: 1, source_day_number: 1 }),
    sampleVocabularyWord(4, { unknown_count: 9, source_day_number: 2 }),
    sampleVocabularyWord(5, { target_type_id: 4, unknown_count: 9 }),
    sampleVocabularyWord(6, { unknown_count: 9, reviewed_in_vocabulary: true }),
    sampleVocabularyWord(7, { unknown_count: 2, is_mastered: true }),
  ]
  const { words: chosen } = splitVocabularyBatch(items, idsOf([1, 2, 3, 5, 6, 7]))
  const filters = { filter_unknown_count: 2, filter_reviewed: false, filter_is_mastered: false }
  const batch = inDayOrder(chosen.filter((item) => fitsFilters(item, filters)))
  // Word2 belongs to Day 5, while word1 has no Day and so comes last.
  expect(batch.map(({ spelling }) => spelling)).toEqual(['word2', 'word1'])
})

it('shuffles the same words once', () => {
  // A constant random source leaves no chance in the result.
  const { apply, forget } = createWordShuffle(() => 0.99)
  const shuffled = apply(words)
  expect(shuffled).not.toEqual(words)
  // The same words arrive in reverse and still get the first order, so it is remembered by which
  // words they are and not by how they came.
  expect(apply(words.toReversed())).toEqual(shuffled)
  forget()
  expect(apply(shuffled)).not.toEqual(shuffled)
})

it('asks for the record of a recap in the book of its first word that has one', () => {
  const start = { side: 'study', settings: {}, entry: { kind: 'sweep' } } as const
  // The first word has no book, so the book comes from the second, yet both ids go into the
  // request.
  const recapWords = [{ word_id: 'a' }, { word_id: 'b', book_id: 'book' }]
  expect(buildRecapStartRequest({ ...start, words: recapWords })).toMatchObject({
    source: { mode: 'recap', book_id: 'book', word_ids: ['a', 'b'], entry: { kind: 'sweep' } },
    intent: 'continue',
  })
  // Null in two ways: the first word alone brings no book, and without an entry there is no recap
  // to keep a record for.
  expect(buildRecapStartRequest({ ...start, words: recapWords.slice(0, 1) })).toBeNull()
  expect(buildRecapStartRequest({ ...start, words: recapWords, entry: null })).toBeNull()
})
