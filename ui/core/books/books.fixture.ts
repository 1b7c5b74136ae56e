import type { Book } from '@/shared/contracts/books/book'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { UserProgress } from '@/shared/contracts/books/progress'
import type { BookScope } from '@/shared/contracts/learning/book-scope'

/** For tests: a book whose id is also its name. */
export const sampleBook = (id: string, fields: Partial<Book> = {}): Book => ({
  id,
  name: id,
  target_exam: null,
  total_words: 100,
  lifecycle_status: 'released',
  is_active: false,
  ...fields,
})

/** For tests: a learner on Day 3 of the study side, who has done 8 of its 20 words. */
export const sampleProgress = (bookId: string, fields: Partial<UserProgress> = {}): UserProgress => ({
  current_period: 'study',
  today_task: { day_number: 3, day_type: 'study', total: 20, completed: 8 },
  today_focus: { focus_time_seconds: 0 },
  fsrs_due_today: 0,
  fsrs_reviewed_today: 0,
  consecutive_days_all_books: 0,
  book_progress: {
    book_id: bookId,
    total_words_learned: 48,
    study_mode_completed_days: 2,
    unfinished_study_days: [],
  },
  latest_judgment_stats: { unjudged: 0 },
  plan_align_prompt: null,
  ...fields,
})

/** For tests: a Day of the study side that was not begun. */
export const samplePlanDay = (dayNumber: number, fields: Partial<PlanDay> = {}): PlanDay => ({
  day_progress_id: null,
  day_number: dayNumber,
  day_type: 'study',
  mode: 'study',
  total_words: 20,
  status: 'not_started',
  completion_percentage: 0,
  completed_words: 0,
  exempt_words: 0,
  is_current_day: false,
  ...fields,
})

/** For tests: no other book covers words of this one. */
export const sampleScope = (fields: Partial<BookScope> = {}): BookScope => ({
  candidates: [],
  exempt_total: 0,
  latest_change_at: null,
  new_session_notice: null,
  promotion_notice: null,
  ...fields,
})
