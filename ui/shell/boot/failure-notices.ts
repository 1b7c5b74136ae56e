/*
 * Turns failed reads and writes into what the learner gets to see. An error is normalized,
 * reported and routed, and its route decides between covering the page, a toast, or nothing from
 * here. Where the source has a key, the id of its toast is remembered, so that a later failure can
 * replace it and a success can take it away. That memory belongs to one call of
 * createFailureNotices, so both listeners must come from the same call.
 */
import { hashKey } from '@tanstack/react-query'
import { toast } from 'sonner'
import type { FailureDispatch, FailureListeners } from '@/ui/core/cache/failure-dispatch'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { failureDescription } from '@/ui/kit/feedback/failure-description'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { routeFailure } from './failure-routing'

/**
 * A write brings no scope and no renewal flag, so it counts as primary and new: unless it is
 * silent, it ends as a notice or covers the page.
 */
function routeOf(dispatch: FailureDispatch, failure: NormalizedError) {
  return dispatch.source === 'query'
    ? routeFailure({ ...dispatch, failure })
    : routeFailure({ scope: 'primary', silent: dispatch.silent, isRenewal: false, failure })
}

function showNotice(failure: NormalizedError, id?: string): void {
  const description = failureDescription(failure, failure.suggestion)
  // Without an id sonner gives the toast one of its own, so it stands beside earlier ones instead
  // of replacing them.
  const options = { ...(id && { id }), ...(description && { description }) }
  const { severity, userMessage } = failure
  if (severity === 'critical' || severity === 'error') showErrorToast(userMessage, options)
  else toast(userMessage, options)
}

/** Tells the learner of failed reads and writes: by a toast, or by covering the page. */
export function createFailureNotices(coverPage: (failure: NormalizedError) => void): FailureListeners {
  /** The toast that speaks of a read or a repeated write, as long as that has not succeeded. */
  const toastBySource = new Map<string, string>()

  // Keeps at most one toast for each source. If the remembered id equals `next`, sonner has
  // already updated that toast in place, and dismissing it would remove the new message. Without
  // `next` the source is forgotten.
  function replaceToast(sourceHash: string, next?: string): void {
    const last = toastBySource.get(sourceHash)
    if (last !== undefined && last !== next) toast.dismiss(last)
    if (next === undefined) toastBySource.delete(sourceHash)
    else toastBySource.set(sourceHash, next)
  }

  return {
    onErrorDispatch(dispatch) {
      const { error } = dispatch
      let failure: NormalizedError
      try {
        failure = normalizeError(error)
      } catch (thrown) {
        console.error('错误归一化失败:', thrown)
        // There is no message to show without a normalized failure, so this one ends in the
        // console.
        return
      }
      const { displayStrategy } = failure
      // Comes before the routing, so failures that the learner never sees are handed on for
      // reporting too.
      reportFault(failure, { error, extra: { displayStrategy } })
      const route = routeOf(dispatch, failure)
      if (route === 'blocked-surface') coverPage(failure)
      if (route !== 'notice') return
      const key = dispatch.source === 'query' ? dispatch.queryKey : dispatch.recoveryKey
      if (!key) {
        showNotice(failure)
        return
      }
      const sourceHash = hashKey(key)
      // With the code in the id, FORBIDDEN after TOO_MANY_REQUESTS opens a new toast, and
      // replaceToast then dismisses the old one.
      const toastId = `${dispatch.source}-error:${sourceHash}:${failure.code}`
      showNotice(failure, toastId)
      replaceToast(sourceHash, toastId)
    },
    onSourceRecovered: (key) => replaceToast(hashKey(key)),
  }
}
