import { useState } from 'react'
import { useOptimisticFieldSave } from './use-optimistic-field-save'

/** One record of settings as the rows of a group show and save it. They start anew whenever it is replaced. */
export function useRecordFields<Stored extends object, Patch>(
  stored: Stored,
  save: (patch: Patch) => Promise<unknown>,
) {
  const [shown, setShown] = useState(stored)
  const [startedFrom, setStartedFrom] = useState(stored)
  if (stored !== startedFrom) {
    setStartedFrom(stored)
    setShown(stored)
  }
  const { savedField, saveField, showSaved } = useOptimisticFieldSave(save)

  const field = <Name extends keyof Stored & string>(name: Name, patchOf: (next: Stored[Name]) => Patch) => ({
    value: shown[name],
    saved: savedField === name,
    onChange: (next: Stored[Name]) =>
      void saveField({
        data: patchOf(next),
        field: name,
        next,
        previous: shown[name],
        setValue: (change) => setShown((all) => ({ ...all, [name]: change(all[name]) })),
      }),
  })
  return { field, savedField, showSaved }
}
