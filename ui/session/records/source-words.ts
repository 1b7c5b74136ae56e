import type { SessionPoolWord, SessionWordSource } from '@/ui/session/skipped/session-word-source'

const NO_WORDS: readonly SessionPoolWord[] = []

/** The words a session goes through; none as long as that is open. */
export function sourceWords(
  source: SessionWordSource,
  freshWords: readonly SessionPoolWord[] | undefined,
): readonly SessionPoolWord[] {
  if (source.kind === 'roster') return source.words
  return (source.kind === 'fresh' && freshWords) || NO_WORDS
}
