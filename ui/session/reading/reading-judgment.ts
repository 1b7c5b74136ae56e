import type { JudgmentMeta } from '@/ui/session/judgments/response-timer'
import type { BrowseWord } from './browse-word'

/** A word that was read and not judged is written down as a vague one. */
export function readingJudgment(
  { id, spelling }: BrowseWord,
  index: number,
  { response_time_ms, response_time_status }: JudgmentMeta,
) {
  return {
    wordId: id,
    wordLabel: spelling,
    judgment: 'fuzzy',
    judgmentSource: 'browse',
    judgmentOrder: index,
    responseTimeMs: response_time_ms,
    responseTimeStatus: response_time_status,
  } as const
}
