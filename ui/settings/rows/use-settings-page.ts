import { useEffect } from 'react'
import { toast } from 'sonner'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import { isLocalPasswordFormError } from '@/ui/core/settings/account-changes'
import { type SettingsSection, useSettings } from '@/ui/core/settings/use-settings'
import { clearSettingsFailure, showSettingsFailure } from './settings-failure'

/** Tells the learner of a failure and passes it on, so that the row can take its value back. */
async function saveOrTell<Saved>(
  saving: Promise<Saved>,
  action: string,
  isToldElsewhere: (error: unknown) => boolean = () => false,
): Promise<Saved> {
  try {
    const saved = await saving
    clearSettingsFailure(action)
    return saved
  } catch (error) {
    if (!isToldElsewhere(error)) showSettingsFailure('保存失败', error, action)
    throw error
  }
}

/** The settings as the dialog's panes read and save them; a failure is told here, once. */
export function useSettingsPage() {
  const { preferences, loading, error, updateSettings, updateNickname, updatePassword } = useSettings()
  useEffect(() => {
    if (error) showSettingsFailure('加载失败', error, 'loadUserSettings')
  }, [error])

  return {
    preferences,
    loading,
    saveField: <Section extends SettingsSection>(section: Section, patch: UserSettingsPatch[Section]) =>
      saveOrTell(updateSettings(section, patch), 'updateUserSettings'),
    saveNickname: (nickname: string) => saveOrTell(updateNickname(nickname), 'updateUserProfile'),
    async handlePasswordSave(oldPassword: string, newPassword: string): Promise<void> {
      await saveOrTell(updatePassword(oldPassword, newPassword), 'updatePassword', isLocalPasswordFormError)
      toast('密码已更新', { description: '请使用新密码重新登录' })
    },
  }
}
