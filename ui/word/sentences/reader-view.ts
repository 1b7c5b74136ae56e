import type { ReaderEntry } from './reader-entries'

/** What the reader shows and lights up. */
export interface ReaderView {
  readonly visible: readonly number[]
  /** The segments that the visible entries speak about. */
  readonly entryFocus: readonly number[]
  /** The one segment that the learner has chosen, while there is one. */
  readonly segmentFocus: readonly number[]
}

export const openingView: ReaderView = { visible: [0], entryFocus: [], segmentFocus: [] }

export const highlightedSegments = ({ entryFocus, segmentFocus }: ReaderView) =>
  segmentFocus.length > 0 ? segmentFocus : entryFocus

export function jumpToEntry(view: ReaderView, entries: readonly ReaderEntry[], id: number): ReaderView {
  const entry = entries[id]
  return entry ? { visible: [id], entryFocus: entry.refs, segmentFocus: [] } : view
}

export type ReaderStep = 1 | -1

/** The entry that a step leads to, from the first of those that are visible. */
export function entryBeside(
  { visible: [first = 0] }: ReaderView,
  entries: readonly ReaderEntry[],
  step: ReaderStep,
): number | undefined {
  return entries[first + step]?.id
}

/** Shows everything that is said about a segment of the sentence. */
export function selectSegment(
  view: ReaderView,
  entries: readonly ReaderEntry[],
  segment: number,
): ReaderView {
  const about = entries.filter(({ refs }) => refs.includes(segment))
  if (about.length === 0) return view
  const refs = new Set(about.flatMap((entry) => entry.refs))
  return {
    visible: about.map(({ id }) => id),
    entryFocus: [...refs].sort((one, other) => one - other),
    segmentFocus: [segment],
  }
}

export function toggleSegmentRow(view: ReaderView, segment: number): ReaderView {
  return { ...view, segmentFocus: view.segmentFocus[0] === segment ? [] : [segment] }
}

export function clearSegmentFocus(view: ReaderView): ReaderView {
  return view.segmentFocus.length > 0 ? { ...view, segmentFocus: [] } : view
}
