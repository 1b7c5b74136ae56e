/*
 * Checks which words a popover demands, in what order and from what source, by running
 * popoverPrefetchDemands on one sample word and on variations of its surroundings.
 */
import { expect, it } from 'vitest'
import { exploredWord } from './explorer.fixture'
import { popoverPrefetchDemands } from './prefetch-demands'

const spellings = ['one', 'two', 'three', 'four', 'shown']
/**
 * Read in field order, -cid- is a root, shown is the popover's own word and unknown has no link
 * record, so two comes first. It is skipped when it is repeated, which leaves one and three; four
 * finds the three places taken.
 */
const shown = exploredWord('shown', {
  memory_markup: '[[-cid-]] [[shown]] [[unknown]] [[two|第二]]',
  root_affix_accumulation: '[[two]] [[one]]',
  etymology_markup: '[[two]] [[three]] [[four]]',
  markup_links: [
    { target_identifier: '-cid-', target_type: 'root', target_id: 'cid' },
    ...spellings.map((id) => ({ target_identifier: id, target_type: 'word', target_id: id })),
  ],
})
const word = shown.kind === 'word' ? shown.data : undefined
const inBook = { targetType: 'word', targetId: 'shown', source: null, chainContextBookId: 'book' } as const

it('fetches the shown word now, and later the first three others that its texts link to', () => {
  const demands = popoverPrefetchDemands({ ...inBook, word })
  expect(demands.map(({ wordId, priority }) => [wordId, priority])).toEqual([
    ['shown', 'now'],
    ['two', 'later'],
    ['one', 'later'],
    ['three', 'later'],
  ])
  // The first demand is left out of this comparison, since it carries the source passed in, here
  // null, and not a field of the word.
  const source = { source_type: 'word', source_id: 'shown', source_context_book_id: 'book' }
  expect(demands.slice(1).map((demand) => demand.source)).toEqual([
    { ...source, source_field: 'memory_markup' },
    { ...source, source_field: 'root_affix_accumulation' },
    { ...source, source_field: 'etymology_markup' },
  ])
})

it.each([
  ['outside any book', { ...inBook, word, chainContextBookId: null }, ['shown']],
  ['before the word has arrived', { ...inBook, word: undefined }, ['shown']],
  ['for a root', { ...inBook, word: undefined, targetType: 'root' }, []],
] as const)('fetches nothing further %s', (_, contents, wordIds) => {
  expect(popoverPrefetchDemands(contents).map((demand) => demand.wordId)).toEqual(wordIds)
})
