/** The sizes in px of a sentence with its translation, as they are without any limit. */
export interface HeroSizes {
  readonly panel: number
  /** Gaps and paddings around the two texts. */
  readonly chrome: number
  readonly sentence: number
  readonly translation: number
  readonly sentenceLine: number
  readonly translationLine: number
}

export interface HeroFit {
  readonly compressed: boolean
  readonly sentenceLines: number
  readonly translationLines: number
  /** How much of the sentence stands in its lines, from 0 to 1. */
  readonly sentenceShare: number
}

export const unlimitedHero: HeroFit = {
  compressed: false,
  sentenceLines: 2,
  translationLines: 0,
  sentenceShare: 1,
}

const FEWEST_SENTENCE_LINES = 2

/** The explanations keep two thirds of the panel: a sentence that wants more is cut until it is looked at. */
export function fitHero(sizes: HeroSizes): HeroFit {
  const limit = sizes.panel / 3
  if (limit <= 0 || sizes.chrome + sizes.sentence + sizes.translation <= limit) return unlimitedHero
  const room = Math.max(0, limit - sizes.chrome - (sizes.translationLine || 0))
  const hasLines = sizes.sentenceLine > 0
  const roomLines = hasLines ? Math.floor(room / sizes.sentenceLine) : 0
  const sentenceLines = Math.max(FEWEST_SENTENCE_LINES, roomLines)
  return {
    compressed: true,
    sentenceLines,
    translationLines: 1,
    // Counted in lines: their height in px is rounded.
    sentenceShare: hasLines
      ? Math.min(1, sentenceLines / Math.round(sizes.sentence / sizes.sentenceLine))
      : 1,
  }
}

export const isSameFit = (one: HeroFit, other: HeroFit) =>
  one.compressed === other.compressed &&
  one.sentenceLines === other.sentenceLines &&
  one.translationLines === other.translationLines &&
  one.sentenceShare === other.sentenceShare

/** The first and the last of segments that stay visible. */
export type SegmentRange = readonly [first: number, last: number]

/** The ranges of the segments with some neighbours. A single segment between two ranges joins them, if `joins`. */
function rangesAround(
  segments: readonly number[],
  count: number,
  { neighbours = 0, joins = false } = {},
): readonly SegmentRange[] {
  const ranges: [number, number][] = []
  for (const segment of [...segments].sort((one, other) => one - other)) {
    const first = Math.max(0, segment - neighbours)
    const last = Math.min(count - 1, segment + neighbours)
    const before = ranges.at(-1)
    if (before && first <= before[1] + (joins ? 2 : 1)) before[1] = last
    else ranges.push([first, last])
  }
  return ranges
}

/** In characters, with the blank beside it. */
const ELLIPSIS_LENGTH = 2

/**
 * What a cut sentence shows of itself: the highlighted segments with as much around them as there is room for, or as
 * many of them as there is room for. Null: its first lines, which may be all.
 */
export function heroWindow(
  segmentLengths: readonly number[],
  highlighted: readonly number[],
  sentenceShare: number,
): readonly SegmentRange[] | null {
  if (sentenceShare === 1) return null
  const count = segmentLengths.length
  const lengthOf = (first: number, last: number) =>
    segmentLengths.slice(first, last + 1).reduce((sum, length) => sum + length, 0)
  const room = lengthOf(0, count - 1) * sentenceShare
  const windows = [
    rangesAround(highlighted, count, { neighbours: 1, joins: true }),
    rangesAround(highlighted, count, { joins: true }),
    ...highlighted.map((_, left) => rangesAround(highlighted.slice(0, highlighted.length - left), count)),
  ]
  const hasRoom = (ranges: readonly SegmentRange[]) =>
    ranges.reduce((sum, [first, last]) => sum + ELLIPSIS_LENGTH + lengthOf(first, last), 0) <= room
  return windows.find((ranges) => ranges.length > 0 && hasRoom(ranges)) ?? null
}

export const isInWindow = (window: readonly SegmentRange[] | null, segment: number) =>
  window === null || window.some(([first, last]) => first <= segment && segment <= last)
