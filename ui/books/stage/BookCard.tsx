/*
 * Draws one book on the stage as a positioned, animated box around a real button. The parent owns
 * the state: place and state come in, cardPose and cardLayer turn them into a pose and a stacking
 * order, and presses, hover and focus go back up through callbacks. The selection is worked out
 * once and then shared by the label, the aria-current mark, the cover and the progress line.
 */
import { motion } from 'motion/react'
import type { Book } from '@/shared/contracts/books/book'
import { bookSelectionBadge, bookSelectionState } from '@/ui/core/books/book'
import { motionDurationSeconds } from '@/ui/kit/motion/durations'
import { motionEaseOut } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { focusRingClass } from '@/ui/kit/theme/control-states'
import { BookCardProgress } from './BookCardProgress'
import { BookCover } from './BookCover'
import { bookCardLabel } from './book-texts'
import { CARD, type CardPlace, type CardState, cardLayer, cardPose, ENTRANCE } from './stage-geometry'

interface BookCardProps {
  readonly book: Book
  readonly learned: number
  /**
   * BookFan passes 0 while progress is still loading as well as for a book without an entry, so 0
   * does not prove that nothing was learned.
   */
  readonly activeBookId: string | null
  readonly place: CardPlace
  readonly state: CardState
  /** Seconds to wait, while the cards come in one after another. */
  readonly delay: number
  readonly onPress: () => void
  /**
   * Reported by the button inside the moving box, whose hit area grows downwards while it is
   * hovered.
   */
  readonly onHover: (isHovered: boolean) => void
  /**
   * True only when the focus matches :focus-visible, so focus that the browser shows no ring for
   * counts as false. Blur reports false too.
   */
  readonly onKeyboardFocus: (hasFocus: boolean) => void
  /**
   * Runs whenever an animation of the card completes, lifts and hovers included, so the receiver
   * must bear repeated calls.
   */
  readonly onArrived: () => void
}

/** A book on the stage: pressed, it is lifted out or put back. */
export function BookCard({
  book,
  learned,
  activeBookId,
  place,
  state,
  delay,
  onPress,
  onHover,
  onKeyboardFocus,
  onArrived,
}: BookCardProps) {
  // A book that is coming soon gets no progress line below, but it remains a button and can be
  // lifted out like the others.
  const selection = bookSelectionState(book, activeBookId)
  return (
    <motion.div
      className="absolute"
      style={{ ...CARD, zIndex: cardLayer(place.index, state) }}
      initial={{ ...ENTRANCE }}
      animate={{ ...cardPose(place, state) }}
      transition={{
        duration: motionDurationSeconds(state.isHovered && !state.isFocused ? 'fast' : 'emphasis'),
        ease: motionEaseOut,
        delay,
      }}
      onAnimationComplete={onArrived}
    >
      <button
        type="button"
        aria-label={bookCardLabel(selection, book)}
        aria-current={bookSelectionBadge(selection) === 'current' || undefined}
        aria-expanded={state.isFocused}
        data-book-card=""
        className={mergeClassNames(
          'relative size-full rounded-md',
          focusRingClass,
          // A hovered card rises from under the pointer. It keeps the place where it lay, or it would fall back at once.
          state.isHovered && 'after:absolute after:-inset-x-1 after:top-0 after:-bottom-3',
        )}
        onClick={onPress}
        onPointerEnter={() => onHover(true)}
        onPointerLeave={() => onHover(false)}
        onFocus={({ currentTarget }) => onKeyboardFocus(currentTarget.matches(':focus-visible'))}
        onBlur={() => onKeyboardFocus(false)}
      >
        <BookCover
          book={book}
          selection={selection}
          isRaised={state.isFocused || state.isHovered || state.hasKeyboardFocus}
        />
        {selection !== 'coming_soon' && <BookCardProgress book={book} learned={learned} state={state} />}
      </button>
    </motion.div>
  )
}
