import { useEffect, useRef } from 'react'
import { toast } from 'sonner'
import type { ReviewAccess } from '@/shared/contracts/books/book-plan'

function noticeOf({ study_stage_status, current_study_day }: ReviewAccess): string | null {
  if (study_stage_status === 'completed_out_of_range') return '学习阶段已完成'
  return current_study_day === null ? null : `DAY ${current_study_day} 尚未完成`
}

/** Says once for a book that its study side lies behind the plan, or is done. */
export function useStudyStageNotices(bookId: string | null, access: ReviewAccess | undefined): void {
  const told = useRef(new Set<string>())
  useEffect(() => {
    if (!access) return
    const { study_stage_status: status } = access
    if (status !== 'overdue_backfill' && status !== 'completed_out_of_range') return
    const occasion = `${bookId}:${status}`
    if (told.current.has(occasion)) return
    told.current.add(occasion)
    const notice = noticeOf(access)
    if (notice !== null) toast(notice)
  }, [bookId, access])
}
