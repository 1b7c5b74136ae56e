import { useMutation, useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useCallback, useMemo, useRef } from 'react'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { showBookNeeded } from './choose-book'
import type { StartTodayLearning } from './start-today-learning'
import { findTodayLearning } from './today-learning'

/** The one operation behind every "开始学习". Asked again while it runs, it goes on with the same run. */
export function useStartTodayLearning(): StartTodayLearning {
  const client = useQueryClient()
  const navigate = useNavigate()
  const running = useRef<Promise<void> | null>(null)
  const { mutateAsync, isPending } = useMutation({
    // Only its reads can fail, and the learner has heard of that from them.
    meta: silentQueryMeta,
    async mutationFn() {
      const today = await findTodayLearning(client)
      if (today.ok) {
        await navigate(today.target)
        return
      }
      const { title, description, offersBooks } = today
      if (offersBooks) showBookNeeded(title, description)
      else showErrorToast(title, { description })
    },
  })

  const start = useCallback(() => {
    running.current ??= mutateAsync()
      .catch(() => {})
      .finally(() => {
        running.current = null
      })
    return running.current
  }, [mutateAsync])

  return useMemo(() => ({ start, isPending }), [start, isPending])
}
