import type { ReactNode } from 'react'

interface SessionMarkEyebrowProps {
  /** All words of the session, whose marks are read together. */
  readonly wordIds: readonly string[]
  readonly currentWordId: string | null | undefined
  readonly className?: string
}

/** Which marks the word in front has. */
export function SessionMarkEyebrow(_: SessionMarkEyebrowProps): ReactNode {
  return null // NOT BUILT
}
