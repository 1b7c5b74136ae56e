import type { ReactNode } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import type { Preference } from '@/ui/session/review-settings/preference'

interface SettingsReadGateProps {
  readonly settings: readonly Pick<Preference<unknown>, 'ready' | 'error' | 'retry'>[]
  /** Called when the button is pressed, which goes away then. */
  readonly onRetry: () => void
  /** What stands in place of the controls while the settings are read. */
  readonly skeleton: ReactNode
  readonly children: ReactNode
}

/** Shows the controls once what they change is known. */
export function SettingsReadGate({ settings, onRetry, skeleton, children }: SettingsReadGateProps) {
  if (settings.every(({ ready }) => ready)) return children
  const failed = settings.filter(({ error }) => error)
  if (failed.length > 0) {
    const retry = () => {
      onRetry()
      for (const setting of failed) setting.retry()
    }
    return <InlineFeedback message="没能读取当前设置" onAction={retry} />
  }
  return (
    <div role="status" aria-label="加载中">
      <SkeletonShell>{skeleton}</SkeletonShell>
    </div>
  )
}
