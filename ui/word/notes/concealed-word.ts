import { useSyncExternalStore } from 'react'
import { createAnnouncer } from '@/ui/core/listeners/announcer'

let concealedWordId: string | null = null
const changes = createAnnouncer<void>()

/** The word whose meaning the learner has still to recall; its note would give it away. */
export function setConcealedNoteWordId(wordId: string | null): void {
  if (wordId === concealedWordId) return
  concealedWordId = wordId
  changes.announce()
}

export const getConcealedNoteWordId = () => concealedWordId

export const subscribeConcealedNoteWordId = changes.subscribe

export const useConcealedNoteWordId = () =>
  useSyncExternalStore(subscribeConcealedNoteWordId, getConcealedNoteWordId)
