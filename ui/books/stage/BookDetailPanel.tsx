/*
 * Shows the panel beside a lifted book: its name, then either a launch notice or the study figures
 * with one button. BookDetailPanel handles the motion and picks the variant, and passes everything
 * but followsAnother on to AvailableBook. Data comes in as props and the two actions leave through
 * callbacks, so the panel holds no state of its own.
 */
import { motion } from 'motion/react'
import type { ReactNode } from 'react'
import type { Book, BookProgressItem } from '@/shared/contracts/books/book'
import { bookSelectionState, lifecycleLabel } from '@/ui/core/books/book'
import { fullDateText } from '@/ui/core/dates/date-texts'
import { formatCount, formatRatio, progressPercent } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Progress } from '@/ui/kit/feedback/Progress'
import { motionDurationSeconds } from '@/ui/kit/motion/durations'
import { motionEaseExit, motionEaseOut } from '@/ui/kit/motion/transitions'
import { bookProgressName, NOT_STARTED } from './book-texts'

/**
 * Both texts are shown to the learner in one alert, joined by a Chinese comma. Without a
 * suggestion the message stands alone, since empty parts are filtered out before joining.
 */
export interface SelectionFailure {
  readonly userMessage: string
  readonly suggestion?: string | undefined
}

interface BookDetailPanelProps {
  readonly book: Book
  /**
   * Undefined while progress is loading, when it could not be loaded, or when the book has no
   * entry. All of these read as zero and not started.
   */
  readonly progress: BookProgressItem | undefined
  /**
   * Null matches no book, so each available book then offers the switch button.
   */
  readonly activeBookId: string | null
  /** It takes the place of another book's panel. */
  readonly followsAnother: boolean
  readonly failure: SelectionFailure | null
  /**
   * Puts the switch button in its pending state; BookFan ignores card presses for the same time.
   */
  readonly isSwitching: boolean
  readonly onSwitch: () => void
  readonly onContinue: () => void
}

/** What the learner has done with the book that was lifted out, and the way on with it. */
export function BookDetailPanel({ book, followsAnother, ...rest }: BookDetailPanelProps) {
  // BookFan gives each book its own AnimatePresence, so the old panel is still fading out when the
  // new one mounts. The longer delay gives it time to leave before the two overlap. A first panel
  // has nothing to wait for and starts after 0.08 seconds.
  const enter = followsAnother
    ? { duration: motionDurationSeconds('emphasis'), delay: motionDurationSeconds('base') }
    : { duration: 0.26, delay: 0.08 }
  return (
    <motion.section
      aria-label={book.name}
      data-stage-part=""
      className="absolute z-41 flex w-80 flex-col gap-4"
      style={{ top: -112, translateY: '-50%' }}
      initial={{ x: 64, opacity: 0 }}
      animate={{ x: 40, opacity: 1, transition: { ...enter, ease: motionEaseOut } }}
      exit={{
        x: 56,
        opacity: 0,
        transition: { duration: motionDurationSeconds('fast'), ease: motionEaseExit },
      }}
    >
      <h3 className="text-l1 wrap-anywhere">{book.name}</h3>
      {bookSelectionState(book, rest.activeBookId) === 'coming_soon' ? (
        <ComingBook book={book} />
      ) : (
        <AvailableBook book={book} {...rest} />
      )}
    </motion.section>
  )
}

/**
 * The launch date is printed just as it arrives, without formatting, and a missing one reads 待定.
 */
function ComingBook({ book }: { readonly book: Book }) {
  return (
    <p className="text-muted-foreground">
      {lifecycleLabel(book.lifecycle_status)}
      <br />
      {`预计上线 ${book.expected_launch_at ?? '待定'}`}
    </p>
  )
}

/**
 * The active book gets the button to continue, any other the button to switch. A failure appears
 * below whichever button is shown.
 */
function AvailableBook({
  book,
  progress,
  activeBookId,
  failure,
  isSwitching,
  onSwitch,
  onContinue,
}: Omit<BookDetailPanelProps, 'followsAnother'>) {
  const learned = progress?.learned_word_count ?? 0
  // One value feeds both the text and the bar, so the two cannot disagree.
  const percent = progressPercent(learned, book.total_words)
  const lastStudied = progress?.last_studied_date
  return (
    <>
      <div className="flex flex-col gap-2">
        <Fact label="学习进度">{`${formatRatio(learned, book.total_words, 'compact')} · ${percent}%`}</Fact>
        <Progress aria-label={bookProgressName(book)} value={percent} size="md" track="contrast" />
      </div>
      <div className="flex flex-col gap-1">
        <Fact label="累计学习">{`${formatCount(progress?.studied_day_count ?? 0)} 天`}</Fact>
        <Fact label="最近学习">{lastStudied ? fullDateText(lastStudied) : NOT_STARTED}</Fact>
      </div>
      <div className="flex flex-col items-start gap-2">
        {book.id === activeBookId ? (
          <Button size="lg" onClick={onContinue}>
            继续学习
          </Button>
        ) : (
          <LoadingButton size="lg" pending={isSwitching} onClick={onSwitch}>
            切换到这本
          </LoadingButton>
        )}
        {failure && (
          <p role="alert" className="text-(--readable-destructive)">
            {[failure.userMessage, failure.suggestion].filter(Boolean).join('，')}
          </p>
        )}
      </div>
    </>
  )
}

/**
 * The figures use tabular digits, so that they keep their width when they change.
 */
function Fact({ label, children }: { readonly label: string; readonly children: ReactNode }) {
  return (
    <p className="flex justify-between gap-4">
      <span className="text-muted-foreground">{label}</span>
      <span className="tabular-nums">{children}</span>
    </p>
  )
}
