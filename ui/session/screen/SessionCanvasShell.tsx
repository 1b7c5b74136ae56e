import type { ReactNode, Ref, RefObject } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import type { SessionCenter } from './session-center'
import type { WordDetailLoadState } from './word-detail-load-state'

/** Goes with marks made in the session. */
export type MarkHost =
  { readonly day_attempt_id: string } | { readonly session_record_id: string } | null | undefined

type CardProps = Pick<
  WordCardContext,
  | 'word'
  | 'detailScene'
  | 'spellingPresentation'
  | 'audioAutoPlayOwner'
  | 'autoPlayScene'
  | 'headerEyebrowSlot'
  | 'round'
  | 'reviewHint'
  | 'reviewExample'
  | 'onRetryFrequencies'
  | 'onRetryCollocations'
  | 'onRetrySentenceZone'
  | 'isRetryingFrequencies'
  | 'isRetryingCollocations'
  | 'isRetryingSentenceZone'
>

export interface SessionCanvasShellProps extends CardProps {
  /** Another one with every word that is presented. */
  readonly swapKey: string
  readonly detailsRevealed: boolean
  readonly mode: Side
  readonly markEntry: 'book_session' | 'no_book'
  readonly markHost?: MarkHost
  readonly topBar: ReactNode
  readonly center: SessionCenter
  readonly centerDetailSupplement?: ReactNode
  readonly offline?:
    | {
        readonly isOffline: boolean
        readonly onReconnect: () => Promise<unknown>
        readonly pausedLabel: string
        readonly onExit?: (() => void) | undefined
      }
    | undefined
  readonly overlayFinalFocusRef?: RefObject<HTMLElement | null> | undefined
  readonly wordSource?: { readonly bookId: string; readonly dayNumber?: number | undefined } | undefined
  readonly audioControllerRef?: Ref<AudioButtonHandle> | undefined
  readonly content?: WordDetailLoadState | undefined
}

/** The screen around one word of a session: its controls, keys, sound and focus. */
export function SessionCanvasShell(_: SessionCanvasShellProps): ReactNode {
  return 'NOT BUILT'
}
