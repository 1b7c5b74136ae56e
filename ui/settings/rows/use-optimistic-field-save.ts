import { useEffect, useRef } from 'react'
import { useSavedField } from './use-saved-field'

export interface FieldSaveRequest<Patch, Value> {
  readonly data: Patch
  /** The row whose badge shows when it is saved. */
  readonly field: string
  readonly next: Value
  readonly previous: Value
  readonly setValue: (change: (shown: Value) => Value) => void
  readonly equals?: (a: Value, b: Value) => boolean
  readonly onSuccess?: () => void
  /** Shows the new value before it is saved; so it is unless said otherwise. */
  readonly applyFirst?: boolean
}

/** Saves a row that shows its new value at once. `save` tells the learner of its failures itself. */
export function useOptimisticFieldSave<Patch>(save: (patch: Patch) => Promise<unknown>) {
  const { savedField, showSaved } = useSavedField()
  const latestSave = useRef(save)
  useEffect(() => {
    latestSave.current = save
  })

  async function saveField<Value>(request: FieldSaveRequest<Patch, Value>): Promise<void> {
    const {
      data,
      field,
      next,
      previous,
      setValue,
      equals = Object.is,
      onSuccess,
      applyFirst = true,
    } = request
    if (applyFirst) setValue(() => next)
    try {
      await latestSave.current(data)
    } catch {
      // The learner may have changed the row again: then it shows what they want.
      setValue((shown) => (equals(shown, next) ? previous : shown))
      return
    }
    onSuccess?.()
    showSaved(field)
  }

  return { savedField, saveField, showSaved }
}
