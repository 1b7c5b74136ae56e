import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { DaySession } from '@/shared/contracts/learning/days'
import type { JudgeResponse, SessionWord } from '@/shared/contracts/learning/judgments'
import { makeOutboxItem, type OutboxItem } from '@/ui/core/outbox/outbox-item'
import { mergeSessionWords } from '@/ui/session/day-attempt/session-words'
import {
  sampleAttempt,
  sampleDayEntry,
  sampleDaySession,
  sampleId,
  sampleSessionWord,
} from '@/ui/session/endpoints/study.fixture'
import type { JudgmentInput, SubmissionResult } from '@/ui/session/judgments/judgment-input'
import { buildJudgmentRequest } from '@/ui/session/judgments/judgment-request'
import { createDayJudging } from './day-judging'
import { createDayRun } from './day-run'
import { createDaySteps } from './day-steps'
import { followReceipt } from './follow-attempt'

type Place = SessionWord['review_round'] | null

const times = { time_spent_seconds: 5, today_total_seconds: 9 }

/** For tests: a Day under way, with a place for each round given, and the server that keeps it. */
export function startDay(places: readonly Place[], start: Partial<DaySession> = {}) {
  const words = places.map((review_round, index) =>
    sampleSessionWord(index + 1, { ...(review_round && { review_round }) }),
  )
  const server = {
    /** What the learner's session did there, in its order. */
    steps: [] as string[],
    attemptId: sampleId(700) as string | null,
    position: start.current_index ?? 0,
    /** Thrown in place of the next answers. */
    failure: null as Error | null,
    /** It takes the next words that are seen, and its answers get lost. */
    losesAnswers: false,
    /** Judgments wait in the outbox. */
    isUnreachable: false,
  }
  let waiting: OutboxItem[] = []
  const seen = new Map<string, JudgeResponse>()
  const run = createDayRun()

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
  function pass(place: number, expected: number | undefined): JudgeResponse {
    if (server.failure) throw server.failure
    if (server.attemptId !== sampleId(700) || expected !== server.position) {
      const total = words.length
      const detail = { attempt_id: server.attemptId, current_position: server.position, queue_total: total }
      throw new APIError('', 'CONFLICT', 409, { detail })
    }
    if (place === server.position) server.position += 1
    const next_word = words[server.position]
    return {
      success: true,
      attempt: { id: server.attemptId, position: server.position },
      progress: {
        current_index: server.position,
        completed: server.position,
        total: words.length,
        current_round: null,
      },
      ...(next_word && { next_word }),
      ...times,
    }
  }

  async function submit(input: JudgmentInput): Promise<SubmissionResult> {
    const request = buildJudgmentRequest({ mode: 'planned', side: 'study' }, input)
    const { judgment, is_correction, judgment_order, expected_position } = request
    if (server.isUnreachable) {
      waiting.push(makeOutboxItem('42', request, undefined))
      return { status: 'offline', request }
    }
    const response = pass(is_correction ? -1 : judgment_order, expected_position)
    server.steps.push([input.wordLabel, judgment, is_correction && 'corrected'].filter(Boolean).join(' '))
    return { status: 'submitted', request, response }
  }

  async function sendWaiting(): Promise<void> {
    if (server.isUnreachable) return
    const sent = waiting
    waiting = []
    for (const item of sent) {
      const response = pass(item.judgment_order, server.position)
      followReceipt(run, '42', { kind: 'accepted', item, response })
    }
  }

  run.surround({
    words: mergeSessionWords(session(), undefined),
    submit,
    async submitSeen({ event_id, completion_order, expected_position }) {
      const known = seen.get(event_id)
      if (known) return known
      const response = pass(completion_order, expected_position)
      seen.set(event_id, response)
      server.steps.push(`word${completion_order + 1} seen`)
      if (server.losesAnswers) throw createClientFailure('unreachable')
      return response
    },
    withFailuresShown: (write) => write(),
    isReachable: async () => !server.isUnreachable,
    getJudgmentMeta: () => ({ response_time_status: 'measured', response_time_ms: 800 }),
    markRevisionJudgment: () => {},
    readVisitId: () => null,
    onSessionTime: () => {},
    waitingJudgments: () => waiting,
    sendWaiting,
    async resynchronizeSession() {
      server.steps.push('read again')
      const read = session()
      if (server.attemptId === null) return null
      run.open(read)
      return read
    },
    preload: () => {},
    async settle() {
      if (server.failure) throw server.failure
      server.steps.push('completed')
    },
    refreshDay: () => {},
    returnToPreview: () => server.steps.push('back to the preview'),
  })
  run.open(session())
  return { server, run, session, sendWaiting, ...createDayJudging(run), ...createDaySteps(run) }
}
