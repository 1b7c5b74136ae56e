import type { Side } from '@/shared/contracts/learning/enumerations'
import type { CandidatePage, RageConfig } from '@/shared/contracts/learning/practice'
import type { LoadSkippedPage } from '@/ui/session/facts/skipped-list'
import type { FreshConfirmationStatus } from './use-fresh-queue-confirmation'

interface PracticeCandidatesOptions {
  readonly bookId: string
  readonly mode: 'rage' | 'speed' | 'fsrs'
  readonly side: Side
  readonly enabled: boolean
}

export interface PracticeCandidates {
  readonly candidates: CandidatePage | undefined
  readonly hideDone: boolean
  readonly hideDoneLoading: boolean
  readonly rageConfig: RageConfig | undefined
  readonly rageConfigLoading: boolean
  readonly candidatesConfirmation: FreshConfirmationStatus
  readonly candidatesConfirmationError: Error | null
  /** True when the words were read anew. */
  readonly confirmFreshCandidates: () => Promise<boolean>
  readonly loadSkippedPage: LoadSkippedPage
}

/** The words of a rage or speed session, read to the last page. Not applicable to smart review. */
export function usePracticeCandidates(_options: PracticeCandidatesOptions): PracticeCandidates {
  throw new Error('NOT BUILT')
}
