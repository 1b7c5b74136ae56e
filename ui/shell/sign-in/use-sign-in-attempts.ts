import { useCallback, useEffect, useRef, useState } from 'react'
import {
  beginSessionReplacement,
  completeSessionReplacement,
  type ReplacementOwner,
} from '@/ui/core/api/session-generation'

interface Running<Step> {
  readonly owner: ReplacementOwner
  readonly step: Step
}

/**
 * The attempts of a screen to sign in. A newer one takes the place of one that still runs, and the session is given
 * free again when the learner leaves the screen.
 */
export function useSignInAttempts<Step extends string>() {
  const lastOwner = useRef<ReplacementOwner | null>(null)
  const [running, setRunning] = useState<Running<Step> | null>(null)

  useEffect(
    () => () => {
      if (lastOwner.current) completeSessionReplacement(lastOwner.current)
    },
    [],
  )

  const attempt = useCallback(
    async <Outcome>(step: Step, run: (owner: ReplacementOwner) => Promise<Outcome>): Promise<Outcome> => {
      const owner = beginSessionReplacement()
      lastOwner.current = owner
      setRunning({ owner, step })
      const outcome = await run(owner)
      setRunning((current) => (current?.owner === owner ? null : current))
      return outcome
    },
    [],
  )

  return { attempt, runningStep: running?.step ?? null }
}
