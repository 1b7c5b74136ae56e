/*
 * Maps the skip that left a session empty to the plan change that ends it.
 */
import type { SessionAvailability } from '@/ui/session/plans/availability'
import type { PlanOverride } from '@/ui/session/plans/plan-config'
import { EMPTY_SKIP_CHOICE, skipConfigOfChoice } from '@/ui/session/plans/skip-choice'

/**
 * Taken from the availability's own type, so a new target doesn't compile until it has a patch.
 */
type AdjustTarget = NonNullable<Extract<SessionAvailability, { state: 'empty' }>['adjustTarget']>

/**
 * Each rating clears its own flag, while judged clears the flag for all judged words and the three
 * ratings too.
 */
const PATCHES: Readonly<Record<AdjustTarget, PlanOverride>> = {
  known: { skipKnown: false },
  fuzzy: { skipFuzzy: false },
  unknown: { skipUnknown: false },
  judged: { skipJudged: false, skipKnown: false, skipFuzzy: false, skipUnknown: false },
  analysis: { skipAnalysisMarked: false },
  mnemonic: { skipMnemonicMarked: false },
  all: skipConfigOfChoice(EMPTY_SKIP_CHOICE),
}

/** Brings back the words whose skipping left nothing to pass. */
export const endSkipPatch = (target: AdjustTarget): PlanOverride => PATCHES[target]
