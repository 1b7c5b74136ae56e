/*
 * Maps a counted outcome to one of three displays: a sentence, a number of flipped words, or a
 * recall rate with its counts. Each also carries two rates for other code to use. Empty counts
 * fall back to a sentence, so no percentage is taken of zero words.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { progressPercent } from '@/ui/core/phrases/numbers'
import type { SettlementOutcome } from './settlement-state'

export type JudgmentCounts = Readonly<Record<Judgment, number>>

type ShownOutcome =
  /** Where nothing was counted, a sentence stands in for the figures. */
  | { readonly kind: 'sentence'; readonly sentence: string }
  | { readonly kind: 'browsed'; readonly flipped: number }
  | { readonly kind: 'judged'; readonly rate: number; readonly counts: JudgmentCounts }

export type OutcomeView = ShownOutcome & {
  /**
   * Null unless words were judged, since browsing and reading alone give no recall rate.
   */
  readonly motivationRate: number | null
  readonly celebrationRate: number
}

/** The percentage of words that came back to mind, be it vaguely. */
function recallRate({ recognized, fuzzy, unknown }: JudgmentCounts): number {
  // Fuzzy counts as recalled: 8 recognized, 3 fuzzy and 1 unknown make 11 of 12, shown as 92. The
  // caller has already ruled out a total of 0.
  return progressPercent(recognized + fuzzy, recognized + fuzzy + unknown)
}

const sentenceView = (sentence: string): OutcomeView => ({
  kind: 'sentence',
  sentence,
  motivationRate: null,
  celebrationRate: 0,
})

export function settlementOutcomeView(outcome: SettlementOutcome): OutcomeView {
  if (outcome.kind === 'walked') return sentenceView('这一遍看完了')
  if (outcome.kind === 'browsed') {
    const { flipped } = outcome
    if (flipped === 0) return sentenceView('这一场没有翻过任何词')
    // A single flipped word is enough for the full 100.
    return { kind: 'browsed', flipped, motivationRate: null, celebrationRate: 100 }
  }
  const { recognized, fuzzy, unknown } = outcome
  if (recognized + fuzzy + unknown === 0) return sentenceView('这一场没有判断任何词')
  const counts = { recognized, fuzzy, unknown }
  const rate = recallRate(counts)
  return { kind: 'judged', rate, counts, motivationRate: rate, celebrationRate: rate }
}
