/** Reads a stored value; undefined when it isn't one, or when there is none. */
export type ParseListValue<Value> = (stored: unknown) => Value | undefined

/** A setting of one list as the learner left it, with its setter. */
export function useListViewStateValue<Value>(
  _scope: string,
  _key: string,
  _defaultValue: Value,
  _parse: ParseListValue<Value>,
): readonly [Value, (value: Value) => void] {
  throw new Error('NOT BUILT')
}

/** The same value, read once. */
export function readListViewStateValue<Value>(
  _scope: string,
  _key: string,
  _defaultValue: Value,
  _parse: ParseListValue<Value>,
): Value {
  throw new Error('NOT BUILT')
}

export function oneOfParser<Value extends string>(_allowed: readonly Value[]): ParseListValue<Value> {
  throw new Error('NOT BUILT')
}

export const booleanParser: ParseListValue<boolean> = () => {
  throw new Error('NOT BUILT')
}
