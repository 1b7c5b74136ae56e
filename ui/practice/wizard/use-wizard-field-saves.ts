/*
 * Keeps, for each wizard field, a chosen value until its save has succeeded. commit starts a save
 * and retry sends the kept target again, while display and status look at the pending entry first
 * and fall back to the setting; no entry means 'saved'. A generation number per field decides
 * whose result counts, so an older save that ends late can't replace the outcome of a newer one.
 */
import { useRef, useState } from 'react'
import type { MemoryStrength } from '@/shared/contracts/learning/review-settings'
import type { Preference } from '@/ui/session/review-settings/preference'

interface FieldValues {
  readonly strength: MemoryStrength
  readonly daily: number
  readonly newWords: number
}
export type WizardField = keyof FieldValues
export type FieldSaveStatus = 'saved' | 'saving' | 'failed'

export type WizardSettings = { readonly [Field in WizardField]: Preference<FieldValues[Field]> }

/** What the learner chose and the server doesn't have yet. */
interface PendingSave<Value> {
  readonly target: Value
  readonly status: Exclude<FieldSaveStatus, 'saved'>
}
type PendingSaves = { readonly [Field in WizardField]?: PendingSave<FieldValues[Field]> | undefined }

export interface WizardFieldSaves {
  readonly commit: <Field extends WizardField>(field: Field, value: FieldValues[Field]) => void
  readonly retry: (field: WizardField) => void
  readonly display: <Field extends WizardField>(field: Field) => FieldValues[Field]
  readonly status: (field: WizardField) => FieldSaveStatus
}

/** Saves each setting as soon as it is chosen. Of several saves of one field only the last counts. */
export function useWizardFieldSaves(settings: WizardSettings): WizardFieldSaves {
  const [pending, setPending] = useState<PendingSaves>({})
  // A ref and not state, because save has to compare with the newest number after its await, and
  // raising it needs no render.
  const generations = useRef<Record<WizardField, number>>({ strength: 0, daily: 0, newWords: 0 })

  async function save<Field extends WizardField>(field: Field, target: FieldValues[Field]) {
    generations.current[field] += 1
    const generation = generations.current[field]
    // Built on the latest state, so that saves of two fields running side by side don't wipe out
    // each other's entries.
    const note = (entry?: PendingSave<FieldValues[Field]>) =>
      setPending((all) => ({ ...all, [field]: entry }))
    note({ target, status: 'saving' })
    // A rejected promise counts as a failed save; otherwise the entry would stay at 'saving' and
    // block the step.
    const isSaved = await settings[field].setValue(target).catch(() => false)
    // Say 100 is saved as generation 1 and 120 as generation 2. If the second fails first, the
    // entry is failed with target 120; when the first succeeds later, 1 is no longer the current
    // number and the entry stays.
    if (generations.current[field] === generation) note(isSaved ? undefined : { target, status: 'failed' })
  }

  function retry<Field extends WizardField>(field: Field) {
    const entry: PendingSaves[Field] = pending[field]
    if (entry) void save(field, entry.target)
  }

  return {
    commit(field, value) {
      if (value !== settings[field].value) {
        void save(field, value)
        return
      }
      // The stored value needs no request. Raising the number makes the result of a save still
      // under way count for nothing, and clearing the entry takes away a failure notice.
      generations.current[field] += 1
      setPending((all) => ({ ...all, [field]: undefined }))
    },
    retry,
    display: (field) => pending[field]?.target ?? settings[field].value,
    status: (field) => pending[field]?.status ?? 'saved',
  }
}
