/*
 * Maps the entry of a Day to one state of the start button: loading, error, empty or ready. The
 * checks run in order and the first match wins, so a running fetch hides what the old entry said,
 * and a block comes before the counts.
 */
import type { DayEntry } from '@/shared/contracts/learning/days'
import { emptyStateForSkips, type SessionAvailability } from '@/ui/session/plans/availability'
import type { SkipFlags } from '@/ui/session/plans/session-plans'

interface DayPreviewAvailabilityInput {
  readonly isFetching: boolean
  readonly entry: Pick<DayEntry, 'status' | 'blocked_reason' | 'can_start' | 'scope'>
  readonly isReview: boolean
  readonly skipFlags: Omit<SkipFlags, 'skipMarked'>
  readonly onRetry: () => void
}

function blockedMessage(reason: string | null): string {
  return reason === '复习未解锁' ? '这一天的复习还没有解锁。学完前面的 Day 就会解锁。' : '这一天暂时不能开始'
}

/** What starting the Day now would pass, or why it can't be started. */
export function dayPreviewAvailability({
  isFetching,
  entry: { status, blocked_reason, can_start, scope },
  isReview,
  skipFlags,
  onRetry,
}: DayPreviewAvailabilityInput): SessionAvailability {
  if (isFetching) return { state: 'loading' }
  const noWords = {
    state: 'empty',
    reason: isReview ? '复习 Day 没有安排词' : '这天没有安排词',
    adjustTarget: null,
  } as const
  if (status === 'blocked') {
    // A Day blocked for want of words is empty, not failed, so it offers no retry. The reason is
    // compared as literal text and has to match exactly.
    return blocked_reason === '这天没有安排词'
      ? noWords
      : { state: 'error', message: blockedMessage(blocked_reason), retry: onRetry }
  }
  const skipped = scope?.skipped ?? 0
  if (can_start) return { state: 'ready', willPass: scope?.will_pass ?? 0, skipped }
  // Nothing skipped and still no start means that no words were planned. Otherwise the flags name
  // the setting to adjust, and when they yield none, several settings together are given as the
  // reason.
  if (skipped === 0) return noWords
  return (
    emptyStateForSkips(skipFlags) ?? { state: 'empty', reason: '被多项设置合并筛空', adjustTarget: 'all' }
  )
}
