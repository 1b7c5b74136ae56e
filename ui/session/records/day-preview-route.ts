import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecordIntent } from './record-intent'
import type { RouteTarget } from './route-target'

interface PreviewedDay {
  readonly bookId: string
  readonly mode: Side
  readonly dayNumber: number
  /** Only the words that were not learned yet. */
  readonly unlearnedOnly?: boolean
  readonly recordIntent?: RecordIntent | undefined
}

/** The preview of a Day, where every way into it begins. */
export function dayPreviewRoute({
  bookId,
  mode,
  dayNumber,
  unlearnedOnly = false,
  recordIntent,
}: PreviewedDay): RouteTarget {
  const search = {
    ...(unlearnedOnly && ({ filter: 'unlearned' } as const)),
    ...(recordIntent && { record_intent: recordIntent }),
  }
  return {
    to: '/learn/preview/$bookId/$mode/$dayNumber',
    params: { bookId, mode, dayNumber: String(dayNumber) },
    ...(Object.keys(search).length > 0 && { search }),
  }
}
