import { useCallback, useMemo, useState } from 'react'
import { useShallow } from 'zustand/react/shallow'
import { useListViewStateStore } from './list-view-store'

/** What was chosen in the filters of one list, by the filter's key. */
export interface ListSelections {
  get(key: string): readonly string[] | undefined
  set(key: string, values: readonly string[]): void
  /** Leaves nothing chosen under these keys. */
  reset(keys: readonly string[]): void
}

export interface ListSessionFilters {
  readonly selections: ListSelections
  readonly searchQuery: string
  setSearchQuery(query: string): void
}

type ChosenLists = Readonly<Record<string, readonly string[]>>

const nothingChosen: ChosenLists = {}

/** Choices that come back on the next visit. */
export function useRememberedSelections(scope: string): ListSelections {
  const lists = useListViewStateStore(useShallow((state) => listsIn(state.scopes[scope])))
  return useMemo(() => {
    const { setValue } = useListViewStateStore.getState()
    return listSelections(textsOf(lists), (key, values) => setValue(scope, key, values))
  }, [scope, lists])
}

/** Choices and a search text that end with the list's view. */
export function useListSessionFilters(scope: string): ListSessionFilters {
  const [chosen, setChosen] = useState<Readonly<Record<string, ChosenLists>>>({})
  const [searchTexts, setSearchTexts] = useState<Readonly<Record<string, string>>>({})
  const lists = chosen[scope] ?? nothingChosen
  const selections = useMemo(
    () =>
      listSelections(lists, (key, values) =>
        setChosen((all) => ({ ...all, [scope]: { ...all[scope], [key]: values } })),
      ),
    [scope, lists],
  )
  const setSearchQuery = useCallback(
    (query: string) => setSearchTexts((all) => ({ ...all, [scope]: query })),
    [scope],
  )
  return { selections, searchQuery: searchTexts[scope] ?? '', setSearchQuery }
}

/** A new object for each change of the choices, which knows of further ones before the next is drawn. */
function listSelections(
  chosen: ChosenLists,
  write: (key: string, values: readonly string[]) => void,
): ListSelections {
  const latest = new Map(Object.entries(chosen))
  const set = (key: string, values: readonly string[]) => {
    const copy = [...values]
    latest.set(key, copy)
    write(key, copy)
  }
  return {
    get: (key) => latest.get(key),
    set,
    reset: (keys) => {
      for (const key of keys) set(key, [])
    },
  }
}

/** The lists among the settings: filters needn't run again for any other. */
function listsIn(
  settings: Readonly<Record<string, unknown>> = {},
): Readonly<Record<string, readonly unknown[]>> {
  return Object.fromEntries(
    Object.entries(settings).flatMap(([key, value]) => (Array.isArray(value) ? [[key, value]] : [])),
  )
}

/** A list that holds nothing else stays the same one. */
function textsOf(lists: Readonly<Record<string, readonly unknown[]>>): ChosenLists {
  return Object.fromEntries(
    Object.entries(lists).map(([key, list]) => [key, list.every(isText) ? list : list.filter(isText)]),
  )
}

function isText(value: unknown): value is string {
  return typeof value === 'string'
}
