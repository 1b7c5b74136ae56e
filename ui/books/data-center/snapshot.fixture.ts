import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'

/** For tests: the record of a learner who has not studied yet, but for what is given. */
export function sampleSnapshot(given: Partial<DataCenterSnapshot> = {}): DataCenterSnapshot {
  return {
    overview: {
      best_day_words: 0,
      current_streak_days: 0,
      longest_streak_days: 0,
      longest_session_seconds: 0,
    },
    study_time: {
      total_words_learned: 0,
      unscheduled_words: 0,
      active_days: 0,
      total_focus_seconds: 0,
      recent_study_days: [],
    },
    heatmap: { days: [] },
    trends: { daily: {} },
    efficiency: {
      root_leverage: [],
      stubborn_words: [],
      time_buckets: {
        distribution: [],
        best_recall_time_bucket: { available: false, bucket: null, recall_rate: null, sample_count: 0 },
      },
    },
    ...given,
  }
}
