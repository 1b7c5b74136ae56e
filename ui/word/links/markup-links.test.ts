/*
 * Checks, case by case, which form and behaviour a link gets and which key names its source.
 * Sources are built and turned into keys in one go, so a source that can't be built shows as an
 * empty key.
 */
import { expect, it } from 'vitest'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { type MarkupLinkOptions, resolveMarkupLinkPresentation } from './link-presentation'
import { buildMarkupSource, markupSourceKey } from './markup-source'

const all = { navigate: true, inspect: true, popover: true }

// The first three rows take one option away at a time, which shows the order of priority. The last
// three show that an unknown type, a blank id and a null id outweigh every option.
it.each<[string, string | null, MarkupLinkOptions, string]>([
  ['word', 'w1', all, 'dashed navigate'],
  ['word', 'w1', { inspect: true, popover: true }, 'dashed inspect'],
  ['word', 'w1', { popover: true }, 'pill popover'],
  ['root', 'r1', all, 'pill popover'],
  ['root', 'r1', { navigate: true }, 'plain none'],
  ['idiom', 'i1', all, 'plain none'],
  ['word', '  ', all, 'plain none'],
  ['word', null, all, 'plain none'],
])('shows a link to the %s %j, given %j, as %s', (target_type, target_id, options, shown) => {
  const link: MarkupLinkRecord = { target_identifier: 'act', target_type, target_id }
  const { form, behavior } = resolveMarkupLinkPresentation(link, options)
  expect(`${form} ${behavior}`).toBe(shown)
})

// Rows three and four swap the fields of the first two: a field known for a word isn't thereby
// known for a root, nor the other way round.
it.each([
  ['word', 'relations', 'b1', 'word x relations b1'],
  ['root', 'root_family_section', 'b1', 'root x root_family_section b1'],
  ['word', 'root_family_section', 'b1', ''],
  ['root', 'relations', 'b1', ''],
  ['word', 'relations', null, ''],
] as const)('names a %s with its field %s in the book %s as "%s"', (type, field, bookId, key) => {
  expect(markupSourceKey(buildMarkupSource({ type, id: 'x', field }, bookId))).toBe(key)
})

it('tells the words of one sentence apart', () => {
  const keys = [1, 2].map((source_token_index) =>
    markupSourceKey({
      source_type: 'sentence',
      source_id: 's',
      source_sentence_kind: 'exam',
      source_zone_book_id: 'b',
      source_token_index,
    }),
  )
  // The sources differ in source_token_index alone, so two keys remain only if the index is part
  // of the key.
  expect(new Set(keys).size).toBe(2)
})
