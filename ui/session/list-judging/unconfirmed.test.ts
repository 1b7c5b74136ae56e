/*
 * Checks how stored judgments of several shapes are read, and how a store joins its disk with
 * copies that answer late. The first tests use the document functions alone; the last runs a store
 * on a fake disk and settles the copies by hand.
 */
import { beforeEach, expect, test } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import type { DocumentCopy } from '@/ui/core/storage/document-copies'
import { createUnconfirmedStore } from './create-unconfirmed-store'
import { parseUnconfirmedStore, type UnconfirmedBuckets, unconfirmedText } from './unconfirmed-document'

const item = (event_id: string, word_id = `w-${event_id}`) => ({
  event_id,
  word_id,
  judgment: 'fuzzy' as const,
})
/**
 * Called without ids it gives an empty bucket, which reading must reject.
 */
const bucket = (...eventIds: readonly string[]) => ({
  items: eventIds.map((eventId) => item(eventId)),
  labels: Object.fromEntries(eventIds.map((eventId) => [eventId, `spelling of ${eventId}`])),
})
const eventsOf = (buckets: UnconfirmedBuckets) =>
  Object.fromEntries(
    Object.entries(buckets).map(([key, { items }]) => [key, items.map((each) => each.event_id).join()]),
  )

// Of the four buckets in the third case only the first is whole: the second has no labels, the
// third no items, and the fourth a judgment that does not exist.
test.each<[string, unknown, object]>([
  ['no object', [{ buckets: {} }], {}],
  ['a list of buckets', { buckets: [bucket('a')] }, {}],
  [
    'buckets that are whole beside broken ones',
    {
      buckets: {
        'b:home_list': bucket('a', 'c'),
        'b:smart_review_list': { items: [item('a')] },
        'b:fsrs_preview_list': bucket(),
        'b:planned_day_list:d': { ...bucket(), items: [{ ...item('a'), judgment: 'known' }] },
      },
    },
    { 'b:home_list': 'a,c' },
  ],
  ['a single list', { bookId: 'b', source: 'home_list', ...bucket('a') }, { 'b:home_list': 'a' }],
  ['a single list of another source', { bookId: 'b', source: 'manual', ...bucket('a') }, {}],
  [
    'a single list of practice words',
    { bookId: 'b', source: 'practice_preview_list', ...bucket('a') },
    { 'b:practice_preview_list:study:rage': 'a' },
  ],
  [
    'practice words stored before and after each page had a list of its own',
    {
      buckets: {
        'b:practice_preview_list:study:rage': bucket('a', 'c'),
        'b:practice_preview_list': bucket('c', 'd'),
        'b:practice_preview_list:review:speed': bucket('e'),
      },
    },
    { 'b:practice_preview_list:study:rage': 'a,c,d', 'b:practice_preview_list:review:speed': 'e' },
  ],
])('reads %s', (_, stored, expected) => {
  const read = parseUnconfirmedStore(JSON.stringify(stored))
  expect(eventsOf(read)).toEqual(expected)
  // Writing and reading again changes nothing, so a key that was brought up to date is not
  // extended a second time.
  expect(parseUnconfirmedStore(unconfirmedText(read))).toEqual(read)
})

test('reads nothing from a text that is cut off, and only texts as spellings', () => {
  expect([parseUnconfirmedStore(null), parseUnconfirmedStore('{"buckets":')]).toEqual([{}, {}])
  // The label 2 is no text and is dropped, but the bucket and its other label stay.
  const stored = { buckets: { k: { items: [item('a')], labels: { a: 'one', b: 2 } } } }
  expect(parseUnconfirmedStore(JSON.stringify(stored)).k?.labels).toEqual({ a: 'one' })
})

/** A disk for each account, and copies that answer when they are told to. */
function openStore(disk: Record<string, DocumentCopy>) {
  // Stays open until `answer` is called, so a test can act while the store is still reading.
  const copies = later<readonly DocumentCopy[]>()
  const store = createUnconfirmedStore({
    read: (accountId) => {
      const found = disk[accountId]
      return {
        stored: found ? { state: 'value', value: found.text } : { state: 'absent' },
        revision: found?.revision ?? 0,
      }
    },
    readCopies: () => copies.promise,
    write(accountId, text) {
      // Every write raises the revision by one; an account without a text starts from 0.
      disk[accountId] = { text, revision: (disk[accountId]?.revision ?? 0) + 1 }
      return true
    },
    written: async () => {},
  })
  // Reads the text on the disk, not what the store remembers, so it shows what was really written.
  const onDisk = (accountId: string) => eventsOf(parseUnconfirmedStore(disk[accountId]?.text ?? null))
  return { store, onDisk, answer: copies.resolve }
}

// The same account that the disk below has its text under.
beforeEach(() => switchStorageAccount('learner'))

test.each([
  ['alone, the copy replaces what is older', false, { k: 'a,c' }],
  ['what was judged meanwhile stays with it', true, { k: 'old,new,a,c' }],
])('after a sudden end %s', async (_, isJudging, expected) => {
  // The disk is at revision 10 with 'old'; the copy with a and c is newer, at 12. Alone, the copy
  // takes the place of 'old'.
  const before = { revision: 10, text: unconfirmedText({ k: bucket('old') }) }
  const { store, onDisk, answer } = openStore({ learner: before })
  // Not awaited yet, so that `keep` falls between the start of the read and the answer of the
  // copies.
  const reading = store.read()
  if (isJudging) store.keep('learner', 'k', bucket('new'))
  // If a word was judged meanwhile, both copies answer, and a,c are added behind old,new;
  // otherwise only the newer one does.
  answer(
    [{ revision: 12, text: unconfirmedText({ k: bucket('a', 'c') }) }, before].slice(0, isJudging ? 2 : 1),
  )
  await reading
  expect(onDisk('learner')).toEqual(expected)
})
