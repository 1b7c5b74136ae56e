/*
 * Gives the exclusion choice its request form and turns the page's flags into it.
 */
import { z } from '@/shared/contracts/content/schema'
import type { ExclusionFlags } from './exclusions'

/** The words a session leaves out, as requests say it. */
export const ExclusionFields = z.object({
  exclude_known: z.boolean(),
  exclude_judged: z.boolean(),
  exclude_fuzzy: z.boolean(),
  exclude_unknown: z.boolean(),
  exclude_analysis_marked: z.boolean(),
  exclude_mnemonic_marked: z.boolean(),
})
export type ExclusionFields = z.infer<typeof ExclusionFields>

/**
 * Copies flag by flag without completing them: known, fuzzy and unknown without judged go out just
 * so. A caller that needs the full form runs `normalizeExclusionFlags` first.
 */
export function exclusionFields(flags: ExclusionFlags): ExclusionFields {
  return {
    exclude_known: flags.excludeKnown,
    exclude_judged: flags.excludeJudged,
    exclude_fuzzy: flags.excludeFuzzy,
    exclude_unknown: flags.excludeUnknown,
    exclude_analysis_marked: flags.excludeAnalysisMarked,
    exclude_mnemonic_marked: flags.excludeMnemonicMarked,
  }
}
