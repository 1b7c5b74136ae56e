import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'

/** The words that a session skips, as the learner ticks them. */
export interface SkipFlags {
  /** The whole group of marked words. */
  readonly skipMarked: boolean
  readonly skipAnalysisMarked: boolean
  readonly skipMnemonicMarked: boolean
  /** The whole group of judged words. */
  readonly skipJudged: boolean
  readonly skipKnown: boolean
  readonly skipFuzzy: boolean
  readonly skipUnknown: boolean
}

/** Which words a session skips, in which order it takes the others, and how each is passed. */
export interface SessionPlanConfig extends SkipFlags {
  /** Null where the order can't be chosen. */
  readonly wordOrder: PracticeWordOrder | null
  readonly passMethod: PassMethod
  /** Null where the setting isn't read. */
  readonly autoAddVocabulary: boolean | null
}

export interface SessionPlan {
  /** Unique within its mode only. */
  readonly id: string
  readonly label: string
  readonly intent: string
  readonly config: Omit<SessionPlanConfig, 'autoAddVocabulary'>
}
