/*
 * Renders a row with the practices, some facts about the plan and the display controls at its far
 * end. It holds no state: presses and the progress toggle go straight to the caller. Practices and
 * controls are covered separately while they wait, the former by isLoading, the latter by a
 * missing book id.
 */
import type { FocusEventHandler, PointerEventHandler } from 'react'
import { BookScopeMenu } from '@/ui/books/scope/BookScopeMenu'
import { Button } from '@/ui/kit/buttons/Button'
import { Toggle } from '@/ui/kit/buttons/Toggle'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SessionFactRow } from '@/ui/session/facts/SessionFactRow'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import type { Practice } from './practices'

interface PracticeRowProps {
  /** Empty until the book is known. */
  readonly bookId: string
  readonly practices: readonly Practice[]
  readonly facts: readonly SessionFact[]
  readonly isLoading: boolean
  readonly showsProgress: boolean
  readonly onShowsProgressChange: (shows: boolean) => void
  readonly onPractise: (practice: Practice) => void
  /**
   * This and onFocus land on the row's own element through the rest props. React lets focus events
   * bubble, so focusing a button inside the row calls onFocus too.
   */
  readonly onPointerEnter: PointerEventHandler
  readonly onFocus: FocusEventHandler
}

/** What the whole book offers beside its Days, and how the Days are shown. */
export function PracticeRow({
  bookId,
  practices,
  facts,
  isLoading,
  showsProgress,
  onShowsProgressChange,
  onPractise,
  ...rest
}: PracticeRowProps) {
  // Without practices both the heading and the buttons go, while the facts and the display
  // controls stay.
  const offersPractice = practices.length > 0
  const display = (
    <div className="flex items-center gap-1">
      <Toggle
        size="sm"
        aria-label="显示每个 Day 的进度条"
        pressed={showsProgress}
        onPressedChange={onShowsProgressChange}
      >
        进度
      </Toggle>
      <BookScopeMenu bookId={bookId} />
    </div>
  )
  return (
    <div {...rest} className="flex flex-wrap items-center gap-x-3 gap-y-2">
      {offersPractice && <span className="text-control text-muted-foreground">练习模式</span>}
      {facts.length > 0 && <SessionFactRow facts={facts} label="词书计划的情况" />}
      {offersPractice && (
        <div className="flex flex-wrap items-center gap-2">
          {practices.map((practice) => {
            const button = (
              <Button key={practice.label} variant="outline" size="sm" onClick={() => onPractise(practice)}>
                {practice.label}
              </Button>
            )
            // The key is on the button and on its cover, because either of them can be the
            // outermost element of the list. It is the label, so two practices must not share one.
            return isLoading ? <SkeletonCover key={practice.label}>{button}</SkeletonCover> : button
          })}
        </div>
      )}
      <div className="ms-auto">{bookId ? display : <SkeletonCover>{display}</SkeletonCover>}</div>
    </div>
  )
}
