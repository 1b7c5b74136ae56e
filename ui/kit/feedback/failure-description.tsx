import type { ReactNode } from 'react'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { CopyButton } from './CopyButton'
import { errorReportCopy } from './error-report'

/** What a toast says below its title: the words, and for a fault the report that support asks for. */
export function failureDescription(failure: NormalizedError, words: string | undefined): ReactNode {
  const copy = errorReportCopy(failure)
  if (!copy) return words
  return (
    <div className="flex flex-col items-start gap-2">
      {words}
      <CopyButton {...copy} size="sm" />
    </div>
  )
}
