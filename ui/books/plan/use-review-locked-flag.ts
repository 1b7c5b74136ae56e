import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'

interface ReviewLockedFlag {
  readonly isSet: boolean
  readonly askedSide: Side | undefined
  readonly bookId: string | null
}

/** Whether the shown book is the one from whose review side the learner was sent here. For any other, the flag goes. */
export function useReviewLockedFlag({ isSet, askedSide, bookId }: ReviewLockedFlag): boolean {
  const [flaggedBook, setFlaggedBook] = useState<string | null>(null)
  const nextFlaggedBook = isSet ? (flaggedBook ?? bookId) : null
  if (nextFlaggedBook !== flaggedBook) setFlaggedBook(nextFlaggedBook)

  const isForOtherBook = isSet && bookId !== null && bookId !== nextFlaggedBook
  const navigate = useNavigate()
  const dropFlag = useEffectEvent(() => {
    void navigate({ to: '/book-plan', search: { mode: askedSide }, replace: true })
  })
  useEffect(() => {
    if (isForOtherBook) dropFlag()
  }, [isForOtherBook])
  return isSet && bookId === nextFlaggedBook
}
