/*
 * Joins the offered filters, their stored choices and the search text into one view of a list,
 * with the result of running them. Each render narrows the stored values to those that still have
 * an option, and hands the non-empty ones to the execution. Execution and selections keep their
 * identity while they say the same, so the memoized result is worked out again only after a real
 * change. Changes go through the choices and come back with the next render.
 */
import { useDeferredValue, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useListSessionFilters } from '@/ui/core/preferences/list-selections'
import type {
  ListFilterDimension,
  ListFilterExecution,
  ListFilterSelection,
  ListViewState,
} from './list-filters'
import { chosenLabel, chosenValues, offeredFilters } from './offered-filters'
import { useFilterChoices } from './use-filter-choices'

export interface ListViewInput<Item, Result> {
  readonly scope: string
  /** Worked out again for each new list of them, so keep it between renders. */
  readonly dimensions: readonly ListFilterDimension<Item>[]
  /**
   * May be a new object at each render: its `deps` decide whether it counts as new. What `run`
   * reads must be among them, or the result goes stale.
   */
  readonly execution: ListFilterExecution<Item, Result>
  readonly onRevealColumns?: ((columns: readonly string[]) => void) | undefined
}

/** What a list is filtered and searched by, and what that leaves of it. */
export function useListViewState<Item, Result>(input: ListViewInput<Item, Result>): ListViewState<Result> {
  const { scope, dimensions, onRevealColumns } = input
  const execution = useKept(input.execution, haveSameDeps)
  const session = useListSessionFilters(scope)
  const choices = useFilterChoices(scope, session.selections)

  const offered = useMemo(() => offeredFilters(dimensions, execution), [dimensions, execution])
  const filters = offered.map((filter) => ({
    ...filter,
    values: chosenValues(filter, choices.valuesOf(filter)),
  }))
  // The filters are built anew at each render, so without this the result would be, too.
  const selections = useKept<readonly ListFilterSelection<Item>[]>(
    filters.filter(({ values }) => values.length > 0),
    areSameSelections,
  )

  // Typing shows at once in `searchQuery`, while the result may lag behind it.
  const searchText = useDeferredValue(session.searchQuery.trim())
  const result = useMemo(() => execution.run(selections, searchText), [execution, selections, searchText])
  const countedHits = useMemo(
    () => execution.countHits?.(dimensions, selections, searchText),
    [execution, dimensions, selections, searchText],
  )
  // Read from the input, not from the kept execution, since a new count function need not change
  // the `deps`.
  const hitCountOf = input.execution.hitCountOf ?? countedHits

  function choose(filter: (typeof filters)[number], values: readonly string[]) {
    const { revealsColumn } = filter.dimension
    choices.choose(filter, values)
    // Only the step from nothing chosen to something reveals the column: from none to 2 does, from
    // 2 to 2 and 1 does not.
    if (revealsColumn && filter.values.length === 0 && values.length > 0) onRevealColumns?.([revealsColumn])
  }

  const actions = {
    // Only offered filters are cleared. The stored choice of another waits until it is offered
    // again.
    clearFilters: () => choices.clear(offered),
    overrideFilter(key: string, values: readonly string[]) {
      // Every other filter gets an explicit empty list, because a missing key would let its stored
      // choice through.
      const emptied = Object.fromEntries(dimensions.map((other) => [other.key, []]))
      choices.override({ ...emptied, [key]: values })
    },
  }
  const latestActions = useRef(actions)
  // Runs after every render, so the steady pair below reaches the current scope and filters.
  useLayoutEffect(() => {
    latestActions.current = actions
  })
  // A list calls these from effects, which must not run again for each new pair of them.
  const [steadyActions] = useState(() => ({
    clearFilters: () => latestActions.current.clearFilters(),
    overrideFilter: (key: string, values: readonly string[]) =>
      latestActions.current.overrideFilter(key, values),
  }))

  return {
    ...steadyActions,
    result,
    dimensions: filters.map((filter) => {
      const { dimension, select, values } = filter
      const { key, label, icon, optionsDisabled = false, optionsAriaLabel, optionsNote } = dimension
      return {
        ...{ key, label, icon, select, values, optionsDisabled, optionsAriaLabel, optionsNote },
        // A getter, so that the options are not derived just to draw the list. Spreading this
        // object would read it and lose that.
        get options() {
          return filter.getOptions()
        },
        valueLabel: chosenLabel(filter, values),
        setValues: (next) => choose(filter, next),
        toggle: (value) =>
          choose(
            filter,
            values.includes(value) ? values.filter((other) => other !== value) : [...values, value],
          ),
        hitCountOf: hitCountOf && ((value) => hitCountOf(key, value)),
      }
    }),
    activeCount: selections.length,
    hasActiveFilters: selections.length > 0,
    searchQuery: session.searchQuery,
    setSearchQuery: session.setSearchQuery,
    deferredSearchQuery: searchText,
  }
}

/** The value as it was, while the new one says the same: what is worked out from it stays, too. */
function useKept<Value>(next: Value, areSame: (kept: Value, next: Value) => boolean): Value {
  const kept = useRef(next)
  // The first value stays until one differs, and later ones are compared with the kept value, not
  // with the render before.
  if (!areSame(kept.current, next)) kept.current = next
  return kept.current
}

/**
 * The order counts, too: 1, 2 and 2, 1 are different lists.
 */
const areSameLists = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((value, index) => Object.is(value, b[index]))

const haveSameDeps = (a: Pick<ListFilterExecution<never, unknown>, 'deps'>, b: typeof a) =>
  areSameLists(a.deps, b.deps)

function areSameSelections(
  a: readonly ListFilterSelection<never>[],
  b: readonly ListFilterSelection<never>[],
): boolean {
  // Functions are compared by identity, so an `of` written inline in a render makes a new
  // selection each time. A change of anything else in the dimension, such as its label, goes
  // unnoticed.
  const parts = ({ dimension, values }: ListFilterSelection<never>) => [
    dimension.key,
    dimension.of,
    dimension.toQuery,
    ...values,
  ]
  return areSameLists(a.flatMap(parts), b.flatMap(parts))
}
