import { motion } from 'motion/react'
import { type Book, bookSelectionBadge, bookSelectionState } from '@/ui/core/books/book'
import { formatRatio, progressPercent } from '@/ui/core/phrases/numbers'
import { Progress } from '@/ui/kit/feedback/Progress'
import { CheckIcon } from '@/ui/kit/icons/icons'
import { BookObject } from '@/ui/kit/lists/BookObject'
import { motionDurationSeconds } from '@/ui/kit/motion/durations'
import { motionEaseOut } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { bookCardLabel, bookProgressName, NOT_STARTED } from './book-texts'
import { CARD, type CardPlace, type CardState, cardLayer, cardPose, ENTRANCE } from './stage-geometry'
import { TitleSlip } from './TitleSlip'

interface BookCardProps {
  readonly book: Book
  readonly learned: number
  readonly activeBookId: string | null
  readonly place: CardPlace
  readonly state: CardState
  /** Seconds to wait, while the cards come in one after another. */
  readonly delay: number
  readonly onPress: () => void
  readonly onHover: (isHovered: boolean) => void
  readonly onKeyboardFocus: (hasFocus: boolean) => void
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
  const selection = bookSelectionState(book, activeBookId)
  const isComing = selection === 'coming_soon'
  const isCurrent = bookSelectionBadge(selection) === 'current'
  const isInHand = state.isHovered || state.hasKeyboardFocus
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
        aria-current={isCurrent || undefined}
        aria-expanded={state.isFocused}
        data-book-card=""
        className="group/book-card relative size-full rounded-md outline-none focus-visible:ring-3 focus-visible:ring-ring/50"
        onClick={onPress}
        onPointerEnter={() => onHover(true)}
        onPointerLeave={() => onHover(false)}
        onFocus={({ currentTarget }) => onKeyboardFocus(currentTarget.matches(':focus-visible'))}
        onBlur={() => onKeyboardFocus(false)}
      >
        <BookObject
          className="size-full drop-shadow-md"
          coverClassName={mergeClassNames(
            'bg-surface-popover-accent',
            isCurrent && 'bg-(--book-stage-selected-background)',
            isComing && 'border-dashed bg-surface-inset text-muted-foreground',
          )}
        >
          {/* Left of where the next book in the fan covers it. */}
          <TitleSlip title={book.name} isBlank={isComing} />
          {isCurrent && (
            <CheckIcon
              className="absolute bottom-3 left-5 size-icon-lg text-primary-text"
              aria-hidden="true"
            />
          )}
        </BookObject>
        {!isComing && (
          <span
            className={mergeClassNames(
              'motion-fade absolute top-full left-2 flex w-14 flex-col gap-1 pt-3 transition-opacity',
              // The panel beside a lifted book says the same, and more.
              state.isFocused && 'opacity-0',
            )}
          >
            <Progress
              aria-label={bookProgressName(book)}
              value={progressPercent(learned, book.total_words)}
              track="contrast"
            />
            <span
              className={mergeClassNames(
                'motion-fade origin-top-left text-start text-caption whitespace-nowrap text-muted-foreground tabular-nums transition-opacity',
                state.isShelved && 'scale-200',
                !isInHand && 'opacity-0',
              )}
            >
              {learned > 0 ? formatRatio(learned, book.total_words, 'compact') : NOT_STARTED}
            </span>
          </span>
        )}
      </button>
    </motion.div>
  )
}
