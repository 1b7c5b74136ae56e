/*
 * Lists words or roots by rank inside an insight that opens. The entries come in their final
 * order, with count and spoken name ready as text; here they are only cut off and numbered. Each
 * row is a button within a link to its target, and its spelling is fitted into the width that the
 * count leaves.
 */
import { useRef } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import { Insight } from './Insight'

/**
 * Sets both the cut and the badge, so the two agree. The badge keeps this number even when fewer
 * entries come.
 */
const SHOWN = 10

/** A word or root, with the figure that brought it onto the list. */
interface LinkedEntry {
  readonly id: string
  readonly type: MarkupTargetType
  readonly spelling: string
  readonly count: string
  /**
   * Becomes the button's aria-label, which takes the place of the visible text for screen readers,
   * so it must hold all that should be heard.
   */
  readonly spokenName: string
}

interface LinkedInsightProps {
  readonly title: string
  readonly entries: readonly LinkedEntry[]
  readonly emptySummary: string
  readonly emptyNote: string
}

/** The first words or roots of a list, each of which opens. */
export function LinkedInsight({ title, entries, emptySummary, emptyNote }: LinkedInsightProps) {
  // The note is passed as details, so an empty list can still be opened.
  if (entries.length === 0) {
    return (
      <Insight title={title} summary={emptySummary}>
        <p className="px-3 py-2.5 text-body text-muted-foreground">{emptyNote}</p>
      </Insight>
    )
  }
  // Of 14 entries, the first 10 get the ranks 1 to 10. The count and the hint lie in the same grid
  // cell and swap by opacity, so the row doesn't shift on hover.
  return (
    <Insight title={title} mark={`Top ${SHOWN}`}>
      <ol className="p-1">
        {entries.slice(0, SHOWN).map((entry, index) => (
          <li key={entry.id}>
            <MarkupLink identifier={entry.spelling} targetType={entry.type} targetId={entry.id}>
              <button
                type="button"
                aria-label={entry.spokenName}
                className={`${listRowSurfaceClass} group flex h-control-lg w-full cursor-pointer items-center gap-3 rounded-md px-2 text-start text-body`}
              >
                <RankedSpelling rank={index + 1} spelling={entry.spelling} />
                <span className="grid shrink-0 justify-items-end text-muted-foreground *:[grid-area:1/1] *:transition-opacity *:motion-fade">
                  <span className="group-[:is(:hover,:focus-visible)]:opacity-0">{entry.count}</span>
                  <span className="opacity-0 group-[:is(:hover,:focus-visible)]:opacity-100">点击查看</span>
                </span>
              </button>
            </MarkupLink>
          </li>
        ))}
      </ol>
    </Insight>
  )
}

function RankedSpelling({ rank, spelling }: { readonly rank: number; readonly spelling: string }) {
  // The outer span takes the free width and is the container to fit into; the inner one carries
  // the text. The string given to the hook must match what is drawn, rank and dot included.
  const line = useRef<HTMLSpanElement>(null)
  const { ref } = useFitText({ text: `${rank}. ${spelling}`, containerRef: line })
  return (
    <span ref={line} className="min-w-0 flex-1">
      <span
        ref={ref}
        className="block truncate text-(length:--fit-font-size) tabular-nums [--fit-font-size-max:var(--text-body)] [--fit-font-size-min:var(--text-fine)]"
      >
        {rank}. <span lang="en">{spelling}</span>
      </span>
    </span>
  )
}
