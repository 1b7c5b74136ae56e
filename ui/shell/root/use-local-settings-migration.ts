/*
 * Fetches a snapshot of the server's settings for the signed-in account and hands it to the local
 * preferences store. The query runs only when the session is ready, the account is known and the
 * store is not yet marked as migrated; an effect then adopts the result.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { ServerSettings } from '@/shared/contracts/account/settings'
import { apiData } from '@/ui/core/api/api-data'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { activeAccountId } from '@/ui/core/storage/account-scope'

async function fetchServerSettings() {
  const endpoint = '/api/v1/user/settings/local-migration'
  return (await apiData(ServerSettings, '获取本机迁移快照', endpoint)).user_set
}

/** Takes the server's settings over once for each account, since they are kept on this computer now. */
export function useLocalSettingsMigration(isReady: boolean): void {
  const accountId = useAuthStore((state) => state.user?.id ?? null)
  const isMigrated = useLocalPreferencesStore((state) => state.serverSettingsMigrated)
  const adopt = useLocalPreferencesStore((state) => state.adoptServerSettings)
  // The account is part of the key, so a snapshot is never taken for another account's. It doesn't
  // go stale, and a failed request is not repeated at once.
  const { data: settings } = useQuery({
    queryKey: queryKeys.localSettingsMigration(accountId),
    queryFn: fetchServerSettings,
    enabled: isReady && accountId !== null && !isMigrated,
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  })
  useEffect(() => {
    // The store writes for whoever is signed in now.
    if (settings && accountId === activeAccountId()) adopt(settings)
  }, [settings, accountId, adopt])
}
