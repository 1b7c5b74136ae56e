import { hashKey, useMutation, useQuery, useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import { toast } from 'sonner'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { RageConfig } from '@/shared/contracts/learning/practice'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { invalidateRagePractice } from '@/ui/core/cache/invalidation'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { isToastOnScreen, showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { putRageConfig } from '@/ui/session/endpoints/practice'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useHideDonePreference } from './hide-done'
import { type RagePool, rageConfigQuery, withDailyTarget } from './rage-config'

const NOT_SAVED = 'rage-daily-target'

interface RageConfigOptions {
  readonly bookId: string
  readonly side: Side
  readonly enabled: boolean
}

export function useRagePool(enabled: boolean): RagePool {
  const { hideDone } = useHideDonePreference('rage', enabled)
  return { hide_done: hideDone, ...exclusionFields(useSessionExclusionSettings('rage')) }
}

/** How much rage practice a day, and the way to change that. */
export function useRageConfig({ bookId, side, enabled }: RageConfigOptions) {
  const client = useQueryClient()
  const pool = useRagePool(enabled)
  const query = rageConfigQuery({ bookId, side, pool })
  const { queryKey } = query
  const { data: config, isLoading, isFetching, error } = useQuery({ ...query, enabled })

  const mutationKey = ['rage-daily-target', bookId, side]
  const isOnlySend = () => client.isMutating({ mutationKey }) === 1
  /** What the server said before the targets in a row that it doesn't have. */
  const lastSaved = useRef<RageConfig>(undefined)
  const wanted = useRef<number>(undefined)
  const { mutate, isPending: isSaving } = useMutation({
    mutationKey,
    // One after the other: the target chosen last is the one that stays. Those that it overtakes are never sent.
    scope: { id: hashKey(mutationKey) },
    mutationFn: async (daily_target: number) =>
      daily_target === wanted.current
        ? putRageConfig({ book_id: bookId, side, daily_target, ...pool })
        : 'overtaken',
    meta: silentQueryMeta,
    async onMutate(dailyTarget) {
      await client.cancelQueries({ queryKey })
      const previous = client.getQueryData<RageConfig>(queryKey)
      if (previous) client.setQueryData(queryKey, withDailyTarget(previous, dailyTarget))
      return previous
    },
    onSuccess(outcome, _dailyTarget, previous) {
      if (outcome === 'overtaken') {
        lastSaved.current ??= previous
        return
      }
      lastSaved.current = undefined
      if (isToastOnScreen(NOT_SAVED)) toast.dismiss(NOT_SAVED)
    },
    onError(failure, _dailyTarget, previous) {
      lastSaved.current ??= previous
      // What the learner has chosen since goes on showing, and may well be saved.
      if (!isOnlySend()) return
      client.setQueryData(queryKey, lastSaved.current)
      lastSaved.current = undefined
      showErrorToast('目标量更新失败', { id: NOT_SAVED, description: normalizeError(failure).userMessage })
    },
    onSettled() {
      if (isOnlySend()) void invalidateRagePractice(client, { bookId, side })
    },
  })

  return {
    config,
    isLoading,
    isFetching,
    /** A target is on its way. A session that began now would go by the one before. */
    isSaving,
    error,
    setDailyTarget(value: number) {
      if (!Number.isFinite(value)) return
      wanted.current = Math.trunc(value)
      mutate(wanted.current)
    },
  }
}
