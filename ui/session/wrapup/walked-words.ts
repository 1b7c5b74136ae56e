import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import type { WalkProgress } from './session-wrapup'

/** So many words are passed, the last of them this one. */
export interface WalkedWord {
  readonly position: number
  readonly wordId: string
}

/**
 * Where the record has the word. A record that opens late leaves out what was judged before, and counts only the rest:
 * by the session's own positions, words would be passed over when it is resumed. Null when it is without the word.
 */
export function placeInRecord({ word_ids }: SessionRecord, { wordId }: WalkedWord): WalkedWord | null {
  const index = word_ids.indexOf(wordId)
  return index === -1 ? null : { position: index + 1, wordId }
}

export type WalkedWords = ReturnType<typeof createWalkedWords>

/** How far the learner has come in one session, as the screen says it. */
export function createWalkedWords() {
  const progressed = createAnnouncer<WalkProgress>()
  let progress: WalkProgress | null = null
  let last: WalkedWord | null = null
  /** Counts only if the record that is about to open is this one. */
  let reserved: { readonly recordId: string; readonly word: WalkedWord } | null = null

  function show(next: WalkProgress): void {
    progress = next
    progressed.announce(next)
  }

  /** False when the learner had been further already. */
  function keep(word: WalkedWord): boolean {
    if (last && word.position <= last.position) return false
    last = word
    return true
  }

  return {
    keep,
    get last(): WalkedWord | null {
      return last
    },
    /** Moves the shown progress forward, never back. */
    show(position: number): void {
      if (position > (progress?.passed ?? 0)) show({ passed: position, total: progress?.total ?? null })
    },
    reserve(recordId: string, word: WalkedWord): void {
      if (reserved?.recordId === recordId && word.position <= reserved.word.position) return
      reserved = { recordId, word }
    },
    /**
     * The server has its own word on how far the learner is; what was walked since then comes on top. A session that
     * was walked before its record opened goes on counting its own words: the record lacks those judged by then.
     */
    meetRecord({ id, position, queue_total }: SessionRecord): void {
      const countsItself = last !== null && progress?.total == null
      if (reserved?.recordId === id) keep(reserved.word)
      reserved = null
      const passed = Math.max(position, last?.position ?? 0)
      show({ passed, total: countsItself ? null : queue_total })
    },
    onProgress(listener: (progress: WalkProgress) => void): () => void {
      const stop = progressed.subscribe(listener)
      if (progress) listener(progress)
      return stop
    },
  }
}
