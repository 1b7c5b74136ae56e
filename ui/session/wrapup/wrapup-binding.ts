import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { sleep } from '@/ui/core/api/transmission'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import type { RecordEndFacts } from './record-end'
import type { AdvanceStep, WalkProgress } from './session-walk'
import type { SessionWrapup, WrapupOptions } from './wrapup-engine'
import type { WrapupOutcome } from './wrapup-outcome'

/** How long the end screen is kept waiting for the server. */
const PATIENCE_MS = 3_000

export interface ShownSessionOptions<Receipt> extends Omit<WrapupOptions<Receipt>, 'record' | 'judgments'> {
  /** Null while the session is not known. */
  readonly sessionKey: string | null
  readonly record?: WrapupOptions<Receipt>['record'] | undefined
  readonly judgments?: WrapupOptions<Receipt>['judgments'] | undefined
  /** The way out of the screen. */
  readonly leave: () => void
}

export interface StalledOpening {
  readonly error: unknown
  readonly retry: () => void
}

/** What a screen shows of a session's way to the server. */
interface SessionView<Receipt> {
  readonly isOpened: boolean
  readonly epoch: number
  readonly progress: WalkProgress | null
  readonly opening: SessionRecordOpening | null
  readonly openingFailure: StalledOpening | null
  readonly outcome: WrapupOutcome<Receipt> | null
}

type Ending<Receipt> = Pick<WrapupOutcome<Receipt>, 'status' | 'receipt'>

type ShownSession<Receipt> = ReturnType<typeof createShownSession<Receipt>>

/** Follows one session for the screen that shows it. */
function createShownSession<Receipt>(wrapup: SessionWrapup<Receipt>, onChange: () => void) {
  let recordEnd: RecordEndFacts | null = null
  let hasAskedForRecord = false
  let view: SessionView<Receipt> = {
    isOpened: false,
    epoch: wrapup.epoch,
    progress: null,
    opening: null,
    openingFailure: null,
    outcome: null,
  }

  function change(fields: Partial<SessionView<Receipt>>): void {
    view = { ...view, epoch: wrapup.epoch, ...fields }
    onChange()
  }

  function withRecordEnd(outcome: WrapupOutcome<Receipt>): WrapupOutcome<Receipt> {
    if (!recordEnd) return outcome
    const { marks, skipHistory } = recordEnd
    return { ...outcome, marks, ...(skipHistory && { skipHistory }) }
  }

  function conclude({ status, receipt }: Ending<Receipt>): WrapupOutcome<Receipt> {
    const { outcome: known } = view
    if (known?.status === status && known.receipt === receipt) return known
    const outcome = withRecordEnd({ sessionKey: wrapup.key, status, receipt, marks: null })
    change({ outcome })
    return outcome
  }

  wrapup.onProgress((progress) => change({ progress }))
  wrapup.onRecordOpened((opening) => change({ opening, openingFailure: null }))
  wrapup.onRecordOpenStalled((error) => {
    const retry = () => {
      change({ openingFailure: null })
      void wrapup.open()
    }
    change({ openingFailure: { error, retry } })
  })
  wrapup.onRecordEnded((facts) => {
    recordEnd = facts
    if (view.outcome) change({ outcome: withRecordEnd(view.outcome) })
  })

  return {
    wrapup,
    get view() {
      return view
    },
    /** Once, and once more when the session has got a record since. */
    open(hasRecord: boolean): void {
      if (view.isOpened && (hasAskedForRecord || !hasRecord)) return
      hasAskedForRecord = hasRecord
      if (!view.isOpened) change({ isOpened: true })
      void wrapup.open()
    },
    settled: (receipt: Receipt) => conclude({ status: 'settled', receipt }),
    /** Ends the session, and gives what is known of that after 3 seconds at the latest; `view` follows the rest. */
    async complete(finished: boolean): Promise<WrapupOutcome<Receipt>> {
      const patience = sleep(PATIENCE_MS)
      const pending: Ending<Receipt> = { status: 'pending', receipt: null }
      const ending = wrapup.settle('complete', finished).then(
        (receipt): Ending<Receipt> => ({ status: 'settled', receipt }),
        (): Ending<Receipt> => ({ status: 'failed', receipt: null }),
      )
      const first = await Promise.race([ending, Promise.race([wrapup.queued, patience]).then(() => pending)])
      if (first !== pending) {
        await Promise.race([wrapup.recordEndSettled, patience])
        return conclude(first)
      }
      const outcome = conclude(pending)
      void ending.then(conclude)
      return outcome
    },
  }
}

interface BindingParts<Receipt> {
  readonly createSessionWrapup: (key: string, options: WrapupOptions<Receipt>) => SessionWrapup<Receipt>
  /** What the page knows of the learner's progress is old once a session is settled. */
  readonly refreshCaches: () => void
}

interface End {
  readonly finished?: boolean
}

/** Keeps the sessions of one screen, of which it shows one at a time. */
export function createWrapupBinding<Receipt>({ createSessionWrapup, refreshCaches }: BindingParts<Receipt>) {
  const sessions = new Map<string, ShownSession<Receipt>>()
  const changes = createAnnouncer<void>()
  let shown: ShownSessionOptions<Receipt> | null = null

  const sessionOf = (key: string | null | undefined) => (key == null ? undefined : sessions.get(key))
  const current = () => sessionOf(shown?.sessionKey)
  const opened = () => {
    const session = current()
    return session?.view.isOpened ? session : undefined
  }

  function wrapupOptions(key: string, options: ShownSessionOptions<Receipt>): WrapupOptions<Receipt> {
    const { record = null, judgments = null } = options
    return {
      ...options,
      record,
      judgments,
      onReceipt(receipt) {
        refreshCaches()
        if (shown?.sessionKey === key) shown.onReceipt?.(receipt)
        sessions.get(key)?.settled(receipt)
      },
    }
  }

  return {
    subscribe: changes.subscribe,
    viewOf: (key: string | null): SessionView<Receipt> | null => sessionOf(key)?.view ?? null,
    /** Takes what the screen says now. */
    show(options: ShownSessionOptions<Receipt>): void {
      shown = options
      const { sessionKey: key } = options
      if (key === null) return
      const known = sessions.get(key)
      if (known) known.wrapup.update(wrapupOptions(key, options))
      else {
        const wrapup = createSessionWrapup(key, wrapupOptions(key, options))
        sessions.set(key, createShownSession(wrapup, changes.announce))
      }
    },
    open(): void {
      current()?.open(Boolean(shown?.record))
    },
    advance(position: number, step: AdvanceStep): void {
      current()?.wrapup.advance(position, step)
    },
    async reopenRecord(decision: ResumeDriftDecision): Promise<SessionRecordOpening> {
      const session = opened()
      if (!session) throw new Error('这一场还没开场，不能带着决定再开一次')
      return session.wrapup.reopenRecord(decision)
    },
    exit({ finished = false }: End = {}): void {
      opened()
        ?.wrapup.settle('exit', finished)
        .catch(() => undefined)
      shown?.leave()
    },
    async complete({ finished = true }: End = {}): Promise<WrapupOutcome<Receipt>> {
      const session = opened()
      if (session) return session.complete(finished)
      return { sessionKey: shown?.sessionKey ?? '', status: 'failed', receipt: null, marks: null }
    },
    admits: (epoch: number): boolean => epoch === (current()?.wrapup.epoch ?? 1),
    leave: async (key: string | null): Promise<boolean> => sessionOf(key)?.wrapup.leave() ?? true,
  }
}
