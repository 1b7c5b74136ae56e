import { useEffect, useState } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'

export type LoadingButtonState = 'idle' | 'pending' | 'success' | 'error'

/** How long a button shows how its action ended. */
export const loadingButtonResetMs = () => 4 * motionDurationMs('emphasis') + motionDurationMs('fast')

/** Runs one action at a time and remembers for a moment how it ended. The action reports its own failures. */
export function useActionState(isHeldPending: boolean) {
  const [ownState, setOwnState] = useState<LoadingButtonState>('idle')
  const state = isHeldPending ? 'pending' : ownState

  useEffect(() => {
    if (ownState !== 'success' && ownState !== 'error') return
    const reset = setTimeout(() => setOwnState('idle'), loadingButtonResetMs())
    return () => clearTimeout(reset)
  }, [ownState])

  async function run(action: () => unknown): Promise<void> {
    if (state === 'pending') return
    setOwnState('pending')
    const outcome = await settle(action)
    setOwnState(prefersReducedMotion() ? 'idle' : outcome)
  }

  return { state, run }
}

async function settle(action: () => unknown): Promise<'success' | 'error'> {
  try {
    await action()
    return 'success'
  } catch {
    return 'error'
  }
}
