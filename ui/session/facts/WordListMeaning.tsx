import type { ReactNode } from 'react'

interface WordListMeaningProps {
  readonly meaning: string
  readonly className?: string | undefined
}

/** A meaning on one line. */
export function WordListMeaning(_: WordListMeaningProps): ReactNode {
  return 'NOT BUILT'
}
