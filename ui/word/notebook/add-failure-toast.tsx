/*
 * Turns a failed change of the notebook into one toast. `showAddFailureToast` normalizes and
 * reports the error first. If there is a report to copy, its toast carries the copy button;
 * otherwise the error goes on to `showFailureToast`, which can also be called directly with other
 * default texts.
 */
import { toast } from 'sonner'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { AddRequest } from './notebook-target'

const ERROR_TOAST_MS = 3000

interface FailureTexts {
  readonly title: string
  readonly description: string
}

/**
 * A thrown value that isn't an `Error` gives an empty text, which the `||` below passes over for
 * the default description.
 */
const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')

/** A failure in the caller's words, else its own, else ours. */
export function showFailureToast(
  error: unknown,
  { errorTitle, errorDescription }: Pick<AddRequest, 'errorTitle' | 'errorDescription'>,
  texts: FailureTexts,
): void {
  // `??` keeps even an empty text from the caller, while an empty message of the error is
  // replaced.
  toast.error(errorTitle ?? texts.title, {
    description: errorDescription ?? (messageOf(error) || texts.description),
    duration: ERROR_TOAST_MS,
  })
}

/** A fault stays on screen, with its report to copy. */
export function showAddFailureToast(error: unknown, request: AddRequest): void {
  const failure = normalizeError(error)
  reportFault(failure, { error })
  const report = errorReportCopy(failure)
  if (report) {
    showErrorToast(failure.userMessage, { description: <CopyButton size="sm" {...report} /> })
    return
  }
  showFailureToast(error, request, {
    title: '添加失败',
    description: '添加到生词本时出错，稍后重试',
  })
}
