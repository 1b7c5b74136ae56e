import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { practiceRoute } from '@/ui/session/records/practice-route'
import type { BookPlanSearch } from './book-plan-search'

interface OldPracticeLink {
  readonly search: Pick<BookPlanSearch, 'practice' | 'book_id' | 'record_intent'>
  readonly activeBookId: string | null
  /** Null until it is known. */
  readonly side: Side | null
}

/** Leads a link from the time when practices were opened on this page on to the practice itself. */
export function useOldPracticeLink({ search, activeBookId, side }: OldPracticeLink): void {
  const navigate = useNavigate()
  const { practice, book_id, record_intent } = search
  const bookId = book_id ?? activeBookId
  const follow = useEffectEvent(() => {
    if (!practice || !bookId || !side) return
    const target = practiceRoute(practice, bookId, { side, ...(record_intent && { record_intent }) })
    void navigate({ ...target, replace: true })
  })
  const canFollow = Boolean(practice && bookId && side)
  useEffect(() => {
    if (canFollow) follow()
  }, [canFollow])
}
