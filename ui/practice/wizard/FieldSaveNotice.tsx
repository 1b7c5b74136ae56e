/*
 * Shows an alert with a retry button once a save has failed, and nothing for the other statuses.
 * The optional id sits on the message text alone, so a field can name it as its error message.
 */
import { Button } from '@/ui/kit/buttons/Button'
import type { FieldSaveStatus } from './use-wizard-field-saves'

interface FieldSaveNoticeProps {
  readonly status: FieldSaveStatus
  readonly onRetry: () => void
  readonly id?: string
}

export function FieldSaveNotice({ status, onRetry, id }: FieldSaveNoticeProps) {
  if (status !== 'failed') return null
  return (
    <div role="alert" className="flex items-center gap-2 text-control-sm text-(--readable-destructive)">
      <span id={id}>没能保存这项设置。</span>
      <Button variant="secondary" size="xs" onClick={onRetry}>
        重试
      </Button>
    </div>
  )
}
