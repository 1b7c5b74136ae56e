/*
 * Lays out one word either as an upright tile or as the parts of a list row. `WordTile` picks the
 * layout and passes everything else on unchanged. In both, the extras and the meaning carry
 * `concealableClass` while the spelling does not, so the spelling stays readable when a parent
 * conceals the tile.
 */
import type { ReactNode } from 'react'
import { selectionRevealRestClass } from '@/ui/kit/selection/selection-classes'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { concealableClass } from '@/ui/word/columns/conceal'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { FittedSpelling } from './FittedSpelling'
import { wordTileControlsClass } from './word-tile-surface'

export interface WordTileProps {
  readonly variant: 'grid' | 'list'
  readonly spelling: string
  readonly definition: string | null
  readonly typeBadge?: ReactNode
  /** Usually a `PhoneticLabel`. */
  readonly phonetic?: ReactNode
  /**
   * In a grid tile it also carries `selectionRevealRestClass`, which ties it to the checkbox that
   * shares its corner; a list row has it without that class.
   */
  readonly statusLight?: ReactNode
  /**
   * Drawn by the grid layout only, as is `phonetic`; a list row ignores both.
   */
  readonly statusRow?: ReactNode
}

/** What a collection shows of one word. */
export function WordTile({ variant, ...word }: WordTileProps) {
  return variant === 'grid' ? <GridTile {...word} /> : <ListTile {...word} />
}

type TileWord = Omit<WordTileProps, 'variant'>

/** Words of no more letters fit the narrowest tile, and a wall scrolls faster the fewer it has to fit. */
const SURELY_FITTING_LETTERS = 9

function GridTile({ spelling, definition, typeBadge, phonetic, statusLight, statusRow }: TileWord) {
  // Worked out once because an empty meaning leaves out the whole paragraph here.
  const meaning = meaningText(definition)
  // Length counts spaces and hyphens too: "ice cream" has 9 and stays a plain span, "vocabulary"
  // has 10 and goes to `FittedSpelling`. A badge takes room on the same line, so even a short word
  // beside one is fitted.
  const fits = spelling.length <= SURELY_FITTING_LETTERS && !typeBadge
  return (
    <div className="flex h-full min-w-0 flex-col gap-0.5">
      {/* A tile's checkbox takes the place of the light, or the same room without one. */}
      <div className={mergeClassNames('flex min-w-0 items-center gap-1.5 text-l2', !statusLight && 'pe-4')}>
        {fits ? <span lang="en">{spelling}</span> : <FittedSpelling text={spelling} />}
        {typeBadge && <span className={mergeClassNames(concealableClass, 'flex shrink-0')}>{typeBadge}</span>}
        {statusLight && (
          <span
            className={mergeClassNames(
              concealableClass,
              selectionRevealRestClass,
              wordTileControlsClass,
              'ms-auto flex shrink-0',
            )}
          >
            {statusLight}
          </span>
        )}
      </div>
      {phonetic && (
        <div className={mergeClassNames(concealableClass, 'truncate text-caption')}>{phonetic}</div>
      )}
      {meaning && (
        <p className={mergeClassNames(concealableClass, 'line-clamp-3 text-caption text-muted-foreground')}>
          {meaning}
        </p>
      )}
      {statusRow && (
        <div className={mergeClassNames(concealableClass, wordTileControlsClass, 'mt-auto pt-1')}>
          {statusRow}
        </div>
      )}
    </div>
  )
}

/**
 * Returns a fragment, so the two parts become direct children of whatever holds the tile.
 * `order-4` and `flex-1` on the meaning work only if that is a flex container, and a wrapper here
 * would break them. The fixed width of the first part lines up the meanings of successive rows,
 * and the paragraph stays even when the meaning is empty.
 */
function ListTile({ spelling, definition, typeBadge, statusLight }: TileWord) {
  return (
    <>
      <div className="flex w-45 shrink-0 items-center gap-1.5">
        <TruncatedText
          text={spelling}
          lang="en"
          triggerAs="text"
          className="text-body font-medium text-foreground"
        />
        {typeBadge && <span className={mergeClassNames(concealableClass, 'shrink-0')}>{typeBadge}</span>}
        {statusLight && (
          <span className={mergeClassNames(concealableClass, 'ms-auto flex shrink-0')}>{statusLight}</span>
        )}
      </div>
      <p
        className={mergeClassNames(
          concealableClass,
          'order-4 min-w-0 flex-1 truncate text-caption text-muted-foreground',
        )}
      >
        {meaningText(definition)}
      </p>
    </>
  )
}
