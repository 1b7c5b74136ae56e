const STAY_MS = 100
const TASKS_IN_A_FRAME = 6

/** In the order in which they came. */
const waiting = new Map<() => void, number>()
let isScheduled = false

/**
 * For what an element can do without at first. Of many elements that appear together, a few have their turn in each
 * frame, and none before it has been there for a moment: in a list that scrolls fast, most never are. The answer takes
 * the task back.
 */
export function whenStaying(task: () => void): () => void {
  waiting.set(task, performance.now())
  schedule()
  return () => waiting.delete(task)
}

function schedule() {
  if (isScheduled || waiting.size === 0) return
  isScheduled = true
  requestAnimationFrame(runSome)
}

function runSome() {
  isScheduled = false
  const due = performance.now() - (waiting.size > TASKS_IN_A_FRAME ? STAY_MS : 0)
  let left = TASKS_IN_A_FRAME
  for (const [task, since] of waiting) {
    if (since > due || left === 0) break
    left -= 1
    waiting.delete(task)
    task()
  }
  schedule()
}
