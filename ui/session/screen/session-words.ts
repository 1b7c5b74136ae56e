import { toast } from 'sonner'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { resumeDriftRestartMessages } from '@/ui/session/drift/resume-drift'

export const sideActionLabel = (side: Side): string => (side === 'review' ? '复习' : '学习')
export const sideDoneLabel = (side: Side): string => (side === 'review' ? '已复习' : '已背')

/** The record of the session is not what it was: says so, and goes where it can be begun anew. */
export function returnAfterRecordChanged(goBack: () => void): void {
  toast(resumeDriftRestartMessages.record)
  goBack()
}
