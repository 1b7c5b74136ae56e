import { type Query, useQueryClient } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { classifyProbeFailure } from './health-probe'

/** Whether a read ended without an answer of the server. One that it refused was answered. */
export function isUnanswered({ state: { status, error } }: Pick<Query, 'state'>): boolean {
  if (status !== 'error') return false
  try {
    return classifyProbeFailure(error) !== 'ignored'
  } catch {
    return true
  }
}

/** Whether a screen shows nothing, or something old, because a read of it got no answer. */
export function useHasUnansweredReads(): boolean {
  const client = useQueryClient()
  const [hasSome, setHasSome] = useState(false)
  useEffect(() => {
    const unanswered = new Set<Query>()
    return client.getQueryCache().subscribe(({ query }) => {
      // While it is read again, nothing has changed yet.
      if (query.state.fetchStatus !== 'idle') return
      const before = unanswered.size
      if (query.isActive() && isUnanswered(query)) unanswered.add(query)
      else unanswered.delete(query)
      // The cache also speaks of a read that begins while something is drawn, when no state may be set.
      if (unanswered.size !== before) setHasSome(unanswered.size > 0)
    })
  }, [client])
  return hasSome
}
