import { useState } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import {
  confirmationForm,
  type JudgmentConfirmationNote,
  type PendingJudgment,
  type ReadyNote,
  type UnreadyNote,
} from './confirmation-note'

export interface Confirmation {
  /** Stays until the next question, for what fades out. */
  readonly pending: PendingJudgment | null
  readonly open: boolean
  /** For the dialog to show. */
  readonly note: ReadyNote | null
  /** Nothing can be judged before this note is there. */
  readonly hold: UnreadyNote | null
  readonly submit: () => void
  readonly close: () => void
}

/** Asks before words of a list are judged, where that is called for. */
export function useJudgmentConfirmation(
  pageNote: JudgmentConfirmationNote | undefined,
  commit: (wordIds: readonly string[], judgment: Judgment) => void,
): {
  readonly request: (judgment: Judgment, wordIds: readonly string[]) => void
  readonly confirmation: Confirmation
} {
  const [pending, setPending] = useState<PendingJudgment | null>(null)
  const [open, setOpen] = useState(false)
  const readyNote = pageNote?.status === 'ready' ? pageNote : null
  const note = pending?.form === 'dialog' ? readyNote : null

  function close(): void {
    if (!open) return
    setOpen(false)
    note?.onSeen()
  }

  return {
    request(judgment, wordIds) {
      if (wordIds.length === 0) return
      const form = confirmationForm(pageNote, wordIds.length)
      if (form === 'hold') return
      if (form === 'commit') {
        commit(wordIds, judgment)
        return
      }
      setPending({ judgment, wordIds, form })
      setOpen(true)
    },
    confirmation: {
      pending,
      open,
      note,
      hold: pageNote && pageNote.status !== 'ready' ? pageNote : null,
      submit() {
        // What fades out can still be pressed.
        if (!open || !pending) return
        close()
        commit(pending.wordIds, pending.judgment)
      },
      close,
    },
  }
}
