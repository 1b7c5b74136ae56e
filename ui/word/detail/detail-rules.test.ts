/*
 * Checks three pure rules of the word details: where the target word is found in a sentence, which
 * sentence is chosen for a difficulty band, and which roots an analysis yields. The cases are
 * small tables and made-up records, so a changed rule shows up as a different list.
 */
import { describe, expect, it } from 'vitest'
import { selectExamplesByBand } from './select-examples'
import { findTargetWordMatches } from './target-word'
import { etymologyRootCandidates } from './typed-links'
import { decideWord, sampleWord } from './word-details.fixture'

describe('findTargetWordMatches', () => {
  // Each row is text, word, surface and the expected matches. A given surface may not touch a
  // Latin letter, so "took" is not found inside "mistook". Without one the spelling counts, and a
  // longer form such as "decided" is taken only where "decide" never stands alone.
  it.each([
    ['Decide now, decided later.', 'decide', undefined, ['Decide']],
    ['She decided.', 'decide', undefined, ['decided']],
    ['He took it, mistook her.', 'take', 'took', ['took']],
    ['A retake.', 'take', undefined, []],
    ['C++ or c++.', 'C++', undefined, ['C++', 'c++']],
    ['At 9 a.m. sharp.', 'a.m.', undefined, ['a.m.']],
    ['They are able.', '(be) able', undefined, []],
    ['They are able.', '(be) able', ' are able ', ['are able']],
    ['Nothing.', '', null, []],
  ])('%s (%s, %s)', (text, word, surface, surfaces) => {
    // An undefined surface leaves the option out, while null is passed on; both end in the search
    // by spelling.
    const matches = findTargetWordMatches(text, word, surface === undefined ? {} : { surface })
    expect(matches.map((match) => match.surface)).toEqual(surfaces)
    // Slicing by start and end must give the same words, which pins the end as exclusive.
    expect(matches.map(({ start, end }) => text.slice(start, end))).toEqual(surfaces)
  })
})

it('takes the first sentence of the level that was asked for, else of the book, else of what there is', () => {
  const sentence = (id: string, difficulty_band?: string) => ({
    id,
    sentence: id,
    translation: '',
    difficulty_band,
  })
  const chosen = (bands: Parameters<typeof sampleWord>[1]) => {
    const word = sampleWord('a', {
      examples: [sentence('hard', 'hard'), sentence('easy', 'easy'), sentence('any')],
      exam_examples: [sentence('exam')],
      exam_level_examples: [sentence('hard exam', 'hard')],
      ...bands,
    })
    const { examples, exams } = selectExamplesByBand(word)
    return [...examples, ...exams].map(({ id }) => id)
  }
  // The requested band beats the book's. No exam sentence is left, since the only level exam is
  // "hard" and the active band is "easy".
  expect(chosen({ requested_difficulty_band: 'easy', book_difficulty_band: 'hard' })).toEqual(['easy'])
  expect(chosen({ book_difficulty_band: 'hard' })).toEqual(['hard', 'hard exam'])
  expect(chosen({ available_difficulty_bands: ['easy', 'hard'] })).toEqual(['easy'])
  // Neither "hard" nor "easy" is the active band here, so the sentence without a band fits, and
  // the undefined level exams give way to exam_examples.
  expect(chosen({ exam_level_examples: undefined })).toEqual(['any', 'exam'])
})

it('names the roots of an analysis once each, in its order, and no words', () => {
  // The target -cid- stands here twice; the first naming wins, so its display text -cis- is kept.
  const markup = '[[-cid-|-cis-]] 切 + [[de-]] + [[-cid-]] → [[decision]]、[[gone]]'
  const roots = etymologyRootCandidates(markup, decideWord.markup_links)
  expect(roots.map(({ targetId, displayText }) => [targetId, displayText])).toEqual([
    ['cid', '-cis-'],
    ['de', 'de-'],
  ])
})
