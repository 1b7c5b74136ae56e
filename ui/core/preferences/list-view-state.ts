import { useCallback } from 'react'
import { useShallow } from 'zustand/react/shallow'
import { useListViewStateStore } from './list-view-store'

/** Reads a stored value; undefined when it isn't one, or when there is none. */
export type ParseListValue<Value> = (stored: unknown) => Value | undefined

/** A setting of one list as the learner left it, with its setter. */
export function useListViewStateValue<Value>(
  scope: string,
  key: string,
  defaultValue: Value,
  parse: ParseListValue<Value>,
): readonly [Value, (value: Value) => void] {
  const stored = useListViewStateStore((state) => state.scopes[scope]?.[key])
  // Parsing may make a new list or record each time; it is replaced only by one with other members.
  const read = useShallow((value: unknown) => valueOr(defaultValue, parse(value)))
  const set = useCallback(
    (value: Value) => useListViewStateStore.getState().setValue(scope, key, value),
    [scope, key],
  )
  return [read(stored), set]
}

/** The same value, read once. */
export function readListViewStateValue<Value>(
  scope: string,
  key: string,
  defaultValue: Value,
  parse: ParseListValue<Value>,
): Value {
  return valueOr(defaultValue, parse(useListViewStateStore.getState().scopes[scope]?.[key]))
}

function valueOr<Value>(defaultValue: Value, parsed: Value | undefined): Value {
  return parsed === undefined ? defaultValue : parsed
}

export function oneOfParser<Value extends string>(allowed: readonly Value[]): ParseListValue<Value> {
  return (stored) => allowed.find((value) => value === stored)
}

export const booleanParser: ParseListValue<boolean> = (stored) =>
  typeof stored === 'boolean' ? stored : undefined
