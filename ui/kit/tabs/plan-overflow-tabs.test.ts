/*
 * Checks the planner on plain numbers, without a DOM. Each case changes a few fields of one base
 * row and compares the plan, written as a short string, with the expected one.
 */
import { expect, it } from 'vitest'
import { type OverflowTabsInput, planOverflowTabs } from './plan-overflow-tabs'

/** Four tabs of 50 px with gaps of 4 px need 212 px. */
const four: OverflowTabsInput<string> = {
  items: ['a', 'b', 'c', 'd'],
  itemWidths: [50, 50, 50, 50],
  availableWidth: 212,
  gap: 4,
  moreWidth: 30,
  currentMoreWidth: 76,
  selectedIndex: 0,
}

// At 211 px, three tabs and the more button take 158 + 4 + 30 = 192. With the last tab selected,
// two tabs and the joined pill take 104 + 4 + 76 = 184, while three would need 238. A trailing
// element of 20 px and its gap leave 188 of 212 px, so a budget of 188 admits it and 189 does not.
it.each<[string, Partial<OverflowTabsInput<string>>, string]>([
  ['no width yet', { availableWidth: 0, trailingWidth: 20 }, 'abcd| +'],
  ['all fit exactly', {}, 'abcd|'],
  ['one pixel less', { availableWidth: 211 }, 'abc|d'],
  ['the selected tab among the folded', { availableWidth: 211, selectedIndex: 3 }, 'ab|cd'],
  ['room for the selected tab alone', { availableWidth: 76, selectedIndex: 3 }, '|abcd'],
  ['not even that', { availableWidth: 75, selectedIndex: 3 }, 'menu'],
  ['a single tab is never folded', { items: ['a'], availableWidth: 10 }, 'a|'],
  ['the end kept free', { availableWidth: 222, endReserve: 11 }, 'abc|d'],
  ['a trailing element beside all tabs', { availableWidth: 236, trailingWidth: 20 }, 'abcd| +'],
  [
    'a trailing element that would crowd the tabs',
    { availableWidth: 212, trailingWidth: 20, trailingTabsBudget: 189 },
    'abcd|',
  ],
  [
    'a trailing element that takes the place of tabs',
    { availableWidth: 212, trailingWidth: 20, trailingTabsBudget: 188 },
    'ab|cd +',
  ],
])('lays out a row with %s', (_, change, expected) => {
  const plan = planOverflowTabs({ ...four, ...change })
  // Tiled tabs stand before the bar and folded ones after it; a plus at the end means that the
  // trailing element is shown.
  const tabs = plan.kind === 'menu' ? 'menu' : `${plan.tiled.join('')}|${plan.overflow.join('')}`
  expect(tabs + (plan.showTrailing ? ' +' : '')).toBe(expected)
})
