import { toast } from 'sonner'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

const TOAST_ID = 'plan-refusal'

/** A rule of the plan is in the way, such as the days off of a week. Nothing is broken, and the server says it best. */
export function isPlanRefusal(error: unknown): boolean {
  return /^(?:LEAVE|PLAN)_/.test(normalizeError(error).code)
}

/** Called with how a change of the plan ended. A refusal stands until a change goes through. */
export function tellPlanRefusal(error: unknown): void {
  if (!error) toast.dismiss(TOAST_ID)
  else if (isPlanRefusal(error)) showErrorToast(normalizeError(error).userMessage, { id: TOAST_ID })
}
