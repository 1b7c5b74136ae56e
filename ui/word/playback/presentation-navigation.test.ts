/*
 * Drives a two-level stack of popovers through the navigation projector and checks which actions
 * it lets through. The fake model keeps its entries in a local variable, while the showings live
 * in the shared store, so the steps depend on what the earlier ones left in both.
 */
import { expect, it } from 'vitest'
import type { VisibleSlot } from './presentation-gens'
import { createPresentationNavProjector } from './presentation-navigation'
import { presentationGenStore, reconcilePresentationGens } from './presentations'

type Action = { readonly kind: 'push' | 'pop'; readonly entry?: string }

const shown = () => presentationGenStore.getState().gens.map(({ id }) => id)

it('changes a stack only as the learner saw it', () => {
  let entries: readonly string[] = []
  let parent: number | null = null
  const navigate = createPresentationNavProjector<readonly string[], Action>({
    providerId: 'stack',
    getNav: () => entries,
    setNav: (next) => {
      entries = next
    },
    getParent: () => parent,
    project(nav, { entry }) {
      const next = entry === undefined ? nav.slice(0, -1) : [...nav, entry]
      const slots = ['primary', 'secondary'] as const
      const visible = next.flatMap((entryKey, index): VisibleSlot[] => {
        const slot = slots[index]
        return slot ? [{ slot, entryKey, reason: 'opened' }] : []
      })
      return next.length > 2
        ? { accepted: false, next: [...nav.slice(0, 1), 'full'], visible: [] }
        : { accepted: true, next, visible }
    },
  })

  const before = { provider: 'stack', gens: shown() }
  expect(navigate({ action: { kind: 'push', entry: 'a' }, expect: before })).toBe('applied')
  // `before` was taken with no showings; pushing `a` has since made one, so the same expectation
  // no longer matches.
  expect(navigate({ action: { kind: 'push', entry: 'b' }, expect: before })).toBe('rejected-stale')
  expect(navigate({ action: { kind: 'pop' } })).toBe('rejected-stale')
  expect(entries).toEqual(['a'])
  expect(navigate({ action: { kind: 'push', entry: 'b' } })).toBe('applied')
  // A third entry exceeds the two slots: the showings stay as they are, yet the `next` of the
  // refusal is still stored, turning `a, b` into `a, full`.
  expect(navigate({ action: { kind: 'push', entry: 'c' } })).toBe('rejected-nav')
  expect(entries).toEqual(['a', 'full'])
  expect(navigate({ action: { kind: 'pop' }, expect: { provider: 'stack', gens: shown() } })).toBe('applied')

  // The parent showing is removed before the push, which is refused before `project` runs and
  // leaves the entries at `a`.
  parent = shown()[0] ?? null
  reconcilePresentationGens('stack', [], null)
  expect(navigate({ action: { kind: 'push', entry: 'd' } })).toBe('rejected-stale')
  expect(entries).toEqual(['a'])
})
