import { CalendarDate } from '@/shared/contracts/calendar/calendar-date'
import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { answerObject, figure, z } from '@/shared/contracts/content/schema'

/** The quarters into which study time is put, from the earliest on. */
export const TIME_BUCKETS = ['morning', 'forenoon', 'afternoon', 'evening'] as const
export type TimeBucket = (typeof TIME_BUCKETS)[number]

const TrendDay = answerObject({ date: CalendarDate, focus_time_seconds: z.number() })
export type TrendDay = z.infer<typeof TrendDay>

const HeatmapDay = answerObject({ date: CalendarDate, words: z.number(), leave: z.boolean().optional() })
export type HeatmapDay = z.infer<typeof HeatmapDay>

/** The learner's whole record, over all books. */
export const DataCenterSnapshot = answerObject({
  overview: answerObject({
    best_day_words: figure,
    current_streak_days: figure,
    longest_streak_days: figure,
    longest_session_seconds: figure,
  }),
  study_time: answerObject({
    total_words_learned: figure,
    /** Those among them that were never judged. */
    unscheduled_words: figure,
    active_days: figure,
    total_focus_seconds: figure,
    /** The latest first, only days with study. */
    recent_study_days: z.array(answerObject({ date: CalendarDate, focus_seconds: z.number() })),
  }),
  heatmap: answerObject({ days: z.array(HeatmapDay).default([]) }),
  trends: answerObject({
    week_comparison: answerObject({
      change_percent: z.number().nullable(),
      current_focus_seconds: z.number(),
      previous_focus_seconds: z.number(),
    }).optional(),
    /** The oldest first. */
    daily: answerObject({ '7': z.array(TrendDay).optional(), '30': z.array(TrendDay).optional() }),
  }),
  efficiency: answerObject({
    root_leverage: z.array(
      answerObject({
        root_id: z.string(),
        root_type: z.enum(MORPHEME_KINDS),
        spelling: z.string(),
        remembered_word_count: z.number(),
      }),
    ),
    stubborn_words: z.array(
      answerObject({ content_id: z.string(), spelling: z.string(), unknown_count: z.number() }),
    ),
    time_buckets: answerObject({
      /** Here `sample_count` is seconds of study. */
      distribution: z.array(answerObject({ bucket: z.string(), sample_count: z.number() })),
      /** Here it is a number of judgments. */
      best_recall_time_bucket: answerObject({
        available: z.boolean(),
        bucket: z.string().nullable(),
        /** From 0 to 1. */
        recall_rate: z.number().nullable(),
        sample_count: z.number(),
      }),
    }),
  }),
})
export type DataCenterSnapshot = z.infer<typeof DataCenterSnapshot>
