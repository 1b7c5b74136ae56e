import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionPlanConfig } from '@/ui/session/plans/session-plans'
import { exclusionFlagsOf } from '@/ui/session/plans/skip-flags'

/** What the session at hand leaves to choose. */
export interface OfferedChoices {
  readonly planScope: SessionEntry
  readonly passMethods: readonly PassMethod[]
}

/** A review Day has no frequencies to go by: its words come round by round. */
export function offeredWordOrders(planScope: SessionEntry): readonly PracticeWordOrder[] {
  return planScope === 'planned-review' ? ['day_order', 'random'] : ['day_order', 'random', 'frequency']
}

/**
 * The plan as a session would really start with it. The learner's plan may hold choices from an older version or
 * another Day that this session doesn't offer; they change nothing, so they must not look like changes either.
 */
export function startedConfig<Config extends Pick<SessionPlanConfig, 'passMethod' | 'wordOrder'>>(
  config: Config,
  { planScope, passMethods }: OfferedChoices,
): Config {
  const { passMethod, wordOrder } = config
  const isOrderOffered = wordOrder === null || offeredWordOrders(planScope).includes(wordOrder)
  return {
    ...config,
    passMethod: passMethods.includes(passMethod) ? passMethod : 'judgment',
    wordOrder: isOrderOffered ? wordOrder : 'day_order',
  }
}

/** Equal for two configurations that pass the same words in the same way. */
export function frozenConfigSignature(config: Omit<SessionPlanConfig, 'autoAddVocabulary'>): string {
  const excluded = exclusionFlagsOf(config)
  return [
    config.passMethod,
    config.wordOrder ?? '',
    excluded.excludeKnown,
    excluded.excludeAnalysisMarked,
    excluded.excludeMnemonicMarked,
    excluded.excludeJudged,
    excluded.excludeFuzzy,
    excluded.excludeUnknown,
  ].join('|')
}
