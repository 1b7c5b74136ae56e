// NOT BUILT
import type { ReactNode } from 'react'

interface BlockedStateFallbackProps {
  readonly error: unknown
  readonly fallback?: ReactNode
}

/** Explains a part that the quota for new content holds back. */
export function BlockedStateFallback({ fallback = null }: BlockedStateFallbackProps) {
  return fallback
}

export const renderBlockedStateFallback = (error: unknown, fallback?: ReactNode) => (
  <BlockedStateFallback error={error} fallback={fallback} />
)
