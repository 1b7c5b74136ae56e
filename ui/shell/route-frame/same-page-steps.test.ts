/*
 * Checks how many steps lead to another page in a history that holds `/preview` twice in a row.
 */
import { expect, it } from 'vitest'
import { stepsToOtherPage } from './same-page-steps'

// From index 2 backwards, index 1 is the same page and index 0 another, hence -2.
it.each<[string, number, -1 | 1, number]>([
  ['back past the same page', 2, -1, -2],
  ['forward past the same page', 0, 1, 2],
  ['forward from the first of the two', 1, 1, 2],
  ['back to the last of the two', 3, -1, -1],
  ['back from the first page', 0, -1, -1],
])('goes %s', (_, open, direction, steps) => {
  expect(stepsToOtherPage(['/home', '/preview', '/preview', '/roots'], open, direction)).toBe(steps)
})
