import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import { type AccountGuard, StaleAccountError } from './account-guard'
import type { FailureReport } from './failure-report'
import type { HeldSteps } from './held-steps'
import { createMoment } from './moment'

export type EndReason = 'complete' | 'exit'

/** How a session ended; fixed by the first call that ends it. */
export interface EndFacts {
  readonly reason: EndReason
  /** The learner reached the end. */
  readonly finished: boolean
  readonly endedAt: string
}

/** A session that was refused may be tried once more. */
type Budget = 'fresh' | 'retry'

type SettleState<Receipt> =
  | { readonly status: 'open'; readonly budget: Budget }
  | { readonly status: 'settling'; readonly request: Promise<Receipt> }
  | { readonly status: 'settled'; readonly receipt: Receipt }
  /** Given up, unless the learner asks once more. */
  | { readonly status: 'failed' }

interface SettleCallParts<Receipt> {
  readonly account: AccountGuard
  readonly held: HeldSteps
  readonly failures: FailureReport
  /** Fixes how the session ended. What it gives settles it on the server, and may be called again after a failure. */
  readonly fixEnd: (reason: EndReason, finished: boolean) => () => Promise<Receipt>
  readonly onReceipt: (receipt: Receipt) => void
}

/** Settles one session on the server, once: at once, or when the network and its judgments allow it. */
export function createSettleCall<Receipt>(parts: SettleCallParts<Receipt>) {
  const { account, held, failures } = parts
  const queued = createMoment()
  let state: SettleState<Receipt> = { status: 'open', budget: 'fresh' }
  let send: (() => Promise<Receipt>) | null = null

  function settle(reason: EndReason, finished: boolean): Promise<Receipt> {
    if (account.isStale()) {
      state = { status: 'failed' }
      return Promise.reject(new StaleAccountError())
    }
    switch (state.status) {
      case 'settled':
        return Promise.resolve(state.receipt)
      case 'settling':
        return state.request
      case 'failed':
      case 'open': {
        const budget = state.status === 'open' ? state.budget : 'retry'
        send ??= parts.fixEnd(reason, finished)
        const request = sendAfterJudgments(send, budget)
        state = { status: 'settling', request }
        return request
      }
    }
  }

  /** The server refuses what is judged in an attempt that has ended. */
  async function sendAfterJudgments(call: () => Promise<Receipt>, budget: Budget): Promise<Receipt> {
    const landing = held.judgmentsLanding()
    // Without them it leaves at once: the page may be about to go.
    if (landing) await landing
    return (held.hasWaitingJudgments() && sendLater(call)) || sendNow(call, budget)
  }

  function sendNow(call: () => Promise<Receipt>, budget: Budget): Promise<Receipt> {
    return call().then(take, (error: unknown) => afterFailure(error, call, budget))
  }

  function take(receipt: Receipt): Receipt {
    state = { status: 'settled', receipt }
    failures.settled()
    parts.onReceipt(receipt)
    return receipt
  }

  function afterFailure(error: unknown, call: () => Promise<Receipt>, budget: Budget): Promise<Receipt> {
    const verdict = classifyReplayFailure(error)
    if (account.isStale()) {
      state = { status: 'failed' }
    } else if (verdict === 'discard') {
      state = { status: 'open', budget }
    } else {
      const later = verdict === 'replay' ? sendLater(call) : null
      failures.report(error, { stage: 'settle', queued: later !== null })
      if (later) return later
      state = budget === 'fresh' ? { status: 'open', budget: 'retry' } : { status: 'failed' }
    }
    throw error
  }

  /** Null when it can't be held back. */
  function sendLater(call: () => Promise<Receipt>): Promise<Receipt> | null {
    let isHeld = false
    const request = new Promise<Receipt>((resolve, reject) => {
      isHeld = held.hold('settle', {
        send: async () => resolve(take(await call())),
        abandon(error) {
          state = { status: 'failed' }
          failures.report(error, { stage: 'settle', queued: false })
          reject(error)
        },
      })
    })
    if (!isHeld) return null
    queued.reach()
    return request
  }

  return {
    settle,
    get status() {
      return state.status
    },
    /** The end is fixed, whatever becomes of it. */
    get isEnding() {
      return send !== null
    },
    queued: queued.reached,
  }
}
