/*
 * Draws one row of the word table and turns clicks and keys on it into calls on the handlers in
 * `handlersRef`. A click toggles the selection where the row is selectable, and else the
 * expansion; Enter and Space toggle the expansion of an expandable row. What comes from a control
 * inside the row is left to that control. Selection and expansion come in as props, so the row's
 * own state is just whether it is at rest, which it hands on to its cells.
 */
import { type KeyboardEvent, type MouseEvent, memo, useEffect, useState } from 'react'
import { selectionRevealHostClass } from '@/ui/kit/selection/selection-classes'
import { listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { concealProps } from '@/ui/word/columns/conceal'
import { ExpandedPanel } from './ExpandedPanel'
import { RowCells } from './RowCells'
import { isRowActivationExempt } from './row-activation'
import type { WordTableRowProps } from './table-row'
import type { WordTableRowRecord } from './word-table'

/**
 * An empty string still writes the attribute, so a selector can match its presence; undefined
 * leaves it out.
 */
const mark = (isSet: boolean) => (isSet ? '' : undefined)

function Row<Row extends WordTableRowRecord>(props: WordTableRowProps<Row>) {
  const { id, row, index, handlersRef, isExpandable, isSelectable, isSelected, isActive } = props
  const [isAtRest, setAtRest] = useState(false)
  // Pointer movement or focus may set the state before `whenAtRest` does. Nothing sets it back to
  // false, so once it is true the effect has no more to do.
  useEffect(() => (isAtRest ? undefined : whenAtRest(() => setAtRest(true))), [isAtRest])

  const activate = ({ target, currentTarget, shiftKey }: MouseEvent) => {
    if (isRowActivationExempt(target, currentTarget)) return
    // The ref is read at the time of the click, so new handlers reach the row without a changed
    // prop that would make `memo` draw it again.
    if (isSelectable) handlersRef.current.toggleSelected(id, !isSelected, shiftKey)
    else if (isExpandable) handlersRef.current.toggleExpanded(id)
  }

  const expandByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return
    if (isRowActivationExempt(event.target, event.currentTarget)) return
    // Space would also scroll the page.
    event.preventDefault()
    handlersRef.current.toggleExpanded(id)
  }

  // Else the browser would select the text between the two clicks of a range.
  const keepTextUnselected = (event: MouseEvent<HTMLElement>) => {
    if (!event.shiftKey || isRowActivationExempt(event.target, event.currentTarget)) return
    event.preventDefault()
    // Cancelling the mouse press also cancels the focus that it gives, so the row takes it here.
    event.currentTarget.focus({ preventScroll: true })
  }

  // Tab reaches every expandable row, but of the merely selectable ones just those that are
  // active. The others get -1: a script or a click can still focus them.
  const isTabStop = isExpandable || (isSelectable && isActive)
  const element = (
    // biome-ignore lint/a11y/useSemanticElements: rows placed by their height can't stand in a real table.
    <div
      role="row"
      aria-rowindex={index + 2}
      // In a table, the browser makes up no name for a row that has the focus.
      aria-label={isTabStop ? row.word : undefined}
      aria-expanded={isExpandable ? props.isExpanded : undefined}
      aria-current={isActive || undefined}
      aria-selected={isSelectable ? isSelected : undefined}
      tabIndex={isTabStop ? 0 : isSelectable ? -1 : undefined}
      data-active={mark(isActive)}
      data-selected={mark(isSelected)}
      data-dimmed={mark(props.isDimmed)}
      data-highlighted={mark(props.isHighlighted)}
      data-row-selection={mark(isSelectable)}
      data-expandable={mark(isExpandable)}
      data-row-first={mark(index === 0)}
      data-row-last={mark(props.isLast)}
      data-row-id={id}
      {...concealProps(props.conceal === true)}
      className={mergeClassNames(
        'word-table-row word-entry-row',
        listRowSurfaceClass,
        isSelectable && selectionRevealHostClass,
        props.className,
      )}
      onPointerMove={() => setAtRest(true)}
      onFocus={() => setAtRest(true)}
      onMouseDown={isSelectable ? keepTextUnselected : undefined}
      onClick={isSelectable || isExpandable ? activate : undefined}
      onKeyDown={isExpandable ? expandByKey : undefined}
    >
      <RowCells {...props} isAtRest={isAtRest} />
      {props.renderExpanded && (
        <ExpandedPanel isOpen={props.isExpanded} render={() => props.renderExpanded?.(row)} />
      )}
    </div>
  )
  return props.renderRowBoundary ? props.renderRowBoundary(row, element) : element
}

// `memo` forgets that the component is generic.
export const WordTableRow = memo(Row) as typeof Row
