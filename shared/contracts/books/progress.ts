import { PlanAlignPrompt } from '@/shared/contracts/calendar/plan'
import { answerObject, figure, z } from '@/shared/contracts/content/schema'

/** `maintenance`: the plan is done, and smart review has taken over. */
export const STUDY_PERIODS = ['study', 'review', 'maintenance'] as const
export type StudyPeriod = (typeof STUDY_PERIODS)[number]

/** Where the active book stands, and what today asks of the learner. */
export const UserProgress = answerObject({
  current_period: z.enum(STUDY_PERIODS),
  today_task: answerObject({
    day_number: z.number().nullish(),
    day_type: z.string(),
    total: z.number(),
    completed: z.number(),
  }).nullable(),
  today_focus: answerObject({ focus_time_seconds: z.number() }),
  fsrs_due_today: figure,
  fsrs_reviewed_today: figure,
  consecutive_days_all_books: z.number(),
  book_progress: answerObject({
    book_id: z.string(),
    total_words_learned: z.number(),
    study_mode_completed_days: z.number(),
    unfinished_study_days: z.array(z.number()),
  }),
  latest_judgment_stats: answerObject({ unjudged: z.number() }),
  plan_align_prompt: PlanAlignPrompt.nullable(),
})
export type UserProgress = z.infer<typeof UserProgress>

/** How the words of the active book were judged last, on each side. */
export const LatestJudgmentProgress = answerObject({
  /** False while the book has nothing to show yet. */
  available: z.boolean(),
  recognized: z.number().optional(),
  fuzzy: z.number().optional(),
  unknown: z.number().optional(),
  unjudged: z.number().optional(),
  studied: z.number().optional(),
  total: z.number().optional(),
  /** These two exist once the review side has been open. */
  planned_review_words: answerObject({
    finished: z.number(),
    in_progress: z.number(),
    not_started: z.number(),
  }).optional(),
  review: answerObject({
    recognized: z.number(),
    fuzzy: z.number(),
    unknown: z.number(),
    reviewed: z.number(),
  }).optional(),
})
export type LatestJudgmentProgress = z.infer<typeof LatestJudgmentProgress>
