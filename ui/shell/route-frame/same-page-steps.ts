import { isFormer } from './former-pages'

type Direction = -1 | 1

/**
 * So many steps lead to another page. A session that is over leaves its preview in the history twice, and nobody goes
 * from a page to the same one. Of such a run the last page is reached first, so that nothing lies ahead of it.
 */
export function stepsToOtherPage(
  pages: readonly (string | null)[],
  open: number,
  direction: Direction,
): number {
  let reached = open + direction
  while (reached in pages && pages[reached] === pages[open]) reached += direction
  if (!(reached in pages)) return direction
  while (direction > 0 && pages[reached + 1] === pages[reached]) reached += 1
  return reached - open
}

/** The preview of a Day is the same page whatever its address asks of it. */
const pageOf = ({ url }: NavigationHistoryEntry) =>
  url?.includes('/learn/preview/') ? url.replace(/\?.*/, '') : url

/**
 * Takes the learner on when a step through the history, from whatever button or key, leads to the same page. Called
 * before the router is made, it acts before the router hears of the step.
 */
export function passSamePages(): void {
  let left = 0
  let isPassing = false
  navigation.addEventListener('currententrychange', ({ from }) => {
    // Whoever came to a former page is on the way back from it, and goes no further.
    if (!isFormer(from)) left = from.index
  })
  window.addEventListener('popstate', (event) => {
    const step = (navigation.currentEntry?.index ?? left) - left
    const isPassed = isPassing
    isPassing = false
    if (isPassed || (step !== 1 && step !== -1)) return
    const further = stepsToOtherPage(navigation.entries().map(pageOf), left, step) - step
    if (further === 0) return
    isPassing = true
    event.stopImmediatePropagation()
    history.go(further)
  })
}
