import type { SettingsPreferences } from '@/ui/core/settings/use-settings'

export interface AccountSettingsProps {
  readonly preferences: SettingsPreferences | undefined
  readonly onNicknameSave: (nickname: string) => Promise<unknown>
  readonly onPasswordSave: (oldPassword: string, newPassword: string) => Promise<void>
}

/** NOT BUILT */
export function AccountSettings(_props: AccountSettingsProps) {
  return null
}
