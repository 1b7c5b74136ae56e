import { AnimatePresence } from 'motion/react'
import { Fragment, type KeyboardEvent, useEffect, useRef, useState } from 'react'
import type { Book, BookProgressItem } from '@/shared/contracts/books/book'
import { bookStageCardStepDelay } from '@/ui/kit/motion/durations'
import { BookCard } from './BookCard'
import { BookDetailPanel } from './BookDetailPanel'
import { useSwitchBook } from './use-switch-book'

interface BookFanProps {
  readonly books: readonly Book[]
  readonly progress: ReadonlyMap<string, BookProgressItem> | undefined
  readonly activeBookId: string | null
  readonly stageWidth: number
  /** The book that was lifted out. */
  readonly focusedId: string | null
  readonly onFocus: (bookId: string | null) => void
  readonly onClose: () => void
  readonly onContinue: () => void
}

/** The books fanned out like a hand of cards, or on a shelf below the one that was lifted out. */
export function BookFan({
  books,
  progress,
  activeBookId,
  stageWidth,
  focusedId,
  onFocus,
  onClose,
  onContinue,
}: BookFanProps) {
  const [hoveredId, setHoveredId] = useState<string | null>(null)
  const [keyboardId, setKeyboardId] = useState<string | null>(null)
  /** Nobody waits for the cards' entrance once they have done something or the last card has come. */
  const [hasSettled, setHasSettled] = useState(false)
  const [followsAnother, setFollowsAnother] = useState(false)
  const { switchBook, isSwitching, failure, forgetFailure } = useSwitchBook(focusedId, onClose)
  const fanRef = useFocusBackOnCard(focusedId)

  function press(bookId: string): void {
    if (isSwitching) return
    setHasSettled(true)
    forgetFailure()
    setFollowsAnother(focusedId !== null && focusedId !== bookId)
    onFocus(focusedId === bookId ? null : bookId)
  }

  const step = hasSettled || focusedId !== null ? 0 : bookStageCardStepDelay()
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the arrow keys only go between its buttons.
    <div ref={fanRef} className="absolute top-1/2 left-1/2 size-0" onKeyDown={moveBetweenCards}>
      {books.map((book, index) => (
        <Fragment key={book.id}>
          <BookCard
            book={book}
            learned={progress?.get(book.id)?.learned_word_count ?? 0}
            activeBookId={activeBookId}
            place={{ index, count: books.length, stageWidth }}
            state={{
              isFocused: book.id === focusedId,
              isShelved: focusedId !== null && book.id !== focusedId,
              isHovered: book.id === hoveredId,
              hasKeyboardFocus: book.id === keyboardId,
            }}
            delay={index * step}
            onPress={() => press(book.id)}
            onHover={(isHovered) => {
              setHasSettled(true)
              setHoveredId(isHovered ? book.id : null)
            }}
            onKeyboardFocus={(hasFocus) => setKeyboardId(hasFocus ? book.id : null)}
            onArrived={() => {
              if (index === books.length - 1) setHasSettled(true)
            }}
          />
          {/* Next to its card, so that the Tab key goes from one to the other. */}
          <AnimatePresence>
            {book.id === focusedId && (
              <BookDetailPanel
                book={book}
                progress={progress?.get(book.id)}
                activeBookId={activeBookId}
                followsAnother={followsAnother}
                failure={failure}
                isSwitching={isSwitching}
                onSwitch={() => switchBook(book.id)}
                onContinue={onContinue}
              />
            )}
          </AnimatePresence>
        </Fragment>
      ))}
    </div>
  )
}

/** A panel that leaves takes the focus with it; the card that it belonged to gets it back. */
function useFocusBackOnCard(focusedId: string | null) {
  const fanRef = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (focusedId === null) return
    const fan = fanRef.current
    return () => {
      const panel = document.activeElement?.closest('[data-stage-part]')
      const card = panel?.parentElement === fan ? panel?.previousElementSibling : null
      card?.querySelector<HTMLElement>('[data-book-card]')?.focus()
    }
  }, [focusedId])
  return fanRef
}

const steps: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 }

function moveBetweenCards(event: KeyboardEvent<HTMLElement>): void {
  const step = steps[event.key]
  const cards = [...event.currentTarget.querySelectorAll<HTMLElement>('[data-book-card]')]
  const index = event.target instanceof HTMLElement ? cards.indexOf(event.target) : -1
  if (step === undefined || index < 0) return
  event.preventDefault()
  cards[(index + step + cards.length) % cards.length]?.focus()
}
