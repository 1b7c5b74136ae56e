/*
 * Checks the learning endpoints against a fake desktop host, from the request that goes out to the
 * reply that callers get. A table covers paths, queries and bodies; the tests after it cover what
 * happens to replies: a book's own meaning, unknown members and missing ones. Each test sets its
 * server's answer before it calls an endpoint.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { completeDay, exitDay, fetchDayPreview, startDayAttempt } from './days'
import { endLearningSession } from './learning-sessions'
import { fetchCandidates } from './practice'
import { endSessionRecord, fetchOpeningSkipped, fetchSessionRecord } from './session-records'
import {
  noExclusions,
  sampleCandidatePage,
  sampleDayPreview,
  sampleDaySession,
  sampleDayWord,
  sampleId,
  sampleSessionRecord,
} from './study.fixture'

const times = { time_spent_seconds: 1, today_total_seconds: 2 }
const settled = {
  dayProgress: { status: 'completed', finished_at: 'now' },
  settlement: {
    session_new_marks: { analysis: 0, mnemonic: 0 },
    opening_skipped_words: [],
    day_remaining_tasks: 0,
  },
}

/**
 * Every request gets the same successful answer, whatever it asks for. The host is returned so
 * that a test can look at what was sent; a second call replaces the first host.
 */
function serverThat(answers: unknown) {
  const host = fakeHost(() => success(answers))
  vi.stubGlobal('desktop', host)
  return host
}
// Takes the fake host away again, so that no test runs against the answers of the one before.
afterEach(() => vi.unstubAllGlobals())

const end = { ended_at: '2026-03-01T02:00:00Z' }
const figures = { duration_ms: 1, word_count: 0, recognized_count: 0, fuzzy_count: 0, unknown_count: 0 }

// The columns are the name, the call, a reply that its schema accepts, the path below the user
// root, and the body, where null stands for none. Ids with a slash or colon must arrive encoded as
// one path segment: "d/1" becomes "d%2F1". A start whose fields are all undefined sends no body at
// all, not an empty object. In the query for candidates the undefined cursor is dropped, while a
// null order is sent as the text "null".
test.each<[string, () => Promise<unknown>, unknown, string, object | null]>([
  ['a plain start', () => startDayAttempt('d/1'), sampleDaySession([]), '/learning/day/d%2F1/start', null],
  [
    'a start with settings',
    () => startDayAttempt('d', { intent: 'restart' }, noExclusions),
    sampleDaySession([]),
    '/learning/day/d/start',
    { intent: 'restart', ...noExclusions },
  ],
  ['a plain completion', () => completeDay('d'), settled, '/learning/day/d/complete', null],
  ['a completion', () => completeDay('d', end), settled, '/learning/day/d/complete', end],
  ['a plain exit', () => exitDay('d'), times, '/learning/day/d/exit', null],
  [
    'the end of a timed session',
    () => endLearningSession('rage:study:1', { ...end, ...figures }),
    times,
    '/learning-sessions/rage%3Astudy%3A1/end',
    { ...end, ...figures },
  ],
  [
    'the end of a record',
    () => endSessionRecord('r:1', { reason: 'exit', position: 0 }),
    {},
    '/session-records/r%3A1/end',
    { reason: 'exit', position: 0 },
  ],
  [
    'words skipped at the opening',
    () => fetchOpeningSkipped('r', { reason: 'known', offset: 50 }),
    { skipped: [], skipped_counts: {} },
    '/session-records/r/opening-skipped?skipped_reason=known&skipped_offset=50',
    null,
  ],
  [
    'candidates, where unset and null differ',
    () => fetchCandidates({ book_id: 'b', cursor: undefined, order: null, hide_done: false }),
    sampleCandidatePage([]),
    '/learning/candidates?book_id=b&order=null&hide_done=false',
    null,
  ],
])('%s is asked for as agreed', async (_, call, answer, path, body) => {
  const host = serverThat(answer)
  await call()
  const [request] = host.sent
  expect(request?.endpoint).toBe(`/api/v1/user${path}`)
  // The body is compared after parsing, so the order of its members doesn't matter.
  expect(request?.body === null ? null : JSON.parse(String(request?.body))).toEqual(body)
})

test('the meaning that a book gives wins, even when it is empty', async () => {
  const word = (number: number, fixed?: { fixed_short_definition: string | null }) =>
    sampleDayWord(number, { definition_cn: '释义', ...fixed })
  // Three cases: no fixed meaning keeps the word's own, null replaces it with null, and a text
  // replaces it with that text. A check for truthiness in place of undefined would fail on the
  // second word.
  serverThat(
    sampleDayPreview([
      word(1),
      word(2, { fixed_short_definition: null }),
      word(3, { fixed_short_definition: '短' }),
    ]),
  )
  const { words } = await fetchDayPreview({ bookId: 'b', mode: 'study', dayNumber: 1 })
  expect(words.map(({ definition_cn }) => definition_cn)).toEqual(['释义', null, '短'])
})

test('a newer server may say more of a record and a Day; what is sent back of it stays as agreed', async () => {
  const record = sampleSessionRecord([])
  const entry = { kind: 'sweep' }
  // The server's reply below adds an unknown member at every level of this source, and the reading
  // must come back equal to the plain one.
  const source = { mode: 'recap', book_id: sampleId(1), word_ids: [sampleId(2)], entry }
  serverThat({
    ...record,
    source: { ...source, entry: { ...entry, added: 1 }, added: 1 },
    settings: { ...record.settings, filter: { added: 1 }, added: 1 },
  })
  const read = await fetchSessionRecord('r')
  expect(read.source).toEqual(source)
  // Searching the serialized settings finds the extra member at whatever depth it survived.
  expect(JSON.stringify(read.settings)).not.toContain('added')

  const rebrowse_position = { position: 1, queue_total: 2 }
  serverThat({ ...sampleDayPreview([]), rebrowse_position: { ...rebrowse_position, added: 1 } })
  expect(await fetchDayPreview({ bookId: 'b', mode: 'study', dayNumber: 1 })).toMatchObject({
    rebrowse_position,
  })
})

test('a completion keeps what it says beyond the agreed, and fails without what was agreed', async () => {
  serverThat(settled)
  expect(await completeDay('d')).toEqual(settled)
  // Without the settlement the reply doesn't fit its schema, so the promise rejects, with a
  // message made from the operation's name.
  serverThat({ dayProgress: settled.dayProgress })
  await expect(completeDay('d')).rejects.toThrow('完成学习失败')
})
