import type { PracticeWord, QueueWord } from '@/shared/contracts/learning/practice'
import type { OpeningSkipped } from './skipped-list'

/** A word of rage or speed practice, or of smart review, which also says whether it is new. */
export type SessionPoolWord = PracticeWord & Partial<Pick<QueueWord, 'entry_kind'>>

/** Where a practice session's words come from; decided once for each session. */
export type SessionWordSource =
  | {
      readonly kind: 'roster'
      readonly recordId: string
      readonly words: readonly SessionPoolWord[]
      readonly position: number
      readonly total: number
      readonly openingSkipped: OpeningSkipped
    }
  | {
      readonly kind: 'unavailable'
      readonly recordId: string
      readonly error: Error
      readonly retry: () => void
    }
  | { readonly kind: 'deciding' }
  | { readonly kind: 'fresh' }
