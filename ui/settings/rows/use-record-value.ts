import { useState } from 'react'

/** A row's own value. It starts anew from the stored one whenever the record that holds it is replaced. */
export function useRecordValue<Value>(record: object | undefined, stored: Value) {
  const [value, setValue] = useState(stored)
  const [startedFrom, setStartedFrom] = useState(record)
  if (record !== startedFrom) {
    setStartedFrom(record)
    setValue(() => stored)
  }
  return [value, setValue] as const
}
