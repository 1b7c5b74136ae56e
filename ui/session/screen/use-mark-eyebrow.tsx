import { type ReactNode, useMemo } from 'react'
import { SessionMarkEyebrow } from './SessionMarkEyebrow'

interface SessionWord {
  readonly id: string
}

/** The marks of the word in front, for the head of its card: the same element as long as word and session are. */
export function useMarkEyebrow(sessionWords: readonly SessionWord[], currentWordId: string): ReactNode {
  const wordIds = useMemo(() => sessionWords.map(({ id }) => id), [sessionWords])
  return useMemo(
    () => <SessionMarkEyebrow wordIds={wordIds} currentWordId={currentWordId} />,
    [wordIds, currentWordId],
  )
}
