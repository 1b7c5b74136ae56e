import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import { parseStartIntent, parseWordOrderParam } from '@/ui/session/plans/start-intent'
import { parseRecordIntent, type RecordIntentSearch } from '@/ui/session/records/record-intent'

type AnySearch = Readonly<Record<string, unknown>>

/** How a Day is to be read. */
interface PlannedBrowseSearch {
  readonly review_queue_order?: ReviewQueueOrder | undefined
  readonly intent?: DayAttemptStrategy | undefined
}

/** How a Day is to be studied; reading it has a page of its own. */
interface PlannedDaySearch extends PlannedBrowseSearch {
  readonly pass_method?: Exclude<PassMethod, 'browse'> | undefined
}

function parsePassMethodParam(value: unknown): PlannedDaySearch['pass_method'] {
  return value === 'judgment' || value === 'spelling' ? value : undefined
}

export function validatePlannedBrowseSearch(search: AnySearch): PlannedBrowseSearch {
  return {
    review_queue_order: parseWordOrderParam(search.review_queue_order),
    intent: parseStartIntent(search.intent),
  }
}

export function validatePlannedDaySearch(search: AnySearch): PlannedDaySearch {
  return { ...validatePlannedBrowseSearch(search), pass_method: parsePassMethodParam(search.pass_method) }
}

interface FsrsPracticeSearch extends RecordIntentSearch {
  /** The words never judged are shown in place of the session. */
  readonly view?: 'judgment-list' | undefined
}

export function validateFsrsPracticeSearch(search: AnySearch): FsrsPracticeSearch {
  return {
    ...parseRecordIntent(search),
    view: search.view === 'judgment-list' ? 'judgment-list' : undefined,
  }
}
