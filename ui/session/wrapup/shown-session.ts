/*
 * Keeps one immutable view of a session for its screen and calls `onChange` whenever that view is
 * replaced. News from the wrapup is patched in through `change`, while ends go through `conclude`,
 * which joins the session's settlement with what its record says, whichever comes first.
 * `complete` limits only the waiting: a result that comes later still reaches the view.
 */
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import { sleep } from '@/ui/core/api/transmission'
import type { RecordEndFacts, SessionWrapup, WalkProgress } from './session-wrapup'
import type { WrapupOutcome } from './wrapup-outcome'

/** How long the end screen is kept waiting for the server. */
const PATIENCE_MS = 3_000

export interface StalledOpening {
  readonly error: unknown
  readonly retry: () => void
}

/** What a screen shows of a session's way to the server. */
export interface SessionView<Receipt> {
  readonly isOpened: boolean
  readonly epoch: number
  readonly progress: WalkProgress | null
  readonly opening: SessionRecordOpening | null
  readonly openingFailure: StalledOpening | null
  readonly outcome: WrapupOutcome<Receipt> | null
}

type Ending<Receipt> = Pick<WrapupOutcome<Receipt>, 'status' | 'receipt'>

export type ShownSession<Receipt> = ReturnType<typeof createShownSession<Receipt>>

/** Follows one session for the screen that shows it. */
export function createShownSession<Receipt>(wrapup: SessionWrapup<Receipt>, onChange: () => void) {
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

  // Makes a new object each time, so a reader that compares by identity notices. The epoch has no
  // event of its own and is read again with every change.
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
    // The same end told twice keeps its object and causes no redraw; `pending` followed by
    // `settled` does replace it.
    if (known?.status === status && known.receipt === receipt) return known
    const outcome = withRecordEnd({ sessionKey: wrapup.key, status, receipt, marks: null })
    change({ outcome })
    return outcome
  }

  wrapup.onProgress((progress) => change({ progress }))
  wrapup.onRecordOpened((opening) => change({ opening, openingFailure: null }))
  wrapup.onRecordOpenStalled((error) => {
    // Goes to the wrapup directly, since `open` below returns early once the record has been asked
    // for.
    const retry = () => {
      change({ openingFailure: null })
      void wrapup.open()
    }
    change({ openingFailure: { error, retry } })
  })
  // Before the outcome is known the facts are only stored, and `conclude` adds them; afterwards
  // they are patched into the outcome.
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
      // `open(false)`, `open(true)`, `open(true)` reaches the wrapup twice: the third call finds
      // the record asked for.
      if (view.isOpened && (hasAskedForRecord || !hasRecord)) return
      hasAskedForRecord = hasRecord
      if (!view.isOpened) change({ isOpened: true })
      void wrapup.open()
    },
    settled: (receipt: Receipt) => conclude({ status: 'settled', receipt }),
    /** Ends the session, and gives what is known of that after 3 seconds at the latest; `view` follows the rest. */
    async complete(finished: boolean): Promise<WrapupOutcome<Receipt>> {
      // One timer serves both waits below: a session settled after 2 seconds leaves its record 1
      // second.
      const patience = sleep(PATIENCE_MS)
      const pending: Ending<Receipt> = { status: 'pending', receipt: null }
      // A rejection becomes a `failed` value, so neither the race nor the late `conclude` can
      // reject because of it.
      const ending = wrapup.settle('complete', finished).then(
        (receipt): Ending<Receipt> => ({ status: 'settled', receipt }),
        (): Ending<Receipt> => ({ status: 'failed', receipt: null }),
      )
      // An end held back for later resolves `queued` and gives `pending` at once, without using up
      // the 3 seconds. The check below compares identity, so this very object must come through.
      const first = await Promise.race([ending, Promise.race([wrapup.queued, patience]).then(() => pending)])
      if (first !== pending) {
        await Promise.race([wrapup.recordEndSettled, patience])
        return conclude(first)
      }
      const outcome = conclude(pending)
      // The caller keeps the `pending` outcome it was given; only the view moves on to `settled`
      // or `failed`.
      void ending.then(conclude)
      return outcome
    },
  }
}
