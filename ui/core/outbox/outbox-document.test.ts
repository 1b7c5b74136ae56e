/*
 * Checks what survives when items and documents are read back from stored text, which positions
 * are pruned, and how an id is derived for a record without one. Reading is lenient inside a
 * document, where a bad entry is dropped alone, and strict about its format, where the whole text
 * counts as none.
 */
import { expect, test } from 'vitest'
import { legacyEventId, nameBasedUuid } from './older-judgment'
import { testItem, testRequest } from './outbox.fixture'
import { emptyOutboxDocument, parseOutboxDocument, prunePassPositions } from './outbox-document'
import { makeOutboxItem, outboxEntryKey, parseOutboxItem } from './outbox-item'

test.each([
  ['a judgment that is none', { judgment: 'maybe' }, { judgment: undefined }],
  ['an order below zero', { judgment_order: -1 }, { judgment_order: 0 }],
  ['a visit that is no id', { visit_id: 'today' }, { visit_id: undefined }],
  ['a field of a newer version', { added_later: { deep: [1] } }, { added_later: { deep: [1] } }],
  ['no failure counts', { retryCount: undefined, roundFailCount: undefined }, { roundFailCount: 0 }],
  ['an event id that is null', { event_id: null }, null],
  ['no owner', { userId: undefined }, null],
])('an item with %s reads as far as it can be used', (_, fields, expected) => {
  // The trip through JSON drops every field that is undefined, so the rows without an owner or
  // failure counts test missing fields, as storage would hold them.
  const item = parseOutboxItem(JSON.parse(JSON.stringify({ ...testItem(1), ...fields })))
  if (expected) expect(item).toMatchObject(expected)
  else expect(item).toBeNull()
})

test('a judgment whose request held a null can still be read after a restart', () => {
  // The null comes out of JSON.parse because the request's type would not let it be written here
  // directly.
  const request = { ...testRequest(1), ...JSON.parse('{"book_id":null}') }
  const stored = JSON.stringify(makeOutboxItem('42', request, undefined))
  expect(parseOutboxItem(JSON.parse(stored))).toMatchObject({ word_id: request.word_id })
})

test('a document keeps what is valid in it; another format is none', () => {
  const { event_id: _, ...older } = testItem(2)
  const stored = {
    ...emptyOutboxDocument(),
    items: [testItem(1), { word_id: 'no owner' }, older],
    passPositions: [{ attemptId: 'a', position: 2 }, { attemptId: 'b', position: -1 }, null],
    legacyMigrated: 'yes',
  }
  // The record without an owner, the position -1 and the null entry are dropped one by one, and
  // 'yes' reads as false because only a real true counts.
  const document = parseOutboxDocument(JSON.stringify(stored))
  expect(document).toMatchObject({ passPositions: [{ attemptId: 'a', position: 2 }], legacyMigrated: false })
  expect(document?.items.map(outboxEntryKey)).toEqual([
    testItem(1).event_id,
    `legacy:${older.timestamp}:${older.word_id}:2`,
  ])
  expect(parseOutboxDocument(JSON.stringify({ ...stored, format: 2 }))).toBeNull()
  // Text that was cut off gives null like a foreign format does, and does not throw.
  expect(parseOutboxDocument('{"format":3')).toBeNull()
})

test('the positions of attempts that nothing refers to are forgotten, the oldest first', () => {
  const passPositions = Array.from({ length: 25 }, (_, index) => ({ attemptId: `${index}`, position: 1 }))
  const document = { ...emptyOutboxDocument(), passPositions, items: [testItem(1, { attempt_id: '0' })] }
  // An item needs '0' and the caller protects '1', so 23 of the 25 are unneeded. The last 20 of
  // those stay, and '2', '3' and '4' go.
  const kept = prunePassPositions(document, ['1']).passPositions.map(({ attemptId }) => attemptId)
  expect(kept).toEqual(['0', '1', ...passPositions.slice(5).map(({ attemptId }) => attemptId)])
})

test('an older record always gets the same event id, and no other record does', async () => {
  // The example of RFC 9562 for ids made from a name.
  const dns = '6ba7b810-9dad-11d1-80b4-00c04fd430c8'
  expect(await nameBasedUuid(dns, 'www.example.com')).toBe('2ed6657d-e927-568b-95e1-2665a8aea6a2')

  const id = await legacyEventId(testItem(1))
  // A failure count changes between tries, so it must not change the id; the judgment and the
  // timestamp do.
  expect(await legacyEventId(testItem(1, { roundFailCount: 2 }))).toBe(id)
  expect(await legacyEventId(testItem(1, { judgment: 'fuzzy' }))).not.toBe(id)
  expect(await legacyEventId(testItem(1, { timestamp: 'later' }))).not.toBe(id)
})
