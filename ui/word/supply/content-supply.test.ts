/*
 * Runs the content supply against a faked desktop host and a fake clock, and checks which calls it
 * makes, in what order, and what ends up in the query cache. Each host call is noted in `calls` by
 * its path and word ids; a test can put answers under that same name in `special`, and the rest
 * get a usual answer. Everything is built anew before each test. The supply works in microtasks
 * and timers, so a test has to let them run before it looks.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { sentenceZoneQuery, wordDetailQuery } from '@/ui/word/content/word-queries'
import { sampleDeferral, sampleSentenceZone, sampleWordDetail } from '@/ui/word/content/words.fixture'
import type { ContentDemand } from './content-demand'
import { createContentSupply } from './content-supply'

const MINUTE = 60_000

/**
 * Both addresses carry the word's id, so that a test can tell from `loading` whose picture or
 * sound is being loaded.
 */
const detailOf = (id: string) =>
  sampleWordDetail(id, {
    memory_markup: `![图](/media/img/${id}.png)`,
    audio_url: `/media/word/${id}-us.wav`,
  })
const delivered = (id: string) => ({
  word_id: id,
  status: 'ok',
  detail: detailOf(id),
  sentence_zone: sampleSentenceZone(),
  frequencies: [],
  collocations: [],
  quota_deferrals: [],
})
const quotaFailure = { code: 'CONTENT_NEW_QUOTA_EXCEEDED', message: '', detail: sampleDeferral() }

/**
 * A promise lets a test hold an answer back and change things while the call is under way.
 */
type Answer = FakeAnswer | Promise<FakeAnswer>
/** What the server says in place of its usual answer, by the call as `calls` names it. */
let special: Record<string, Answer[]>
let calls: string[]
let loading: Set<string>
let generation: number
let client: QueryClient
let supply: ReturnType<typeof createContentSupply>
/**
 * Set only once the supply subscribes to the generation, so it can't be called before that.
 */
let refresh: () => void

/**
 * Word ids in the body mark a batch; a single read is told by the end of its path, and `word/c`
 * with no further part gives the detail of `c`.
 */
function answerUsually(path: string, wordIds: readonly string[]): Answer {
  if (wordIds.length > 0) return success(wordIds.map(delivered))
  if (path.endsWith('/audio')) return success({ audio_url: `/media/${path}`, degraded: false })
  if (path.endsWith('/sentence-zone')) return success(sampleSentenceZone())
  return success(/\/(?:frequencies|collocations)$/.test(path) ? [] : detailOf(path.replace('word/', '')))
}

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-01-01T10:00:00Z') })
  special = {}
  calls = []
  loading = new Set()
  generation = 0
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint, body }) => {
      // Leaves what follows `/content/`, without the query string, so that an endpoint ending in
      // `/content/word/a?x=1` becomes `word/a`.
      const path = endpoint.replace(/^.*\/content\//, '').replace(/\?.*/, '')
      const wordIds: string[] = typeof body === 'string' ? JSON.parse(body).word_ids : []
      const call = [path, ...wordIds].join(' ')
      calls.push(call)
      // Each special answer is used up by one call; the same call made again gets the usual
      // answer.
      return special[call]?.shift() ?? answerUsually(path, wordIds)
    }),
  )
  client = new QueryClient({ defaultOptions: { queries: { networkMode: 'always' } } })
  supply = createContentSupply({
    queryClient: client,
    contentGeneration: {
      current: () => generation,
      subscribe(listener) {
        // The number goes up before the listener hears of it, so that a listener that asks for the
        // current one gets the new one.
        refresh = () => {
          generation += 1
          listener()
        }
        return () => {}
      },
    },
    loadMedia(_kind, address) {
      loading.add(address)
      return () => loading.delete(address)
    },
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const want = (wordId: string, priority: 'now' | 'later' = 'later'): ContentDemand => ({
  wordId,
  bookId: 'book',
  priority,
})
const sound = (wordId: string) => ({ need: 'audio', wordId, bookId: 'book', accent: 'us' }) as const
/**
 * Lets pending microtasks and timers that are due run, without moving the clock forward.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)
const missing = (message: string) => ({ detail: { status: 'rejected', reason: { message } } })

// Both scopes want `c`, and the demand for now wins, so it is read alone by four calls. Of the
// others, `a`, `b` and `d` fill a batch of three, which leaves `e` for a second one.
test('the word on the screen comes first and alone, the others in batches, and no screen asks again', async () => {
  supply.ensure({ scope: 'list', demands: ['a', 'b', 'c', 'd', 'e'].map((id) => want(id)) })
  supply.ensure({ scope: 'word', demands: [want('c', 'now'), sound('f')] })
  const content = await supply.whenSupplied(want('c'))
  expect(content).toMatchObject({ detail: { value: { id: 'c' } }, sentenceZone: { status: 'fulfilled' } })
  await settle()
  expect(calls).toEqual([
    'word/c',
    'supply a b d',
    'word/c/sentence-zone',
    'word/c/frequencies',
    'word/c/collocations',
    'supply e',
    'word/f/audio',
  ])
  expect([...loading].filter((address) => address.includes('/e'))).toEqual([
    '/media/img/e.png',
    '/media/word/e-us.wav',
  ])

  // These are reads as a screen makes them. The count stays at seven below because the batch has
  // already filled their keys.
  await client.fetchQuery(wordDetailQuery('a', 'book', null, 'us'))
  await client.fetchQuery(sentenceZoneQuery('a', 'book', 'full', null))
  // The shorter list takes the place of the first one: `e` loses its only holder and its media
  // stop, while `c` is still held by the scope `word`.
  supply.ensure({ scope: 'list', demands: [want('a')] })
  await settle()
  expect(calls).toHaveLength(7)
  expect(loading).toContain('/media/img/a.png')
  expect(loading).toContain('/media/img/c.png')
  expect(loading).not.toContain('/media/img/e.png')
})

test('who waits for a word that nobody wants any more is told so, and its call is given up', async () => {
  // A word that was never declared gets an answer at once, and as a resolved promise whose parts
  // are rejected.
  await expect(supply.whenSupplied(want('a'))).resolves.toMatchObject(
    missing('该词未被任何作用域声明为需要的内容'),
  )
  // This answer never comes, so the batch stays under way until it is given up.
  special = { 'supply a b': [later<FakeAnswer>().promise] }
  supply.ensure({ scope: 'list', demands: [want('a'), want('b')] })
  await settle()
  const content = supply.whenSupplied(want('a'))
  // Only `a` is dropped. The call goes on because `b` still needs it, and ends once the whole
  // scope is released.
  supply.ensure({ scope: 'list', demands: [want('b')] })
  await expect(content).resolves.toMatchObject(missing('内容供给作用域已释放'))
  expect(client.isFetching()).toBe(1)
  supply.release('list')
  expect(client.isFetching()).toBe(0)
})

test('an answer from before the content changed is thrown away', async () => {
  const old = later<FakeAnswer>()
  special = { 'supply a': [old.promise] }
  supply.ensure({ scope: 'list', demands: [want('a')] })
  await settle()
  refresh()
  await settle()
  old.resolve(success([{ ...delivered('a'), detail: sampleWordDetail('a', { definition_cn: '旧' }) }]))
  await settle()
  // The call is made a second time for the new generation, and the late answer to the first must
  // not overwrite what the second brought.
  expect(calls).toEqual(['supply a', 'supply a'])
  expect(client.getQueryData(wordDetailQuery('a', 'book', null, 'us').queryKey)?.definition_cn).toBe(
    'a 的释义',
  )
})

test('a word that the quota withholds is asked for again only once it can be had', async () => {
  const failed = { word_id: 'b', status: 'failed', error: quotaFailure }
  special = { 'supply a b': [success([delivered('a'), failed])] }
  supply.ensure({ scope: 'list', demands: [want('a'), want('b')] })
  const refused = { detail: { reason: { code: quotaFailure.code } } }
  await expect(supply.whenSupplied(want('b'))).resolves.toMatchObject(refused)
  // Asking again while the refusal holds gives the same reason without another call.
  await expect(supply.whenSupplied(want('b'))).resolves.toMatchObject(refused)
  await expect(supply.whenSupplied(want('a'))).resolves.toMatchObject({ detail: { status: 'fulfilled' } })
  expect(calls).toEqual(['supply a b'])
  await vi.advanceTimersByTimeAsync(30 * MINUTE)
  // `b` is asked for alone, since `a` came with the first batch.
  expect(calls).toEqual(['supply a b', 'supply b'])
})

test('a change made while a batch is under way is not undone by its answer', async () => {
  const answer = later<FakeAnswer>()
  special = { 'supply a': [answer.promise] }
  const { queryKey } = wordDetailQuery('a', 'book', null, 'us')
  client.setQueryData(queryKey, detailOf('a'))
  supply.ensure({ scope: 'list', demands: [want('a')] })
  await settle()
  // Changes the cached detail after the batch was sent. The delivered detail is without this entry
  // and would wipe it out if it were written.
  client.setQueryData(queryKey, sampleWordDetail('a', { vocabulary_id: 'entry' }))
  answer.resolve(success([delivered('a')]))
  await settle()
  expect(client.getQueryData(queryKey)?.vocabulary_id).toBe('entry')
})

test('a batch brings the word to a screen whose own read is still under way', async () => {
  const answer = later<FakeAnswer>()
  special = { 'supply a': [answer.promise], 'word/a': [later<FakeAnswer>().promise] }
  supply.ensure({ scope: 'list', demands: [want('a')] })
  await settle()
  const query = wordDetailQuery('a', 'book', null, 'us')
  // This read never gets its answer, so it can't be awaited; the data checked below can only come
  // from the batch.
  void client.fetchQuery(query)
  answer.resolve(success([delivered('a')]))
  await settle()
  expect(client.getQueryData(query.queryKey)).toBeDefined()
})

// A `retry-after` of 120 seconds makes two minutes; without the header the pause lasts one.
test.each([
  ['as long as the server asks', { 'retry-after': '120' }, 2],
  ['for a minute when it says nothing', {}, 1],
])('sounds pause %s', async (_name, headers, minutes) => {
  special = { 'word/a/audio': [refusal(429, 'TOO_MANY_REQUESTS', { headers })] }
  supply.ensure({ scope: 'sounds', demands: [sound('a'), sound('b')] })
  await vi.advanceTimersByTimeAsync(minutes * MINUTE - 1)
  // One millisecond before the end `b` hasn't been asked for either: a refusal of one sound holds
  // up all of them.
  expect(calls).toEqual(['word/a/audio'])
  await vi.advanceTimersByTimeAsync(1)
  expect(calls).toEqual(['word/a/audio', 'word/a/audio', 'word/b/audio'])
})

test('nothing is left of a learner who has signed out', async () => {
  const answer = later<FakeAnswer>()
  special = { 'supply b': [answer.promise] }
  supply.ensure({ scope: 'word', demands: [want('a', 'now'), want('b'), sound('a')] })
  await settle()
  const content = supply.whenSupplied(want('b'))
  supply.reset()
  client.clear()
  await expect(content).resolves.toMatchObject(missing('已退出登录，内容供给已清空'))
  // The answer comes after the reset and must leave nothing in the emptied cache, even a minute
  // later.
  answer.resolve(success([delivered('b')]))
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(loading.size).toBe(0)
  expect(client.getQueryCache().getAll()).toEqual([])
})
