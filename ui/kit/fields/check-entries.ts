/** A tick that has just appeared and waits to hear how it enters. */
export interface CheckEntry {
  readonly isEntering: () => boolean
  readonly start: (pops: boolean) => void
}

const MOST_POPS = 4

/** Ticks that appear together enter alike: a few pop, a whole list of them is simply there. */
export function createCheckEntryBatch() {
  const waiting = new Set<CheckEntry>()
  let isScheduled = false

  function startAll() {
    isScheduled = false
    const entering = [...waiting].filter((entry) => entry.isEntering())
    waiting.clear()
    for (const entry of entering) entry.start(entering.length <= MOST_POPS)
  }

  return {
    /** The answer takes the entry back. */
    add(entry: CheckEntry): () => void {
      waiting.add(entry)
      if (!isScheduled) queueMicrotask(startAll)
      isScheduled = true
      return () => waiting.delete(entry)
    },
  }
}

export const checkEntryBatch = createCheckEntryBatch()
