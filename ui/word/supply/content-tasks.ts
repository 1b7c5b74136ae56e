/*
 * Keeps each fetch of words in a set from when it is added until it ends, while a queue runs at
 * most two at once. Fetches with a word on the screen overtake those that wait, but don't
 * interrupt those that run.
 */
import type { ContentDemand } from './content-demand'
import { createTaskQueue } from './task-queue'

interface Task {
  readonly demands: readonly ContentDemand[]
  readonly ended: Promise<void>
  readonly end: () => void
}

const MOST_AT_ONCE = 2

/** Words that are being fetched or wait for their turn. */
export interface ContentTasks {
  add(demands: readonly ContentDemand[], fetch: () => Promise<void>): void
  /** Resolves when neither a word on the screen nor this one is on its way. */
  settled(word: Pick<ContentDemand, 'wordId' | 'bookId'>): Promise<void>
  clear(): void
}

export function createContentTasks(): ContentTasks {
  const queue = createTaskQueue(MOST_AT_ONCE)
  const tasks = new Set<Task>()

  return {
    add(demands, fetch) {
      let end = () => {}
      const ended = new Promise<void>((resolve) => {
        end = resolve
      })
      const task = { demands, ended, end }
      tasks.add(task)
      const isUrgent = demands.some(({ priority }) => priority === 'now')
      queue.add(
        async () => {
          try {
            await fetch()
          } finally {
            // Runs after a failed fetch too; otherwise `settled` would wait for ever.
            tasks.delete(task)
            end()
          }
        },
        isUrgent ? 1 : 0,
      )
    },
    async settled({ wordId, bookId }) {
      const goesFirst = (demand: ContentDemand) =>
        demand.priority === 'now' || (demand.wordId === wordId && demand.bookId === bookId)
      // Looks again after each wait, because other tasks that go first may have been added
      // meanwhile.
      for (;;) {
        const before = [...tasks].filter(({ demands }) => demands.some(goesFirst))
        if (before.length === 0) return
        await Promise.all(before.map(({ ended }) => ended))
      }
    },
    clear() {
      queue.clear()
      // Tasks dropped from the queue never run and so never end by themselves; without this,
      // whoever waits for them would hang.
      for (const { end } of tasks) end()
      tasks.clear()
    },
  }
}
