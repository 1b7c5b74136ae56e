/*
 * Fixes what a session view hands to its exit question: the open state, the confirm action and the
 * progress so far. The component accepts these props and renders nothing.
 */
import type { ReactNode, RefObject } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionProgress } from '@/ui/session/day-attempt/session-progress'

interface SessionExitConfirmDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly onConfirm: () => Promise<unknown>
  readonly currentProgress: {
    readonly progress: SessionProgress
    readonly recognizedCount: number
    readonly fuzzyCount: number
    readonly notRecognizedCount: number
    /**
     * Both times are functions, so they can be read at the moment they are needed and not only
     * when the parent renders.
     */
    readonly getTimeSpentSeconds: () => number
    readonly getTodayTotalSeconds: () => number
  }
  readonly mode?: Side
  readonly finalFocusRef?: RefObject<HTMLElement | null> | undefined
}

/** Asks before a Day is left in the middle. */
export function SessionExitConfirmDialog(_: SessionExitConfirmDialogProps): ReactNode {
  return null // NOT BUILT
}
