import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { ReasonCounts } from '@/shared/contracts/learning/practice'
import { OPENING_SEGMENT, type SkipHistory, type SkipSegment } from '@/shared/contracts/learning/settlement'
import { type DateSpan, skipDateFormatter } from './skip-dates'
import { skipGroupsFromCounts } from './skipped-groups'
import type { SkippedGroup } from './skipped-list'

export interface SkipEquationTerm {
  /** Skipped at the opening, skipped on resuming, taken back in on resuming. */
  readonly term: 'opening' | 'resumed' | 'restored'
  readonly value: number
  readonly when: string
}

interface SummarySegment {
  readonly id: string
  /** When the learner went on, for words skipped then. */
  readonly note?: string
  readonly stillByReason: ReasonCounts
}

export interface SkipSummary {
  readonly total: number
  readonly groups: readonly SkippedGroup[]
  /** Null when nothing changed after the opening. */
  readonly equation: readonly SkipEquationTerm[] | null
  /** The latest visit first, the opening last. */
  readonly segments: readonly SummarySegment[]
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0)

const isOpening = ({ id }: SkipSegment) => id === OPENING_SEGMENT

function datedTerms(opening: SkipSegment | undefined, resumed: readonly SkipSegment[]) {
  const [first, last] = [resumed.at(0), resumed.at(-1)]
  const restored = opening?.restored_span
  const candidates: readonly (readonly [SkipEquationTerm['term'], number, DateSpan | null | undefined])[] = [
    ['opening', opening?.original_count ?? 0, opening && [opening.at, opening.at]],
    ['resumed', sum(resumed.map((segment) => segment.still_count)), first && last && [first.at, last.at]],
    ['restored', opening?.restored_count ?? 0, restored && [restored.first_at, restored.last_at]],
  ]
  return candidates.flatMap(([term, value, span]) => (value > 0 && span ? [{ term, value, span }] : []))
}

function summarized({ id, still_by_reason }: SkipSegment, note?: string): SummarySegment {
  const stillByReason = Object.fromEntries(still_by_reason.map(({ reason, count }) => [reason, count]))
  return { id, ...(note !== undefined && { note }), stillByReason }
}

/** How many words a session skipped in the end, and how that came about over its visits. */
export function skipHistoryEquation(
  history: SkipHistory,
  reasonOrder: readonly ExclusionReason[],
): SkipSummary {
  const opening = history.segments.find(isOpening)
  const resumed = history.segments.filter((segment) => !isOpening(segment) && segment.still_count > 0)
  const hasChanged = resumed.length > 0 || (opening?.restored_count ?? 0) > 0
  const terms = hasChanged ? datedTerms(opening, resumed) : []
  const dates = skipDateFormatter(terms.map(({ span }) => span))
  const hasEquation = terms.length > 0
  const segments = [
    ...resumed
      .toReversed()
      .map((segment) => summarized(segment, hasEquation ? dates.point(segment.at) : undefined)),
    ...(opening && opening.still_count > 0 ? [summarized(opening)] : []),
  ]
  const countOf = (reason: ExclusionReason) =>
    sum(segments.map(({ stillByReason }) => stillByReason[reason] ?? 0))
  return {
    total: sum(history.segments.map((segment) => segment.still_count)),
    groups: skipGroupsFromCounts(
      Object.fromEntries(reasonOrder.map((reason) => [reason, countOf(reason)])),
      reasonOrder,
    ),
    equation: hasEquation ? terms.map(({ span, ...term }) => ({ ...term, when: dates.span(span) })) : null,
    segments,
  }
}
