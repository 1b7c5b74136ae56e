/*
 * Draws the cover of one book, with its title slip and, on the current book, a check mark. The
 * selection and the raised flag only choose classes and contents; nothing here keeps state or
 * handles events.
 */
import type { Book } from '@/shared/contracts/books/book'
import { type BookSelectionState, bookSelectionBadge } from '@/ui/core/books/book'
import { CheckIcon } from '@/ui/kit/icons/icons'
import { BookObject } from '@/ui/kit/lists/BookObject'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TitleSlip } from './TitleSlip'

interface BookCoverProps {
  readonly book: Book
  readonly selection: BookSelectionState
  /** Higher above the stage than the others. */
  readonly isRaised: boolean
}

/** What stands on it keeps to the left, where the next book in the fan leaves it uncovered. */
export function BookCover({ book, selection, isRaised }: BookCoverProps) {
  // Coming books get a dashed, muted cover and a blank slip that still carries the title.
  const isComing = selection === 'coming_soon'
  // Drives both the background and the check mark. The icon is hidden from screen readers because
  // BookCard already sets aria-current on the button.
  const isCurrent = bookSelectionBadge(selection) === 'current'
  return (
    <BookObject
      className="size-full"
      coverClassName={mergeClassNames(
        'motion-fade bg-surface-popover-accent shadow-(--elevation-1) transition-shadow',
        isRaised && 'shadow-(--elevation-3)',
        isCurrent && 'bg-(--book-stage-selected-background)',
        isComing && 'border-dashed bg-surface-inset text-muted-foreground',
      )}
    >
      <TitleSlip title={book.name} isBlank={isComing} />
      {isCurrent && (
        <CheckIcon
          aria-hidden="true"
          className="absolute bottom-[10px] left-[24px] size-icon-lg text-primary-text"
        />
      )}
    </BookObject>
  )
}
