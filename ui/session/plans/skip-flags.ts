/*
 * Works out which words the ticked flags really leave out, and derives the normalized config, the
 * yes-or-no answer and the short summary from that. Everything goes through exclusionFlagsOf
 * first, so a whole group and all of its members ticked singly lead to the same result.
 */
import { type ExclusionFlags, normalizeExclusionFlags } from '@/shared/contracts/learning/exclusions'
import { markKindLabels } from '@/ui/word/labels/mark-labels'
import type { SkipFlags } from './session-plans'
import { SKIP_LABELS } from './skip-texts'

/** The words that are really left out: a whole group stands for each of its members. */
export function exclusionFlagsOf(flags: SkipFlags): ExclusionFlags {
  // The marked group is spread over its two members here, while the judged group is left to
  // normalizeExclusionFlags. That works in both directions: known, fuzzy and unknown together also
  // turn on excludeJudged.
  return normalizeExclusionFlags({
    excludeJudged: flags.skipJudged,
    excludeKnown: flags.skipKnown,
    excludeFuzzy: flags.skipFuzzy,
    excludeUnknown: flags.skipUnknown,
    excludeAnalysisMarked: flags.skipMarked || flags.skipAnalysisMarked,
    excludeMnemonicMarked: flags.skipMarked || flags.skipMnemonicMarked,
  })
}

/** The same choice with every flag set that it amounts to. */
export function normalizeSkipConfig<Config extends SkipFlags>(config: Config): Config {
  const excluded = exclusionFlagsOf(config)
  // skipMarked keeps the value it came with: ticking both marks one by one doesn't turn it on.
  return {
    ...config,
    skipJudged: excluded.excludeJudged,
    skipKnown: excluded.excludeKnown,
    skipFuzzy: excluded.excludeFuzzy,
    skipUnknown: excluded.excludeUnknown,
    skipAnalysisMarked: excluded.excludeAnalysisMarked,
    skipMnemonicMarked: excluded.excludeMnemonicMarked,
  }
}

export function hasActiveSkips(flags: SkipFlags): boolean {
  return Object.values(exclusionFlagsOf(flags)).some(Boolean)
}

function marksSummary({ excludeAnalysisMarked, excludeMnemonicMarked }: ExclusionFlags): string[] {
  // Both marks together read as the group, whether it was ticked whole or one by one.
  if (excludeAnalysisMarked && excludeMnemonicMarked) return [SKIP_LABELS.marked]
  if (excludeAnalysisMarked) return [markKindLabels.analysis]
  return excludeMnemonicMarked ? [markKindLabels.mnemonic] : []
}

function judgmentSummary(excluded: ExclusionFlags): string[] {
  // The group label replaces its members, which are all set as well by now and would otherwise be
  // listed behind it.
  if (excluded.excludeJudged) return [SKIP_LABELS.judged]
  return [
    ...(excluded.excludeKnown ? [SKIP_LABELS.known] : []),
    ...(excluded.excludeFuzzy ? [SKIP_LABELS.fuzzy] : []),
    ...(excluded.excludeUnknown ? [SKIP_LABELS.unknown] : []),
  ]
}

/** Such as "打过标记 · 认识". */
export function skipSummary(flags: SkipFlags): string {
  const excluded = exclusionFlagsOf(flags)
  // With nothing left out the joined text is empty, and the fallback label takes its place.
  return [...marksSummary(excluded), ...judgmentSummary(excluded)].join(' · ') || '不跳过'
}
