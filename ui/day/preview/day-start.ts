import type { DayAttemptStrategy, DayPreview, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import { coerceDayPassMethod } from '@/ui/session/plans/day-pass-methods'

/** How a Day is to be passed, as the address of its session says it. */
export interface DayStart {
  readonly passMethod: PassMethod
  readonly reviewOrder: ReviewQueueOrder | undefined
  readonly intent: DayAttemptStrategy | undefined
}

interface StartSettings {
  readonly passMethod: PassMethod
  readonly wordOrder: PracticeWordOrder | null
}

/** A review Day knows no order by frequency: one that was chosen elsewhere counts as the order of the Day. */
const reviewOrderOf = (wordOrder: PracticeWordOrder | null): ReviewQueueOrder =>
  wordOrder === 'random' ? 'random' : 'canonical'

/** What is gone on with stays as it was begun; a fresh start takes the settings. */
export function dayStart(day: DayPreview, settings: StartSettings, restart: boolean): DayStart {
  const { status, attempt } = day.session_entry
  const continued = !restart && status === 'continue' ? attempt : null
  const order = continued ? continued.review_queue_order : reviewOrderOf(settings.wordOrder)
  return {
    passMethod: continued ? continued.pass_method : coerceDayPassMethod(settings.passMethod, day),
    reviewOrder: day.mode === 'review' ? order : undefined,
    intent: restart ? 'restart_with_new_settings' : undefined,
  }
}
