import { toast } from 'sonner'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'

/** What to say of a failure that the page leaves to us; null when nobody is to hear of it, as after a sign-out. */
export function failureWords(error: unknown): string | null {
  const failure = normalizeError(error)
  reportFault(failure, { error })
  return failure.displayStrategy === 'silent' ? null : failure.userMessage
}

export function tellFailure(title: string, error: unknown): void {
  const description = failureWords(error)
  if (description !== null) toast.error(title, { description })
}
