/*
 * Sets out what starting a session takes, in two layers of props. The panel's props carry the
 * texts, the availability and the callbacks; the dialog's props are derived from them, so a field
 * added to the panel reaches the dialog too.
 */
import type { ReactNode } from 'react'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { SessionEntry } from '@/ui/session/endpoints/session-kinds'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import type { ContinueAttempt } from './continue-attempt'

export interface SessionStartPanelProps {
  /**
   * `recap` can't be started through these props, though `planScope` still accepts it.
   */
  readonly mode: Exclude<SessionEntry, 'recap'>
  /** Whose plans are shown, when they aren't those of the mode. */
  readonly planScope?: SessionEntry | undefined
  readonly modeLabel?: string | undefined
  readonly explainer: string | readonly string[]
  readonly confirmLabel: string
  readonly onConfirm: () => void
  readonly availability: SessionAvailability
  readonly skippedReveal?: { readonly count: number; readonly onReveal: () => void } | undefined
  readonly scopeNote?: string | undefined
  readonly scopeDetail?: ReactNode
  /**
   * An attempt to go on with must bring its own `onRestart`; null and undefined are both accepted
   * for none.
   */
  readonly continueAttempt?: (ContinueAttempt & { readonly onRestart: () => void }) | null | undefined
  readonly recordOpening?:
    | { readonly preview: SessionRecordPeek; readonly onRestart: () => void }
    | null
    | undefined
  readonly spellingAvailable?: boolean
  readonly browseAvailable?: boolean
  readonly browseRecordsContact?: boolean
  readonly renderPlanFields?: ((planId: string) => ReactNode) | undefined
  readonly onCancel: () => void
  readonly autoFocusConfirm?: boolean
}

/**
 * The dialog is controlled from outside by `open` and `onOpenChange`, and takes neither `onCancel`
 * nor `autoFocusConfirm`.
 */
interface SessionStartDialogProps extends Omit<SessionStartPanelProps, 'autoFocusConfirm' | 'onCancel'> {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

/** The dialog behind every start of a session. */
export function SessionStartDialog(_: SessionStartDialogProps): ReactNode {
  return null // NOT BUILT
}
