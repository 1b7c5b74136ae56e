/*
 * Tests the notebook and the mnemonic marks through the server's own routes, signed in as sample
 * accounts. They follow an entry or mark through adding, judging, correcting and removing, and
 * check what a repeated write does. The event ids carry much of the meaning: a fresh one is a new
 * act, while the same one sent again is a repeat. Where the answers do not show enough, the
 * control routes move the study date or read the stored state.
 */
import { randomUUID } from 'node:crypto'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { addDays, businessDateOf } from '@/shared/contracts/calendar/business-date'
import { bookNamed } from '../data/catalogue'
import { wordsById } from '../data/words/library'
import { wordId } from '../data/words/links'
import { serverForTests, type TestClient, testNow, testTime } from './client.fixture'

// The account with more than a year of history takes a while to come into being on a busy machine.
vi.setConfig({ testTimeout: 30_000 })

const server = serverForTests()
const book = bookNamed('b30').id
let learner: TestClient

// A fresh sign-in before each test; the tests that need another history sign in as a different
// account and leave this client unused.
beforeEach(async () => {
  learner = await server.signIn('start')
})

interface Entry {
  readonly id: string
  readonly created_at: string
  readonly unknown_count: number
}

describe('an entry taken away comes back as it was', () => {
  test.each([
    { daysLater: 0, keepsPlace: true },
    { daysLater: 1, keepsPlace: false },
  ])('after $daysLater days', async ({ daysLater, keepsPlace }) => {
    // Only the Day number varies between the calls, so word and book stay the same and the later
    // adds concern the same entry.
    const add = (source_day_number: number) =>
      learner.ok<Entry>('POST', '/vocabulary', {
        target_type_id: 1,
        content_id: wordId('respect'),
        source_book_id: book,
        source_day_number,
      })
    const first = await add(1)
    // Adding a word that is already there gives back the existing entry, not a second one.
    expect((await add(2)).id).toBe(first.id)
    await learner.ok('PATCH', `/vocabulary/${first.id}/master`)
    await learner.ok('DELETE', `/vocabulary/${first.id}`)
    // The entry has to be gone from the list before it is added again, otherwise the last add
    // would only repeat the check above.
    expect(await learner.ok('GET', '/vocabulary')).toMatchObject({ total: 0 })

    // For 0 days the date is set as well, to today, so both rows take the same path.
    const study_date = addDays(businessDateOf(testNow()), daysLater)
    await server.control('PUT', 'settings', { study_date })
    const revived = await add(3)
    // Id and mastery survive the removal, while the Day number is that of the latest add.
    expect(revived).toMatchObject({ id: first.id, is_mastered: true, source_day_number: 3 })
    // Comparing the two times to a boolean serves both rows: back on the same day the entry keeps
    // its creation time, a day later it gets another.
    expect(revived.created_at === first.created_at).toBe(keepsPlace)
  })
})

test('a word that has left the library can still be gone through, and asked for its note', async () => {
  const client = await server.signIn('notebook')
  const request = { source: { mode: 'vocabulary' }, side: 'review' }
  const { record } = await client.ok<{ record: { word_ids: string[] } }>(
    'POST',
    '/session-records/start',
    request,
  )
  // Relies on the sample account 'notebook' holding a word whose id is missing from the library.
  const word_id = record.word_ids.find((id) => !wordsById.has(id))
  expect(await client.ok('GET', `/notes/${word_id}`)).toMatchObject({ word_id, has_note: false })
  const judgment = {
    event_id: randomUUID(),
    word_id,
    judgment: 'recognized',
    side: 'review',
    mode: 'vocabulary',
    judgment_order: 0,
    timestamp: testTime(),
    is_correction: false,
  }
  expect(await client.ok('POST', '/learning/judge', judgment)).toMatchObject({ success: true })
})

test('a word judged "unknown" joins the notebook, and a correction takes it out again', async () => {
  // Made outside the helper so that each call repeats this id unless it is overridden. That is
  // what lets the last judgment below count as the first one sent again.
  const event_id = randomUUID()
  const judgment = (more: object) => ({
    event_id,
    word_id: wordId('respect'),
    book_id: book,
    judgment: 'unknown',
    side: 'study',
    mode: 'rage',
    judgment_order: 0,
    timestamp: testTime(),
    is_correction: false,
    auto_add_vocabulary: true,
    ...more,
  })
  const added = await learner.ok('POST', '/learning/judge', judgment({}))
  expect(added).toMatchObject({ auto_added_to_vocabulary: true })
  const [entry] = (await learner.ok<{ items: Entry[] }>('GET', '/vocabulary')).items
  expect(entry).toMatchObject({ unknown_count: 1, source_day_number: 1 })

  // Has an event id of its own and names the judged one in corrected_event_id; spread last in the
  // helper, it replaces the shared id.
  const correction = { event_id: randomUUID(), judgment: 'fuzzy', corrected_event_id: event_id }
  expect(await learner.ok('POST', '/learning/judge', judgment(correction))).toMatchObject({
    auto_removed_vocabulary_id: entry?.id,
  })
  // The first write sent again gets its first answer and changes nothing.
  expect(await learner.ok('POST', '/learning/judge', judgment({ judgment: 'nonsense' }))).toEqual(added)
  // The repeat asked for the word to be added automatically, so an empty notebook shows that it
  // had no effect.
  expect(await learner.ok('GET', '/vocabulary')).toMatchObject({ total: 0 })
  const { judgments } = await server.control<{ judgments: object[] }>('GET', 'state?email=start')
  // The list must match in length as well: a single judgment is left, under the first event's id
  // but with the corrected value.
  expect(judgments).toMatchObject([{ id: event_id, judgment: 'fuzzy' }])
})

test('a mark that completes a Day goes only when the learner knows what falls back', async () => {
  const client = await server.signIn('review')
  const longBook = bookNamed('b720').id
  const access = () => client.ok('GET', `/books/${longBook}/review-access`)
  expect(await access()).toMatchObject({ is_unlocked: true, lock_reason: null })

  interface Unjudged {
    readonly words: readonly { readonly word_id: string; readonly mnemonic_marked: boolean }[]
  }
  const list = `/learning/judgment-list?book_id=${longBook}&source=home_list`
  const { words } = await client.ok<Unjudged>('GET', list)
  // Takes a word whose mark is already set, as only such a mark can be revoked.
  const path = `/vocabulary/mnemonic-marks/${words.find((entry) => entry.mnemonic_marked)?.word_id}`
  const impact = await client.ok<{ confirmation: string }>('GET', `${path}/revoke-impact`)
  // The confirmation text comes from this answer, which also names Day 3 as the one that would
  // fall back.
  expect(impact).toMatchObject({
    requires_confirmation: true,
    books: [{ book_id: longBook, reverted_day_numbers: [3] }],
  })

  const write = (more: object = {}) => ({
    event_id: randomUUID(),
    occurred_at: testTime(),
    entry_context: 'preview',
    ...more,
  })
  // Both a missing confirmation and one that does not fit must be refused; the good one is sent
  // only after that.
  for (const revoke_confirmation of [undefined, 'of another impact']) {
    const refused = await client.call('DELETE', path, write({ revoke_confirmation }))
    expect(refused).toMatchObject({ status: 409, code: 'MARK_REVOKE_CONFIRMATION_REQUIRED' })
  }
  // Kept as one object because it is sent twice: the second sending must carry the same event id
  // to count as a repeat.
  const confirmed = write({ revoke_confirmation: impact.confirmation })
  expect(await client.ok('DELETE', path, confirmed)).toMatchObject({ marked: false })
  // Compared with toEqual, so further fields would fail the test. Day 3, announced in the impact,
  // is now uncompleted, and review is locked for that reason.
  expect(await access()).toEqual({
    is_unlocked: false,
    uncompleted_study_days: [3],
    lock_reason: 'study_day_reverted',
    study_stage_status: 'overdue_backfill',
    current_study_day: null,
  })

  // The removal sent again gets its first answer and leaves the new mark alone.
  await client.ok('PUT', path, write())
  expect(await client.ok('DELETE', path, confirmed)).toMatchObject({ marked: false })
  // Review is open again through the new mark, and would be locked had the repeated removal taken
  // it away.
  expect(await access()).toMatchObject({ is_unlocked: true })
})

test('a mark goes when it is taken away, also one set by a clock that runs ahead', async () => {
  const path = `/vocabulary/mnemonic-marks/${wordId('respect')}`
  const write = (laterMs: number) => ({
    event_id: randomUUID(),
    occurred_at: testTime(laterMs),
    entry_context: 'no_book',
  })
  // The mark is dated five minutes ahead and its removal one minute back, so the removal appears
  // six minutes older. It must win all the same: the order of arrival counts here, not the times
  // sent.
  await learner.ok('PUT', path, write(300_000))
  expect(await learner.ok('DELETE', path, write(-60_000))).toMatchObject({ marked: false, marked_at: null })
})
