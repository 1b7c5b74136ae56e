import type { ReactNode } from 'react'
import type { SkippedList } from './skipped-list'

interface SkippedWordsListProps {
  readonly list: SkippedList
  readonly layout?: 'list' | 'tabs'
  readonly fullWidth?: boolean
}

/** The words that a session left out, by reason. A group is read when it is opened. */
export function SkippedWordsList(_: SkippedWordsListProps): ReactNode {
  return 'NOT BUILT'
}
