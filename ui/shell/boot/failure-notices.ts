import { hashKey } from '@tanstack/react-query'
import { toast } from 'sonner'
import type { FailureDispatch, FailureListeners } from '@/ui/core/cache/failure-dispatch'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { failureDescription } from '@/ui/kit/feedback/failure-description'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { routeFailure } from './failure-routing'

function routeOf(dispatch: FailureDispatch, failure: NormalizedError) {
  return dispatch.source === 'query'
    ? routeFailure({ ...dispatch, failure })
    : routeFailure({ scope: 'primary', silent: dispatch.silent, isRenewal: false, failure })
}

function showNotice(failure: NormalizedError, id?: string): void {
  const description = failureDescription(failure, failure.suggestion)
  const options = { ...(id && { id }), ...(description && { description }) }
  const { severity, userMessage } = failure
  if (severity === 'critical' || severity === 'error') showErrorToast(userMessage, options)
  else toast(userMessage, options)
}

/** Tells the learner of failed reads and writes: by a toast, or by covering the page. */
export function createFailureNotices(coverPage: (failure: NormalizedError) => void): FailureListeners {
  /** The toast that speaks of a read, as long as the read has not succeeded. */
  const toastByQuery = new Map<string, string>()

  function replaceToast(queryHash: string, next?: string): void {
    const last = toastByQuery.get(queryHash)
    if (last !== undefined && last !== next) toast.dismiss(last)
    if (next === undefined) toastByQuery.delete(queryHash)
    else toastByQuery.set(queryHash, next)
  }

  return {
    onErrorDispatch(dispatch) {
      const { error } = dispatch
      let failure: NormalizedError
      try {
        failure = normalizeError(error)
      } catch (thrown) {
        console.error('错误归一化失败:', thrown)
        return
      }
      const { displayStrategy } = failure
      reportFault(failure, { error, extra: { displayStrategy } })
      const route = routeOf(dispatch, failure)
      if (route === 'blocked-surface') coverPage(failure)
      if (route !== 'notice') return
      if (dispatch.source === 'mutation') {
        showNotice(failure)
        return
      }
      const queryHash = hashKey(dispatch.queryKey)
      const toastId = `query-error:${queryHash}:${failure.code}`
      showNotice(failure, toastId)
      replaceToast(queryHash, toastId)
    },
    onSourceRecovered: (queryKey) => replaceToast(hashKey(queryKey)),
  }
}
