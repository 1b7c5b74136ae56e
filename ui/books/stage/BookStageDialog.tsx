/*
 * Puts the book picker into a fullscreen dialog and decides what closes it. BookStageDialog keeps
 * the id of the lifted book and hands it down through BookStage to BookFan, which asks for changes
 * through onFocus. Escape, a press on the empty stage and the close button all end in
 * onOpenChange, but Escape first puts back a lifted book. BookStage loads the data and shows a
 * skeleton, an error, an empty notice or the fan.
 */
import { useNavigate } from '@tanstack/react-router'
import { type ComponentProps, type MouseEvent, type ReactNode, useState } from 'react'
import { useActiveBook, useBooks } from '@/ui/core/books/books-query'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { SupportContactBlock } from '@/ui/kit/blocked-states/SupportContactBlock'
import { Dialog, DialogClose, DialogContentCustomClose, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { BooksIcon } from '@/ui/kit/icons/icons'
import { BookFan } from './BookFan'
import { BookStageSkeleton } from './BookStageSkeleton'
import { useBooksProgress } from './use-books-progress'
import { useStageWidth } from './use-stage-width'
import { useViewedBooks } from './use-viewed-books'

interface BookStageDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

/** Where the learner chooses the word book to study. */
export function BookStageDialog({ open, onOpenChange }: BookStageDialogProps) {
  // Kept above BookStage because the Escape handling and the reset after closing need it too.
  const [focusedId, setFocusedId] = useState<string | null>(null)
  const { data: books } = useBooks()
  useViewedBooks(books, open)

  const changeOpen: ComponentProps<typeof Dialog>['onOpenChange'] = (next, details) => {
    // Only Escape goes back one step. The close button closes the dialog even while a book is
    // lifted out.
    if (!next && details.reason === 'escape-key' && focusedId !== null) {
      // Without the cancel the dialog would go on with its own closing, although the parent was
      // never told.
      details.cancel()
      setFocusedId(null)
    } else {
      onOpenChange(next)
    }
  }
  return (
    <Dialog
      open={open}
      onOpenChange={changeOpen}
      onOpenChangeComplete={(isOpen) => {
        // Waits until the closing is complete, so that the book does not drop back into the fan
        // while the stage is still in sight. The next opening starts with no book lifted.
        if (!isOpen) setFocusedId(null)
      }}
    >
      <DialogContentCustomClose size="fullscreen" className="overflow-hidden p-0">
        <BookStage focusedId={focusedId} onFocus={setFocusedId} onClose={() => onOpenChange(false)} />
      </DialogContentCustomClose>
    </Dialog>
  )
}

/** The books move at the first press: the second half of a double click would put one back, or close the stage. */
function ignoreSecondClick(event: MouseEvent): void {
  // The browser counts clicks in detail: 1 for the first, 2 for the second of a double click, 0
  // for a press by keyboard, which therefore passes. It must run in the capture phase, as stopping
  // the event there keeps it from both the cards and closeOnEmptyStage.
  if (event.detail > 1) event.stopPropagation()
}

interface BookStageProps {
  readonly focusedId: string | null
  readonly onFocus: (bookId: string | null) => void
  readonly onClose: () => void
}

function BookStage({ focusedId, onFocus, onClose }: BookStageProps) {
  // The whole query is kept, not just its data: a failed refetch leaves the old books in place,
  // and the error message appears only when there are none to show.
  const books = useBooks()
  const { data: activeBook } = useActiveBook()
  const progress = useBooksProgress()
  const navigate = useNavigate()
  const stageWidth = useStageWidth()

  function closeOnEmptyStage({ target }: MouseEvent): void {
    // Anything that should not close the stage must be a button or lie inside an element marked
    // data-stage-part. Testing for Element rather than HTMLElement covers the SVG icons within
    // buttons.
    if (target instanceof Element && !target.closest('button, [data-stage-part]')) onClose()
  }

  function continueLearning(): void {
    // The dialog lies over the page, so it is closed before the route changes beneath it.
    onClose()
    void navigate({ to: '/book-plan' })
  }

  let footer = 'Esc 关闭'
  // Missing progress is reported even while a book is lifted out, so this case comes before the
  // hint about the other books.
  if (progress.isError) footer = '暂时获取不到学习进度 · Esc 关闭'
  else if (focusedId !== null) footer = '点击其他书换看 · Esc 返回全部词书'

  return (
    // biome-ignore lint/a11y: a press beside the books is a shortcut for the close button.
    <div
      className="relative isolate size-full"
      onClickCapture={ignoreSecondClick}
      onClick={closeOnEmptyStage}
    >
      <header data-stage-part="" className="absolute inset-x-0 top-(--wco-height) z-10 px-6 py-4">
        <DialogTitle className="text-l1">{bookSelectionCopy.select}</DialogTitle>
      </header>
      {books.isPending && <BookStageSkeleton stageWidth={stageWidth} />}
      {!books.data && books.isError && (
        <Centred>
          <InlineFeedback
            message="词书列表加载失败"
            onAction={() => books.refetch()}
            className="justify-center"
          />
        </Centred>
      )}
      {books.data?.length === 0 && (
        <Centred>
          <Empty icon={BooksIcon} title="这个账号还没有可用的词书" action={<SupportContactBlock />} />
        </Centred>
      )}
      {books.data && (
        <BookFan
          books={books.data}
          progress={progress.data}
          activeBookId={activeBook?.id ?? null}
          stageWidth={stageWidth}
          focusedId={focusedId}
          onFocus={onFocus}
          onClose={onClose}
          onContinue={continueLearning}
        />
      )}
      <footer
        data-stage-part=""
        className="absolute inset-x-0 bottom-0 z-10 py-6 text-center text-caption text-muted-foreground"
      >
        {footer}
      </footer>
      {/* The last of the controls, so that the keyboard begins with the books. */}
      <DialogClose
        label="关闭选书台"
        size="icon"
        className="absolute top-[calc(var(--wco-height)+1rem)] right-6 z-10"
      />
    </div>
  )
}

/**
 * Only the inner box is marked as a stage part. The outer layer covers the whole stage, and a
 * press on it still closes the dialog.
 */
function Centred({ children }: { readonly children: ReactNode }) {
  return (
    <div className="absolute inset-0 flex items-center justify-center">
      <div data-stage-part="" className="w-96">
        {children}
      </div>
    </div>
  )
}
