export interface TaskQueue {
  /** The higher number goes first; equal ones in their order. */
  add(task: () => Promise<void>, priority?: number): void
  /** Forgets what hasn't begun. */
  clear(): void
}

/** Runs so many tasks at once. */
export function createTaskQueue(limit: number): TaskQueue {
  let waiting: { readonly task: () => Promise<void>; readonly priority: number }[] = []
  let running = 0

  function runNext(): void {
    while (running < limit) {
      const [next] = waiting
      if (!next) return
      waiting = waiting.slice(1)
      running += 1
      void next.task().finally(() => {
        running -= 1
        runNext()
      })
    }
  }

  return {
    add(task, priority = 0) {
      const place = waiting.findIndex((other) => other.priority < priority)
      waiting.splice(place === -1 ? waiting.length : place, 0, { task, priority })
      runNext()
    },
    clear() {
      waiting = []
    },
  }
}
