import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'

export interface LearningSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  readonly onSaveField: (patch: UserSettingsPatch['learning']) => Promise<unknown>
}

/** NOT BUILT */
export function LearningSettings(_props: LearningSettingsProps) {
  return null
}
