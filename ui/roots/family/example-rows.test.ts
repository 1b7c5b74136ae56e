/*
 * Checks how the text and links of one example become a spelling, a meaning, an analysis and a
 * word id. Each case overrides some fields of a blank block, and `toMatchObject` compares just the
 * fields that the case names.
 */
import { expect, it } from 'vitest'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { parseExampleItem } from './example-rows'

const respect = { target_identifier: 'respect', target_type: 'word', target_id: 'w1' }
/**
 * It has the same target as the word link and stands before it in the first case, so `w1` is found
 * only if links are filtered by type.
 */
const root = { target_identifier: 'respect', target_type: 'root', target_id: 'r1' }

/**
 * In the third case the line doesn't begin with `respect`, yet the analysis doesn't mention it
 * either, so its link names the example. In the fifth the analysis does mention it, and the link
 * is refused.
 */
const cases: readonly (readonly [
  what: string,
  item: Partial<MarkupTextBlock>,
  expected: Partial<ReturnType<typeof parseExampleItem>>,
])[] = [
  [
    'a linked word, as its link shows it',
    {
      raw_markup: '[[respect|respected]] **adj.** 受尊敬的\n[[re-]] 再\n第二行',
      markup_links: [root, respect],
      pronunciation: ' /rɪ/ ',
    },
    {
      spelling: 'respected',
      definition: 'adj. 受尊敬的',
      analysis: '[[re-]] 再\n第二行',
      wordId: 'w1',
      pronunciation: '/rɪ/',
    },
  ],
  [
    'a word whose text has lost its link',
    {
      display_text: 'respect v. 尊敬\n旧',
      raw_markup: '[[respect]] v.\n像 [[respect]]',
      markup_links: [respect],
    },
    { spelling: 'respect', definition: 'v. 尊敬', analysis: '像 [[respect]]', wordId: 'w1' },
  ],
  [
    'a meaning that does not begin with the word',
    { raw_markup: 'v. 尊敬', markup_links: [respect] },
    { spelling: 'respect', definition: 'v. 尊敬', analysis: '' },
  ],
  [
    'a word that the server does not know',
    { raw_markup: 'spectrum  n. 光谱', pronunciation: ' ' },
    { spelling: 'spectrum', definition: 'n. 光谱', wordId: undefined, pronunciation: null },
  ],
  [
    'a word whose analysis mentions another',
    { raw_markup: 'spectrum n. 光谱\n比较 [[respect]]', markup_links: [respect] },
    { spelling: 'spectrum', definition: 'n. 光谱', wordId: undefined },
  ],
  [
    'nothing to name it by',
    { raw_markup: ' \n看' },
    { spelling: '词汇举例 3', definition: null, analysis: '看' },
  ],
]

it.each(cases)('reads %s', (_what, item, expected) => {
  // The case is spread last, so its fields replace the blank ones.
  const block = {
    id: 'i',
    display_text: null,
    pronunciation: null,
    raw_markup: '',
    order_index: 0,
    markup_links: [],
    ...item,
  }
  // Index 2 shows in the last case, where the fallback name counts from one and ends in 3.
  expect(parseExampleItem(block, 2)).toMatchObject(expected)
})
