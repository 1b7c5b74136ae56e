import type { ReactNode } from 'react'
import { contentQuotaDetailOf, isContentQuotaError } from '@/ui/core/failures/content-quota'
import { BlockedStateBlock } from './BlockedStateBlock'
import { contentQuotaState } from './content-quota-state'

interface BlockedStateFallbackProps {
  readonly error: unknown
  readonly fallback?: ReactNode
}

/** Explains a part that the quota for new content holds back. Any other failure is the fallback's to show. */
export function BlockedStateFallback({ error, fallback = null }: BlockedStateFallbackProps) {
  if (!isContentQuotaError(error)) return fallback
  return <BlockedStateBlock state={contentQuotaState(contentQuotaDetailOf(error))} />
}

export const renderBlockedStateFallback = (error: unknown, fallback?: ReactNode) => (
  <BlockedStateFallback error={error} fallback={fallback} />
)
