import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { Side } from '@/shared/contracts/learning/enumerations'

export interface NotebookTarget {
  readonly targetType: MarkupTargetType
  readonly contentId: string
}

/** Where the learner met what goes into the notebook. */
export interface NotebookSource {
  readonly contentSource?: MarkupSource | null | undefined
  readonly sourceBookId?: string | null | undefined
  readonly sourceDayNumber?: number | null | undefined
  readonly sourceSide?: Side | null | undefined
}

interface Wording {
  /** What messages call it: the word's spelling. */
  readonly label?: string | undefined
  readonly successTitle?: string | undefined
  readonly successDescription?: string | undefined
  readonly errorTitle?: string | undefined
  readonly errorDescription?: string | undefined
}

export interface AddRequest extends NotebookTarget, NotebookSource, Wording {}

export interface RemoveRequest extends NotebookTarget, NotebookSource, Wording {
  readonly vocabularyId: string
  /** Receives the entry that took the place of the removed one. */
  readonly onUndoSuccess?: (entry: StoredEntry) => void
}

export interface StoredEntry {
  readonly id: string
}
