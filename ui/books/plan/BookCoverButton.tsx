/*
 * Draws the active book as a small cover that opens the dialog for choosing a book. A press only
 * sets the open flag in the shared selection store; the dialog itself is not rendered here.
 * Without a book the same button shows a blank, dashed cover and invites a choice.
 */
import type { Book } from '@/shared/contracts/books/book'
import { CARD } from '@/ui/books/stage/stage-geometry'
import { TitleSlip } from '@/ui/books/stage/TitleSlip'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { BookObject } from '@/ui/kit/lists/BookObject'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { focusRingClass } from '@/ui/kit/theme/control-states'

const SCALE = 0.6
/**
 * A CSS scale does not change the room an element takes in the layout. The button therefore gets
 * the reduced size, while the cover inside keeps the full card size and shrinks towards its top
 * left corner: a card 200 wide would fill a button 120 wide.
 */
export const BOOK_COVER_SIZE = { width: CARD.width * SCALE, height: CARD.height * SCALE }
const cover = { ...CARD, scale: SCALE }

/** The book as it lies on the stage, smaller. It leads there. */
export function BookCoverButton({ book }: { readonly book: Book | null }) {
  const setStageOpen = useBookSelectionStore((state) => state.setStageOpen)
  // This label replaces the content as the accessible name, so the hint shown on hover can stay
  // hidden from screen readers.
  const label = book ? `当前词书 ${book.name}，点击切换词书` : `${bookSelectionCopy.select}，点击打开选书台`
  return (
    <button
      type="button"
      aria-haspopup="dialog"
      aria-label={label}
      className={mergeClassNames('group relative shrink-0 rounded-md', focusRingClass)}
      style={BOOK_COVER_SIZE}
      onClick={() => setStageOpen(true)}
    >
      <span className="block origin-top-left" style={cover}>
        <BookObject
          className="size-full"
          coverClassName={
            book ? 'bg-(--book-stage-selected-background) shadow-(--elevation-1)' : 'border-dashed'
          }
        >
          <TitleSlip title={book?.name ?? bookSelectionCopy.select} isBlank={!book} />
        </BookObject>
      </span>
      {book && (
        <span
          aria-hidden="true"
          className="motion-fade absolute inset-x-1 bottom-1 rounded-sm bg-popover py-0.5 text-control-sm font-medium opacity-0 shadow-(--elevation-1) transition-opacity group-hover:opacity-100 group-focus-visible:opacity-100"
        >
          切换词书
        </span>
      )}
    </button>
  )
}
