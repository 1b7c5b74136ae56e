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
}

export const unlimitedHero: HeroFit = { compressed: false, sentenceLines: 2, translationLines: 0 }

const FEWEST_SENTENCE_LINES = 2

/** The explanations keep two thirds of the panel: a sentence that wants more is cut until it is looked at. */
export function fitHero(sizes: HeroSizes): HeroFit {
  const limit = sizes.panel / 3
  if (limit <= 0 || sizes.chrome + sizes.sentence + sizes.translation <= limit) return unlimitedHero
  const room = Math.max(0, limit - sizes.chrome - (sizes.translationLine || 0))
  const lines = sizes.sentenceLine > 0 ? Math.floor(room / sizes.sentenceLine) : FEWEST_SENTENCE_LINES
  return {
    compressed: true,
    sentenceLines: Math.max(FEWEST_SENTENCE_LINES, lines),
    translationLines: 1,
  }
}

export const isSameFit = (one: HeroFit, other: HeroFit) =>
  one.compressed === other.compressed &&
  one.sentenceLines === other.sentenceLines &&
  one.translationLines === other.translationLines

/** The first and the last of segments that stay visible. */
export type SegmentRange = readonly [first: number, last: number]

function rangesAround(
  segments: readonly number[],
  neighbours: number,
  count: number,
): readonly SegmentRange[] {
  const ranges: [number, number][] = []
  for (const segment of [...segments].sort((one, other) => one - other)) {
    const first = Math.max(0, segment - neighbours)
    const last = Math.min(count - 1, segment + neighbours)
    const before = ranges.at(-1)
    // An ellipsis takes as much room as a single short segment would.
    if (before && first <= before[1] + 2) before[1] = last
    else ranges.push([first, last])
  }
  return ranges
}

/** What a cut sentence shows of itself: the highlighted segments, with their neighbours where that still cuts it. */
export function heroWindow(
  segmentCount: number,
  highlighted: readonly number[],
): readonly SegmentRange[] | null {
  const isCut = (ranges: readonly SegmentRange[]) =>
    ranges.length > 1 || ranges.some(([first, last]) => last - first < segmentCount - 1)
  const windows = [1, 0].map((neighbours) => rangesAround(highlighted, neighbours, segmentCount))
  return windows.find(isCut) ?? null
}

export const isInWindow = (window: readonly SegmentRange[] | null, segment: number) =>
  window === null || window.some(([first, last]) => first <= segment && segment <= last)
