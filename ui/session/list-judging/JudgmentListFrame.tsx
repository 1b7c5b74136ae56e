/*
 * Lays out a list above its selection bar and puts the confirmation question beside them. The
 * parent owns ticks, submission and confirmation; this frame turns them into what the bar shows
 * and sends button presses back through onJudge and onClear. The root element ties the parts
 * together: the scroll viewport is looked up from it, the confirmation finds its anchor through
 * it, and focus is watched on it.
 */
import { type FocusEventHandler, type ReactNode, type RefObject, useEffect } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { enterAtOneRow } from '@/ui/kit/lists/row-focus'
import { SelectionActionBar } from '@/ui/kit/selection/SelectionActionBar'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { JudgmentButton } from '@/ui/session/canvas/JudgmentButton'
import { JudgmentConfirmation } from './JudgmentConfirmation'
import { scrollViewportOf } from './list-cursor'
import { LIST_JUDGMENT_KEYS, listJudgmentChord } from './list-judgment-keys'
import { useFocusKeptInList } from './use-focus-kept-in-list'
import type { Confirmation } from './use-judgment-confirmation'

interface JudgmentListFrameProps {
  readonly rootRef: RefObject<HTMLDivElement | null>
  /** The list. */
  readonly children: ReactNode
  readonly itemCount: number
  readonly selectedCount: number
  readonly isSubmitting: boolean
  /**
   * Only goes to the focus watch; it changes nothing in the bar.
   */
  readonly hasUnconfirmed: boolean
  readonly confirmation: Confirmation
  readonly onJudge: (judgment: Judgment) => void
  readonly onClear: () => void
  /** Reads the word at the cursor aloud. */
  readonly onRead: () => void
  /**
   * Gives the element that takes the focus once the confirmation closes, whereas onReturnFocus
   * moves the focus itself and serves the bar and the focus watch.
   */
  readonly focusTarget: () => HTMLElement | null
  readonly onReturnFocus: () => void
  readonly onFocusCapture?: FocusEventHandler
}

/** A list with a bar that judges all words ticked in it. */
export function JudgmentListFrame({
  rootRef,
  children,
  itemCount,
  selectedCount,
  isSubmitting,
  hasUnconfirmed,
  confirmation,
  onJudge,
  onClear,
  onRead,
  focusTarget,
  onReturnFocus,
  onFocusCapture,
}: JudgmentListFrameProps) {
  const isEmpty = itemCount === 0
  // Ticks may outlast the rows they belong to. With three still ticked and the list empty, the bar
  // gets 0 and the notice stays away.
  const shownCount = isEmpty ? 0 : selectedCount
  const hasSelection = shownCount > 0
  // Gives props for the root element, which are spread there after onFocusCapture.
  const focusWatch = useFocusKeptInList({ isEmpty, hasSelection, hasUnconfirmed }, onReturnFocus)
  // The viewport is passed as a function, so it is looked up when needed and not fixed at mount.
  // What enterAtOneRow returns becomes the cleanup of the effect.
  useEffect(() => enterAtOneRow(() => scrollViewportOf(rootRef.current)), [rootRef])
  const { hold } = confirmation
  // A failed hold is told only while words are ticked, and its retry is offered here because the
  // judgment buttons are disabled meanwhile.
  const notice = hasSelection && hold?.status === 'failed' && (
    <InlineFeedback
      message="暂时不能判断这些词"
      onAction={hold.retry}
      actionPending={hold.retrying}
      className="py-0"
    />
  )
  // The root can take focus from code but is no Tab stop. Any hold disables the judgment buttons,
  // not just a failed one, and so does a running submission; clearing the ticks isn't blocked
  // here.
  return (
    <div
      ref={rootRef}
      tabIndex={-1}
      className="flex h-full min-h-0 flex-col outline-none"
      onFocusCapture={onFocusCapture}
      {...focusWatch}
    >
      <SelectionActionBarScope
        className="min-h-0 flex-1"
        onReturnFocus={onReturnFocus}
        bar={
          <SelectionActionBar
            label="判断勾选的词"
            selectedCount={shownCount}
            selectionCapacity={itemCount}
            clearShortcut="list.clear"
            onClear={onClear}
            notice={notice}
          >
            {LIST_JUDGMENT_KEYS.map(({ key, judgment }) => (
              <JudgmentButton
                key={key}
                value={judgment}
                size="default"
                chord={listJudgmentChord(key)}
                disabled={isSubmitting || hold !== null}
                onClick={() => onJudge(judgment)}
              />
            ))}
          </SelectionActionBar>
        }
      >
        {children}
      </SelectionActionBarScope>
      <JudgmentConfirmation
        confirmation={confirmation}
        rootRef={rootRef}
        focusTarget={focusTarget}
        onRead={onRead}
      />
    </div>
  )
}
