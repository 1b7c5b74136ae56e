import { useCallback, useEffect, useRef } from 'react'
import type { ShelfControlState } from '@/ui/session/canvas/shelf-states'
import type { JudgmentCenter } from './session-center'
import { useLatest } from './use-latest'

/** A press to go on that came before the server had the judgment. */
export interface EarlyPress {
  readonly wordId: string
  readonly submissionId: string
}

export interface AwaitedWord {
  readonly wordId: string
  readonly submission: JudgmentCenter['submission']
  readonly next: ShelfControlState
  readonly isLastWord: boolean
}

export function canPressEarly({ submission, next, isLastWord }: AwaitedWord): boolean {
  return submission?.outcome === 'pending' && next === 'disabled' && !isLastWord
}

/** An early press counts only for the word and the judgment that it was meant for. */
export function whatBecomesOf(press: EarlyPress, word: AwaitedWord): 'waits' | 'lapses' | 'goes-on' {
  const { submission, next } = word
  if (press.wordId !== word.wordId || press.submissionId !== submission?.id) return 'lapses'
  if (next === 'absent' || submission.outcome === 'rejected') return 'lapses'
  return submission.outcome === 'accepted' && next === 'ready' ? 'goes-on' : 'waits'
}

/** Returns a function that remembers an early press, which goes on by itself once the judgment is accepted. */
export function useBufferedNext(word: AwaitedWord, goOn: () => void): () => void {
  const early = useRef<EarlyPress | null>(null)
  const latest = useLatest(word)
  useEffect(() => {
    const fate = early.current && whatBecomesOf(early.current, latest())
    if (!fate || fate === 'waits') return
    early.current = null
    if (fate === 'goes-on') goOn()
  })
  return useCallback(() => {
    const { wordId, submission } = latest()
    if (submission && canPressEarly(latest())) early.current = { wordId, submissionId: submission.id }
  }, [latest])
}
