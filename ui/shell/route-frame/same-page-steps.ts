export type Direction = -1 | 1

/**
 * So many steps lead to another page. A session that is over leaves its preview in the history twice, and nobody goes
 * from a page to the same one. Of such a run the last page is reached first, so that nothing lies ahead of it.
 */
export function stepsToOtherPage(
  addresses: readonly (string | null)[],
  open: number,
  direction: Direction,
): number {
  let reached = open + direction
  while (reached in addresses && addresses[reached] === addresses[open]) reached += direction
  if (!(reached in addresses)) return direction
  while (direction > 0 && addresses[reached + 1] === addresses[reached]) reached += 1
  return reached - open
}
