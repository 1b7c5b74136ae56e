import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import type { AdvanceStep, SessionWrapup, WrapupOptions } from './session-wrapup'
import { createShownSession, type SessionView, type ShownSession } from './shown-session'
import type { WrapupOutcome } from './wrapup-outcome'

export interface ShownSessionOptions<Receipt> extends Omit<WrapupOptions<Receipt>, 'record' | 'judgments'> {
  /** Null while the session is not known. */
  readonly sessionKey: string | null
  readonly record?: WrapupOptions<Receipt>['record'] | undefined
  readonly judgments?: WrapupOptions<Receipt>['judgments'] | undefined
  /** The way out of the screen. */
  readonly leave: () => void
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
