/*
 * Shows the current book in a button that opens the book stage, and renders that dialog beside it.
 * Whether the stage is open lives in a shared store, so code elsewhere can open the same dialog.
 */
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { useActiveBook } from '@/ui/core/books/books-query'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { Button } from '@/ui/kit/buttons/Button'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { BookStageDialog } from './BookStageDialog'

const PREFIX = '当前词书：'
/**
 * Stands alone as the accessible name while the book is loading, and follows the book's name
 * afterwards.
 */
const CHANGE = '切换词书'

/** Names the book that is studied, and holds the one book picker that every "选择词书" opens. */
export function CurrentBookButton() {
  const { data: book, isPending } = useActiveBook()
  const { stageOpen, setStageOpen } = useBookSelectionStore()
  // For a book named 托福词汇 the button shows 当前词书：托福词汇, and its accessible name adds ，切换词书. Without
  // a book both are the plain invitation to choose.
  const label = book ? PREFIX + book.name : bookSelectionCopy.select
  return (
    <>
      <Button
        variant="ghost-muted"
        size="md"
        aria-haspopup="dialog"
        aria-label={isPending ? CHANGE : book ? `${label}，${CHANGE}` : label}
        className="max-w-[min(16rem,20vw)] min-w-0 shrink"
        onClick={() => setStageOpen(true)}
      >
        {isPending ? (
          <>
            {PREFIX}
            <SkeletonInline sample="词书名称样例" />
          </>
        ) : (
          <span className="truncate">{label}</span>
        )}
      </Button>
      <BookStageDialog open={stageOpen} onOpenChange={setStageOpen} />
    </>
  )
}
