import { SIDES, type Side } from '@/shared/contracts/learning/enumerations'
import { parseRecordIntent, type RecordIntentSearch } from './record-intent'

type AnySearch = Readonly<Record<string, unknown>>

/** What the address of a Day's preview says. */
interface PreviewSearch extends RecordIntentSearch {
  readonly filter?: 'unlearned' | undefined
}

export function parsePreviewSearch(search: AnySearch): PreviewSearch {
  return { filter: search.filter === 'unlearned' ? 'unlearned' : undefined, ...parseRecordIntent(search) }
}

/** What the address of a session says. */
interface DaySessionSearch extends RecordIntentSearch {
  readonly side?: Side | undefined
  /** The session begins anew, whatever could be gone on with. */
  readonly open?: 'restart' | undefined
}

export function parseDaySessionSearch(search: AnySearch): DaySessionSearch {
  return {
    side: SIDES.find((side) => side === search.side),
    open: search.open === 'restart' ? 'restart' : undefined,
    ...parseRecordIntent(search),
  }
}
