/*
 * Joins the stored settings, the signed-in user and the account mutations into the one object that
 * the settings dialog works with. Changes to settings go to the shared settings mutation, while
 * nickname and password each have a mutation of their own. A new nickname is written to the auth
 * store and to the cached settings, and the result is read from both.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query'
import { setUserNickname, useAuthStore } from '@/ui/core/auth/auth-store'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import { type PasswordChange, updateNickname, updatePassword } from './account-changes'
import { type KnownAccount, type UserSettings, useUpdateUserSettings, useUserSettings } from './user-settings'

export type SettingsSection = keyof UserSettingsPatch

/** The settings as the settings dialog shows them. */
export interface SettingsPreferences extends UserSettings {
  readonly account: KnownAccount & { readonly nickname: string | null }
}

/** Everything that the settings dialog reads and changes. */
export function useSettings() {
  const client = useQueryClient()
  const { data, isLoading, error, refetch } = useUserSettings()
  const signedInNickname = useAuthStore((state) => state.user?.nickname)
  const settings = useUpdateUserSettings()

  const nickname = useMutation({
    mutationFn: updateNickname,
    meta: silentQueryMeta,
    onSuccess(stored) {
      setUserNickname(stored.nickname)
      // Without cached settings the updater returns undefined, and the cache is left as it is.
      client.setQueryData<UserSettings>(
        queryKeys.userSettings(),
        (cached) => cached && { ...cached, account: { ...cached.account, ...stored } },
      )
    },
  })

  const password = useMutation({
    mutationFn: updatePassword,
    meta: silentQueryMeta,
    gcTime: 0,
  })

  // The nickname of the signed-in user comes before the cached one, and null stands for neither
  // being known.
  const preferences: SettingsPreferences | undefined = data && {
    ...data,
    account: { ...data.account, nickname: signedInNickname ?? data.account?.nickname ?? null },
  }

  return {
    preferences,
    loading: isLoading,
    error,
    refresh: refetch,
    // The type parameter ties the patch to its section, so learning values cannot be passed under
    // ui. The returned promise rejects if the change fails.
    updateSettings: <Section extends SettingsSection>(section: Section, patch: UserSettingsPatch[Section]) =>
      settings.mutateAsync({ [section]: patch }),
    updateNickname: (value: string) => nickname.mutateAsync(value),
    // The reset runs after success and failure alike, and the caller still receives the outcome of
    // the request.
    updatePassword: (old_password: string, new_password: string) =>
      password
        .mutateAsync({ old_password, new_password } satisfies PasswordChange)
        // The cache would keep the passwords for as long as the settings are open, and then some minutes.
        .finally(password.reset),
  }
}
