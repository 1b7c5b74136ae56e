/*
 * Drives a running local server over HTTP and checks what a client sees after a restart, under
 * scripted answers, and when rules on origins, quotas, versions, input or sound apply. The tests
 * share one server and work it from two sides: control calls change settings, order answers and
 * read the log, while ordinary calls show the effect. An order or setting has to be in force
 * before the call it is meant to change.
 */
import { createHash, randomUUID } from 'node:crypto'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { describe, expect, test, vi } from 'vitest'
import { bookNamed } from '../data/catalogue'
import { wordsById } from '../data/words/library'
import { rootId, wordId } from '../data/words/links'
import { type SeedIds, serverForTests, signatureHeaders, testTime } from './client.fixture'
import { DayStudent } from './study.fixture'

// Speaking a sentence for the first time takes a while on a busy machine.
vi.setConfig({ testTimeout: 30_000 })

const server = serverForTests()

const script = (answer: object) => server.control('POST', 'answers', answer)
const ping = () => fetch(`${server.origin}/api/health/ping`)
const BOOKS = '/api/v1/user/books'

// Judging the word at place 0 moves the attempt on to position 1. Finding that position under the
// same attempt id shows that the old attempt was resumed and no new one opened.
test('a learner goes on where the server was stopped', async () => {
  const client = await server.signIn('start')
  const student = new DayStudent(client, bookNamed('b30').id)
  const session = await student.start(1)
  await student.judge(session, 0)
  await server.control('PUT', 'settings', { study_date: '2027-05-01' })

  await server.stop()
  await server.start()
  // The new client takes over the old token without signing in, so the sign-in has to survive the
  // restart as well as the study state.
  const again = server.client()
  again.token = client.token
  const resumed = await new DayStudent(again, student.bookId).start(1)
  expect(resumed.session_entry.attempt).toMatchObject({
    id: session.session_entry.attempt?.id,
    position: 1,
    queue_total: 6,
  })
  expect(await again.ok('GET', '/calendar')).toMatchObject({ today: '2027-05-01' })
})

// Half the text no longer parses as JSON, while the renamed key leaves valid JSON of the wrong
// shape, so both kinds of damage are met.
test.each([
  ['cut off in the middle', (text: string) => text.slice(0, text.length / 2)],
  ['of a shape that no longer fits', (text: string) => text.replace('"sessions"', '"seasons"')],
])('a state file %s is kept aside, and the sample data serves', async (_, damage) => {
  // The spy has to be in place before the start, because the complaint is written while the server
  // comes up. It also keeps that text out of the test output.
  const told = vi.spyOn(process.stderr, 'write').mockReturnValue(true)
  await server.signIn('start')
  await server.stop()
  // Written after the stop, which saves the state and would otherwise overwrite the damage.
  writeFileSync(server.stateFile, damage(readFileSync(server.stateFile, 'utf8')))
  await server.start()
  expect(told).toHaveBeenCalledWith(expect.stringContaining('状态文件已损坏'))
  told.mockRestore()
  expect(readdirSync(dirname(server.stateFile)).some((name) => name.includes('damaged'))).toBe(true)
  await expect(server.signIn('start')).resolves.toBeDefined()
})

describe('an ordered answer', () => {
  test('replaces the usual one as often as wanted, after those that pass', async () => {
    const client = await server.signIn('start')
    await script({ path: BOOKS, skip: 1, times: 2, status: 429, code: 'EMAIL_RATE_LIMITED' })
    // With skip 1 and times 2, the first call to arrive passes, the next two are refused and the
    // fourth passes again. The calls are sent without waiting for one another, so which ones are
    // refused is open; the statuses are sorted before they are compared.
    const answers = [1, 2, 3, 4].map(() => client.call('GET', '/books'))
    const settled = []
    for (const answer of answers) settled.push(await answer)
    expect(settled.map(({ status }) => status).sort()).toEqual([200, 200, 429, 429])
    const refused = settled.find(({ status }) => status === 429)
    expect(refused).toMatchObject({ code: 'EMAIL_RATE_LIMITED', message: '验证码发送太频繁，请稍后再试' })
    expect(refused?.headers.get('Retry-After')).toBe('1')
  })

  test('changes single fields, and only for the account it names', async () => {
    // Dotted paths reach into the answer, with numbers as list places: books.0.name is the name of
    // the first book. The account due asks for the same path and must get its list unchanged.
    await script({ path: BOOKS, email: 'start', set: { 'books.0.name': '改名' }, omit: ['books.1.id'] })
    const other = await (await server.signIn('due')).ok<{ books: { name: string }[] }>('GET', '/books')
    const { books } = await (await server.signIn('start')).ok<{ books: object[] }>('GET', '/books')
    expect(other.books[0]?.name).toBe('高考核心 30 词')
    expect(books[0]).toMatchObject({ name: '改名' })
    expect(books[1]).not.toHaveProperty('id')
  })

  // With before, the call is dropped without being carried out; with after, it is carried out and
  // then dropped; with body, half an answer is sent. The client fails alike in all three, so only
  // the book list asked for afterwards tells whether the selection happened.
  test.each([
    { cut: 'before', effect: false },
    { cut: 'after', effect: true },
    { cut: 'body', effect: true },
  ])('cuts the connection: $cut', async ({ cut, effect }) => {
    const client = await server.signIn('start')
    const oral = bookNamed('oral').id
    await script({ path: `${BOOKS}/*/select`, cut })
    await expect(client.call('POST', `/books/${oral}/select`)).rejects.toThrow()
    const active = await client.ok<{ books: { id: string; is_active: boolean }[] }>('GET', '/books')
    expect(active.books.find((book) => book.is_active)?.id === oral).toBe(effect)
  })

  test('dropped while it delays a call lets that call go on', async () => {
    // The delay of 60 seconds is longer than the 30 seconds a test may take, so the test can pass
    // only if removing the order wakes the waiting call.
    await script({ path: '/api/health/*', delay_ms: 60_000 })
    const answer = ping()
    // The log shows the ping once the server has received it. Removing the order earlier could let
    // the ping through without any delay, and the test would prove nothing.
    await vi.waitFor(async () => {
      const { entries } = await server.control<{ entries: object[] }>('GET', 'log?path=/api/health/ping')
      expect(entries).toHaveLength(1)
    })
    await server.control('DELETE', 'answers')
    expect(await (await answer).json()).toEqual({ status: 'ok' })
  })

  // Of three ids a, b and c, fail_items 2 fails a and b; only c is removed, which is what slice(2)
  // leaves.
  test('fails the first items of a batch and carries the others out', async () => {
    const client = await server.signIn('notebook')
    const { items } = await client.ok<{ items: { id: string }[] }>('GET', '/vocabulary?limit=3')
    await script({ path: '/api/v1/user/vocabulary/**', fail_items: 2 })
    const vocabulary_ids = items.map((item) => item.id)
    expect(await client.ok('POST', '/vocabulary/batch/remove', { vocabulary_ids })).toEqual({
      success_count: 1,
      failure_count: 2,
      removed_ids: vocabulary_ids.slice(2),
    })
  })
})

test('no page can open the control door, nor read an answer unless its origin was named', async () => {
  const origin = 'http://localhost:5173'
  // A browser lets a page send a plain POST to another origin without asking first, so the door
  // demands a header of its own. Such a header forces a preflight, and the preflight for a control
  // path gets no permission even after the origin was named.
  const withoutHeader = await fetch(`${server.origin}/control/reset`, { method: 'POST' })
  expect(withoutHeader.status).toBe(400)
  const preflight = (path: string) =>
    fetch(server.origin + path, {
      method: 'OPTIONS',
      headers: { Origin: origin, 'Access-Control-Request-Headers': 'x-control' },
    })
  const allowed = async (path: string) => (await preflight(path)).headers.get('Access-Control-Allow-Origin')
  expect(await allowed(BOOKS)).toBeNull()
  await server.control('PUT', 'settings', { cors_origin: origin })
  expect(await allowed(BOOKS)).toBe(origin)
  expect(await allowed('/control/reset')).toBeNull()
})

test("a quota of one account holds its texts back, and nobody else's", async () => {
  const quota = {
    category: 'full_word',
    scope: 'category',
    window: '1h',
    policy_version: 1,
    resume_at: testTime(3_600_000),
  }
  // The email ties the quota to one account. Both accounts then read the same word: one gets null
  // and the deferral, the other its text and an empty list.
  await server.control('PUT', 'settings', { deferrals: [{ ...quota, email: 'start' }] })
  const detail = async (name: string) =>
    (await server.signIn(name)).ok('GET', `/content/word/${wordId('respect')}`)
  expect(await detail('start')).toMatchObject({ memory_markup: null, quota_deferrals: [quota] })
  expect(await detail('due')).toMatchObject({ memory_markup: expect.any(String), quota_deferrals: [] })
})

test('versions gate every call, and a closed body names what it does not know', async () => {
  const client = await server.signIn('start')
  // Two things are wrong in one body: source is left out and colour is not known. The first is
  // reported at the field, the second at the body as a whole, and arrayContaining leaves room for
  // further entries in any order.
  const unknown = await client.call('POST', '/session-records/peek', { side: 'study', colour: 'red' })
  expect(unknown).toMatchObject({ status: 422, code: 'VALIDATION_ERROR' })
  expect(unknown.detail).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ loc: ['body', 'source'], type: 'missing' }),
      expect.objectContaining({ loc: ['body'], type: 'unrecognized_keys' }),
    ]),
  )
  // Ordinary calls now get 426 with the latest version in a header, yet the support contact still
  // answers.
  await server.control('PUT', 'settings', { min_version: '1.10.0', latest_version: '2.0.0' })
  const refused = await client.call('GET', '/books')
  expect(refused).toMatchObject({ status: 426, code: 'APP_VERSION_UNSUPPORTED' })
  expect(refused.headers.get('X-Latest-App-Version')).toBe('2.0.0')
  expect(await client.call('GET', '/identity/support-contact')).toMatchObject({ status: 200 })
})

describe('a body', () => {
  const item = { event_id: randomUUID(), word_id: wordId('respect'), judgment: 'fuzzy' }
  // A base that lacks one field on purpose: planned_day_list needs day_id and
  // practice_preview_list needs practice_page, so the source decides which field is reported
  // missing.
  const list = { book_id: bookNamed('b30').id, session_id: 'list', items: [item] }
  // The third column is the place below body. It is empty for the note of two mebibytes, which is
  // refused as a whole body, whereas 501 emoji are refused at note_content; they are 501 code
  // points but 1002 UTF-16 units.
  test.each([
    ['/learning/judgment-list/judge', { ...list, source: 'planned_day_list' }, ['day_id'], 'missing'],
    [
      '/learning/judgment-list/judge',
      { ...list, source: 'practice_preview_list' },
      ['practice_page'],
      'missing',
    ],
    ['/notes', { word_id: item.word_id, note_content: '😀'.repeat(501) }, ['note_content'], 'too_big'],
    ['/notes', { word_id: item.word_id, note_content: 'a'.repeat(2 * 1024 * 1024) }, [], 'too_big'],
    [
      '/vocabulary',
      { target_type_id: 2, content_id: rootId('-spect-') },
      ['target_type_id'],
      'invalid_value',
    ],
  ])('is refused: %s %#', async (path, body, place, type) => {
    const client = await server.signIn('start')
    expect(await client.call('POST', path, body)).toMatchObject({
      status: 422,
      code: 'VALIDATION_ERROR',
      detail: [{ loc: ['body', ...place], type }],
    })
  })

  test('may hold more than is known, where it is not a closed one', async () => {
    const client = await server.signIn('start')
    const target = { book_id: list.book_id, side: 'study', hide_done: true, daily_target: 5, colour: 'red' }
    expect(await client.ok('PUT', '/learning/rage/config', target)).toMatchObject({ daily_target: 5 })
    const student = new DayStudent(client, list.book_id)
    expect(await student.start(1, { colour: 'red' })).toMatchObject({ total_words: 6 })
  })
})

test.each([
  [`/content/word/${wordId('respect')}/frequencies`, 'book_id'],
  [`/learning/candidates?book_id=${bookNamed('b30').id}&side=study&order=random`, 'hide_done'],
])('a query is refused that leaves something out: %s', async (path, name) => {
  const client = await server.signIn('start')
  expect(await client.call('GET', path)).toMatchObject({
    status: 422,
    detail: [{ loc: ['query', name], type: 'missing' }],
  })
})

// The second column overrides fields of the query, the third overrides fields inside the JSON of
// source_owner. In the case without JSON, source_owner is replaced by the text an object yields
// when it is turned into a string directly.
test.each([
  ['is taken', {}, { source_id: wordId('respect') }, 200],
  ['is refused without a real id', {}, { source_id: 'respect' }, 422],
  ['is refused with an owner that is no JSON', { source_owner: '[object Object]' }, {}, 422],
  ['is refused with a number that is none', { source_token_index: 'first' }, {}, 422],
])('where a word was opened from %s', async (_, sentence, owner, status) => {
  const book_id = bookNamed('b30').id
  const word = { source_type: 'word', source_field: 'memory_markup', source_context_book_id: book_id }
  const source_owner = JSON.stringify({ ...word, source_id: wordId('respect'), ...owner })
  const query = new URLSearchParams({
    source_type: 'sentence',
    source_id: book_id,
    source_sentence_kind: 'example',
    source_token_index: '3',
    source_zone_book_id: book_id,
    source_owner,
    ...sentence,
  })
  const client = await server.signIn('start')
  expect((await client.call('GET', `/content/word/${wordId('achieve')}?${query}`)).status).toBe(status)
})

test('every accent and voice has its own sound', async () => {
  const client = await server.signIn('start')
  const sentence_id = wordsById.get(wordId('respect'))?.examples[0]?.id
  const listen = async (voice: string) => {
    const query = `book_id=${bookNamed('b30').id}&sentence_kind=example&sentence_id=${sentence_id}&${voice}`
    const { audio_url } = await client.ok<{ audio_url: string }>('GET', `/content/sentence-audio?${query}`)
    const sound = await (await fetch(server.origin + audio_url)).arrayBuffer()
    // The hash turns the bytes into text that a Set can compare by value; array buffers would
    // count as different even with the same content.
    return createHash('sha256').update(Buffer.from(sound)).digest('hex')
  }
  const voices = ['us', 'uk'].flatMap((accent) =>
    ['female-1', 'male-1'].map((voice) => `accent=${accent}&voice=${voice}`),
  )
  expect(new Set(await Promise.all(voices.map(listen))).size).toBe(4)
})

test('a sound is made once, served in ranges, and its address runs out', async () => {
  const { words, books } = await server.control<SeedIds>('GET', 'seed')
  const client = await server.signIn('start')
  const path = `/content/word/${words.respect?.id}/audio?book_id=${books.b30?.id}&accent=uk`
  const { audio_url } = await client.ok<{ audio_url: string }>('GET', path)
  const listen = (address: string, range = '') =>
    fetch(server.origin + address, { headers: { ...signatureHeaders('GET', address, ''), Range: range } })
  const whole = await listen(audio_url)
  const sound = Buffer.from(await whole.arrayBuffer())
  expect([whole.status, sound.subarray(0, 4).toString()]).toEqual([200, 'RIFF'])
  // Both ends of a byte range are included, so 0-3 is four bytes, the RIFF mark that opens the
  // file.
  const part = await listen(audio_url, 'bytes=0-3')
  expect([part.status, await part.text()]).toEqual([206, 'RIFF'])
  // The address ends in digits; with 1 in their place it is refused with 403.
  expect((await listen(audio_url.replace(/\d+$/, '1'))).status).toBe(403)
})
