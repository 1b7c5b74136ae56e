import { useSyncExternalStore } from 'react'

let concealedWordId: string | null = null
const subscribers = new Set<() => void>()

/** The word whose meaning the learner has still to recall; its note would give it away. */
export function setConcealedNoteWordId(wordId: string | null): void {
  if (wordId === concealedWordId) return
  concealedWordId = wordId
  for (const notify of [...subscribers]) notify()
}

export const getConcealedNoteWordId = () => concealedWordId

export function subscribeConcealedNoteWordId(listener: () => void): () => void {
  const ownListener = () => listener()
  subscribers.add(ownListener)
  return () => {
    subscribers.delete(ownListener)
  }
}

export const useConcealedNoteWordId = () =>
  useSyncExternalStore(subscribeConcealedNoteWordId, getConcealedNoteWordId)
