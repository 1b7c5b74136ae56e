import { useUpdateUserSettings, useUserSettings } from '@/ui/core/settings/user-settings'
import { DEFAULT_R5_SECONDS, type R5Seconds, toR5Seconds } from './r5-seconds'

interface R5TimeLimit {
  readonly ready: boolean
  readonly loading: boolean
  readonly r5Seconds: R5Seconds
  /** Any other number than those on offer is ignored. */
  readonly setR5Seconds: (seconds: number) => void
}

/** How long a word of the fifth round may take. */
export function useR5TimeLimit(): R5TimeLimit {
  const { data: settings, isLoading } = useUserSettings()
  const { mutate } = useUpdateUserSettings()
  const ready = settings !== undefined
  return {
    ready,
    loading: isLoading,
    r5Seconds: toR5Seconds(settings?.learning.five_step_review.r5_time_limit_seconds) ?? DEFAULT_R5_SECONDS,
    setR5Seconds(value) {
      const seconds = toR5Seconds(value)
      if (ready && seconds) mutate({ learning: { five_step_review: { r5_time_limit_seconds: seconds } } })
    },
  }
}
