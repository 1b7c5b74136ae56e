/*
 * Holds the fixed plans that each kind of session offers and finds one by mode and id. Every plan
 * spreads a shared set of skip flags and adds its word order and pass method. Plan ids also key
 * the learner's stored selection and overrides, so renaming one detaches what was saved under it.
 */
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionPlan, SkipFlags } from './session-plans'

/**
 * Spread first in each config, so a plan built on it skips nothing unless a later field says so.
 */
const SKIP_NONE: SkipFlags = {
  skipMarked: false,
  skipAnalysisMarked: false,
  skipMnemonicMarked: false,
  skipJudged: false,
  skipKnown: false,
  skipFuzzy: false,
  skipUnknown: false,
}

/** Leaves the words that are neither known nor marked. */
const SKIP_ALL_BUT_WEAK: SkipFlags = {
  ...SKIP_NONE,
  skipKnown: true,
  skipAnalysisMarked: true,
  skipMnemonicMarked: true,
}

/** The first plan of a mode is its default. */
type ModePlans = readonly [SessionPlan, ...SessionPlan[]]

/**
 * Rage and speed share this one array, and a change here reaches both.
 */
const practicePlans: ModePlans = [
  {
    id: 'coverage',
    label: '覆盖全书',
    intent: '这本词书的候选词一个不落，按词频从高到低过一遍。',
    config: { ...SKIP_NONE, wordOrder: 'frequency', passMethod: 'judgment' },
  },
  {
    id: 'weak-first',
    label: '集中弱项',
    intent: '把已经认识的、以及做过分析标记或巧记标记的词放一边，只过还没着落的。',
    config: { ...SKIP_ALL_BUT_WEAK, wordOrder: 'random', passMethod: 'judgment' },
  },
  {
    id: 'spelling',
    label: '拼写强化',
    intent: '把词拼出来，从认得出升到写得出；换的是回忆强度，不是词的范围。',
    config: { ...SKIP_NONE, wordOrder: 'random', passMethod: 'spelling' },
  },
]

/**
 * Vocabulary and recap have this single plan, so there is nothing to choose between.
 */
const directPlans: ModePlans = [
  {
    id: 'direct',
    label: '直接开始',
    intent: '',
    config: { ...SKIP_NONE, wordOrder: null, passMethod: 'judgment' },
  },
]

/**
 * An id is unique within its mode only. 'weak-first' keeps the word order null in planned study
 * but is random in planned review and practice. Planned review has no spelling plan, in line with
 * the pass methods of a review Day, and planned study alone has a plan that browses.
 */
export const SESSION_PLANS_BY_MODE: Readonly<Record<SessionEntry, ModePlans>> = {
  'planned-study': [
    {
      id: 'complete-day',
      label: '完成当日',
      intent: '按计划把这个 Day 的一份过完，一个词不跳。',
      config: { ...SKIP_NONE, wordOrder: null, passMethod: 'judgment' },
    },
    {
      id: 'weak-first',
      label: '集中弱项',
      intent: '这一份里已经认识的、做过标记的先放一边，只补还没着落的。',
      config: { ...SKIP_ALL_BUT_WEAK, wordOrder: null, passMethod: 'judgment' },
    },
    {
      id: 'spelling',
      label: '拼写强化',
      intent: '把这个 Day 这一份的词拼出来，形态跟随你在设置里选的那种。',
      config: { ...SKIP_NONE, wordOrder: null, passMethod: 'spelling' },
    },
    {
      id: 'read-through',
      label: '纯背当日',
      intent: '按词序把这个 Day 这一份的完整词详情看一遍，不做判断。',
      config: { ...SKIP_NONE, wordOrder: null, passMethod: 'browse' },
    },
  ],
  'planned-review': [
    {
      id: 'complete-day',
      label: '完成当日',
      intent: '按计划把这个 Day 的一份复习完，顺序不变。',
      config: { ...SKIP_NONE, wordOrder: 'day_order', passMethod: 'judgment' },
    },
    {
      id: 'weak-first',
      label: '集中弱项',
      intent: '跳过已经认识和做过标记的词，剩下的打乱顺序过，避免靠位置回忆。',
      config: { ...SKIP_ALL_BUT_WEAK, wordOrder: 'random', passMethod: 'judgment' },
    },
  ],
  fsrs: [
    {
      id: 'follow-schedule',
      label: '跟随排期',
      intent: '今天到期的词照排期过一遍，不做额外筛选。',
      config: { ...SKIP_NONE, wordOrder: null, passMethod: 'judgment' },
    },
    {
      id: 'spelling',
      label: '拼写强化',
      intent: '今天到期的词用拼写过，检验写得出还是只认得出。',
      config: { ...SKIP_NONE, wordOrder: null, passMethod: 'spelling' },
    },
  ],
  rage: practicePlans,
  speed: practicePlans,
  vocabulary: directPlans,
  recap: directPlans,
}

export function findSessionPlan(mode: SessionEntry, planId: string | null): SessionPlan | null {
  // A null id matches no plan, and neither does an id from another mode: 'weak-first' under fsrs
  // gives null. bindPlans then falls back to the first plan, which the tuple type guarantees to
  // exist.
  return SESSION_PLANS_BY_MODE[mode].find(({ id }) => id === planId) ?? null
}
