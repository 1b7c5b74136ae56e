import type { SessionFact } from './session-fact'

interface SkippedFactWord {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
  /** The name of the group. */
  readonly group: string
}

interface SkippedWordsFactInput {
  readonly total: number
  readonly words: readonly SkippedFactWord[]
  readonly onShowInList?: (() => void) | undefined
  readonly note?: string | undefined
}

/** Null when nothing is skipped. */
export function skippedWordsFact(_: SkippedWordsFactInput): SessionFact | null {
  throw new Error('NOT BUILT')
}

interface UnjudgedFactWord {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
  readonly analysisMarked?: boolean
  readonly mnemonicMarked?: boolean
  readonly browsed?: boolean
}

interface UnjudgedWordsFactInput {
  readonly words: readonly UnjudgedFactWord[]
  readonly onShowInList?: (() => void) | undefined
}

/** Null when every word was judged. */
export function unjudgedWordsFact(_: UnjudgedWordsFactInput): SessionFact | null {
  throw new Error('NOT BUILT')
}
