import {
  type ClientEvent,
  type ClientEventName,
  type ClientEventProps,
  type EventsReceipt,
  MAX_EVENTS_IN_BATCH,
} from '@/shared/contracts/events/client-events'
import { type ContractIssue, validateClientEvent } from '@/shared/contracts/events/validate-client-event'
import { RETRY_AFTER_CEILING_MS, retryAfterMs } from '@/shared/contracts/failures/retry-after'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import { isRecord } from '@/shared/contracts/values/record'
import { FALLBACK_APP_VERSION } from '@/ui/core/desktop/app-version'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { analyticsSessionId, forgetAnalyticsSession } from './analytics-session'

const FLUSH_DELAY_MS = 5000
const FLUSH_AT_COUNT = 10
const MAX_BUFFERED = 200

/** Ids and times that the event shares with something else; without them it gets its own. */
export interface EventIdentity {
  readonly event_id?: string
  readonly session_id?: string
  readonly occurred_at?: string
  readonly seq?: number
}

interface EventServices {
  readonly send: (batch: readonly ClientEvent[]) => Promise<EventsReceipt>
  readonly isSessionOpen: () => boolean
}

class ClientEventContractError extends Error {
  override readonly name = 'ClientEventContractError'
}

class ClientEventRateLimitedError extends Error {
  override readonly name = 'ClientEventRateLimitedError'
}

function report(error: Error, extra: Record<string, unknown>): void {
  reportFault(normalizeError(error), { error, extra })
}

function reportContractViolation(
  eventName: string,
  stage: 'buffer' | 'server',
  issues: readonly ContractIssue[],
): void {
  const error = new ClientEventContractError(
    `埋点事件不符合契约: ${eventName} ${issues[0]?.loc ?? 'unknown'}`,
  )
  report(error, { event_name: eventName, stage, issues })
}

function reportRejected(
  batch: readonly ClientEvent[],
  { accepted_count: accepted = batch.length, rejected }: EventsReceipt,
): void {
  if (accepted < batch.length) {
    console.warn(`[analytics] 服务端仅接收 ${accepted}/${batch.length} 条事件`)
  }
  for (const { index, issues } of rejected) {
    reportContractViolation(batch[index]?.event_name ?? 'unknown', 'server', issues)
  }
}

function statusOf(error: unknown): number | undefined {
  const status = isRecord(error) ? Number(error.statusCode ?? Number.NaN) : Number.NaN
  return Number.isFinite(status) ? status : undefined
}

/** Gathers what the learner does and uploads it in batches. */
export function createClientEvents({ send, isSessionOpen }: EventServices) {
  let buffer: readonly ClientEvent[] = []
  let flushTimer: ReturnType<typeof setTimeout> | undefined
  let flushInFlight: Promise<void> | null = null
  /** Grows with every sign-out, after which an upload on its way has nothing left to give back. */
  let generation = 0
  let backOffUntil = 0
  let watchesVisibility = false

  /** Tells the server about a step of the learner, together with the next ones. Never fails. */
  function trackClientEvent<Name extends ClientEventName>(
    name: Name,
    props: ClientEventProps<Name>,
    identity: EventIdentity = {},
  ): void {
    // Between two sign-in sessions a step belongs to nobody; kept, it would go out in the next learner's name.
    if (!isSessionOpen()) return
    let eventId = identity.event_id
    try {
      eventId ??= randomUuid()
    } catch {
      return
    }
    const validation = validateClientEvent({
      event_name: name,
      session_id: identity.session_id ?? analyticsSessionId(),
      props,
      app_version: FALLBACK_APP_VERSION,
      event_id: eventId,
      ...(identity.occurred_at !== undefined && { occurred_at: identity.occurred_at }),
      ...(identity.seq !== undefined && { seq: identity.seq }),
    })
    if (!validation.ok) {
      reportContractViolation(name, 'buffer', validation.issues)
      return
    }
    watchVisibility()
    keep([...buffer, validation.event])
    if (buffer.length >= FLUSH_AT_COUNT) void flushClientEvents()
    else armFlushTimer()
  }

  function watchVisibility(): void {
    if (watchesVisibility || typeof document === 'undefined') return
    watchesVisibility = true
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden') void flushClientEvents()
    })
  }

  function keep(events: readonly ClientEvent[]): void {
    const surplus = Math.max(0, events.length - MAX_BUFFERED)
    if (surplus > 0) console.warn(`[analytics] buffer 超过 ${MAX_BUFFERED}，丢弃最旧 ${surplus} 条`)
    buffer = events.slice(surplus)
  }

  /** The first waiting event decides when the upload comes; later ones do not put it off. */
  function armFlushTimer(): void {
    flushTimer ??= setTimeout(() => {
      flushTimer = undefined
      void flushClientEvents()
    }, FLUSH_DELAY_MS)
  }

  function disarmFlushTimer(): void {
    clearTimeout(flushTimer)
    flushTimer = undefined
  }

  /** Uploads what waits, unless the server has asked for a pause. */
  function flushClientEvents(): Promise<void> {
    if (flushInFlight) return flushInFlight
    disarmFlushTimer()
    if (buffer.length === 0) return Promise.resolve()
    if (Date.now() < backOffUntil) {
      armFlushTimer()
      return Promise.resolve()
    }
    const flush = upload().finally(() => {
      if (flushInFlight === flush) flushInFlight = null
    })
    flushInFlight = flush
    return flush
  }

  async function upload(): Promise<void> {
    const startedIn = generation
    const batch = buffer.slice(0, MAX_EVENTS_IN_BATCH)
    buffer = buffer.slice(MAX_EVENTS_IN_BATCH)
    try {
      reportRejected(batch, await send(batch))
      if (startedIn === generation && buffer.length > 0) armFlushTimer()
    } catch (error) {
      if (startedIn === generation) handleFailedUpload(error, batch)
    }
  }

  function handleFailedUpload(error: unknown, batch: readonly ClientEvent[]): void {
    const status = statusOf(error)
    if (status === 429) {
      slowDown(retryAfterMs(error), batch)
    } else if (status === undefined || status >= 500) {
      // Waits for the next event or for the window to be hidden: a server in trouble is left alone.
      keep([...batch, ...buffer])
    }
  }

  function slowDown(wait: number | null, batch: readonly ClientEvent[]): void {
    if (wait !== null && wait > RETRY_AFTER_CEILING_MS) {
      report(new ClientEventRateLimitedError('埋点上报被限流，要求的等待超过自动上限，本批放弃'), {
        dropped_count: batch.length,
        retry_after_ms: wait,
      })
      backOffUntil = Date.now() + RETRY_AFTER_CEILING_MS
    } else {
      keep([...batch, ...buffer])
      backOffUntil = Date.now() + (wait ?? FLUSH_DELAY_MS)
    }
    armFlushTimer()
  }

  /** Forgets what waits and who it was about. Part of every sign-out. */
  function resetClientEvents(): void {
    generation += 1
    buffer = []
    backOffUntil = 0
    disarmFlushTimer()
    flushInFlight = null
    forgetAnalyticsSession()
  }

  return { trackClientEvent, flushClientEvents, resetClientEvents }
}
