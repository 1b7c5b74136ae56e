import { useMutation, useQueryClient } from '@tanstack/react-query'
import { useNavigate, useRouter } from '@tanstack/react-router'
import { useEffect, useRef } from 'react'
import { takeBackBookNeeded } from '@/ui/books/day-actions/choose-book'
import { getCachedActiveBook } from '@/ui/core/books/books-query'
import { useSelectActiveBook } from '@/ui/core/books/select-active-book'
import { trackClientEvent } from '@/ui/core/events/client-events'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { SelectionFailure } from './BookDetailPanel'
import { postSwitchRoute } from './post-switch-route'

/** The learner sees the stage close on the page they came from before the page makes way. */
const LEAVE_AFTER_MS = 500

/** Makes the book that was lifted out the active one. `onDone` closes the stage. */
export function useSwitchBook(liftedId: string | null, onDone: () => void) {
  const shownId = useRef<string | null>(null)
  useEffect(() => {
    shownId.current = liftedId
    return () => {
      shownId.current = null
    }
  }, [liftedId])
  const client = useQueryClient()
  const router = useRouter()
  const navigate = useNavigate()
  const select = useSelectActiveBook()
  const { mutate, isPending, error, reset } = useMutation({
    meta: { errorHandledLocally: true },
    async mutationFn(bookId: string) {
      const previousId = getCachedActiveBook(client)?.id
      await select(bookId)
      if (previousId === undefined) trackClientEvent('book_selected', { book_id: bookId })
      else trackClientEvent('book_switched', { from_book_id: previousId, to_book_id: bookId })
    },
    onError(error, bookId) {
      // The learner has put the book back, or left the stage: nothing there can tell them any more.
      const failure = shownId.current === bookId ? null : shownFailure(error)
      if (failure) showErrorToast(failure.userMessage, { description: failure.suggestion })
    },
    onSuccess() {
      takeBackBookNeeded()
      onDone()
      const { pathname } = router.latestLocation
      const to = postSwitchRoute(pathname)
      if (to === null) return
      setTimeout(() => {
        // A learner who has gone on by now is with the new book already.
        if (router.latestLocation.pathname === pathname) void navigate({ to })
      }, LEAVE_AFTER_MS)
    },
  })
  return { switchBook: mutate, isSwitching: isPending, failure: shownFailure(error), forgetFailure: reset }
}

function shownFailure(error: unknown): SelectionFailure | null {
  if (!error) return null
  const failure = normalizeError(error, { action: 'selectBook' })
  return failure.displayStrategy === 'silent' ? null : failure
}
