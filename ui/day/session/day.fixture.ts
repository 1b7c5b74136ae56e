/*
 * Sets up a Day that goes through the real run, judging, steps and outbox, while the host,
 * storage, timer, attempt and settlement are simulated. A request from the code under test reaches
 * the fake host, is parsed by its contract, and then moves the server's position or is refused.
 * What happens is gathered in order in one list of steps that a test can compare. The refusing,
 * losing and silent flags are read at each request, so a test may switch them midway.
 */
import { onTestFinished, vi } from 'vitest'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import { ReviewCompletionRequest } from '@/shared/contracts/learning/day-bodies'
import type { DaySession } from '@/shared/contracts/learning/days'
import { JudgmentRequest, type SessionWord } from '@/shared/contracts/learning/judgments'
import { type FakeAnswer, fakeHost, hostFailure, later, refusal, success } from '@/ui/core/api/host.fixture'
import { captureSession } from '@/ui/core/api/session-generation'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { postJudgment } from '@/ui/core/outbox/post-judgment'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { subscribeReplayReceipts } from '@/ui/core/outbox/replay-receipts'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { mergeSessionWords } from '@/ui/session/day-attempt/session-words'
import {
  sampleAttempt,
  sampleDayEntry,
  sampleDaySession,
  sampleId,
  sampleSessionWord,
} from '@/ui/session/endpoints/study.fixture'
import { deliverJudgment } from '@/ui/session/judgments/judgment-delivery'
import type { JudgmentInput } from '@/ui/session/judgments/judgment-input'
import { buildJudgmentRequest } from '@/ui/session/judgments/judgment-request'
import { createDayJudging } from './day-judging'
import { createDayRun } from './day-run'
import { createDaySteps } from './day-steps'
import { followReceipt } from './follow-attempt'

/**
 * Null makes a word without a review round, which cannot be marked as seen.
 */
type Place = SessionWord['review_round'] | null

/** A learner of their own for each test, so that none finds what another left in the outbox. */
function signIn(): string {
  // The same id signs in and names the storage account, and is later matched against the receipts
  // of replayed judgments.
  const id = randomUuid()
  vi.stubGlobal('window', fakeStorageWindow())
  useAuthStore.setState({ user: { id, role: 'user' }, isAuthenticated: true, isConfirmed: true })
  switchStorageAccount(id)
  return id
}

/** For tests: a Day under way, with a place for each round given, and the server that keeps it. */
export function startDay(places: readonly Place[], start: Partial<DaySession> = {}) {
  const learner = signIn()
  const words = places.map((review_round, index) =>
    sampleSessionWord(index + 1, { ...(review_round && { review_round }) }),
  )
  const server = {
    /** What the learner's session did there, in its order. */
    steps: [] as string[],
    attemptId: sampleId(700) as string | null,
    position: start.current_index ?? 0,
    /** It refuses everything. */
    isRefusing: false,
    /** It takes the next words that are seen, and its answers get lost. */
    losesAnswers: false,
    /** It takes them, too, and never answers. */
    isSilent: false,
    /** Judgments wait in the outbox. */
    set isUnreachable(isUnreachable: boolean) {
      // Changes only what the client believes of the network: the fake host would still answer a
      // request that is sent.
      useOfflineProgressStore.getState().setOnlineStatus(!isUnreachable)
    },
  }
  // The online status lives in a store outside this object, so each Day sets it anew.
  server.isUnreachable = false
  // Answers to marks that were taken, by event id.
  const seen = new Map<string, FakeAnswer>()

  // Built at each read from the server's present position and attempt. Fields given in start are
  // spread last and win over these.
  const session = (): DaySession =>
    sampleDaySession(words, {
      current_index: server.position,
      session_entry: sampleDayEntry({
        attempt:
          server.attemptId === null
            ? null
            : sampleAttempt({ id: server.attemptId, position: server.position }),
      }),
      ...start,
    })

  /** Takes a word at its place as the real server does: never one out of turn. */
  function pass(place: number, expected: number | undefined, step: string): FakeAnswer {
    // Checked before the position, so a refusal neither adds a step nor moves the attempt.
    if (server.isRefusing) return refusal(400)
    const { attemptId: id, position } = server
    // An attempt id changed by the test, or an expected position other than the current one, gives
    // a conflict that tells where the attempt stands now.
    if (id !== sampleId(700) || expected !== position) {
      const detail = { attempt_id: id, current_position: position, queue_total: words.length }
      return refusal(409, 'CONFLICT', { detail })
    }
    server.steps.push(step)
    // At position 2, passing place 2 moves to 3, and the answer names the word at place 3 as next.
    // A judgment of any other place is taken without moving.
    if (place === position) server.position += 1
    const { position: completed } = server
    return success({
      success: true,
      attempt: { id, position: completed },
      progress: { current_index: completed, completed, total: words.length, current_round: null },
      next_word: words[completed],
      time_spent_seconds: 5,
      today_total_seconds: 9,
    })
  }

  function judge(body: unknown): FakeAnswer {
    // Parsing with the contract makes a malformed request fail here rather than be answered.
    const { word_id, judgment, judgment_order, is_correction, expected_position } =
      JudgmentRequest.parse(body)
    const { spelling } = words.find(({ id }) => id === word_id) ?? {}
    const step = `${spelling} ${judgment}`
    // No position is -1, so a correction is noted among the steps but never moves the attempt.
    return is_correction
      ? pass(-1, expected_position, `${step} corrected`)
      : pass(judgment_order, expected_position, step)
  }

  function markSeen(body: unknown): FakeAnswer | Promise<FakeAnswer> {
    const { event_id, completion_order, expected_position } = ReviewCompletionRequest.parse(body)
    // A mark sent again gets its first answer. Going through the position check once more, it
    // would meet a conflict, as its first sending has moved the attempt on.
    const answer =
      seen.get(event_id) ?? pass(completion_order, expected_position, `word${completion_order + 1} seen`)
    // An answer with a status is not remembered, so the same mark sent again is weighed afresh.
    if (answer.status !== undefined) return answer
    // Kept before the answer can be lost, so the server has the mark although the client hears
    // only of a failure.
    seen.set(event_id, answer)
    if (server.losesAnswers) throw hostFailure('SERVER_UNREACHABLE')
    if (server.isSilent) return later<FakeAnswer>().promise
    return answer
  }

  function answer({ endpoint, body }: ProxiedRequest): FakeAnswer | Promise<FakeAnswer> {
    // Pings succeed whatever the flags say.
    if (endpoint.endsWith('/ping')) return { body: { status: 'ok' } }
    const sent: unknown = JSON.parse(body ?? '')
    return endpoint.endsWith('/judge') ? judge(sent) : markSeen(sent)
  }
  vi.stubGlobal('desktop', fakeHost(answer))

  // Merged once and kept: reading the session again reopens the walk, but the list of words stays
  // the same.
  const sessionWords = mergeSessionWords(session(), undefined)
  const run = createDayRun(() => ({
    day: { bookId: sampleId(900), mode: 'study', dayNumber: 1 },
    attempt: {
      sessionWords,
      readVisitId: () => null,
      async resynchronizeSession() {
        server.steps.push('read again')
        // The step is already noted, but the walk is not reopened, as there is no attempt to go on
        // with.
        if (server.attemptId === null) return null
        const read = session()
        run.open(read)
        return read
      },
      preloadWordsAndResources: () => {},
    },
    returnToPreview: () => server.steps.push('back to the preview'),
  }))
  // Stands in for the screen's own listening to receipts, and ends with the test so that a later
  // one does not move this run.
  onTestFinished(subscribeReplayReceipts((receipt) => followReceipt(run, learner, receipt)))

  const outbox = {
    outbox: offlineOutbox,
    captureSession,
    isKnownOffline: () => !useOfflineProgressStore.getState().isOnline,
    send: postJudgment,
  }
  const submission = {
    submit: (input: JudgmentInput) =>
      deliverJudgment(outbox, buildJudgmentRequest({ mode: 'planned', side: 'study' }, input), {}),
  }
  const timer = {
    getJudgmentMeta: () => ({ response_time_status: 'measured', response_time_ms: 800 }) as const,
    markRevisionJudgment: () => {},
  }
  async function settle() {
    // The steps turn this into "unavailable", and no completion is noted.
    if (server.isRefusing) throw new Error('refused')
    server.steps.push('completed')
    return { kind: 'pending' } as const
  }
  // Until the run is opened it has no day id, and no word is at hand to judge or mark.
  run.open(session())
  return {
    server,
    run,
    session,
    ...createDayJudging({ run, submission, ...timer }),
    ...createDaySteps({ run, ...timer, settle, onSessionTime: () => {} }),
  }
}
