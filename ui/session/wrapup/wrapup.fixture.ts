/*
 * Builds a wrap-up scene for tests: an outbox on fake storage, the wrap-up engine, the judgment
 * submission and the outbox sync, all tied to the same page session. The fake server calls go
 * through one scripted function, which logs each call and then takes its next reply. Tests drive
 * the scene with the returned functions and read the outcome from the arrays of calls, notices and
 * synced counts.
 */
import { vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { FakeOutboxStorage, startOutbox, testAnswer } from '@/ui/core/outbox/outbox.fixture'
import type { OutboxItem } from '@/ui/core/outbox/outbox-item'
import { createOutboxSync } from '@/ui/core/outbox/outbox-sync'
import { emptyOfflineProgress, useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { createJudgmentSubmission } from '@/ui/session/judgments/judgment-submission'
import type { EndFacts } from './settle-call'
import { createWrapupEngine, type WrapupOptions } from './wrapup-engine'

export const refused = () => new APIError('no', 'NOT_FOUND', 404)
export const status = (code: number) => new APIError('busy', code, code)
export const unreachable = () => createClientFailure('unreachable')
export const sessionEnded = () => createClientFailure('session-boundary')

export const openedRecord: SessionRecordOpening = {
  kind: 'opened',
  resume_drift: null,
  record: sampleSessionRecord(['w1', 'w2', 'w3', 'w4', 'w5'], { id: 'record' }),
}

type Call = 'judge' | 'start' | 'advance' | 'end' | 'settle'

/** A failure, or an answer that comes when the test lets it. */
type Reply = Error | Promise<unknown>

/**
 * One session of account 42 with its real outbox, and a server that answers each kind of call as told, in turn, and
 * well when it was told nothing.
 */
export async function startWrapup({
  items = [],
  replies = {},
  ...options
}: Partial<WrapupOptions<string>> & {
  readonly items?: readonly OutboxItem[]
  readonly replies?: { [Name in Call]?: readonly (Reply | null)[] }
} = {}) {
  // The store lives outside this function, so it is reset before the outbox loads. Otherwise a
  // queue left by an earlier test would still be in it.
  useOfflineProgressStore.setState({ ...emptyOfflineProgress, isOnline: true })
  const storage = new FakeOutboxStorage()
  // Stored before the load below, so that the outbox starts with these items already in it.
  storage.store('42', { items })
  // The engine is handed the progress store and not the outbox, so the queue has to be copied
  // there for the engine to see it.
  const page = startOutbox(storage, (view) => useOfflineProgressStore.setState({ offlineQueue: view.items }))
  await page.outbox.load('42')

  const calls: string[] = []
  const notices: string[] = []
  const synced: number[] = []
  // Each list is copied because call() takes replies off with shift, which would otherwise empty
  // the arrays that the test passed in.
  const coming = new Map(Object.entries(replies).map(([name, list]) => [name, [...list]]))
  // The call is logged before the wait, so a test can see one that is still unanswered. A reply
  // that is an Error, or a promise that resolves to one, is thrown; null or a used-up list means
  // success. With settle: [refused(), null] the first settle fails with the 404 and the second
  // gives its receipt.
  async function call(name: Call, ...facts: readonly unknown[]): Promise<void> {
    calls.push([name, ...facts].join(' '))
    const reply = await coming.get(name)?.shift()
    if (reply instanceof Error) throw reply
  }

  const createSessionWrapup = createWrapupEngine({
    startRecord: async (request) => {
      // The id is logged only when the request names a session, so the entry is either "start"
      // alone or "start" followed by that id.
      await call('start', ...(request.learning_session_id ? [request.learning_session_id] : []))
      return openedRecord
    },
    advanceRecord: (_, { position, walked_word_id }) => call('advance', position, walked_word_id),
    endRecord: async (_, { reason, position }) => {
      await call('end', reason, position)
      return { session_new_marks: { analysis: 1, mnemonic: 0 } }
    },
    activeAccountId: () => page.session.accountId,
    progress: useOfflineProgressStore.getState,
    notices: {
      record: (_, { stage, queued }) => notices.push(`${stage} recorded${queued ? ', queued' : ''}`),
      showQueued: () => notices.push('queued'),
      // push returns the new length, which is at least 1, so this answers true: the toast was
      // shown.
      showUnsaved: () => notices.push('unsaved') > 0,
      takeBackUnsaved: () => notices.push('taken back'),
    },
    now: Date.now,
    schedule: setTimeout,
  })
  async function settle({ reason }: EndFacts): Promise<string> {
    await call('settle', reason)
    return 'receipt'
  }
  const wrapup = createSessionWrapup<string>('rage:study:1', {
    // The settle call goes out when the returned function runs, not when it is prepared. The
    // test's options are spread last and can replace each of these defaults.
    prepare: (end) => () => settle(end),
    record: null,
    judgments: { sessionId: 'rage:study:1' },
    ...options,
  })

  // Shared by the submission and the sync, so a judgment sent after a reconnect takes its reply
  // from the same "judge" list as a direct one. An event id ending in 000000000007 is logged as
  // "judge 7".
  async function send({ event_id }: JudgmentRequest) {
    await call('judge', Number(event_id.slice(-12)))
    return testAnswer()
  }
  const judging = createJudgmentSubmission({
    outbox: page.outbox,
    // Read from the page at each call, so a change to the returned session is seen here and in the
    // sync.
    captureSession: () => page.session.permit,
    isKnownOffline: () => false,
    send,
    session: () => ({ mode: 'rage', side: 'study' }),
    isOwnSession: () => true,
    onSessionTime: () => {},
    refreshFigures: () => {},
    noticeNotebook: () => {},
  })
  const sync = createOutboxSync({
    outbox: page.outbox,
    progress: useOfflineProgressStore,
    activeAccountId: () => page.session.accountId,
    captureSession: () => page.session.permit,
    confirmLearner: async () => true,
    send,
    // Resolves at once, so a pause that the sync asks for costs the test no time.
    wait: async () => {},
    reportFailure: (error) => normalizeError(error),
    showBlocked: () => {},
    onJudgmentsCounted: () => {},
    onSynced: (count) => synced.push(count),
  })
  return {
    createSessionWrapup,
    settle,
    wrapup,
    calls,
    notices,
    synced,
    session: page.session,
    judge: (request: JudgmentRequest) => judging.submitRequest(request, { resilience: 'offline-queue' }),
    reconnect: () => sync.sync('reachable'),
  }
}

/** Lets everything happen that waits for no clock. */
export const settled = () => vi.advanceTimersByTimeAsync(0)
