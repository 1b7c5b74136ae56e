/*
 * Pins down the short texts that stand for an entry: the definition on its tile and the hint of
 * how often it was unknown. Both functions are pure, so each case is just an input and the exact
 * text expected.
 */
import { expect, test } from 'vitest'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { unknownCountHint, vocabularyTileDefinition } from './vocabulary-entry'

/**
 * The affix_type sends the definition through meaningText, and the three related words are the 3
 * in the fallback text.
 */
const root = sampleEntry('spect', {
  target_type_id: 4,
  affix_type: 'root',
  related_words: ['aspect', 'expect', 'respect'].map((spelling) => ({ id: spelling, spelling })),
})

test.each<[string, Partial<VocabularyItem>, string | null]>([
  ['its meaning on one line', { definition_cn: '看\n观察' }, '看 观察'],
  ['how many words it stands in, when its meaning is not given', {}, '关联 3 个词'],
  ['the same when its meaning is empty', { definition_cn: '' }, '关联 3 个词'],
  ['nothing when it stands in no word either', { definition_cn: '', related_words: [] }, ''],
  ['nothing when it has no meaning', { definition_cn: null }, null],
])('a root says %s', (_case, fields, definition) => {
  expect(vocabularyTileDefinition({ ...root, ...fields })).toBe(definition)
})

test('a word that was unknown twice is a stubborn one', () => {
  // 2 is the first count that adds the second part, and 1200 shows the grouping of thousands.
  expect([0, 1, 2, 1200].map(unknownCountHint)).toEqual([
    '',
    '不认识 1 次',
    '不认识 2 次 · 顽固词',
    '不认识 1,200 次 · 顽固词',
  ])
})
