import { useNavigate, useSearch } from '@tanstack/react-router'
import { useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { RecordIntent } from '@/ui/session/records/record-intent'

interface PickedWords {
  readonly words: readonly RecapWord[]
  /** The record that the words come from. */
  readonly recordIntent?: RecordIntent | undefined
}

const nothingPicked: PickedWords = { words: [] }

export type RecapBatch = ReturnType<typeof useRecapBatch>

/** The words of a recap that are being judged: those that were picked, or those of the record in the address. */
export function useRecapBatch() {
  const [lastPicked, setPicked] = useState(nothingPicked)
  const [selectionResetSignal, setSelectionResetSignal] = useState(0)
  const { record_intent: recordIntent } = useSearch({ strict: false })
  const navigate = useNavigate()
  // The way back from a record leads to the list.
  const isLeft = lastPicked.recordIntent !== undefined && lastPicked.recordIntent.id !== recordIntent?.id
  const picked = isLeft ? nothingPicked : lastPicked

  /** Its words must not open over others, and the learner may choose the same record once more. */
  function forgetRecord(): void {
    if (!recordIntent) return
    void navigate({
      to: '.',
      search: (search) => ({ ...search, record_intent: undefined }),
      state: true,
      replace: true,
    })
  }

  return {
    picked,
    recordIntent,
    isJudging: picked.words.length > 0,
    selectionResetSignal,
    judge(words: readonly RecapWord[]): void {
      forgetRecord()
      setPicked({ words })
    },
    /** Goes on with the words of the record for which the recap was opened. */
    restore: (words: readonly RecapWord[]) => setPicked({ words, recordIntent }),
    close(): void {
      forgetRecord()
      setPicked(nothingPicked)
      setSelectionResetSignal((signal) => signal + 1)
    },
  }
}
