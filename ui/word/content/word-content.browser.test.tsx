/*
 * Renders `useWordCardDetail` in a real React root against a fake host and watches what it
 * returns. `serve` decides the answers and must run before `show`, which mounts a component that
 * copies each result of the hook into the shared `detail`. The tests then poll `detail`, since
 * answers arrive asynchronously. They cover the levels, failures and retries of single parts,
 * withheld texts and a change of accent.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { useWordCardDetail, type WordCardDetail, type WordCardDetailOptions } from './use-word-card-detail'
import { sampleDeferral, sampleSentence, sampleSentenceZone, sampleWordDetail } from './words.fixture'

/**
 * This order is also the order of the words in the expected status texts: 'ready idle idle idle'
 * means that only the basic part has been read.
 */
const PARTS = ['basic', 'sentenceZone', 'frequencies', 'collocations'] as const
type Answers = Partial<Record<(typeof PARTS)[number], FakeAnswer | Promise<FakeAnswer>>>

/**
 * Answers for the parts a test does not name. With these a complete word ends as 'ready ready
 * ready empty', because the list of collocations is empty.
 */
const usual: Required<Answers> = {
  basic: success(sampleWordDetail('act')),
  sentenceZone: success(sampleSentenceZone({ examples: [sampleSentence('s1')] })),
  frequencies: success([{ level: 'cet4', count: 3 }]),
  collocations: success([]),
}
/**
 * Maps the path segment of an endpoint to the part it serves. The basic part has no segment of its
 * own and is what remains when none of these match.
 */
const ENDS = {
  'sentence-zone': 'sentenceZone',
  frequencies: 'frequencies',
  collocations: 'collocations',
} as const

let root: Root
/**
 * Holds the result of the latest render. Read it afresh for each check; a copy kept in a test
 * would go out of date.
 */
let detail: WordCardDetail

/**
 * Can be called again in the middle of a test: the new host replaces the old one for later
 * requests, and its `sent` list counts only those.
 */
function serve(answers: Answers) {
  const host = fakeHost(({ endpoint }) => {
    const end = Object.entries(ENDS).find(([path]) => endpoint.includes(`/${path}`))
    const part = end?.[1] ?? 'basic'
    return answers[part] ?? usual[part]
  })
  vi.stubGlobal('desktop', host)
  return host
}

interface Asked extends WordCardDetailOptions {
  readonly wordId?: string | null
  readonly bookId?: string | null
}

/**
 * The defaults apply only to undefined, so a test can pass `null` to mean no word or no book.
 */
function Word({ wordId = 'act', bookId = 'book', ...options }: Asked) {
  detail = useWordCardDetail(wordId, bookId, options)
  return null
}

/**
 * A new client for each mount keeps cached answers from leaking between tests. Without retries a
 * refusal becomes an error at once, and `networkMode: 'always'` lets reads run whatever the
 * browser says about being online.
 */
function show(asked: Asked) {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  flushSync(() =>
    root.render(
      <QueryClientProvider client={client}>
        <Word {...asked} />
      </QueryClientProvider>,
    ),
  )
}

const sections = () => PARTS.map((part) => detail[part].status).join(' ')

beforeEach(() => {
  root = createRoot(document.createElement('div'))
})
// The accent lives in a store shared by the whole module, so it is put back to 'us' for the next
// test. Unmounting comes first, so that this change does not render the old word again.
afterEach(() => {
  flushSync(() => root.unmount())
  vi.unstubAllGlobals()
  applyUserSettingsPatch({ learning: { word_accent: 'us' } })
})

const bookless = { basic: success(sampleWordDetail('act', { content_book_id: null })) }
/**
 * Holds a sentence on purpose, to show that a withheld zone's sentences do not reach the word.
 */
const withheld = success(sampleSentenceZone({ status: 'withheld', examples: [sampleSentence('s1')] }))

// After the name come the options, the answers that differ from the usual ones, the four statuses,
// the zone status in the word, and the number of requests. Without a known book there are 2
// requests, the word and its collocations, because the other two parts cannot be asked for.
test.each<[string, Asked, Answers, string, string | undefined, number]>([
  ['that is not there', { level: 'complete', wordId: null }, {}, 'idle idle idle idle', undefined, 0],
  [
    'that is not wanted yet',
    { level: 'complete', enabled: false, bookId: null },
    {},
    'idle idle idle idle',
    undefined,
    0,
  ],
  ['with what is taught about it', { level: 'basic' }, {}, 'ready idle idle idle', undefined, 1],
  ['with its sentences', { level: 'sentence' }, {}, 'ready ready idle idle', 'ready', 2],
  ['whole', { level: 'complete' }, {}, 'ready ready ready empty', 'ready', 4],
  [
    'of no known book',
    { level: 'complete', bookId: null },
    bookless,
    'ready context-missing context-missing empty',
    'context_missing',
    2,
  ],
  [
    'without sentences',
    { level: 'sentence' },
    { sentenceZone: success(sampleSentenceZone()) },
    'ready empty idle idle',
    'empty',
    2,
  ],
  [
    'whose sentences are withheld',
    { level: 'sentence' },
    { sentenceZone: withheld },
    'ready ready idle idle',
    'withheld',
    2,
  ],
])('a word %s', async (_name, asked, answers, expected, zoneStatus, calls) => {
  const { sent } = serve(answers)
  show(asked)
  await expect.poll(sections).toBe(expected)
  expect(detail.isLoading).toBe(false)
  expect(detail.word?.sentence_zone_status).toBe(zoneStatus)
  // The zone's sentences enter the word only if the zone is ready or empty. When it is withheld
  // the field stays undefined, although the answer held one sentence.
  expect(detail.word?.examples?.length).toBe(
    zoneStatus === 'ready' ? 1 : zoneStatus === 'empty' ? 0 : undefined,
  )
  expect(sent).toHaveLength(calls)
})

test('what fails keeps nothing else back, and its failure stands until it has been read', async () => {
  serve({ sentenceZone: refusal(500, 'INTERNAL_SERVER_ERROR'), frequencies: refusal(500) })
  show({ level: 'complete' })
  await expect.poll(sections).toBe('ready error error empty')
  expect(detail.word).toMatchObject({
    definition_cn: 'act 的释义',
    sentence_zone_status: 'error',
    frequencies_error: true,
  })
  expect(detail.sentenceZoneError).toMatchObject({ code: 'INTERNAL_SERVER_ERROR' })
  expect(detail.error).toBeNull()

  // An answer left open keeps the retry under way for as long as the checks below need.
  const answer = later<FakeAnswer>()
  const { sent } = serve({ sentenceZone: answer.promise })
  detail.retrySentenceZone()
  await expect.poll(() => detail.isRetryingSentenceZone).toBe(true)
  // While the retry runs, the section still says `error` and the old failure stays in the word;
  // the cache itself would already have dropped it.
  expect(sections()).toBe('ready error error empty')
  expect(detail.word?.sentence_zone_error).toMatchObject({ code: 'INTERNAL_SERVER_ERROR' })
  answer.resolve(await usual.sentenceZone)
  await expect.poll(sections).toBe('ready ready error empty')
  // Retrying the sentences must not read the other parts again, so the failed frequencies remain
  // failed here.
  expect(sent).toHaveLength(1)

  // What has arrived stays when the server can't be asked again.
  serve({ basic: refusal(500), sentenceZone: refusal(500) })
  // All four parts are read again. The word and its sentences are refused but keep their earlier
  // answers, while the frequencies now get their usual answer and turn from `error` to `ready`.
  await detail.refetch()
  await expect.poll(sections).toBe('ready ready ready empty')
  expect(detail.error).toBeNull()
})

// A deferral inside a successful answer surfaces as an error, yet the texts that did come remain
// in the word.
test('a word whose texts are withheld says so', async () => {
  serve({ basic: success(sampleWordDetail('act', { quota_deferrals: [sampleDeferral()] })) })
  show({ level: 'basic' })
  await expect.poll(() => detail.error).toMatchObject({ code: 'CONTENT_NEW_QUOTA_EXCEEDED' })
  expect(detail.word?.definition_cn).toBe('act 的释义')
})

test('another accent shows in the word at once, even if the server cannot be asked', async () => {
  serve({})
  show({ level: 'basic' })
  await expect.poll(() => detail.word?.pronunciation).toBe('/act-us/')
  // Held open so that the first check after the change can only see the word seeded from the other
  // accent's cache entry.
  const answer = later<FakeAnswer>()
  const { sent } = serve({ basic: answer.promise })
  // `flushSync` makes React render the change before the next line reads `detail`.
  flushSync(() => applyUserSettingsPatch({ learning: { word_accent: 'uk' } }))
  expect(detail.word?.pronunciation).toBe('/act-uk/')
  await expect.poll(() => sent.length).toBe(1)
  answer.resolve(refusal(500))
  await expect.poll(() => detail.isFetching).toBe(false)
  // The seeded word outlives the refusal, because a failed read does not remove data that the
  // entry already has.
  expect(detail.word?.pronunciation).toBe('/act-uk/')
})
