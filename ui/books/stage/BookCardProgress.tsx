import type { Book } from '@/shared/contracts/books/book'
import { formatRatio, progressPercent } from '@/ui/core/phrases/numbers'
import { Progress } from '@/ui/kit/feedback/Progress'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { bookProgressName, NOT_STARTED } from './book-texts'
import type { CardState } from './stage-geometry'

interface BookCardProgressProps {
  readonly book: Book
  readonly learned: number
  readonly state: CardState
}

/** How much of a book is learned, under the part of its cover that shows in the fan. */
export function BookCardProgress({ book, learned, state }: BookCardProgressProps) {
  const { isFocused, isShelved, isHovered, hasKeyboardFocus } = state
  return (
    <span
      className={mergeClassNames(
        'motion-fade absolute top-full left-2 flex w-[56px] flex-col gap-1 pt-3 transition-opacity',
        // The panel beside a lifted book says the same, and more.
        isFocused && 'opacity-0',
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
          // As large as elsewhere, although the book is half as large.
          isShelved && 'scale-200',
          !isHovered && !hasKeyboardFocus && 'opacity-0',
        )}
      >
        {learned > 0 ? formatRatio(learned, book.total_words, 'compact') : NOT_STARTED}
      </span>
    </span>
  )
}
