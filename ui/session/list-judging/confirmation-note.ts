import type { Judgment } from '@/shared/contracts/learning/enumerations'

/** What a page wants read before the first judgment in its list. */
export type JudgmentConfirmationNote =
  | {
      readonly status: 'ready'
      readonly items: readonly string[]
      readonly seen: boolean
      readonly onSeen: () => void
    }
  | { readonly status: 'pending' }
  | { readonly status: 'failed'; readonly retry: () => void; readonly retrying: boolean }

export type ReadyNote = Extract<JudgmentConfirmationNote, { readonly status: 'ready' }>
export type UnreadyNote = Exclude<JudgmentConfirmationNote, ReadyNote>

type ConfirmationForm = 'dialog' | 'popover'

/** How the learner is asked before words are judged: not at all for a single one, unless there is a note to read first. */
export function confirmationForm(
  note: JudgmentConfirmationNote | undefined,
  wordCount: number,
): ConfirmationForm | 'hold' | 'commit' {
  if (note && note.status !== 'ready') return 'hold'
  if (note && !note.seen) return 'dialog'
  return wordCount > 1 ? 'popover' : 'commit'
}

export interface PendingJudgment {
  readonly judgment: Judgment
  readonly wordIds: readonly string[]
  readonly form: ConfirmationForm
}
