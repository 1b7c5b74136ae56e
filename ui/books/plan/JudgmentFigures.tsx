/*
 * Shows progress as a ratio, a line of figures and a bar, and lays a second set of figures and
 * colours over the line and the bar. Both sets are in the page together, and a CSS variable on the
 * wrapper fades one against the other, so no React state is needed. When nothing is counted in the
 * detail, the second set is left out and the bar is no tab stop.
 */
import { formatCount, formatRatio, progressPercent } from '@/ui/core/phrases/numbers'
import { Progress } from '@/ui/kit/feedback/Progress'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type JudgmentBlock, type JudgmentSegment, spokenProgress } from './latest-judgment-block'

/**
 * The dots in the detail line and the slices of the bar both take their colour from here, so the
 * line serves as the bar's legend. The Record type makes a kind without a class fail to compile.
 */
const segmentClasses: Readonly<Record<JudgmentSegment['kind'], string>> = {
  recognized: 'bg-success',
  fuzzy: 'bg-warning',
  unknown: 'bg-destructive',
  unjudged: 'bg-chart-series-neutral',
}

const lineClass = 'motion-fade flex flex-wrap gap-x-4 transition-opacity'

/** How far the book has come. Its bar, pointed at, tells how the words were judged last. */
export function JudgmentFigures({ block }: { readonly block: JudgmentBlock }) {
  // underWay can be missing. With it the bar has two segments measured against total, raised to at
  // least 1 so that an empty book gives no zero maximum; without it the bar shows percent.
  const { done, underWay, remaining, total, percent, detail } = block
  const hasDetail = detail.total > 0
  // --detail is 0 at rest and 1 while the bar is hovered or has keyboard focus: one line has the
  // opacity 1 - --detail, the other --detail. The wrapper makes no box, so its children are placed
  // by the caller's layout. Slices grow by their values, so 30, 10 and 60 share the bar as 3:1:6.
  return (
    <div className="contents [--detail:0] has-[[role=img]:is(:hover,:focus-visible)]:[--detail:1]">
      <p className="text-l0 tabular-nums">{formatRatio(done.value, total)}</p>
      <div className="col-span-full grid text-body text-muted-foreground tabular-nums *:col-start-1 *:row-start-1">
        <p className={mergeClassNames(lineClass, hasDetail && 'opacity-[calc(1-var(--detail))]')}>
          <span>{`${done.label} ${percent}%`}</span>
          {underWay && <span>{`${underWay.label} ${formatCount(underWay.value)} 词`}</span>}
          <span className="ms-auto">{`${remaining.label} ${formatCount(remaining.value)} 词`}</span>
        </p>
        {hasDetail && (
          <p aria-hidden="true" className={mergeClassNames(lineClass, 'opacity-(--detail)')}>
            {detail.title !== null && <span>{detail.title}</span>}
            {detail.segments.map(({ kind, label, value }) => (
              <span key={kind} className="flex items-center gap-1.5">
                <span className={mergeClassNames('size-2 rounded-full', segmentClasses[kind])} />
                {`${label} ${formatCount(value)} · ${progressPercent(value, detail.total)}%`}
              </span>
            ))}
          </p>
        )}
      </div>
      <div
        role="img"
        aria-label={spokenProgress(block)}
        // The keyboard asks for the detail by coming here.
        tabIndex={hasDetail ? 0 : undefined}
        className="relative col-span-full rounded-full py-2 outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
      >
        <Progress
          aria-hidden="true"
          size="md"
          track="contrast"
          {...(underWay
            ? {
                max: Math.max(total, 1),
                segments: [
                  { value: done.value, tone: 'default' },
                  { value: underWay.value, tone: 'subdued' },
                ],
              }
            : { value: percent })}
        />
        {hasDetail && (
          <div className="motion-fade absolute inset-x-0 inset-y-2 flex gap-px overflow-hidden rounded-full bg-background opacity-(--detail) transition-opacity">
            {detail.segments.map(({ kind, value }) => (
              <span key={kind} className={segmentClasses[kind]} style={{ flexGrow: value }} />
            ))}
          </div>
        )}
      </div>
    </div>
  )
}
