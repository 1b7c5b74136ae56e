import type { ReactNode } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import type { Preference } from '@/ui/session/review-settings/preference'

interface SettingsReadGateProps {
  readonly settings: readonly Pick<Preference<unknown>, 'ready' | 'error'>[]
  /** For a button that goes away when it is pressed. */
  readonly onRetry: () => void
  /** What stands in place of the controls while the settings are read. */
  readonly skeleton: ReactNode
  readonly children: ReactNode
}

/** Shows the controls once what they change is known. */
export function SettingsReadGate({ settings, onRetry, skeleton, children }: SettingsReadGateProps) {
  if (settings.every(({ ready }) => ready)) return children
  if (settings.some(({ error }) => error)) {
    return <InlineFeedback message="没能读取当前设置" onAction={onRetry} />
  }
  return (
    <div role="status" aria-label="加载中">
      <SkeletonShell>{skeleton}</SkeletonShell>
    </div>
  )
}
