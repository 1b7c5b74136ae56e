import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { SessionGeneration } from '@/ui/core/api/session-generation'
import type { OfflineOutbox, OutboxTicket, SendOutcome } from '@/ui/core/outbox/outbox-engine'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import { isResponseAccepted } from './judgment-outcomes'

export interface DeliveryDependencies {
  readonly outbox: Pick<OfflineOutbox, 'credentialNow' | 'canSendNow' | 'admit' | 'concludeOnline'>
  readonly captureSession: () => SessionGeneration | null
  readonly isKnownOffline: () => boolean
  readonly send: (request: JudgmentRequest) => Promise<JudgeResponse>
}

/**
 * What the learner may hear of a judgment that waits: that it is kept until the connection is back, or only what it
 * does to the notebook, or nothing, since somebody else may be signed in by now.
 */
type Hearing = 'kept' | 'notebook' | 'nothing'

export type Delivery =
  | { readonly status: 'submitted'; readonly request: JudgmentRequest; readonly response: JudgeResponse }
  | { readonly status: 'offline'; readonly request: JudgmentRequest; readonly hearing: Hearing }

interface DeliveryOptions {
  readonly forceOffline?: boolean | undefined
  readonly wordLabel?: string | undefined
}

/** Stores a judgment, then sends it when it may be sent. Fails when it could be neither stored nor sent, or is refused. */
export async function deliverJudgment(
  dependencies: DeliveryDependencies,
  request: JudgmentRequest,
  { forceOffline, wordLabel }: DeliveryOptions,
): Promise<Delivery> {
  const { outbox, captureSession, isKnownOffline } = dependencies
  const credential = outbox.credentialNow(captureSession())
  if (!credential) throw createClientFailure('local-storage')

  const knownOffline = isKnownOffline()
  const how = forceOffline ? 'queue' : 'route'
  const admitted = await outbox.admit({ credential, request, how, knownOffline, wordLabel })
  if (admitted.kind === 'queued') {
    return { status: 'offline', request, hearing: knownOffline ? 'kept' : 'notebook' }
  }

  const { ticket } = admitted
  if (outbox.canSendNow(credential)) return sendStored(dependencies, ticket)
  await outbox.concludeOnline(ticket, { kind: 'not-sent' })
  return { status: 'offline', request: ticket.request, hearing: 'notebook' }
}

async function sendStored(dependencies: DeliveryDependencies, ticket: OutboxTicket): Promise<Delivery> {
  const { request } = ticket
  let response: JudgeResponse
  try {
    response = await dependencies.send(request)
  } catch (error) {
    return { status: 'offline', request, hearing: await keepUnsent(dependencies, ticket, error) }
  }
  concludeLater(
    dependencies,
    ticket,
    isResponseAccepted(response) ? { kind: 'accepted', response } : { kind: 'rejected' },
  )
  return { status: 'submitted', request, response }
}

/** Leaves the judgment to the next replay; a refusal is thrown on instead. */
async function keepUnsent(
  dependencies: DeliveryDependencies,
  ticket: OutboxTicket,
  error: unknown,
): Promise<Hearing> {
  const verdict = classifyReplayFailure(error, ticket.request.event_id)
  if (verdict === 'fail') {
    concludeLater(dependencies, ticket, { kind: 'rejected' })
    throw error
  }
  try {
    const { persisted } = await dependencies.outbox.concludeOnline(ticket, { kind: 'unknown' })
    if (verdict === 'discard') return 'nothing'
    // What is held in memory only would be gone with the window.
    return persisted ? 'kept' : 'notebook'
  } catch (fault) {
    throw verdict === 'discard' ? error : fault
  }
}

/** The learner need not wait for this: a judgment that stays by mistake is sent again, and counts once. */
function concludeLater({ outbox }: DeliveryDependencies, ticket: OutboxTicket, outcome: SendOutcome): void {
  outbox.concludeOnline(ticket, outcome).catch((error) => console.error('判断结果没有记入离线队列:', error))
}
