/*
 * Draws the row of key figures for one dimension. The dimension picks a list of figure
 * descriptions, and each of them reads its own value and note out of the snapshot. The labels are
 * known beforehand, so while the snapshot is missing only the texts that depend on it are replaced
 * by skeletons.
 */
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { statGridClass } from '@/ui/kit/surfaces/stat-grid'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { DataCenterDimension } from './data-center-search'
import { type KeyFigure, keyFigures } from './key-figures'
import { StreakExplainer } from './StreakExplainer'

interface KeyFiguresProps {
  readonly dimension: DataCenterDimension
  readonly snapshot: DataCenterSnapshot | undefined
}

/** The first figure is the sum of it all, with the longest texts: it gets more room. */
export function KeyFigures({ dimension, snapshot }: KeyFiguresProps) {
  const figures = keyFigures[dimension]
  // The labels stand in one line, and without any note all figures in the middle of the same height.
  const placement = figures.some(({ note }) => note) ? 'items-stretch' : 'items-center'
  // One wide column and four even ones: a sixth figure would start a second row.
  return (
    <ul className={mergeClassNames(statGridClass, 'grid-cols-[1.35fr_repeat(4,1fr)]')}>
      {figures.map((figure) => (
        <li key={figure.label} className={`grid min-h-25 min-w-0 bg-card ${placement}`}>
          <KeyFigureCell figure={figure} snapshot={snapshot} />
        </li>
      ))}
    </ul>
  )
}

interface KeyFigureCellProps {
  readonly figure: KeyFigure
  readonly snapshot: DataCenterSnapshot | undefined
}

function KeyFigureCell({ figure: { label, value, note, isStreak }, snapshot }: KeyFigureCellProps) {
  const cell = (
    <div className="flex flex-col gap-1 p-4">
      <span className="text-caption text-muted-foreground">{label}</span>
      <span className="text-l1 tabular-nums">
        {snapshot ? <FigureText text={value(snapshot)} /> : <SkeletonInline sample="1,000 个词" />}
      </span>
      {note && (
        <span className="text-caption text-muted-foreground">
          {snapshot ? note(snapshot) : <SkeletonInline sample="其中没判断过的词 0 个" />}
        </span>
      )}
    </div>
  )
  // The streak gets its explainer only once there is a snapshot; until then it is a plain cell
  // that takes no focus.
  return isStreak && snapshot ? <StreakExplainer focusRing="inset" render={cell} /> : cell
}

/** The units stand back behind the digits. */
function FigureText({ text }: { readonly text: string }) {
  // The capture group makes split keep the digits: "1,234 个词" gives an empty run, "1,234" and "
  // 个词", and the empty one is dropped. Runs with a digit or a long dash keep the full size. The
  // others are keyed by their own text, so the same unit must not occur twice in one figure.
  return text
    .split(/([\d,]+)/)
    .filter((run) => run !== '')
    .map((run) =>
      /\d|—/.test(run) ? (
        run
      ) : (
        <span key={run} className="text-caption text-muted-foreground">
          {run}
        </span>
      ),
    )
}
