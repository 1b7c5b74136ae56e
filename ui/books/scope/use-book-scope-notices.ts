import { useEffect, useRef, useState } from 'react'
import { useBookScope } from './book-scope'
import { bookScopeCopy } from './book-scope-copy'
import {
  newSessionNotice,
  promotionNotice,
  rememberRead,
  resumeNotice,
  type ScopeNotice,
} from './scope-notices'

/** Why nothing can be started yet. */
export type ScopeAvailability =
  | { readonly state: 'loading' }
  | { readonly state: 'error'; readonly message: string; readonly retry: () => unknown }

interface Start {
  readonly bookId: string
  readonly kind: 'new' | 'resume'
  /** Of the session that goes on. */
  readonly attemptStartedAt: string | null | undefined
  readonly recordId: string
  readonly proceed: () => unknown
}

interface HeldStart extends Start {
  readonly notice: ScopeNotice
}

interface BookScopeNoticesOptions {
  /** A start was given up because the scope could not be read: the place for trying again should show. */
  readonly onStartFailed?: () => void
}

/**
 * What a learner must know about the words that other books cover, before a session of this book begins.
 * An empty id stands for no book.
 */
export function useBookScopeNotices(bookId: string, { onStartFailed }: BookScopeNoticesOptions = {}) {
  const { data, isError, isFetching, isPending, refetch } = useBookScope(bookId)
  const isReading = bookId !== '' && (isPending || isFetching)
  const hasFailed = bookId !== '' && isError
  const scope = isReading || hasFailed ? undefined : data
  const [held, setHeld] = useState<HeldStart | null>(null)
  /** Where nothing can be stored, a notice must still close. */
  const [lastReadKey, setLastReadKey] = useState<string | null>(null)
  const waiting = useRef<Start | null>(null)

  function decide(start: Start): boolean {
    const { kind, attemptStartedAt, recordId, proceed } = start
    const notice =
      scope &&
      (kind === 'resume' ? resumeNotice(bookId, scope, attemptStartedAt, recordId) : newSessionNotice(scope))
    if (notice) setHeld({ ...start, notice })
    else proceed()
    return Boolean(notice)
  }

  // The dialog from which it was started may be gone by now, so a start is never simply dropped.
  useEffect(() => {
    const start = waiting.current
    if (isReading || !start) return
    waiting.current = null
    if (start.bookId !== bookId) return
    if (hasFailed) onStartFailed?.()
    else decide(start)
  })

  function beforeStart(
    kind: Start['kind'],
    attemptStartedAt: Start['attemptStartedAt'],
    recordId: string,
    proceed: () => unknown,
  ): boolean {
    const start = { bookId, kind, attemptStartedAt, recordId, proceed }
    if (hasFailed && !isReading) {
      onStartFailed?.()
      return true
    }
    if (!isReading) return decide(start)
    waiting.current = start
    return true
  }

  function acknowledge(notice: ScopeNotice): void {
    rememberRead(notice)
    setLastReadKey(notice.key)
    if (notice !== held?.notice) return
    setHeld(null)
    held.proceed()
  }

  const promotion = scope ? promotionNotice(bookId, scope) : null
  let scopeAvailability: ScopeAvailability | null = null
  if (isReading) scopeAvailability = { state: 'loading' }
  else if (hasFailed)
    scopeAvailability = { state: 'error', message: bookScopeCopy.loadFailed, retry: refetch }

  return {
    scopeAvailability,
    promotionNotice: promotion?.key === lastReadKey ? null : promotion,
    /** Stands between the learner and a session that was started. */
    pendingNotice: held?.bookId === bookId ? held.notice : null,
    /**
     * Runs `proceed` once, when nothing stands in the way any more. True when that is not yet: while the scope is
     * being read, or until the learner has read `pendingNotice`.
     */
    beforeStart,
    acknowledge,
  }
}
