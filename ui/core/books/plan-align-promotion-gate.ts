import { useCallback, useState } from 'react'
import type { PlanAlignPrompt } from '@/shared/contracts/calendar/plan'
import { activeAccountId } from '@/ui/core/storage/account-scope'

interface ClosedPrompt {
  readonly accountId: string | null
  readonly bookId: string
}

/** One question at a time: the news that reviewing has opened waits until the plan's alignment was dealt with. */
export function usePlanAlignPromotionGate<Notice>(
  planAlignPrompt: PlanAlignPrompt | null | undefined,
  promotionNotice: Notice | null,
) {
  const [closed, setClosed] = useState<ClosedPrompt | null>(null)
  const bookId = planAlignPrompt?.book_id
  const onPlanAlignClosed = useCallback(() => {
    if (bookId !== undefined) setClosed({ accountId: activeAccountId(), bookId })
  }, [bookId])
  const isAnswered =
    bookId === undefined || (closed?.bookId === bookId && closed.accountId === activeAccountId())
  return { promotionNotice: isAnswered ? promotionNotice : null, onPlanAlignClosed }
}
