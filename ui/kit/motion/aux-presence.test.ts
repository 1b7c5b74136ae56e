/*
 * Walks the presence functions through short sequences, with no timers or drawing. `walk` carries
 * one state through the steps and joins the phases into a line, so a table row compares a whole
 * course at once.
 */
import { expect, it } from 'vitest'
import {
  type AuxPresence,
  finishPresence,
  preparePresence,
  startPresence,
  turnPresence,
} from './aux-presence'

const show = (presence: AuxPresence) => turnPresence(presence, true, true)
const hide = (presence: AuxPresence) => turnPresence(presence, false, true)
const faded = (presence: AuxPresence) => finishPresence(presence, presence.phase)

/** Runs the steps and writes each phase, with `*` once the column may open. */
function walk(shown: boolean, ...steps: ((presence: AuxPresence) => AuxPresence)[]): string {
  let presence = startPresence(shown)
  const seen = [presence]
  for (const step of steps) {
    presence = step(presence)
    seen.push(presence)
  }
  return seen.map(({ phase, prepared }) => (prepared ? `${phase}*` : phase)).join(' ')
}

// The second row goes from `entering` straight to `hidden`, as nothing was prepared; the last
// ignores an end reported for another phase.
it.each([
  [
    walk(false, show, preparePresence, faded, hide, faded),
    'hidden entering entering* visible* exiting* hidden',
  ],
  [walk(false, show, hide), 'hidden entering hidden'],
  [walk(true, hide, show, faded), 'visible* exiting* entering* visible*'],
  [walk(false, (presence) => turnPresence(presence, true, false)), 'hidden visible*'],
  [walk(true, hide, (presence) => finishPresence(presence, 'entering')), 'visible* exiting* exiting*'],
])('walks %s', (walked, expected) => {
  expect(walked).toBe(expected)
})
