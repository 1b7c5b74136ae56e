/*
 * Tests three contracts of word content: which sentence analyses are usable and which sentence
 * they fit, how strictly markup is read, and how a chain of sentence sources is cut. The analysis
 * tests start from one sound sample and change it.
 */
import { expect, test } from 'vitest'
import { MarkupTextBlock } from './markup-block'
import { type MarkupSource, withSentenceSourceOwner } from './markup-source'
import { analysisMatchesSentence, parseSentenceAnalysis } from './sentence-analysis'

/**
 * `refs` and `targetRef` count segments from 0, so 1 is 'decided '. With three segments, 2 is the
 * last valid number and 3 is refused.
 */
const target = { kind: 'target', items: [{ dimension: '词义', text: '决定', refs: [1] }] }
const analysis = {
  version: 2,
  segments: [{ text: 'She ' }, { text: 'decided ', spine: true, role: 'pred' }, { text: 'to leave.' }],
  targetRef: 1,
  sections: [target],
}

test.each([
  ['complete, with a field of a later version', { note: '' }, true],
  ['the last segment as target', { targetRef: 2 }, true],
  ['a target beyond the sentence', { targetRef: 3 }, false],
  [
    'a remark about no segment',
    { sections: [{ ...target, items: [{ ...target.items[0], refs: [3] }] }] },
    false,
  ],
  ['nothing about the target word', { sections: [{ ...target, kind: 'culture' }] }, false],
  ['an empty target section', { sections: [{ kind: 'target', items: [] }] }, false],
])('an analysis: %s', (_, change, usable) => {
  // The spread replaces whole top-level fields, so a row that changes `sections` must supply the
  // full list. A refused analysis comes back as null and doesn't throw.
  expect(parseSentenceAnalysis({ ...analysis, ...change }) !== null).toBe(usable)
})

test('an analysis belongs to a sentence only when its segments spell it out', () => {
  const parsed = parseSentenceAnalysis(analysis)
  if (!parsed) throw new Error('the analysis above is sound')
  expect(analysisMatchesSentence(parsed, 'She decided to leave.')).toBe(true)
  // Segments join with nothing between them and must carry their own spaces; even a missing full
  // stop breaks the match.
  expect(analysisMatchesSentence(parsed, 'She decided to leave')).toBe(false)
})

test('a markup link keeps what it does not know, a markup block refuses it', () => {
  const link = { target_identifier: 'act', target_type: 'idiom', colour: 'red' }
  const block = { id: 'a', raw_markup: '[[act]]', order_index: 0, markup_links: [link] }
  // The unlisted type 'idiom' passes, 'colour' survives, and the absent `target_id` is filled with
  // null.
  expect(MarkupTextBlock.parse(block).markup_links).toEqual([{ ...link, target_id: null }])
  expect(MarkupTextBlock.safeParse({ ...block, colour: 'red' }).success).toBe(false)
})

test('a chain of sentences keeps its nearest 15 owners, and the word where it began', () => {
  const word: MarkupSource = {
    source_type: 'word',
    source_id: 'start',
    source_field: 'memory_markup',
    source_context_book_id: 'book',
  }
  const sentence = (n: number) => ({
    source_id: String(n),
    source_sentence_kind: 'example' as const,
    source_token_index: n,
    source_zone_book_id: 'book',
  })
  const chainOf = (owners: number) => {
    let owner: MarkupSource = word
    // Built from the far end, so sentence 1 ends up nearest to sentence 0 and the word lies behind
    // the last owner.
    for (let n = owners; n > 0; n--) owner = { source_type: 'sentence', ...sentence(n), source_owner: owner }
    const ids: string[] = []
    let next: MarkupSource | undefined = withSentenceSourceOwner(sentence(0), owner)
    while (next) {
      ids.push(next.source_id)
      next = next.source_type === 'sentence' ? next.source_owner : undefined
    }
    return ids
  }
  // Sentence 0 plus 15 owners makes 16 ids.
  const nearest = Array.from({ length: 16 }, (_, n) => String(n))
  expect(chainOf(15)).toEqual([...nearest, 'start'])
  // With 20 owners, sentence 15 loses its link to 16, and the starting word goes with the rest.
  expect(chainOf(20)).toEqual(nearest)
})
