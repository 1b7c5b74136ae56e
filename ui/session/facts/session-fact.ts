import type { ReactNode } from 'react'

export type SessionFactIcon =
  'scale' | 'pass' | 'skip' | 'exempt' | 'unjudged' | 'recent' | 'pending' | 'locked' | 'plan' | 'done'

export interface FactWord {
  readonly id: string
  readonly spelling: string
  readonly meaning: string | null
  /** With it the spelling opens the word, and the row can be read aloud. */
  readonly wordId?: string
  readonly tag?: string
  readonly tagTone?: 'warning'
  /** Takes the place of the tag. */
  readonly trailing?: ReactNode
}

export interface SessionFactAction {
  readonly label: string
  /** Whether pressing it closes the popover first. */
  readonly effect: 'dismiss' | 'stay'
  readonly onSelect: () => void
  readonly disabled?: boolean
}

export interface FactWordGroup {
  readonly key: string
  readonly label?: string
  readonly words: readonly FactWord[]
}

interface FactDetail {
  readonly title: string
  readonly note?: string
  readonly actions?: readonly SessionFactAction[]
}

export interface WordsDetail extends FactDetail {
  readonly kind: 'words'
  /** May be more than the words listed. */
  readonly total: number
  readonly groups: readonly FactWordGroup[]
}

export interface BreakdownDetail extends FactDetail {
  readonly kind: 'breakdown'
  readonly rows: readonly {
    readonly label: string
    readonly value: string
    readonly total?: boolean
    readonly subtract?: boolean
  }[]
}

export type SessionFactDetail = WordsDetail | BreakdownDetail

/** One thing to know about the session at hand: how many words it has, how many it skips. */
export interface SessionFact {
  /** Unique in its row. */
  readonly key: string
  readonly icon: SessionFactIcon
  readonly label: string
  readonly tone?: 'default' | 'warning' | 'success'
  readonly emphasis?: boolean
  /** What opens below it. */
  readonly detail?: SessionFactDetail
}
