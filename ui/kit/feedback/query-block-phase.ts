import { useLayoutEffect, useState } from 'react'

/** What a block of loaded content shows. While `waiting`, a load has begun that may still be over in a moment. */
export type QueryBlockPhase = 'waiting' | 'loading' | 'error' | 'empty' | 'data'
export type QueryBlockTarget = Exclude<QueryBlockPhase, 'waiting'>

export interface QueryBlockTiming {
  /** How long a load goes on before a skeleton appears. */
  readonly delayMs: number
  /** How long a skeleton that has appeared stays at least, so that it never flashes. */
  readonly dwellMs: number
}

interface ShownPhase {
  readonly phase: QueryBlockPhase
  readonly since: number
}

interface PhaseStep {
  readonly phase: QueryBlockPhase
  readonly afterMs: number
}

/** The steps from what is shown to where the load has got to. */
function stepsToward(
  target: QueryBlockTarget,
  shown: ShownPhase,
  { delayMs, dwellMs }: QueryBlockTiming,
  now: number,
): readonly PhaseStep[] {
  if (target !== 'loading') {
    const rest = shown.phase === 'loading' ? dwellMs - (now - shown.since) : 0
    return [{ phase: target, afterMs: Math.max(0, rest) }]
  }
  if (shown.phase === 'loading') return []
  const skeleton = { phase: target, afterMs: delayMs }
  return delayMs > 0 ? [{ phase: 'waiting', afterMs: 0 }, skeleton] : [skeleton]
}

export function useQueryBlockPhase(
  target: QueryBlockTarget,
  { delayMs, dwellMs }: QueryBlockTiming,
): QueryBlockPhase {
  const [shown, setShown] = useState<ShownPhase>(() => ({
    phase: target === 'loading' && delayMs > 0 ? 'waiting' : target,
    since: performance.now(),
  }))

  // biome-ignore lint/correctness/useExhaustiveDependencies: a step on the way starts no new way.
  useLayoutEffect(() => {
    const show = (phase: QueryBlockPhase) => setShown({ phase, since: performance.now() })
    const timers: ReturnType<typeof setTimeout>[] = []
    for (const { phase, afterMs } of stepsToward(target, shown, { delayMs, dwellMs }, performance.now())) {
      if (afterMs > 0) timers.push(setTimeout(show, afterMs, phase))
      else if (phase !== shown.phase) show(phase)
    }
    return () => timers.forEach(clearTimeout)
  }, [target, delayMs, dwellMs])

  return shown.phase
}
