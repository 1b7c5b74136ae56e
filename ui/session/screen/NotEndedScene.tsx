import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { SessionScene } from './SessionScene'

interface NotEndedSceneProps {
  readonly retry: () => void
  readonly onBack: () => void
}

/** The server has refused to end an attempt that has no word left. */
export function NotEndedScene({ retry, onBack }: NotEndedSceneProps) {
  const back = { label: RETURN_TARGET_LABELS.preview, onClick: onBack }
  return <SessionScene scene={{ kind: 'error', title: '这一遍没能结算', retry, back }} />
}
