/*
 * Ties the learning settings to the shared hook for record fields, so that a row gets its value
 * and its way of saving by naming a field. Until the preferences are there, the defaults stand in.
 */
import { defaultLearningSettings, type LearningSettingsRecord } from '@/ui/core/preferences/learning-settings'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import { useRecordFields } from '@/ui/settings/rows/use-record-fields'

type LearningPatch = UserSettingsPatch['learning']

export interface LearningSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  readonly onSaveField: (patch: LearningPatch) => Promise<unknown>
}

/** The learning settings as the rows of one group show and save them. */
export function useLearningFields({ preferences, onSaveField }: LearningSettingsProps) {
  const { field, ...badge } = useRecordFields(preferences?.learning ?? defaultLearningSettings, onSaveField)
  return {
    ...badge,
    // Without a `patchOf`, the patch holds just the named field. A row whose choice touches more
    // fields gives its own.
    field: <Name extends keyof LearningSettingsRecord>(
      name: Name,
      patchOf = (next: LearningSettingsRecord[Name]): LearningPatch => ({ [name]: next }),
    ) => field(name, patchOf),
  }
}
