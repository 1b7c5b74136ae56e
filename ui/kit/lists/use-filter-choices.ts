/*
 * Keeps the chosen values of each filter in one of two stores, by the filter's `memory`, and lays
 * temporary overrides over them. Reading prefers an override, choosing drops it and writes to the
 * store.
 */
import { useState } from 'react'
import { type ListSelections, useRememberedSelections } from '@/ui/core/preferences/list-selections'
import type { OfferedFilter } from './offered-filters'

/** By a filter's key. */
type Choices = Readonly<Record<string, readonly string[]>>

type KeptFilter = Pick<OfferedFilter<never>, 'dimension' | 'memory'>

/** What is chosen in each filter of a list: as it is kept, or as the view overrides it for now. */
export function useFilterChoices(scope: string, session: ListSelections) {
  const memories = { remembered: useRememberedSelections(scope), session }
  // Kept by scope, so one list's overrides never show in another.
  const [overridesByScope, setOverridesByScope] = useState<Readonly<Record<string, Choices>>>({})
  const overrides = overridesByScope[scope] ?? {}
  const changeOverrides = (change: (before: Choices) => Choices) =>
    setOverridesByScope((all) => ({ ...all, [scope]: change(all[scope] ?? {}) }))

  return {
    // An override of no values still wins, as only a missing one falls through to the store.
    valuesOf: ({ dimension: { key }, memory }: KeptFilter) => overrides[key] ?? memories[memory].get(key),
    choose({ dimension: { key }, memory }: KeptFilter, values: readonly string[]) {
      // Otherwise the override would go on hiding the new choice.
      changeOverrides(({ [key]: _, ...others }) => others)
      memories[memory].set(key, values)
    },
    clear(filters: readonly KeptFilter[]) {
      for (const memory of ['remembered', 'session'] as const) {
        const kept = filters.filter((filter) => filter.memory === memory)
        memories[memory].reset(kept.map(({ dimension }) => dimension.key))
      }
      // Drops all overrides of the scope, even for filters not passed in.
      changeOverrides(() => ({}))
    },
    override: (choices: Choices) => changeOverrides(() => choices),
  }
}
