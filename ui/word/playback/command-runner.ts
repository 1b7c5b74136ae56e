/** Hands over something that reaches outside; it happens once all changes of the command are made. */
export type Deliver = (effect: () => void) => void

/**
 * Runs commands on a shared state. Each first makes all its changes, then has its effects outside; so nobody
 * outside sees a half-made state, and whoever is called there may give commands in turn.
 */
export function createCommandRunner(reportError: (error: unknown) => void) {
  let phase: 'idle' | 'running' | 'delivering' = 'idle'
  let refusals = 0

  function report(error: unknown): void {
    try {
      reportError(error)
    } catch {
      // Sound does not depend on the report.
    }
  }

  /** The fault of one outsider stops neither the command nor the others. */
  function guard<Answer>(call: () => Answer): Answer | undefined {
    try {
      return call()
    } catch (error) {
      report(error)
      return undefined
    }
  }

  /** A command that comes while another still makes its changes is refused, and answered by `refusal`. */
  function runKernelCommand<Answer>(refusal: Answer, change: (deliver: Deliver) => Answer): Answer {
    if (phase === 'running') {
      refusals += 1
      report(new Error('playback kernel command rejected while running'))
      return refusal
    }
    const outerPhase = phase
    const effects: (() => void)[] = []
    phase = 'running'
    try {
      const answer = change((effect) => effects.push(effect))
      phase = 'delivering'
      for (const effect of effects) guard(effect)
      return answer
    } catch (error) {
      report(error)
      throw error
    } finally {
      phase = outerPhase
    }
  }

  /** Asks an outsider in the middle of a command: yes only if it said so and kept its hands off. */
  function consent(ask: () => boolean): boolean {
    const refusalsBefore = refusals
    return guard(ask) === true && refusals === refusalsBefore
  }

  return { runKernelCommand, guard, consent }
}

/** Many requests within one task lead to one call, at its end. */
export function oncePerTask(call: () => void): () => void {
  let isQueued = false
  return () => {
    if (isQueued) return
    isQueued = true
    queueMicrotask(() => {
      isQueued = false
      call()
    })
  }
}
