/*
 * Checks where a session takes its words from: the roster of a record that a peek found or the
 * session opened, or else fresh words. `useSession` joins the three hooks that decide this: the
 * record source, the settling of an opening, and the question about words that changed elsewhere.
 * A test sets up the host's answers with `serve`, draws the hook with a situation, and may draw it
 * again with an opening or another session key; `now()` reads the latest result.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { SessionRecordOpening, SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import { rememberResumeDriftAnswer, resumeDriftAnswerKey } from '@/ui/session/drift/answer-memo'
import {
  sampleCandidatePage,
  sampleChangedWord,
  sampleId,
  samplePracticeWord,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { useRecordResumeDrift } from './use-record-resume-drift'
import { useSessionRecordSource, useSettleOpening } from './use-session-record-source'

const bookId = sampleId(900)
/**
 * Sample numbers start at 1 and roster indexes at 0, so the record's position 1 lies at sample
 * word 2.
 */
const words = [1, 2, 3].map((number, roster_index) => samplePracticeWord(number, { roster_index }))
const wordIds = words.map(({ word_id }) => word_id)
const record = sampleSessionRecord(wordIds, { position: 1 })
const resumable: SessionRecordPeek = { kind: 'resumable', record }
const nothingToResume: SessionRecordPeek = { kind: 'fresh', fresh_queue_total: 3 }
const rosterOf = (read = record) => success(sampleCandidatePage(words, { session_record: read }))

/**
 * Word 3 has roster index 2 and so lies ahead of position 1: the change concerns a word that is
 * still to come.
 */
const drift: ResumeDrift = { target_id: record.id, skip: [sampleChangedWord(3)], restore: [] }

function serve(peek: SessionRecordPeek, readRoster: (nth: number) => FakeAnswer = () => rosterOf()) {
  const host = fakeHost(({ endpoint }, nth) => (endpoint.includes('/peek') ? success(peek) : readRoster(nth)))
  vi.stubGlobal('desktop', host)
  // The log is filtered when the returned function is called, so it also finds requests sent after
  // `serve`.
  return (part: string) => host.sent.filter(({ endpoint }) => endpoint.includes(part))
}

interface Situation {
  readonly mode?: 'speed' | 'fsrs'
  readonly sessionKey?: string
  readonly intent?: 'continue' | 'restart'
  readonly startWordId?: string
  readonly enabled?: boolean
  readonly opening?: SessionRecordOpening
}

const heard = { opened: vi.fn(), reread: vi.fn(), expired: vi.fn() }
const reopenRecord = vi.fn<(decision: ResumeDriftDecision) => Promise<SessionRecordOpening>>()
let client: QueryClient

beforeEach(() => {
  // The mocks live as long as the module, so their calls and implementations are reset here. The
  // new client keeps a peek cached in one test from answering the next.
  vi.resetAllMocks()
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  return () => vi.unstubAllGlobals()
})

function useSession({
  mode = 'speed',
  sessionKey = 'first',
  intent = 'continue',
  startWordId,
  enabled = true,
  opening,
}: Situation) {
  // `firstSessionKey` stays 'first', so a situation with the key 'second' plays a session begun
  // later on the same page.
  const source = useSessionRecordSource({
    mode,
    bookId,
    side: 'study',
    intent,
    sessionKey,
    firstSessionKey: 'first',
    writesRecord: true,
    enabled,
    startWordId,
  })
  // A null opening stands for one that the server hasn't answered yet.
  useSettleOpening(opening ?? null, source, heard.opened)
  const question = useRecordResumeDrift({
    source,
    sessionKey,
    opening: opening ?? null,
    reopenRecord,
    onReread: heard.reread,
    onExpired: heard.expired,
  })
  return { ...source, question }
}

const held = holdHook(useSession, (content) => (
  <StrictMode>
    <QueryClientProvider client={client}>{content}</QueryClientProvider>
  </StrictMode>
))
const now = held.last
const draw = (situation: Situation = {}) => held.draw(situation)

const becomes = (kind: string) => expect.poll(() => now().source.kind).toBe(kind)

test('a session goes on with a record until its opening turns out to be another', async () => {
  serve(resumable)
  draw()
  expect(now().source.kind).toBe('deciding')
  await becomes('roster')
  expect(now().source).toMatchObject({ recordId: record.id, position: 1, total: 3, words })
  draw({ opening: { kind: 'resumed', record } })
  // The opening confirms the record that the peek had found, so the words stay.
  expect(now().source.kind).toBe('roster')
  // This opening names another record than the one whose roster was read, so those words no longer
  // belong to the session and it turns to fresh ones.
  draw({ opening: { kind: 'opened', record: { ...record, id: sampleId(801) } } })
  expect(now().source.kind).toBe('fresh')
  // Once for each of the two openings; the first draw, without one, adds no call.
  expect(heard.opened).toHaveBeenCalledTimes(2)
})

test('a session that begins without a connection still goes on with its record afterwards', async () => {
  const sent = serve(resumable)
  draw({ enabled: false })
  // The request is put together even while the session is disabled. Waiting for it gives the hook
  // time to send something before the log is found empty.
  await expect.poll(() => now().recordRequest).not.toBeNull()
  expect(now().source.kind).toBe('deciding')
  expect(sent('/')).toEqual([])
  draw()
  await becomes('roster')
})

test('smart review whose limits can’t be read waits for no record', async () => {
  // The refusal meets whatever isn't a peek, and so the reading of the limits too.
  serve(resumable, () => refusal(500))
  draw({ mode: 'fsrs' })
  await becomes('fresh')
})

test('a record that is gone gives way to fresh words when only a peek had found it', async () => {
  // Here no opening has named the record yet, so the conflict leads to fresh words; once the
  // session has opened the record itself, a refused roster makes the source 'unavailable' instead.
  serve(resumable, () => refusal(409, 'CONFLICT'))
  draw()
  await becomes('fresh')
})

test('a record that the session itself opened is read again when the learner asks', async () => {
  // The first reading of the roster is refused and later ones succeed, which lets `retry` be seen
  // to work.
  const sent = serve(nothingToResume, (nth) => (nth === 0 ? refusal(404, 'NOT_FOUND') : rosterOf()))
  const startWordId = sampleId(1)
  draw({ startWordId })
  // The expression is false until the source has decided, so a start word in an undecided request
  // doesn't end the wait.
  await expect.poll(() => now().decided && now().recordRequest?.settings?.start_word_id).toBe(startWordId)
  expect(now().source.kind).toBe('deciding')
  // With nothing to resume there is no record whose roster could be read before the opening names
  // one.
  expect(sent('/candidates')).toEqual([])
  draw({ startWordId, opening: { kind: 'opened', record } })
  await becomes('unavailable')
  const { source } = now()
  // Narrows the union, so that `error` and `retry` can be reached below.
  if (source.kind !== 'unavailable') throw new Error('The roster was refused')
  expect(source.error.message).toBe('这一场的名单暂时读不到')
  source.retry()
  await becomes('roster')
})

test('a restart never resumes', async () => {
  const sent = serve(resumable)
  draw()
  await becomes('roster')
  draw({ sessionKey: 'second', intent: 'restart' })
  expect(now()).toMatchObject({
    source: { kind: 'fresh' },
    recordRequest: { intent: 'restart' },
    peekDrift: null,
  })
  // The one peek is that of the first session; the restart sends none and doesn't use the earlier
  // answer, though the client is the same.
  expect(sent('/peek')).toHaveLength(1)
})

test('what comes late of the session before takes no words away', async () => {
  serve(nothingToResume)
  const startWordId = sampleId(1)
  draw({ startWordId })
  await expect.poll(() => now().decided).toBe(true)
  // Taken before the second session is drawn, so this function belongs to the first one.
  const { abandonOpening } = now()
  const second: Situation = { sessionKey: 'second', intent: 'restart', startWordId }
  draw({ ...second, opening: { kind: 'opened', record } })
  await becomes('roster')
  abandonOpening()
  // Drawn without the opening, the session has only what it settled before; the late call for
  // 'first' must not have taken that away.
  draw(second)
  expect(now().source.kind).toBe('roster')
})

test('a record whose words are all passed waits for its opening, then ends', async () => {
  // The peek says position 1 but the roster says 3, behind the last index 2. The words count as
  // walked through only after the opening has confirmed the record; until then the page is held.
  serve(resumable, () => rosterOf({ ...record, position: 3 }))
  draw()
  await becomes('roster')
  expect(now()).toMatchObject({ holdForOpeningCheck: true, walkedThrough: false })
  draw({ opening: { kind: 'resumed', record } })
  expect(now()).toMatchObject({ holdForOpeningCheck: false, walkedThrough: true })
})

test('words that changed elsewhere are asked about once, and the answer gives the record its new words', async () => {
  const sent = serve({ ...resumable, resume_drift: drift })
  // The server's answer repeats the decision as applied and carries no drift any more, which is
  // what ends the question.
  reopenRecord.mockImplementation(async (decision) => ({
    kind: 'resumed',
    record,
    resume_drift: null,
    resume_drift_applied: decision,
  }))
  draw()
  await becomes('roster')
  // The drift from the peek is enough to hold the page, but the learner is asked only when the
  // opening brings it too.
  expect(now().question).toMatchObject({ hold: true, prompt: null })
  const opening: SessionRecordOpening = { kind: 'resumed', record, resume_drift: drift }
  draw({ opening })
  expect(now().question).toMatchObject({ hold: true, remainingWords: 2, walkedNone: false })
  now().question.prompt?.answer({ skip: true, restore: true })
  await expect.poll(() => now().question.hold).toBe(false)
  await becomes('roster')
  // Read once for the peeked record and once more after the answer, because the decision changes
  // which words the record holds.
  expect(sent('/candidates')).toHaveLength(2)
  // A new object with the same drift, as another render could bring it; a question already
  // answered must not come back.
  draw({ opening: { ...opening } })
  expect(now().question.prompt).toBeNull()
})

const decision: ResumeDriftDecision = {
  target_id: record.id,
  command_id: sampleId(5),
  skip_word_ids: [sampleId(3)],
  restore_word_ids: [],
}

// What the opening says of the decision settles the outcome. Without `resume_drift_applied` the
// decision was not taken up, so `onReread` is called once and fresh words follow. Where it was
// applied and the record came back ended, no word is left and the session counts as walked
// through.
test.each<[string, Partial<SessionRecordOpening>, string, object]>([
  ['is applied', { resume_drift_applied: decision }, 'roster', { reread: 0, walkedThrough: false }],
  ['comes too late', {}, 'fresh', { reread: 1, walkedThrough: false }],
  [
    'leaves no word',
    { resume_drift_applied: decision, record: { ...record, status: 'ended' } },
    'fresh',
    { reread: 0, walkedThrough: true },
  ],
])(
  'a decision from the page before travels with the opening and %s',
  async (_name, answer, kind, outcome) => {
    const sent = serve({ ...resumable, resume_drift: drift })
    // The key is made of the same mode, book and side as the session drawn below; with another one
    // the remembered decision wouldn't be found.
    const key = resumeDriftAnswerKey({ kind: 'record', mode: 'speed', bookId, side: 'study' })
    rememberResumeDriftAnswer(key, { kind: 'decide', decision })
    draw()
    await expect.poll(() => now().decided && now().recordRequest?.resume_drift_decision).toEqual(decision)
    // A waiting decision has to reach the server with the opening, so the source stays undecided
    // and no roster is read beforehand: its words could still change.
    expect(now()).toMatchObject({ source: { kind: 'deciding' }, opensFirst: true, question: { hold: true } })
    expect(sent('/candidates')).toEqual([])
    draw({ opening: { kind: 'resumed', record, ...answer } })
    await becomes(kind)
    const { hold, walkedThrough } = now().question
    expect({ hold, walkedThrough, reread: heard.reread.mock.calls.length }).toEqual({
      hold: false,
      ...outcome,
    })
  },
)
