import type {
  DayAttemptStrategy,
  DayPreview,
  DaySession,
  DayWord,
  ReviewQueueOrder,
} from '@/shared/contracts/learning/days'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { SessionWord } from '@/shared/contracts/learning/judgments'
import { browseKindOf } from '@/ui/session/plans/day-pass-methods'

/** How the learner wants to go through the Day. */
export interface StartWishes {
  readonly intent?: DayAttemptStrategy | undefined
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly passMethod?: PassMethod | undefined
  readonly exclusions: ExclusionFields
}

/** Start an attempt, read the finished Day again without one, or neither. */
type DayStartPlan = 'start' | 'revisit' | 'refused'

export function dayStartPlan(preview: DayPreview, passMethod: PassMethod | undefined): DayStartPlan {
  if (passMethod !== 'browse') return 'start'
  const kind = browseKindOf(preview)
  if (kind === null) return 'refused'
  return kind === 'revisit' ? 'revisit' : 'start'
}

/** The same conditions start a Day once, however often its preview is read. */
export function startConditions(dayId: string, wishes: StartWishes): string {
  const { intent, reviewQueueOrder, passMethod, exclusions } = wishes
  return [dayId, reviewQueueOrder, ...Object.values(exclusions), passMethod, intent].join('|')
}

/** The open attempt was begun with another way of passing words, which this screen doesn't offer. */
export function isPassedDifferently(preview: DayPreview, passMethod: PassMethod = 'judgment'): boolean {
  const { status, attempt } = preview.session_entry
  return status === 'continue' && attempt !== null && attempt.pass_method !== passMethod
}

const asSessionWord = ({ id, round, spelling, pronunciation, definition_cn }: DayWord): SessionWord => ({
  id,
  ...(round && { review_round: round }),
  spelling,
  pronunciation,
  definition_cn,
  from_root_seen: false,
  audio_url: null,
  vocabulary_id: null,
})

/** A finished Day to be read again, from where that was left; the server keeps no attempt at it. */
export function revisitSession(preview: DayPreview): DaySession {
  return {
    progress_id: preview.day_id,
    current_word: null,
    current_index: preview.rebrowse_position?.position ?? 0,
    total_words: preview.words.length,
    completed_words: preview.completed_words,
    session_words: preview.words.map(asSessionWord),
    judgment_stats: { recognized: 0, fuzzy: 0, not_recognized: 0 },
    judgment_history: [],
    current_round: preview.current_round,
    round_progress: preview.round_progress,
    review_day_label: null,
    all_words_excluded: false,
    session_entry: preview.session_entry,
    time_spent_seconds: 0,
    today_total_seconds: 0,
  }
}
