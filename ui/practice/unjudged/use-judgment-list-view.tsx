import type { ReactNode } from 'react'
import { remainingLabel } from '@/ui/core/phrases/progress'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { unconfirmedJudgmentsFact } from '@/ui/session/list-judging/unconfirmed-fact'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { JudgmentListBody } from './JudgmentListBody'
import { recentJudgmentsFact } from './recent-judgments-fact'
import type { UnjudgedList } from './unjudged-list'
import { useJudgmentListModel } from './use-judgment-list-model'

/** The pieces of the list, for whoever lays them out. */
interface JudgmentListView {
  /** The words are being loaded. */
  readonly busy: boolean
  readonly body: ReactNode
  /** Null when there is nothing to filter. */
  readonly tools: ReactNode
  /** "还剩 N 个词"; null when no word remains. */
  readonly remaining: string | null
  readonly sessionFacts: readonly SessionFact[]
}

export function useJudgmentListView(unjudged: UnjudgedList): JudgmentListView {
  const model = useJudgmentListModel(unjudged)
  const { status, remaining, list } = model
  const hasWords = remaining.length > 0
  const facts = [unconfirmedJudgmentsFact(model), recentJudgmentsFact(model)]
  return {
    busy: status === 'loading',
    body: <JudgmentListBody {...unjudged} model={model} />,
    tools:
      hasWords || list.hasActiveFilters ? (
        <SessionPreviewToolbar controls={list.controls} label="判断列表" hasMeanings={false} />
      ) : null,
    remaining: hasWords ? remainingLabel(remaining.length, 'word') : null,
    sessionFacts: facts.filter((fact) => fact !== null),
  }
}
