/*
 * Turns the detail query of one word into a body that its children draw: loading, error with a
 * retry, or ready.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { type PreviewWord, type PreviewWordBody, readyBody } from './preview-word'

interface WordBodyProps {
  readonly word: PreviewWord
  readonly bookId: string
  readonly onPhonetic?: ((phonetic: string) => void) | undefined
  readonly children: (body: PreviewWordBody) => ReactNode
}

/** Reads what the page doesn't know of a word, for as long as the word is drawn. */
export function WordBody({ word, bookId, onPhonetic, children }: WordBodyProps) {
  const { word: detail, error, refetch } = useWordCardDetail(word.id, bookId, { level: 'basic' })
  const phonetic = detail?.pronunciation
  // Calls the latest `onPhonetic` without making the effect depend on it, so a new callback alone
  // reports nothing twice.
  const report = useEffectEvent(() => phonetic && onPhonetic?.(phonetic))
  useEffect(() => {
    if (phonetic) report()
  }, [phonetic])
  // Checked before the error, so details already read stay when a later read fails.
  if (detail) return children(readyBody(word, detail))
  return children(error ? { state: 'error', retry: () => void refetch() } : { state: 'loading' })
}
