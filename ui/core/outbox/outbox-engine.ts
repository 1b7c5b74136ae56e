import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { SessionGeneration } from '@/ui/core/api/session-generation'
import { AccountOutbox, type AccountOutboxDependencies, type OutboxDiagnosis } from './account-outbox'
import {
  correctionsOf,
  withConfirmedPosition,
  withItem,
  withItemReplaced,
  withoutItem,
} from './document-changes'
import { effectiveExpectedPosition, OUTBOX_CAPACITY, type OutboxDocument } from './outbox-document'
import { chainKey, makeOutboxItem, type OutboxItem, outboxEntryKey } from './outbox-item'
import type { ReplayReceipt } from './replay-receipts'

/** Whose judgments are meant, and under which sign-in session. */
export interface OutboxCredential {
  readonly userId: string
  readonly permit: SessionGeneration | null
}

/** A judgment that was stored and may be sent now; to be handed back with what became of it. */
export interface OutboxTicket {
  readonly userId: string
  readonly attemptId: string | undefined
  /** As it is to be sent. */
  readonly request: JudgmentRequest
  readonly wordLabel: string | undefined
  readonly entryKey: string
}

export interface Admission {
  readonly credential: OutboxCredential
  readonly request: JudgmentRequest
  /** "queue" stores it for later, whatever the network does. */
  readonly how: 'route' | 'queue'
  readonly knownOffline: boolean
  readonly wordLabel?: string | undefined
}

export type AdmissionResult =
  { readonly kind: 'online'; readonly ticket: OutboxTicket } | { readonly kind: 'queued' }

export type SendOutcome =
  | { readonly kind: 'accepted'; readonly response: JudgeResponse }
  /** The server refused it for good. */
  | { readonly kind: 'rejected' }
  | { readonly kind: 'not-sent' }
  /** It may have arrived. */
  | { readonly kind: 'unknown' }

export type ReplayOutcome =
  | { readonly kind: 'accepted'; readonly response: JudgeResponse }
  | { readonly kind: 'rejected' }
  /** The attempt had moved on elsewhere. */
  | {
      readonly kind: 'position-stale'
      readonly error: unknown
      readonly sentPosition: number
      readonly serverPosition: number
      readonly roundId: number
    }
  | { readonly kind: 'stopped'; readonly reason: string }
  | { readonly kind: 'round-failed' }

export interface OutboxView {
  readonly items: readonly OutboxItem[]
  readonly unpersisted: boolean
  readonly storageFault: boolean
}

export interface PreparedSend {
  readonly item: OutboxItem
  readonly position: number | undefined
}

export interface OutboxDependencies extends AccountOutboxDependencies {
  readonly activeAccountId: () => string | null
  /** Whether what was begun under the permit may go out. */
  readonly isPermitCurrent: (permit: SessionGeneration | null) => boolean
  readonly publish: (accountId: string, view: OutboxView) => void
  readonly publishReceipt: (receipt: ReplayReceipt) => void
}

export type OfflineOutbox = ReturnType<typeof createOfflineOutbox>

/**
 * Keeps every judgment from before it is sent until the server has it or has refused it for good.
 * Its operations run one at a time, in the order they were called.
 */
export function createOfflineOutbox(dependencies: OutboxDependencies) {
  const { activeAccountId, isPermitCurrent, diagnose, storage } = dependencies
  const accounts = new Map<string, AccountOutbox>()
  const shouldNotify = makeNotifyOnce()
  let lastTask: Promise<unknown> = Promise.resolve()

  function queued<Result>(task: () => Promise<Result>): Promise<Result> {
    const result = lastTask.then(task)
    lastTask = result.catch(() => undefined)
    return result
  }

  function accountOf(accountId: string): AccountOutbox {
    const known = accounts.get(accountId)
    if (known) return known
    const account = new AccountOutbox(accountId, dependencies, () => void queued(() => readRest(account)))
    accounts.set(accountId, account)
    return account
  }

  /** A slow start would otherwise leave judgments to the next one, and the learner would be asked again. */
  async function readRest(account: AccountOutbox): Promise<void> {
    if (accounts.get(account.accountId) !== account) return
    await account.read()
    publish(account)
  }

  function publish(account: AccountOutbox): void {
    if (account.accountId !== activeAccountId()) return
    dependencies.publish(account.accountId, {
      items: account.visibleItems,
      unpersisted: account.dirty,
      storageFault: account.fault,
    })
  }

  /** Nothing could be stored, so nothing may be sent either: the caller's operation fails. */
  function failToStore(account: AccountOutbox): never {
    account.fault = true
    publish(account)
    throw createClientFailure('local-storage')
  }

  async function appendOrFail(account: AccountOutbox, item: OutboxItem): Promise<void> {
    if (account.unavailable || isFull(account)) failToStore(account)
    if (!(await account.keepIfStored(withItem(account.document, item)))) failToStore(account)
    publish(account)
  }

  async function admitNow(account: AccountOutbox, admission: Admission): Promise<AdmissionResult> {
    const { credential, how, knownOffline, wordLabel } = admission
    const { userId } = credential
    await account.load()
    if (account.unavailable) failToStore(account)

    if (how === 'queue' || knownOffline || hasPredecessor(account.visibleItems, admission.request)) {
      await appendOrFail(account, makeOutboxItem(userId, admission.request, wordLabel))
      return { kind: 'queued' }
    }

    if (!(await account.storeChanges()) && account.holdsUnsavedJudgments) failToStore(account)
    const request = atConfirmedPosition(account.document, admission.request)
    const item = makeOutboxItem(userId, request, wordLabel)
    const entryKey = outboxEntryKey(item)
    // It is sent even when it cannot be stored: the learner is online, and the answer settles it.
    if (await account.keepIfStored(withItem(account.document, item))) account.markInFlight(entryKey)
    publish(account)
    return { kind: 'online', ticket: { userId, attemptId: request.attempt_id, request, wordLabel, entryKey } }
  }

  async function conclude(
    account: AccountOutbox,
    ticket: OutboxTicket,
    outcome: SendOutcome,
  ): Promise<boolean> {
    await account.load()
    const wasStored = account.landed(ticket.entryKey)

    if (outcome.kind === 'accepted' || outcome.kind === 'rejected') {
      const remaining = withoutItem(account.document, ticket.entryKey)
      const confirmed =
        outcome.kind === 'accepted' && !account.unavailable
          ? withConfirmedPosition(remaining, ticket.attemptId, outcome.response)
          : remaining
      if (wasStored || confirmed !== remaining) {
        await account.keep(confirmed)
        publish(account)
      }
      return true
    }

    if (wasStored) {
      publish(account)
      return true
    }

    const item = makeOutboxItem(ticket.userId, ticket.request, ticket.wordLabel)
    if (outcome.kind === 'not-sent') {
      await appendOrFail(account, item)
      return true
    }
    const document = withItem(account.document, item)
    if (account.unavailable) account.keepInMemory(document)
    else await account.keep(document)
    publish(account)
    return !account.dirty
  }

  async function settleNow(
    account: AccountOutbox,
    entryKey: string,
    outcome: ReplayOutcome,
  ): Promise<boolean> {
    await account.load()
    const item = account.visibleItems.find((visible) => outboxEntryKey(visible) === entryKey)
    if (!item) return false
    const { document } = account
    let receipt: ReplayReceipt | null = null
    let next: OutboxDocument

    switch (outcome.kind) {
      case 'accepted':
        next = withConfirmedPosition(withoutItem(document, entryKey), item.attempt_id, outcome.response)
        receipt = { kind: 'accepted', item, response: outcome.response }
        break
      case 'rejected':
        next = withoutItem(document, entryKey)
        break
      case 'position-stale': {
        const removed = [item, ...correctionsOf(document, item)]
        next = { ...document, items: document.items.filter((waiting) => !removed.includes(waiting)) }
        for (const gone of removed) diagnose(staleDiagnosis(gone, gone === item, outcome))
        const { error, serverPosition, roundId } = outcome
        receipt = {
          kind: 'position-stale',
          item,
          error,
          serverPosition,
          removed,
          notify: shouldNotify(item, roundId),
        }
        break
      }
      case 'stopped':
        next = withItemReplaced(document, item, { ...item, stoppedReason: outcome.reason })
        break
      case 'round-failed':
        next = withItemReplaced(document, item, { ...item, roundFailCount: item.roundFailCount + 1 })
        break
    }

    await account.keep(next)
    publish(account)
    if (receipt) dependencies.publishReceipt(receipt)
    return outcome.kind === 'accepted'
  }

  return {
    /** Null when nobody is signed in. */
    credentialNow(permit: SessionGeneration | null): OutboxCredential | null {
      const userId = activeAccountId()
      return userId === null ? null : { userId, permit }
    },

    /** False before the learner is confirmed, and as soon as another one signs in or the sign-in session has changed. */
    canSendNow(credential: OutboxCredential): boolean {
      return credential.userId === activeAccountId() && isPermitCurrent(credential.permit)
    },

    /**
     * Stores a judgment and says whether it may be sent now or waits for the next replay. One that waits has been
     * brought to safety; for one that is sent now the server's answer comes sooner than a slow disk.
     */
    async admit(admission: Admission): Promise<AdmissionResult> {
      const account = accountOf(admission.credential.userId)
      const attemptId = admission.request.attempt_id
      // Taken before the queue, so that no operation ahead of this one forgets the position of the attempt.
      account.protectAttempt(attemptId)
      const admitted = await queued(async () => {
        let result: AdmissionResult | null = null
        try {
          result = await admitNow(account, admission)
          return result
        } finally {
          if (result?.kind !== 'online') account.releaseAttempt(attemptId)
        }
      })
      if (admitted.kind === 'queued') await storage.written()
      return admitted
    },

    /** Says what became of a judgment that was sent. `persisted` is false when it is kept in memory only. */
    async concludeOnline(
      ticket: OutboxTicket,
      outcome: SendOutcome,
    ): Promise<{ readonly persisted: boolean }> {
      const account = accountOf(ticket.userId)
      const persisted = await queued(async () => {
        try {
          return await conclude(account, ticket, outcome)
        } finally {
          account.releaseAttempt(ticket.attemptId)
        }
      })
      if (outcome.kind === 'not-sent' || outcome.kind === 'unknown') await storage.written()
      return { persisted }
    },

    /** The waiting judgment and the position to send with it; null when it does not wait any more. */
    prepareSend(credential: OutboxCredential, entryKey: string): Promise<PreparedSend | null> {
      const account = accountOf(credential.userId)
      return queued(async () => {
        await account.load()
        const item = account.visibleItems.find((visible) => outboxEntryKey(visible) === entryKey)
        if (!item || account.unavailable) return null
        return { item, position: effectiveExpectedPosition(account.document, item) }
      })
    },

    /** Says what became of a replayed judgment. `counted` tells whether the server took it now. */
    settle(
      credential: OutboxCredential,
      entryKey: string,
      outcome: ReplayOutcome,
    ): Promise<{ readonly counted: boolean }> {
      const account = accountOf(credential.userId)
      return queued(async () => ({ counted: await settleNow(account, entryKey, outcome) }))
    },

    load(accountId: string): Promise<void> {
      return queued(async () => {
        for (const other of accounts.values()) {
          if (other.accountId !== accountId && other.isIdle) accounts.delete(other.accountId)
        }
        const account = accountOf(accountId)
        await account.load()
        publish(account)
      })
    },

    async whenIdle(): Promise<void> {
      let awaited: unknown
      while (awaited !== lastTask) {
        awaited = lastTask
        await awaited
      }
    },
  }
}

/** An earlier judgment of the same event or attempt still waits: the new one must not overtake it. */
function hasPredecessor(waiting: readonly OutboxItem[], request: JudgmentRequest): boolean {
  return waiting.some((item) => {
    if (chainKey(item) === chainKey(request)) return true
    return (
      item.attempt_id !== undefined &&
      item.attempt_id === request.attempt_id &&
      item.stoppedReason === undefined
    )
  })
}

/** Judgments that were refused for good never leave, and must not take the place of new ones. */
function isFull(account: AccountOutbox): boolean {
  const refused = account.visibleItems.filter((item) => item.stoppedReason !== undefined)
  const refusedChains = new Set(refused.map(chainKey))
  const sendable = account.visibleItems.filter((item) => !refusedChains.has(chainKey(item)))
  return sendable.length >= OUTBOX_CAPACITY
}

function atConfirmedPosition(document: OutboxDocument, request: JudgmentRequest): JudgmentRequest {
  const expected_position = effectiveExpectedPosition(document, request)
  return expected_position === request.expected_position ? request : { ...request, expected_position }
}

function staleDiagnosis(
  { event_id, attempt_id, origin }: OutboxItem,
  isReplayed: boolean,
  { sentPosition, serverPosition }: { readonly sentPosition: number; readonly serverPosition: number },
): OutboxDiagnosis {
  const facts = { event_id, attempt_id, server_position: serverPosition, origin }
  return isReplayed
    ? { reason: 'position-stale', ...facts, sent_position: sentPosition }
    : { reason: 'orphan-correction', ...facts }
}

/** Many judgments of one attempt can turn out stale in a run; the learner hears of it once. */
function makeNotifyOnce() {
  let currentRun: number | null = null
  const notified = new Set<string>()
  return ({ userId, attempt_id = '' }: OutboxItem, runId: number): boolean => {
    if (runId !== currentRun) notified.clear()
    currentRun = runId
    const attempt = JSON.stringify([userId, attempt_id])
    if (notified.has(attempt)) return false
    notified.add(attempt)
    return true
  }
}
