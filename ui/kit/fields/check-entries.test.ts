/*
 * Adds ticks to one batch in a single turn and checks how they enter once the microtask has run.
 * The first `gone` ticks say that they no longer enter: of 5 with 1 gone, 4 are left, and those
 * pop.
 */
import { expect, it } from 'vitest'
import { createCheckEntryBatch } from './check-entries'

it.each([
  [4, 0, 'pop pop pop pop'],
  [5, 0, 'instant instant instant instant instant'],
  [5, 1, 'pop pop pop pop'],
])('of %i ticks, %i of them unticked again at once: %s', async (count, gone, expected) => {
  const batch = createCheckEntryBatch()
  const entered: string[] = []
  for (let index = 0; index < count; index += 1) {
    batch.add({
      isEntering: () => index >= gone,
      start: (pops) => entered.push(pops ? 'pop' : 'instant'),
    })
  }
  // Taken back before the batch runs, this one must neither start nor count: after four ticks it
  // would be the fifth and make them all instant.
  const leave = batch.add({ isEntering: () => true, start: () => entered.push('removed') })
  leave()
  // The batch queued its microtask at the first `add`, so it runs before the test goes on from
  // here.
  await Promise.resolve()
  expect(entered.join(' ')).toBe(expected)
})
