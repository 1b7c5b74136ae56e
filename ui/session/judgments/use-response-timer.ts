import type { ResponseTimeStatus } from '@/shared/contracts/learning/enumerations'

export interface JudgmentMeta {
  readonly response_time_ms?: number
  readonly response_time_status: ResponseTimeStatus
}

interface WordResponseTimerOptions {
  readonly currentWordId: string | null | undefined
  /** Changes with every word judged; a word that was not judged is timed anew. */
  readonly judged: unknown
  readonly isCurrentWordJudged?: boolean | undefined
}

export function useWordResponseTimer(_options: WordResponseTimerOptions): {
  readonly getJudgmentMeta: () => JudgmentMeta
  readonly markRevisionJudgment: () => void
} {
  throw new Error('NOT BUILT')
}
