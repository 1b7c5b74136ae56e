/*
 * Runs sortRecapWords over four words in six orders and compares the spellings, joined by spaces.
 */
import { expect, test } from 'vitest'
import { sampleRecapWord } from './recap.fixture'
import { sortRecapWords } from './sort-recap-words'

/**
 * Ties are built in: 'dart' and 'bee' share frequency 2, 'ant' and 'Cat' share Day 12, and 'dart'
 * has no Day. The capital in 'Cat' shows that upper case isn't sorted first.
 */
const words = [
  sampleRecapWord(1, { spelling: 'dart', source_day_number: null, frequency_count: 2 }),
  sampleRecapWord(2, { spelling: 'Cat', source_day_number: 12, frequency_count: 9 }),
  sampleRecapWord(3, { spelling: 'bee', source_day_number: 3, frequency_count: 2 }),
  sampleRecapWord(4, { spelling: 'ant', source_day_number: 12, frequency_count: 10 }),
]

test.each([
  ['alphabet_asc', 'ant bee Cat dart'],
  ['alphabet_desc', 'dart Cat bee ant'],
  ['frequency_desc', 'ant Cat bee dart'],
  ['frequency_asc', 'bee dart Cat ant'],
  ['source_day_asc', 'bee ant Cat dart'],
  ['source_day_desc', 'dart ant Cat bee'],
] as const)('%s: %s', (sort, expected) => {
  const sorted = sortRecapWords(words, sort)
  expect(sorted.map(({ spelling }) => spelling).join(' ')).toBe(expected)
})
