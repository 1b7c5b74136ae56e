/*
 * Holds the state of one question about changed words, from asking through sending to idle or
 * failed. An answer becomes a decision that is sent; the reply is then sorted into applied,
 * reread, failed for good, or worth another try. Each change replaces the state object, and its
 * identity tells whether a late reply still belongs to the question. The screen has to call open
 * and close around its life, as rereads are given a check that depends on it.
 */
import { createStore } from 'zustand'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import {
  buildResumeDriftDecision,
  classifyResumeDriftError,
  type DriftHost,
  isSameDriftCommand,
  type ResumeDriftAnswer,
} from './resume-drift'

export interface DriftQuestionOptions<Answer> {
  readonly host: DriftHost
  readonly send: (decision: ResumeDriftDecision) => Promise<Answer>
  /**
   * The decision the server says it carried out. If it isn't the one sent, the caller rereads.
   */
  readonly appliedOf: (answer: Answer) => ResumeDriftDecision | undefined
  readonly onApplied: (answer: Answer) => void
  readonly onKeep: () => void
  /**
   * Rereading takes time, so the callback gets a function that tells whether the screen is still
   * there.
   */
  readonly onReread: (alive: () => boolean) => void
  readonly onCancel: () => void
  readonly onFail: (error: unknown) => void
}

interface SentDecision {
  readonly drift: ResumeDrift
  readonly decision: ResumeDriftDecision
}

export type DriftQuestionState =
  | { readonly status: 'idle' }
  | { readonly status: 'asking'; readonly drift: ResumeDrift }
  | ({ readonly status: 'sending' } & SentDecision)
  | ({ readonly status: 'failed' } & SentDecision)

const idle: DriftQuestionState = { status: 'idle' }

/**
 * Asks once what becomes of words that changed elsewhere, and sends the answer until it has arrived. An outcome counts
 * only while the question still waits for it and its screen is there.
 */
export function createDriftQuestion<Answer>(options: () => DriftQuestionOptions<Answer>) {
  const store = createStore<DriftQuestionState>()(() => idle)
  let isOpen = false
  const alive = () => isOpen
  const reset = () => store.setState(idle, true)

  async function send({ drift, decision }: SentDecision): Promise<void> {
    // This object doubles as the ticket of the request: the comparison after the wait looks for
    // exactly this one.
    const sending: DriftQuestionState = { status: 'sending', drift, decision }
    store.setState(sending, true)
    // A rejection becomes a value here, so both endings pass through the same check below.
    const [outcome] = await Promise.allSettled([options().send(decision)])
    // Cancelling, closing or asking about another drift has replaced the state meanwhile, and the
    // reply is dropped without a callback.
    if (store.getState() !== sending) return

    // Read again after the wait, so the callbacks are the current ones and not those from when
    // sending began.
    const { host, appliedOf, onApplied, onReread, onFail } = options()
    const verdict = outcome.status === 'rejected' ? classifyResumeDriftError(outcome.reason, host) : null
    if (verdict === 'retry') {
      // The decision is kept whole, command id included, so that a retry repeats the same command.
      store.setState({ status: 'failed', drift, decision }, true)
      return
    }
    // Comes before the callbacks: one that asks a new question would otherwise have it wiped.
    reset()
    if (outcome.status === 'rejected' && verdict === 'fail') onFail(outcome.reason)
    else if (outcome.status === 'fulfilled' && isSameDriftCommand(appliedOf(outcome.value), decision)) {
      onApplied(outcome.value)
    } else onReread(alive)
  }

  return {
    store,
    lifetime: () => alive,
    reset,
    /** Asked again about the same, it stays as it is. */
    ask(drift: ResumeDrift): void {
      const state = store.getState()
      // Compared by identity, so an equal copy of the drift starts over and discards a failed or
      // sending decision.
      if (state.status === 'idle' || state.drift !== drift) store.setState({ status: 'asking', drift }, true)
    },
    answer(answer: ResumeDriftAnswer): void {
      const state = store.getState()
      if (state.status !== 'asking') return
      const answered = buildResumeDriftDecision(state.drift, answer)
      if (answered.kind === 'decide') {
        void send({ drift: state.drift, decision: answered.decision })
        return
      }
      // Nothing was chosen, so nothing is sent and the session goes on as it was.
      reset()
      options().onKeep()
    },
    retry(): void {
      const state = store.getState()
      if (state.status === 'failed') void send(state)
    },
    cancel(): void {
      reset()
      options().onCancel()
    },
    open(): void {
      isOpen = true
    },
    /** What is under way may still arrive on the server: a screen that comes back offers the same decision again. */
    close(): void {
      isOpen = false
      const state = store.getState()
      // The new state object also makes the reply still under way fail the check in send.
      if (state.status === 'sending') store.setState({ ...state, status: 'failed' }, true)
    },
  }
}
