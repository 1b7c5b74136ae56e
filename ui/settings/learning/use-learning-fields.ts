import { defaultLearningSettings, type LearningSettingsRecord } from '@/ui/core/preferences/learning-settings'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import type { RowState } from '@/ui/settings/rows/row-state'
import { useOptimisticFieldSave } from '@/ui/settings/rows/use-optimistic-field-save'
import { useRecordValue } from '@/ui/settings/rows/use-record-value'

type LearningPatch = UserSettingsPatch['learning']

export interface LearningSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  readonly onSaveField: (patch: LearningPatch) => Promise<unknown>
}

/** The learning settings as the rows of one group show and save them. */
export function useLearningFields({ preferences, onSaveField }: LearningSettingsProps) {
  const stored = preferences?.learning ?? defaultLearningSettings
  const [shown, setShown] = useRecordValue(stored, stored)
  const { savedField, saveField, showSaved } = useOptimisticFieldSave(onSaveField)

  function field<Name extends keyof LearningSettingsRecord>(
    name: Name,
    patchOf = (next: LearningSettingsRecord[Name]): LearningPatch => ({ [name]: next }),
  ): RowState<LearningSettingsRecord[Name]> {
    return {
      value: shown[name],
      saved: savedField === name,
      onChange: (next) =>
        void saveField({
          data: patchOf(next),
          field: name,
          next,
          previous: shown[name],
          setValue: (change) => setShown((all) => ({ ...all, [name]: change(all[name]) })),
        }),
    }
  }
  return { field, savedField, showSaved }
}
