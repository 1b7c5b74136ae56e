/*
 * Draws a sentence as a run of segments, each in a span that can be lit, dimmed, hidden or chosen.
 * `HeroSentence` works out these states from the window, the highlighted indices and the explained
 * segments, and `Segment` turns them into markup. A choice goes back up through `onSelect` with
 * the segment's index; nothing is kept here, so the parent's next `highlighted` shows the result.
 * The studied word is marked in the one segment named by `targetRef`.
 */
import { type CSSProperties, Fragment, type KeyboardEvent, type MouseEventHandler } from 'react'
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import { isFocusedByKeyboard } from '@/ui/core/keys/keyboard-focus'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { grammarRoleColours, type SentenceSegment } from './grammar-roles'
import { isInWindow, type SegmentRange } from './hero-fit'
import { heroTextClass } from './reader-looks'
import { StudiedWord, type StudiedWordForm } from './StudiedWord'
import { splitSegmentText } from './segment-rows'

interface HeroSentenceProps {
  readonly analysis: SentenceAnalysisV2
  readonly starts: readonly number[]
  readonly target: StudiedWordForm
  /** The segments that something is said about. */
  readonly explained: ReadonlyMap<number, unknown>
  /**
   * Indices of the lit segments. With `[2]` all the others are dimmed; with an empty list none is.
   */
  readonly highlighted: readonly number[]
  readonly window: readonly SegmentRange[] | null
  /**
   * Without a number the text is not clamped.
   */
  readonly lines: number | undefined
  readonly onSelect: (segment: number) => void
  readonly onContextMenu: MouseEventHandler<HTMLElement>
}

/** The sentence in its segments. They spell it to the letter, and each says where it begins. */
export function HeroSentence({
  analysis,
  starts,
  target,
  explained,
  highlighted,
  window,
  lines,
  onSelect,
  onContextMenu,
}: HeroSentenceProps) {
  const { segments, targetRef } = analysis
  // Hidden segments stay in the document, and each run of them leaves one ellipsis: if 0, 1 and 4
  // of six are shown, one stands before 4 and one at the end.
  const isShown = (index: number) => isInWindow(window, index)
  return (
    <p
      lang="en"
      data-testid="sentence-en"
      data-focus={highlighted.length > 0 ? '1' : '0'}
      onContextMenu={onContextMenu}
      className={mergeClassNames(heroTextClass, lines !== undefined && 'line-clamp-(--reader-hero-lines)')}
      style={{ '--reader-hero-lines': lines } as CSSProperties}
    >
      {segments.map((segment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place in the sentence
        <Fragment key={index}>
          {isShown(index) && index > 0 && !isShown(index - 1) && <Ellipsis />}
          <Segment
            segment={segment}
            start={starts[index] ?? 0}
            target={index === targetRef ? target : undefined}
            hidden={!isShown(index)}
            isHighlighted={highlighted.includes(index)}
            isDimmed={highlighted.length > 0 && !highlighted.includes(index)}
            onSelect={explained.has(index) ? () => onSelect(index) : undefined}
          />
        </Fragment>
      ))}
      {!isShown(segments.length - 1) && <Ellipsis />}
    </p>
  )
}

const Ellipsis = () => (
  <span aria-hidden="true" className="text-muted-foreground">
    …{' '}
  </span>
)

interface SegmentProps {
  readonly segment: SentenceSegment
  readonly start: number
  readonly target: StudiedWordForm | undefined
  readonly hidden: boolean
  readonly isHighlighted: boolean
  readonly isDimmed: boolean
  /**
   * Absent when nothing is said about the segment, which then is plain text: no button role, no
   * tab stop, no pointer styles.
   */
  readonly onSelect: (() => void) | undefined
}

/**
 * The negative margin takes back the padding, so the background can reach past the letters without
 * moving the text; cloning repeats the padding on each line of a wrapped segment.
 */
const markClass =
  'rounded-xs box-decoration-clone px-(--reader-bleed) -mx-(--reader-bleed) decoration-(length:--reader-underline) underline-offset-(--reader-underline-offset) transition-[background-color] motion-fade'
const litMarkClass = 'bg-fill-soft text-foreground underline'
/**
 * Follows the whole segment, so pointing at `lead` or `trail` lights the core too.
 */
const pointedMarkClass =
  'group-hover/segment:bg-fill-soft group-hover/segment:text-foreground group-hover/segment:underline group-focus-visible/segment:bg-fill-soft group-focus-visible/segment:text-foreground group-focus-visible/segment:underline group-focus-visible/segment:ring-3 group-focus-visible/segment:ring-(--focus-ring)'

function Segment({ segment, start, target, hidden, isHighlighted, isDimmed, onSelect }: SegmentProps) {
  const { lead, core, trail } = splitSegmentText(segment.text)
  // A segment without a role has no colour and keeps a transparent underline even when lit.
  const colour = segment.role && grammarRoleColours[segment.role]
  const choose = (event: KeyboardEvent) => {
    // As with any button: one that was clicked leaves the key to the page.
    if (event.key !== 'Enter' || !isFocusedByKeyboard(event.currentTarget)) return
    // A span does nothing on Enter by itself, so the choice is made here, and the key is kept from
    // handlers further out.
    event.preventDefault()
    event.stopPropagation()
    onSelect?.()
  }
  return (
    <span
      {...(onSelect && {
        role: 'button',
        tabIndex: 0,
        'aria-pressed': isHighlighted,
        onClick: onSelect,
        onKeyDown: choose,
      })}
      data-sentence-start={start}
      hidden={hidden}
      className={mergeClassNames(
        'group/segment transition-opacity outline-none motion-fade',
        onSelect && 'cursor-pointer',
        isDimmed && 'opacity-55 hover:opacity-100 focus-visible:opacity-100 dark:opacity-44',
      )}
    >
      {lead}
      <span
        className={mergeClassNames(
          markClass,
          isHighlighted && litMarkClass,
          onSelect && pointedMarkClass,
          !colour && 'decoration-transparent',
        )}
        style={{ textDecorationColor: colour }}
      >
        {target ? <StudiedWord text={core} {...target} /> : core}
      </span>
      {trail}
    </span>
  )
}
