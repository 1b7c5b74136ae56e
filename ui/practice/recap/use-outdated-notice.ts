import { useEffect, useEffectEvent } from 'react'
import { toast } from 'sonner'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { RecapLoad } from './recap-load'

/** Says that words in sight could not be read anew, for as long as that is so. */
export function useOutdatedNotice(
  title: string,
  failure: Extract<RecapLoad, { kind: 'failed' }> | null,
): void {
  const show = useEffectEvent(() =>
    showErrorToast(title, {
      description: failure?.message || undefined,
      action: { label: '重试', onClick: () => failure?.retry() },
    }),
  )
  const failedAt = failure?.failedAt
  useEffect(() => {
    if (failedAt === undefined) return
    const notice = show()
    return () => void toast.dismiss(notice)
  }, [failedAt])
}
