import { useEffect, useEffectEvent } from 'react'

/** Ends an attempt of which the learner has skipped the rest. True until it is known what has become of that. */
export function useEndAtOnce(isOver: boolean, outcome: object | null, end: () => void): boolean {
  const isEnding = isOver && outcome === null
  const endNow = useEffectEvent(end)
  useEffect(() => {
    if (isEnding) endNow()
  }, [isEnding])
  return isEnding
}
