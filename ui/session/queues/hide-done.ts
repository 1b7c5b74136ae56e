import { type QueryClient, useQuery } from '@tanstack/react-query'
import { invalidateHideDone } from '@/ui/core/cache/invalidation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { applyUserSettingsPatch, settingsSnapshot } from '@/ui/core/preferences/preferences-store'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'

/** Whether practice leaves out words that were done before; kept on this computer. */
export interface HideDonePreference {
  /** False until it is known, and in smart review, which doesn't hide words. */
  readonly hideDone: boolean
  readonly isLoading: boolean
}

export function useHideDonePreference(mode: PracticeMode, enabled = true): HideDonePreference {
  const isUsed = enabled && mode !== 'fsrs'
  const { data, isLoading } = useQuery({
    queryKey: queryKeys.learningHideDone(),
    queryFn: async () => ({ hide_done: settingsSnapshot().learning.hide_done }),
    staleTime: 300_000,
    enabled: isUsed,
  })
  return { hideDone: isUsed && data?.hide_done === true, isLoading }
}

/** Resolves once the words that were read before the change are read anew. */
export function changeHideDone(client: QueryClient, hide_done: boolean): Promise<unknown> {
  applyUserSettingsPatch({ learning: { hide_done } })
  client.setQueryData(queryKeys.learningHideDone(), { hide_done })
  return invalidateHideDone(client)
}
