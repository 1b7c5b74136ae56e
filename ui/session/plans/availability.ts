import { ROOTS_HAVE_NO_WORDS_NOTICE } from '@/ui/core/phrases/progress'
import type { SkipFlags } from './session-plans'

const EMPTY_REASON_MESSAGES = {
  被已认识跳过筛空: '这一批的词都判过「认识」，全被跳过了',
  被模糊跳过筛空: '这一批的词都判过「模糊」，全被跳过了',
  被不认识跳过筛空: '这一批的词都判过「不认识」，全被跳过了',
  被已判断跳过筛空: '这一批的词都判断过，全被跳过了',
  被分析标记跳过筛空: '这一批的词都打过分析标记，全被跳过了',
  被巧记标记跳过筛空: '这一批的词都打过巧记标记，全被跳过了',
  被多项设置合并筛空: '这一批的词按「跳过这些词」的勾选，全被跳过了',
  这天没有安排词: '这个 Day 没有要学的词',
  '复习 Day 没有安排词': '这个 Day 没有要复习的词',
  今天没有到期的词: '今天没有到期的词',
  生词本还没有词: '生词本还没有词',
  当前范围里没有单词: ROOTS_HAVE_NO_WORDS_NOTICE,
  没有可复盘的词: '没有可复盘的词',
  这本词书暂时没有可练的词: '这本词书暂时没有可练的词',
  今天的狂暴目标已完成: '今天的狂暴目标已完成',
} as const

/** Why there is nothing to study. The server names some of them by the same texts. */
export type EmptyBatchReason = keyof typeof EMPTY_REASON_MESSAGES

export function emptyReasonMessage(reason: EmptyBatchReason): string {
  return EMPTY_REASON_MESSAGES[reason]
}

const SKIP_REASONS = {
  judged: '被已判断跳过筛空',
  known: '被已认识跳过筛空',
  fuzzy: '被模糊跳过筛空',
  unknown: '被不认识跳过筛空',
  analysis: '被分析标记跳过筛空',
  mnemonic: '被巧记标记跳过筛空',
} as const satisfies Record<string, EmptyBatchReason>

type SkipAxis = keyof typeof SKIP_REASONS

interface EmptyBatch {
  readonly state: 'empty'
  readonly reason: EmptyBatchReason
  /** What is to be skipped no longer for words to appear; null when that isn't the cause. */
  readonly adjustTarget: SkipAxis | 'all' | null
}

/** What is known of the words that a session would start with. */
export type SessionAvailability =
  | { readonly state: 'loading' }
  | { readonly state: 'error'; readonly message: string; readonly retry: () => void }
  | EmptyBatch
  | {
      readonly state: 'ready'
      /** Null where the number of words has no limit. */
      readonly willPass: number | null
      readonly skipped: number
    }

/** The judged words count as one group, whatever of it is ticked besides. */
function activeAxes(flags: Omit<SkipFlags, 'skipMarked'>): readonly SkipAxis[] {
  const axes: readonly (readonly [SkipAxis, boolean])[] = [
    ['judged', flags.skipJudged],
    ['known', flags.skipKnown && !flags.skipJudged],
    ['fuzzy', flags.skipFuzzy && !flags.skipJudged],
    ['unknown', flags.skipUnknown && !flags.skipJudged],
    ['analysis', flags.skipAnalysisMarked],
    ['mnemonic', flags.skipMnemonicMarked],
  ]
  return axes.flatMap(([axis, isActive]) => (isActive ? [axis] : []))
}

/** For a batch that came back empty: null when nothing is skipped, and the reason lies elsewhere. */
export function emptyStateForSkips(flags: Omit<SkipFlags, 'skipMarked'>): EmptyBatch | null {
  const [axis, ...others] = activeAxes(flags)
  if (!axis) return null
  return others.length > 0
    ? { state: 'empty', reason: '被多项设置合并筛空', adjustTarget: 'all' }
    : { state: 'empty', reason: SKIP_REASONS[axis], adjustTarget: axis }
}
