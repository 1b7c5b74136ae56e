import { expect, test } from 'vitest'
import type { JudgmentStatusCell } from '@/ui/word/columns/judgment-status'
import { skippedWordsFact, unjudgedWordsFact } from './shared-facts'
import { type WordFacts, wordStatusFilter } from './word-status-filter'

const word = (id: string, group = '') => ({ id, spelling: id, meaning: null, group })

test('skipped words stand under their reasons, and are none when nothing is skipped', () => {
  expect(skippedWordsFact({ total: 0, words: [word('a')] })).toBeNull()
  const fact = skippedWordsFact({
    total: 1200,
    words: [word('a', '做过'), word('b', '判断过'), word('c', '做过')],
    onShowInList: () => {},
  })
  expect(fact).toMatchObject({
    label: '跳过 1,200 个',
    detail: {
      total: 1200,
      groups: [
        { label: '做过', words: [{ id: 'a', wordId: 'a' }, { id: 'c' }] },
        { label: '判断过', words: [{ id: 'b' }] },
      ],
      actions: [{ label: '在列表里只看这些词', effect: 'dismiss' }],
    },
  })
})

test('unjudged words say what was done with them instead', () => {
  expect(unjudgedWordsFact({ words: [] })).toBeNull()
  const marked = { ...word('a'), browsed: true, analysisMarked: true }
  expect(unjudgedWordsFact({ words: [marked, word('b')] })).toMatchObject({
    label: '含 2 个没判断过的词',
    detail: { groups: [{ words: [{ id: 'a', tag: '分析标记、纯背过' }, { id: 'b' }] }] },
  })
})

const plain: WordFacts = { unjudged: false, analysisMarked: false, mnemonicMarked: false, browsed: false }
const left = { ...plain, skipReason: 'known', exemptLabel: '去重 · 四级' } as const
const base = { pending: false, fresh: null, latest: { judgment: 'fuzzy' } } as const
const skipped = (reason: string): JudgmentStatusCell => ({ kind: 'skipped', reason })

test.each<[string, WordFacts | undefined, boolean, string[], unknown]>([
  ['covered by another book', left, true, ['exempt'], skipped('去重 · 四级')],
  ['skipped, where covered words are no matter', left, false, ['skipped'], skipped('跳过 · 认识')],
  [
    'skipped for a reason that nobody chose',
    { ...plain, skipReason: 'judged_today' },
    true,
    ['skipped'],
    skipped('跳过 · 今天在别的模式判过'),
  ],
  [
    'marked and never judged',
    { ...plain, unjudged: true, browsed: true, mnemonicMarked: true },
    false,
    ['unjudged', 'mnemonic_mark', 'browsed'],
    { kind: 'judged', judgment: 'fuzzy' },
  ],
  ['not known', undefined, true, [], { kind: 'judged' }],
])('a word that is %s', (_, facts, includeExempt, statuses, cell) => {
  const { dimension, factsOf } = wordStatusFilter({
    factsOf: () => facts,
    unjudgedSide: 'study',
    includeExempt,
  })
  expect(dimension.of?.({ id: 'a' })).toEqual(statuses)
  const offered = dimension.options?.map(({ value }) => value)
  expect(offered).toEqual(expect.arrayContaining(statuses))
  expect(offered?.includes('exempt')).toBe(includeExempt)
  expect(factsOf('a', base).status).toMatchObject(cell as object)
})
