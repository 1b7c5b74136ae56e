import { useState } from 'react'
import type { Preference } from '@/ui/session/review-settings/preference'
import { showSettingsFailure } from '@/ui/settings/rows/settings-failure'
import type { useSavedField } from '@/ui/settings/rows/use-saved-field'
import type { RowState } from './row-state'

/** The row of a preference that has its own way of being read and saved; `field` is the key of its badge. */
export function usePreferenceRow<Value>(
  preference: Preference<Value>,
  field: string,
  { savedField, showSaved }: ReturnType<typeof useSavedField>,
): RowState<Value> {
  const [isSaving, setIsSaving] = useState(false)

  async function change(next: Value): Promise<void> {
    setIsSaving(true)
    const isSaved = await preference.setValue(next, (error) =>
      showSettingsFailure('保存失败', error, 'updateReviewSettings'),
    )
    setIsSaving(false)
    if (isSaved) showSaved(field)
  }

  return {
    value: preference.value,
    onChange: (next) => void change(next),
    saved: savedField === field,
    disabled: !preference.ready,
    saving: isSaving,
    onRetryRead: preference.error ? preference.retry : undefined,
  }
}
