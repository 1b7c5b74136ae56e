import { normalizeError } from '@/ui/core/failures/normalize-error'
import { joinSceneReason, meaningfulReason } from '@/ui/core/failures/scene-reason'
import type { BlockedState } from '@/ui/kit/blocked-states/blocked-state'
import { blockedStateForError, isBlockedStateCode } from '@/ui/kit/blocked-states/blocked-states-by-code'

interface Read {
  readonly data: unknown
  readonly error: unknown
}

interface PlanReads {
  readonly books: Read
  readonly access: Read
  readonly plan: Read
}

/** What stands in place of the Days: a state that only the learner or support can end, or a read to try again. */
export type PlanFailure =
  | { readonly kind: 'blocked'; readonly state: BlockedState }
  | { readonly kind: 'failed'; readonly message: string }

function blockedState(error: unknown, bookName: string | undefined): BlockedState | null {
  if (!error) return null
  const failure = normalizeError(error)
  return isBlockedStateCode(failure.code) ? blockedStateForError(failure, { bookName }) : null
}

export function planFailureOf(
  { books, access, plan }: PlanReads,
  bookName: string | undefined,
): PlanFailure | null {
  const state = books.error
    ? null
    : (blockedState(access.error, bookName) ?? blockedState(plan.error, bookName))
  if (state) return { kind: 'blocked', state }
  const reads = [
    [books, '词书列表加载失败'],
    [access, '复习权限加载失败'],
    [plan, '学习计划加载失败'],
  ] as const
  for (const [{ data, error }, title] of reads) {
    // What could only not be renewed stays on screen.
    if (error && data === undefined) {
      return {
        kind: 'failed',
        message: joinSceneReason(title, meaningfulReason(normalizeError(error).userMessage)),
      }
    }
  }
  return null
}
