/*
 * Checks how a session record travels through addresses and what it does on arrival: which parts
 * of a search the parsers keep, what the route builders put in, and when a page should take over
 * the settings of the record it names.
 */
import { expect, test } from 'vitest'
import { sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { dayPreviewRoute } from './day-preview-route'
import { practiceRoute } from './practice-route'
import { parseDaySessionSearch, parsePreviewSearch } from './session-searches'
import { shouldAlign } from './use-session-opening'

const record_intent = { id: 'r', intent: 'continue' } as const

test.each([
  ['whole', { side: 'review', open: 'restart', filter: 'unlearned', record_intent }],
  ['of no use', { side: 'both', open: 'continue', filter: 'all', record_intent: 'r' }],
  ['half there', { record_intent: { id: 'r' } }],
  ['without a record', { record_intent: { id: '', intent: 'restart' } }],
  ['with another intent', { record_intent: { id: 'r', intent: 'drop' } }],
])('an address that is %s', (name, search) => {
  // Even the whole address is split up: the session's parser drops `filter`, and the preview's
  // drops `side` and `open`.
  const isWhole = name === 'whole'
  // `toEqual` passes over keys that are undefined, so a search whose fields were all turned down
  // equals an empty object.
  expect(parseDaySessionSearch(search)).toEqual(
    isWhole ? { side: 'review', open: 'restart', record_intent } : {},
  )
  expect(parsePreviewSearch(search)).toEqual(isWhole ? { filter: 'unlearned', record_intent } : {})
})

test('routes carry the record to their page', () => {
  const day = { bookId: 'b', mode: 'review', dayNumber: 3 } as const
  // With neither filter nor intent the key is left out, not set to an empty object.
  expect(dayPreviewRoute(day)).not.toHaveProperty('search')
  expect(dayPreviewRoute({ ...day, unlearnedOnly: true, recordIntent: record_intent })).toMatchObject({
    params: { dayNumber: '3' },
    search: { filter: 'unlearned', record_intent },
  })
  expect(practiceRoute('speed', 'b', { record_intent })).toEqual({
    to: '/learn/speed/$bookId',
    params: { bookId: 'b' },
    search: { record_intent },
  })
})

const record = sampleSessionRecord([])
const offers = (id: string) => ({
  isPending: false,
  data: { kind: 'resumable', record: { ...record, id } } as const,
})
const asking = { isPending: true, data: undefined }

// True means take the settings over, false leave them, and null that it can't be told yet. A
// restart needs only the record itself, whereas going on waits for the peek and compares ids: an
// offered 'x' isn't the named record, so its settings are taken over to make the server find it.
// An ended record can't be gone on with, so it changes nothing.
test.each([
  ['a record not yet read', 'restart', undefined, offers('x'), null],
  ['a restart', 'restart', record, asking, true],
  ['a restart of an expired record', 'restart', { ...record, status: 'expired' }, asking, true],
  ['a record as long as the server is asked', 'continue', record, asking, null],
  ['a record that the server doesn’t offer', 'continue', record, offers('x'), true],
  ['a record that is offered already', 'continue', record, offers(record.id), false],
  ['an ended record', 'continue', { ...record, status: 'ended' }, offers('x'), false],
] as const)('settings follow %s: %s', (_name, intent, named, peek, expected) => {
  expect(shouldAlign(intent, named, peek)).toBe(expected)
})
