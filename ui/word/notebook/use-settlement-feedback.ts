import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { toast } from 'sonner'
import { restoreVocabularyEntry } from './entry-requests'
import { invalidateMembership } from './membership'
import {
  removalUndoTexts,
  vocabularyAddedTitle,
  vocabularyAddedToastMs,
  vocabularyRemovedTitle,
} from './notebook-texts'
import { rememberEntries } from './remembered-entries'
import { showUndoToast } from './undo-toast'

/** What an accepted judgment did to the notebook. */
export interface NotebookEffect {
  /** It replaced an earlier judgment of the same word. */
  readonly isCorrection: boolean
  readonly autoAdded: boolean
  /** The entry that the server removed. */
  readonly autoRemovedVocabularyId: string | null
  /** The word's spelling. */
  readonly wordLabel?: string | undefined
}

/** Only a correction speaks: that a first judgment adds a word is what the learner expects. */
function noticeSettlement(
  client: QueryClient,
  { isCorrection, autoAdded, autoRemovedVocabularyId, wordLabel }: NotebookEffect,
): void {
  if (!autoAdded && autoRemovedVocabularyId === null) return
  if (autoRemovedVocabularyId !== null) rememberEntries(client, [autoRemovedVocabularyId], false)
  void invalidateMembership(client)
  if (!isCorrection) return
  if (autoAdded) {
    toast(vocabularyAddedTitle, {
      description: `${wordLabel ?? '这个词'} ${vocabularyAddedTitle}`,
      duration: vocabularyAddedToastMs,
    })
  } else if (autoRemovedVocabularyId !== null) {
    showUndoToast({
      title: vocabularyRemovedTitle,
      description: wordLabel && `${wordLabel} ${vocabularyRemovedTitle}`,
      ...removalUndoTexts,
      async onUndo() {
        await restoreVocabularyEntry(autoRemovedVocabularyId)
        rememberEntries(client, [autoRemovedVocabularyId], true)
        void invalidateMembership(client)
      },
    })
  }
}

/** Tells the learner when a judgment changed the notebook, and keeps what is on screen true. */
export function useVocabularySettlementFeedback() {
  const client = useQueryClient()
  return useMemo(
    () => ({
      notice: (facts: NotebookEffect) => noticeSettlement(client, facts),
      invalidateMembership: () => invalidateMembership(client),
    }),
    [client],
  )
}
