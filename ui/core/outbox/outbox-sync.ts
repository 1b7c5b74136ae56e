import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { SessionGeneration } from '@/ui/core/api/session-generation'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import type { OfflineOutbox, OutboxCredential, ReplayOutcome } from './outbox-engine'
import { type OutboxItem, outboxEntryKey } from './outbox-item'
import { classifyPassConflict } from './pass-conflict'
import type { useOfflineProgressStore, WrapupEntry } from './progress-store'
import { eligibleOutboxItems, HeldBack, isReplayableItem, ROUND_FAIL_LIMIT } from './replay-order'
import { buildReplayRequest } from './replay-request'
import { classifyReplayFailure } from './replay-verdict'

/** The waits before the second and the third sending of one judgment in a run. */
const RESEND_DELAYS_MS = [1_000, 1_500]

/** What starts a run: the server was reached or somebody asked for it, or the system says it is online. */
export type SyncTrigger = 'reachable' | 'online'

export interface OutboxSyncDependencies {
  readonly outbox: Pick<OfflineOutbox, 'credentialNow' | 'canSendNow' | 'prepareSend' | 'settle'>
  readonly progress: Pick<typeof useOfflineProgressStore, 'getState' | 'subscribe'>
  readonly activeAccountId: () => string | null
  readonly captureSession: () => SessionGeneration | null
  /** True once the server has said since the start of the page who is signed in. */
  readonly confirmLearner: () => Promise<boolean>
  readonly send: (request: JudgmentRequest) => Promise<JudgeResponse>
  readonly wait: (milliseconds: number) => Promise<void>
  /** Records why a judgment could not be sent. */
  readonly reportFailure: (error: unknown) => NormalizedError
  /** Shows the learner what keeps judgments from being sent. */
  readonly showBlocked: (failure: NormalizedError) => void
  readonly onJudgmentsCounted: () => void
  /** Takes the number of judgments and ends of study sessions that one run has brought to the server. */
  readonly onSynced: (count: number) => void
}

type ReplayResult =
  /** Somebody else settled it meanwhile, or the connection is gone. */
  | { readonly kind: 'skipped' }
  /** The sign-in session has changed: nothing more of it may be sent. */
  | { readonly kind: 'session-changed' }
  | { readonly kind: 'success'; readonly counted: boolean }
  | { readonly kind: 'superseded' }
  | { readonly kind: 'discarded' }
  | { readonly kind: 'stopped'; readonly error: unknown }
  | { readonly kind: 'failed'; readonly error: unknown }

/** Sends what waits in the outbox, one judgment after the other, whenever the server can be reached. */
export function createOutboxSync(dependencies: OutboxSyncDependencies) {
  const { outbox, progress, activeAccountId } = dependencies
  let running: Promise<void> | null = null
  let runCount = 0
  let handledEpoch = 0
  let knownPending = 0
  /** Only a new connection, a new judgment, an online event or a request brings the next run. */
  let parked = false
  /** The count of reached probes from which on one more starts a run. */
  let baseline: number | null = null

  const queueOf = (userId: string | null) =>
    progress.getState().offlineQueue.filter((item) => item.userId === userId)
  const wrapupsOf = (userId: string | null) =>
    progress.getState().wrapupQueue.filter((entry) => entry.userId === userId)
  const pendingOf = (userId: string | null) => queueOf(userId).length + wrapupsOf(userId).length

  /** One run at a time: a request during one waits for its end. */
  function sync(trigger: SyncTrigger): Promise<void> {
    running ??= Promise.resolve().then(() => runUntilSent(trigger))
    return running
  }

  async function runUntilSent(trigger: SyncTrigger): Promise<void> {
    let again = true
    while (again) {
      try {
        again = await runOnce(trigger)
      } catch (error) {
        console.error('离线队列同步失败:', error)
        again = false
      }
    }
    running = null
    waitForNextChance()
  }

  /** Tells whether another run should follow at once, for what came in during this one. */
  async function runOnce(trigger: SyncTrigger): Promise<boolean> {
    if (!progress.getState().isOnline || pendingOf(activeAccountId()) === 0) return false
    // The host may hold another learner's tokens than this page believes, and would send under that name.
    if (!(await dependencies.confirmLearner())) return false
    const credential = outbox.credentialNow(dependencies.captureSession())
    if (!credential) return false
    const { userId } = credential
    const mayReplay = (item: OutboxItem) => trigger === 'reachable' || isReplayableItem(item)
    const candidates = eligibleOutboxItems(queueOf(userId), mayReplay)
    if (candidates.length === 0 && wrapupsOf(userId).length === 0) return false

    runCount += 1
    const judgments = await replayJudgments(credential, candidates, runCount)
    const synced = judgments.counted + (await sendHeldWrapups(userId))
    if (activeAccountId() !== userId) return false
    if (judgments.counted > 0) dependencies.onJudgmentsCounted()
    if (synced > 0) dependencies.onSynced(synced)
    return judgments.clean && judgments.counted > 0 && eligibleOutboxItems(queueOf(userId)).length > 0
  }

  async function replayJudgments(
    credential: OutboxCredential,
    candidates: readonly OutboxItem[],
    roundId: number,
  ): Promise<{ readonly counted: number; readonly clean: boolean }> {
    const held = new HeldBack()
    const shownCodes = new Set<string>()
    let counted = 0
    let clean = true

    function report(error: unknown): string {
      const failure = dependencies.reportFailure(error)
      if (!shownCodes.has(failure.code)) dependencies.showBlocked(failure)
      shownCodes.add(failure.code)
      return failure.code
    }

    for (const candidate of candidates) {
      if (held.holds(candidate)) continue
      const entryKey = outboxEntryKey(candidate)
      const result = await replayOne(credential, entryKey, roundId)
      if (result.kind === 'session-changed') break
      if (result.kind === 'skipped') continue
      if (result.kind === 'success') {
        if (result.counted) counted += 1
        continue
      }
      held.addChain(candidate)
      if (result.kind === 'superseded') continue
      clean = false
      if (result.kind === 'stopped') {
        await outbox.settle(credential, entryKey, { kind: 'stopped', reason: report(result.error) })
        continue
      }
      held.addAttempt(candidate)
      if (result.kind === 'failed') {
        await outbox.settle(credential, entryKey, { kind: 'round-failed' })
        const failed = queueOf(credential.userId).find((item) => outboxEntryKey(item) === entryKey)
        if (failed?.roundFailCount === ROUND_FAIL_LIMIT) report(result.error)
      }
    }
    return { counted, clean }
  }

  async function replayOne(
    credential: OutboxCredential,
    entryKey: string,
    roundId: number,
  ): Promise<ReplayResult> {
    for (let failures = 0; ; failures += 1) {
      if (!progress.getState().isOnline) return { kind: 'skipped' }
      const delay = RESEND_DELAYS_MS[failures - 1]
      if (delay !== undefined) await dependencies.wait(delay)
      const prepared = await outbox.prepareSend(credential, entryKey)
      if (!prepared) return { kind: 'skipped' }
      const { item, position } = prepared

      try {
        const request = await buildReplayRequest(item, position)
        if (!outbox.canSendNow(credential)) return { kind: 'session-changed' }
        const response = await sendJudgment(credential, request)
        const outcome: ReplayOutcome = response.conflict
          ? { kind: 'rejected' }
          : { kind: 'accepted', response }
        return { kind: 'success', ...(await outbox.settle(credential, entryKey, outcome)) }
      } catch (error) {
        console.error(`同步离线判断失败: ${item.word_id}`, error)
        if (!outbox.canSendNow(credential)) return { kind: 'session-changed' }
        const conflict = conflictOf(item.attempt_id, position, error)
        if (position !== undefined && conflict?.kind === 'position-stale') {
          const { position: serverPosition } = conflict.attempt
          const positions = { sentPosition: position, serverPosition }
          await outbox.settle(credential, entryKey, { kind: 'position-stale', error, roundId, ...positions })
          return { kind: 'superseded' }
        }
        const verdict = classifyReplayFailure(error, item.event_id)
        if (verdict === 'discard') return { kind: 'discarded' }
        if (verdict === 'fail') return { kind: 'stopped', error }
        if (failures === RESEND_DELAYS_MS.length) return { kind: 'failed', error }
      }
    }
  }

  /** The attempt may have ended while the judgment waited; it still counts for its word. */
  async function sendJudgment(
    credential: OutboxCredential,
    request: JudgmentRequest,
  ): Promise<JudgeResponse> {
    const { attempt_id, expected_position, ...withoutAttempt } = request
    try {
      return await dependencies.send(request)
    } catch (error) {
      const isAttemptGone = conflictOf(attempt_id, expected_position, error)?.kind === 'pass-gone'
      if (!isAttemptGone || !outbox.canSendNow(credential)) throw error
      return dependencies.send(withoutAttempt)
    }
  }

  /** Ends of study sessions go after every judgment of theirs that can still be sent. Gives how many went. */
  async function sendHeldWrapups(userId: string): Promise<number> {
    let sent = 0
    for (const entry of wrapupsOf(userId)) {
      if (activeAccountId() !== userId || !progress.getState().isOnline) break
      if (eligibleOutboxItems(queueOf(userId), () => true).some((item) => entry.waitsFor(item))) continue
      if (await sendWrapup(entry)) sent += 1
    }
    return sent
  }

  /** Tells whether the server has got something by it. */
  async function sendWrapup(entry: WrapupEntry): Promise<boolean> {
    const { removeWrapup } = progress.getState()
    try {
      const sent = await entry.send()
      removeWrapup(entry)
      return sent !== false
    } catch (error) {
      if (classifyReplayFailure(error) === 'fail') {
        removeWrapup(entry)
        entry.abandon(error)
      }
      return false
    }
  }

  /** After a run: what can still be sent waits for the next probe that reaches the server. */
  function waitForNextChance(): void {
    const userId = activeAccountId()
    const items = queueOf(userId)
    const hasWrapups = wrapupsOf(userId).length > 0
    parked = !hasWrapups && items.length > 0 && eligibleOutboxItems(items).length === 0
    if (hasWrapups || items.length > 0) baseline = progress.getState().lastReachableAt
    else baseline = null
  }

  /** Looks at what the connectivity monitor says, and starts a run when there is something to send. */
  function followConnection(): void {
    const { reachableEpoch, lastReachableAt } = progress.getState()
    const userId = activeAccountId()
    const pending = pendingOf(userId)
    const hasGrown = pending > knownPending
    const reconnected = reachableEpoch > handledEpoch
    knownPending = pending
    handledEpoch = reachableEpoch
    if (pending === 0) {
      parked = false
      baseline = null
      return
    }
    // Without this a learner who goes on after the server's trouble is over would only fill the outbox.
    if (parked && hasGrown) {
      parked = false
      baseline = lastReachableAt
    }
    // The monitor counts from zero each time it is started.
    if (baseline !== null) baseline = Math.min(baseline, lastReachableAt)
    if (reconnected || (!parked && baseline !== null && lastReachableAt > baseline)) {
      parked = true
      baseline = lastReachableAt
      void sync('reachable')
    } else if (!parked && baseline === null) {
      baseline = lastReachableAt
    }
  }

  return {
    sync,
    isSyncing: () => running !== null,
    /** Follows the connection until the returned operation is called. */
    start(): () => void {
      handledEpoch = 0
      parked = false
      baseline = null
      const stop = progress.subscribe(followConnection)
      followConnection()
      return stop
    },
  }
}

/** What the server says of the attempt that a judgment was sent for. */
function conflictOf(id: string | undefined, position: number | undefined, error: unknown) {
  if (id === undefined || position === undefined) return undefined
  return classifyPassConflict(error, { attempt: { id, position }, finalTask: false })
}
