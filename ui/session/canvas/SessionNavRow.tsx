import type { ReactNode } from 'react'

interface SessionNavRowProps {
  readonly canGoBack: boolean
  readonly isOffline?: boolean
  readonly prevDisabled?: boolean
  readonly onPrev: () => void
  readonly leading?: ReactNode
  readonly children?: ReactNode
}

/** The way back and the way on. */
export function SessionNavRow(_: SessionNavRowProps): ReactNode {
  return 'NOT BUILT'
}

interface SessionPrevButtonProps {
  readonly onPrev: () => void
  readonly disabled?: boolean
}

export function SessionPrevButton(_: SessionPrevButtonProps): ReactNode {
  return 'NOT BUILT'
}

interface SessionNextButtonProps {
  readonly canGoNext: boolean
  readonly isLastWord?: boolean
  readonly isOffline?: boolean
  readonly label?: string | undefined
  readonly disabled?: boolean
  readonly emphasized?: boolean
  readonly onNext: () => void
}

export function SessionNextButton(_: SessionNextButtonProps): ReactNode {
  return 'NOT BUILT'
}

interface SessionRejudgeButtonProps {
  /** Without it the button is disabled. */
  readonly onRejudge?: (() => void) | undefined
}

export function SessionRejudgeButton(_: SessionRejudgeButtonProps): ReactNode {
  return 'NOT BUILT'
}
