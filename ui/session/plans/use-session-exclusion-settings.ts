/*
 * Derives the exclusion settings of a session from its plan: exclusionFlagsOf turns the effective
 * configuration into skip flags, and word order, pass method and auto-add choice are taken over
 * unchanged. Nothing is stored here, so a change of the plan is the way to change the result.
 */
import { useMemo } from 'react'
import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFlags } from '@/shared/contracts/learning/exclusions'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { exclusionFlagsOf } from './skip-flags'
import { useSessionPlan } from './use-session-plan'

export interface SessionExclusionSettings extends ExclusionFlags {
  readonly wordOrder: PracticeWordOrder | null
  readonly passMethod: PassMethod
  readonly autoAddVocabulary: boolean | null
  readonly ready: true
}

/** What the chosen plan of a kind of session leaves out, and how it goes through the rest. */
export function useSessionExclusionSettings(mode: SessionEntry): SessionExclusionSettings {
  const { effectiveConfig } = useSessionPlan(mode)
  // The same object comes back while effectiveConfig stays the same one, so effects and memos that
  // depend on it don't run again.
  return useMemo(() => {
    const { wordOrder, passMethod, autoAddVocabulary } = effectiveConfig
    return { ...exclusionFlagsOf(effectiveConfig), wordOrder, passMethod, autoAddVocabulary, ready: true }
  }, [effectiveConfig])
}
