import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import { segmentMetaLabel } from './grammar-roles'

export interface SegmentText {
  readonly lead: string
  readonly core: string
  readonly trail: string
}

/** A segment without the blanks and commas around it, which are not worth a highlight. The three join to the text. */
export function splitSegmentText(text: string): SegmentText {
  const [lead = ''] = /^[ ,;:]*/.exec(text) ?? []
  const rest = text.slice(lead.length)
  const core = rest.replace(/[ ,;:]+$/, '')
  return { lead, core, trail: rest.slice(core.length) }
}

/** Where each segment begins in the sentence. */
export function segmentStarts({ segments }: SentenceAnalysisV2): readonly number[] {
  let start = 0
  return segments.map(({ text }) => {
    const own = start
    start += text.length
    return own
  })
}

export interface SegmentRow {
  readonly segment: number
  readonly text: string
  readonly label: string
  readonly gloss: string
}

const onlyClosingMarks = /^[\s.,;:!?'"’”)）\]]*$/

export function buildSegmentRows({ segments }: SentenceAnalysisV2): readonly SegmentRow[] {
  return segments.flatMap((segment, index) =>
    onlyClosingMarks.test(segment.text)
      ? []
      : [
          {
            segment: index,
            text: splitSegmentText(segment.text).core,
            label: segmentMetaLabel(segment),
            gloss: segment.gloss ?? '',
          },
        ],
  )
}
