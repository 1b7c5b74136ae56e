/*
 * Hands the error to renderBlockedStateFallback, along with a plain failure message whose action
 * loads the details again.
 */
import { useState } from 'react'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'

interface WordDetailFailureProps {
  readonly error: unknown
  readonly retry: () => unknown
}

export function WordDetailFailure({ error, retry }: WordDetailFailureProps) {
  const [isRetrying, setIsRetrying] = useState(false)
  async function tryAgain() {
    setIsRetrying(true)
    // allSettled doesn't reject when the retry's promise does, so the pending state ends after
    // another failure too.
    await Promise.allSettled([retry()])
    setIsRetrying(false)
  }
  return renderBlockedStateFallback(
    error,
    <InlineFeedback
      message="单词详情加载失败"
      onAction={tryAgain}
      actionPending={isRetrying}
      className="justify-center"
    />,
  )
}
