import type { ReactNode } from 'react'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import type { UnjudgedList } from './unjudged-source'

/** The pieces of the list, for whoever lays them out. */
export interface JudgmentListView {
  /** The words are being loaded. */
  readonly busy: boolean
  readonly body: ReactNode
  /** Null when there is nothing to filter. */
  readonly tools: ReactNode
  /** "还剩 N 个词"; null when no word remains. */
  readonly remaining: string | null
  readonly sessionFacts: readonly SessionFact[]
}

// NOT BUILT
export function useJudgmentListView(_list: UnjudgedList): JudgmentListView {
  return { busy: false, body: null, tools: null, remaining: null, sessionFacts: [] }
}
