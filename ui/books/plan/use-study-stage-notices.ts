import { useEffect } from 'react'
import { toast } from 'sonner'
import type { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { activeAccountId } from '@/ui/core/storage/account-scope'

function noticeOf({ study_stage_status, current_study_day }: ReviewAccess): string | null {
  if (study_stage_status === 'completed_out_of_range') return '学习阶段已完成'
  return current_study_day === null ? null : `DAY ${current_study_day} 尚未完成`
}

/** Outlives the page, to which a learner comes back all the time. */
const told = new Set<string>()

/** Says once for each Day of a learner's book that it lies behind the plan, and once that the study side is done. */
export function useStudyStageNotices(bookId: string | null, access: ReviewAccess | undefined): void {
  useEffect(() => {
    if (!access) return
    const { study_stage_status: status } = access
    if (status !== 'overdue_backfill' && status !== 'completed_out_of_range') return
    const notice = noticeOf(access)
    const occasion = `${activeAccountId()}:${bookId}:${notice}`
    if (notice === null || told.has(occasion)) return
    told.add(occasion)
    toast(notice)
  }, [bookId, access])
}
