import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { isRecord } from '@/shared/contracts/values/record'
import { invalidateWordContentViews } from '@/ui/core/cache/invalidation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import {
  applyUserSettingsPatch,
  settingsSnapshot,
  useLocalPreferencesStore,
} from '@/ui/core/preferences/preferences-store'
import type { UserSettingsPatch, UserSettingsRecords } from '@/ui/core/preferences/settings-patch'
import { deepMerge } from '@/ui/core/preferences/values'

/** The account as the server last named it in this run. */
export interface KnownAccount {
  readonly nickname?: string | null
  readonly user_uuid?: string
}

/** The settings are kept on this computer; the cache only follows them. */
export interface UserSettings extends UserSettingsRecords {
  readonly account?: KnownAccount
}

const queryKey = queryKeys.userSettings()

export function cachedUserSettings(client: QueryClient): UserSettings | undefined {
  return client.getQueryData<UserSettings>(queryKey)
}

/** What the cache holds besides, such as the account, stays. */
function currentUserSettings(client: QueryClient): UserSettings {
  return { ...cachedUserSettings(client), ...settingsSnapshot() }
}

export function useUserSettings() {
  const client = useQueryClient()
  const ui = useLocalPreferencesStore((state) => state.ui)
  const learning = useLocalPreferencesStore((state) => state.learning)
  useEffect(() => {
    client.setQueryData<UserSettings>(queryKey, (cached) => ({ ...cached, ui, learning }))
  }, [client, ui, learning])
  return useQuery<UserSettings>({
    queryKey,
    queryFn: () => currentUserSettings(client),
    initialData: settingsSnapshot,
    staleTime: Number.POSITIVE_INFINITY,
  })
}

/** Changes settings. Patches run one after the other, and show at once. */
export function useUpdateUserSettings() {
  const client = useQueryClient()
  return useMutation({
    scope: { id: 'user-settings' },
    mutationFn: async (patch: UserSettingsPatch) => applyUserSettingsPatch(patch),
    async onMutate(patch) {
      await client.cancelQueries({ queryKey })
      const previous = cachedUserSettings(client)
      if (previous) client.setQueryData<UserSettings>(queryKey, deepMerge<UserSettings>(previous, patch))
      return { previous }
    },
    onSuccess(_, { learning }) {
      client.setQueryData<UserSettings>(queryKey, currentUserSettings(client))
      // The words on screen were read with the sound and phonetics of the accent before.
      if (isRecord(learning) && ('word_accent' in learning || 'pronunciation' in learning)) {
        void invalidateWordContentViews(client)
      }
    },
    onError(_error, _patch, context) {
      client.setQueryData(queryKey, context?.previous)
    },
  })
}
