import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import { markKindLabels } from '@/ui/word/labels/mark-labels'
import { SKIP_LABELS } from './skip-texts'

interface SkipReasonTexts {
  /** As the choice under "跳过这些词" is called; some reasons can't be chosen. */
  readonly label?: string
  /** Names a group of skipped words. */
  readonly phrase: string
  /** Says that the reason no longer holds; some reasons always do. */
  readonly reversal?: string
}

const SKIP_REASONS: Readonly<Record<ExclusionReason, SkipReasonTexts>> = {
  judged: { label: SKIP_LABELS.judged, phrase: '判断过', reversal: '不再算判断过' },
  known: { label: SKIP_LABELS.known, phrase: '判过「认识」', reversal: '不再是「认识」' },
  fuzzy: { label: SKIP_LABELS.fuzzy, phrase: '判过「模糊」', reversal: '不再是「模糊」' },
  unknown: { label: SKIP_LABELS.unknown, phrase: '判过「不认识」', reversal: '不再是「不认识」' },
  analysis_mark: { label: markKindLabels.analysis, phrase: '打过分析标记', reversal: '不再有分析标记' },
  mnemonic_mark: { label: markKindLabels.mnemonic, phrase: '打过巧记标记', reversal: '不再有巧记标记' },
  seen: { label: SKIP_LABELS.marked, phrase: '打过标记', reversal: '不再有标记' },
  done: { phrase: '做过' },
  judged_today: { phrase: '今天在别的模式判过' },
}

export function skipReasonPhrase(reason: ExclusionReason): string {
  return SKIP_REASONS[reason].phrase
}

export function skipReversalPhrase(reason: ExclusionReason): string | undefined {
  return SKIP_REASONS[reason].reversal
}

/** Why a row of a list is left out: "跳过 · 认识". */
export function skippedStatusText(reason: ExclusionReason): string {
  const { label, phrase } = SKIP_REASONS[reason]
  return `跳过 · ${label ?? phrase}`
}
