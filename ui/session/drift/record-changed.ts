import { toast } from 'sonner'
import { resumeDriftRestartMessages } from './resume-drift'

/** The record of the session is not what it was: says so, and goes where it can be begun anew. */
export function returnAfterRecordChanged(goBack: () => void): void {
  toast(resumeDriftRestartMessages.record)
  goBack()
}
