// NOT BUILT
import type { ReactNode } from 'react'

export interface BookmarkAction {
  readonly added: boolean
  readonly onToggle: () => void
  readonly pending?: boolean
  readonly disabled?: boolean
  readonly addLabel?: string
  readonly addedLabel?: string
}

export interface MnemonicAction {
  readonly marked: boolean
  readonly unavailable: boolean
  readonly pending: boolean
  readonly onToggle: () => void
  readonly onRetry: () => void
}

export interface WordActionBarProps {
  readonly variant: 'card' | 'side-panel'
  readonly bookmark?: BookmarkAction | undefined
  readonly mnemonic?: MnemonicAction | undefined
  /** Shows the way into the note of the enclosing note host. */
  readonly note?: boolean
  readonly leading?: ReactNode
  readonly trailing?: ReactNode
}

export function WordActionBar(_props: WordActionBarProps) {
  return null
}
