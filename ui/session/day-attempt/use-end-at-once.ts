import { useEffect, useEffectEvent, useState } from 'react'
import type { PlannedSettlement } from './use-planned-settlement'

interface EndAtOnce {
  readonly isEnding: boolean
  /** Tries again; null unless the attempt could not be ended. */
  readonly retry: (() => void) | null
}

/** Ends an attempt of which the learner has skipped the rest. */
export function useEndAtOnce(
  isOver: boolean,
  { outcome, settle }: Pick<PlannedSettlement, 'outcome' | 'settle'>,
): EndAtOnce {
  const [hasFailed, setHasFailed] = useState(false)
  const isWaiting = isOver && outcome === null
  const isEnding = isWaiting && !hasFailed
  const end = useEffectEvent(() => {
    settle().catch((error) => {
      console.error('结算失败:', error)
      setHasFailed(true)
    })
  })
  useEffect(() => {
    if (isEnding) end()
  }, [isEnding])
  return { isEnding, retry: isWaiting && hasFailed ? () => setHasFailed(false) : null }
}
