import { useRef, useState } from 'react'
import type { Preference } from '@/ui/session/review-settings/preference'
import type { RowState } from '@/ui/settings/rows/row-state'
import { clearSettingsFailure, showSettingsFailure } from '@/ui/settings/rows/settings-failure'
import type { useSavedField } from '@/ui/settings/rows/use-saved-field'

const ACTION = 'updateReviewSettings'

/**
 * The row of a preference that has its own way of being read and saved; `field` is the key of its badge. It shows what
 * was chosen last, so that quick steps add up, and sends only the last of those taken while another is on its way.
 */
export function usePreferenceRow<Value>(
  preference: Preference<Value>,
  field: string,
  { savedField, showSaved }: ReturnType<typeof useSavedField>,
): RowState<Value> {
  const [unsaved, setUnsaved] = useState<{ readonly value: Value } | null>(null)
  const newest = useRef(unsaved)
  const lastSave = useRef<Promise<boolean>>(undefined)

  async function change(value: Value): Promise<void> {
    const step = { value }
    newest.current = step
    setUnsaved(step)
    await lastSave.current
    if (newest.current !== step) return
    lastSave.current = preference.setValue(value, (error) => showSettingsFailure('保存失败', error, ACTION))
    const isSaved = await lastSave.current
    if (newest.current !== step) return
    setUnsaved(null)
    if (!isSaved) return
    clearSettingsFailure(ACTION)
    showSaved(field)
  }

  return {
    value: unsaved ? unsaved.value : preference.value,
    onChange: (next) => void change(next),
    saved: savedField === field,
    disabled: !preference.ready,
    saving: unsaved !== null,
    onRetryRead: preference.error ? preference.retry : undefined,
  }
}
