/*
 * Turns the server's figures for one side of a book into a block that a progress bar can show, and
 * that block into a sentence for screen readers. Fields may be missing, so the study side derives
 * some from others, and both sides check the sums before building anything. Figures that don't add
 * up yield a kind without numbers, so callers have to narrow on kind before they reach
 * spokenProgress.
 */
import type { LatestJudgmentProgress } from '@/shared/contracts/books/progress'
import type { Judgment, Side } from '@/shared/contracts/learning/enumerations'
import { formatCount, formatRatio, progressPercent } from '@/ui/core/phrases/numbers'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

interface LabelledCount {
  readonly label: string
  readonly value: number
}

export interface JudgmentSegment extends LabelledCount {
  readonly kind: Judgment | 'unjudged'
}

/** How far one side of a book has come, and how its words were judged last. */
export interface JudgmentBlock {
  readonly kind: 'block'
  readonly done: LabelledCount
  /** On the review side, the words that have begun their rounds. */
  readonly underWay: LabelledCount | null
  readonly remaining: LabelledCount
  readonly total: number
  readonly percent: number
  readonly detail: {
    readonly title: string | null
    readonly total: number
    readonly segments: readonly JudgmentSegment[]
  }
}

/** `unsupported`: the server has no figures for this side. `inconsistent`: they contradict each other. */
export type LatestJudgmentBlock =
  JudgmentBlock | { readonly kind: 'unsupported' } | { readonly kind: 'inconsistent' }

const isCount = (value: number) => Number.isInteger(value) && value >= 0
const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0)
/**
 * Checking each value matters besides the sum: 12 and −1 add up to 11, but −1 is no count.
 */
const addUpTo = (total: number, values: readonly number[]) => values.every(isCount) && sumOf(values) === total

/**
 * A grade that is missing counts as zero, so there are three segments in a fixed order whatever
 * the server sends.
 */
function gradeSegments({
  recognized = 0,
  fuzzy = 0,
  unknown = 0,
}: Partial<Record<Judgment, number>>): readonly JudgmentSegment[] {
  return [
    { kind: 'recognized', label: judgmentTones.recognized.label, value: recognized },
    { kind: 'fuzzy', label: judgmentTones.fuzzy.label, value: fuzzy },
    { kind: 'unknown', label: judgmentTones.unknown.label, value: unknown },
  ]
}

const valuesOf = (segments: readonly JudgmentSegment[]) => segments.map(({ value }) => value)

export function latestJudgmentBlock(figures: LatestJudgmentProgress, side: Side): LatestJudgmentBlock {
  return side === 'review' ? reviewBlock(figures) : studyBlock(figures)
}

/**
 * Two independent sets of figures meet here: the planned words make up the bar and its percentage,
 * the last judgments only the detail. With no judgments at all, reviewed and the grades are all 0,
 * which adds up, so the block is still shown.
 */
function reviewBlock({ planned_review_words: planned, review }: LatestJudgmentProgress): LatestJudgmentBlock {
  if (!planned) return { kind: 'unsupported' }
  const { finished, in_progress, not_started } = planned
  const segments = gradeSegments(review ?? {})
  const reviewed = review?.reviewed ?? 0
  const total = finished + in_progress + not_started
  if (![finished, in_progress, not_started].every(isCount) || !addUpTo(reviewed, valuesOf(segments))) {
    return { kind: 'inconsistent' }
  }
  return {
    kind: 'block',
    done: { label: '已复习完', value: finished },
    underWay: { label: '复习中', value: in_progress },
    remaining: { label: '未开始', value: not_started },
    total,
    percent: progressPercent(finished, total),
    detail: { title: `复习时判过 ${formatCount(reviewed)} 词（不算进度）`, total: reviewed, segments },
  }
}

function studyBlock(figures: LatestJudgmentProgress): LatestJudgmentBlock {
  const grades = gradeSegments(figures)
  const judged = sumOf(valuesOf(grades))
  // Whichever of studied and unjudged is missing follows from the other. With 11 judged words,
  // studied 12 gives unjudged 1; with neither given, studied is 11 and unjudged 0.
  const studied = figures.studied ?? judged + (figures.unjudged ?? 0)
  const unjudged = figures.unjudged ?? studied - judged
  const segments = [...grades, { kind: 'unjudged', label: '学习时未判断', value: unjudged } as const]
  const total = figures.total ?? studied
  // A derived unjudged can be negative, as −1 for 10 studied and 11 judged words, and is caught
  // here. The last condition keeps the remaining count from falling below zero.
  if (!addUpTo(studied, valuesOf(segments)) || !isCount(total) || studied > total) {
    return { kind: 'inconsistent' }
  }
  return {
    kind: 'block',
    done: { label: '本书已学', value: studied },
    underWay: null,
    remaining: { label: '未学', value: total - studied },
    total,
    percent: progressPercent(studied, total),
    detail: { title: null, total: studied, segments },
  }
}

const countText = ({ label, value }: LabelledCount) => `${label}${formatCount(value)} 词`

/** Everything that the bar shows, for those who don't see it. */
export function spokenProgress({ done, underWay, remaining, total, percent, detail }: JudgmentBlock): string {
  const progress = `${done.label}${formatRatio(done.value, total)} 词，整体进度 ${percent}%`
  const parts = [progress, ...(underWay ? [countText(underWay)] : []), countText(remaining)].join('，')
  // With nothing judged there are no shares worth reading out, so the sentence ends after the
  // progress.
  if (detail.total === 0) return parts
  const title = detail.title === null ? '' : `${detail.title}：`
  const segments = detail.segments.map(
    ({ label, value }) => `${label}${formatCount(value)}（${progressPercent(value, detail.total)}%）`,
  )
  return `${parts}；悬停或聚焦时显示${title}${segments.join('、')}`
}
