/*
 * Walks the inspector state through changes of width and toggles, and checks after each step
 * whether it is open. The state is a plain value, so no component is drawn.
 */
import { expect, test } from 'vitest'
import {
  expandSection,
  fitInspector,
  isInspectorOpen,
  type RecapInspectorState,
  startInspector,
  toggleInspector,
} from './recap-inspector-state'

const steps = {
  narrow: (state: RecapInspectorState) => fitInspector(state, true),
  wide: (state: RecapInspectorState) => fitInspector(state, false),
  toggle: toggleInspector,
}

// The fourth row, traced: narrow closes it, the toggle sets `opensNarrow`, wide drops that and
// falls back to `opensWide`, still true, and narrow closes it again.
test.each<[isCompact: boolean, steps: readonly (keyof typeof steps)[], open: readonly boolean[]]>([
  [false, ['narrow', 'wide'], [false, true]],
  [false, ['narrow', 'toggle', 'toggle', 'wide'], [false, true, false, true]],
  [false, ['toggle', 'narrow', 'toggle', 'wide'], [false, false, true, false]],
  [false, ['narrow', 'toggle', 'wide', 'narrow'], [false, true, true, false]],
  [true, ['toggle', 'narrow', 'wide'], [true, false, true]],
])(
  'what is opened for want of room leaves the learner’s choice as it was (%s, %s)',
  (isCompact, taken, open) => {
    let state = startInspector(isCompact)
    // The start is checked by itself, as `seen` begins after the first step.
    expect(isInspectorOpen(state)).toBe(!isCompact)
    const seen = taken.map((step) => {
      state = steps[step](state)
      return isInspectorOpen(state)
    })
    expect(seen).toEqual(open)
  },
)

test('it opens with nothing folded', () => {
  // Closing keeps the fold of `root`; the next opening resets both sections.
  const folded = toggleInspector(expandSection(startInspector(false), 'root', false))
  expect(folded.expanded).toEqual({ root: false, sentences: true })
  expect(toggleInspector(folded).expanded).toEqual({ root: true, sentences: true })
})
