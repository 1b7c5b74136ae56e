/*
 * Shows the selection bar over a short word list in four states. Each WordList owns its selection
 * through `useSelectionMode`, and that one set feeds the checkboxes, the bar's count and the mark
 * that keeps the checkboxes in sight. Ticking a row changes the set and thereby opens the bar;
 * clearing empties it, and the focus goes back to the scrolling viewport if the bar held it.
 */
import { useEffect, useRef } from 'react'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { CardsIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { listContainerSurfaceClass, listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SelectionActionBar } from './SelectionActionBar'
import { SelectionActionBarScope } from './SelectionActionBarScope'
import { SelectionBarButton } from './SelectionBarButton'
import { SelectionReveal } from './SelectionReveal'
import {
  selectionActiveProps,
  selectionBarAnchorProps,
  selectionBarPaddingClass,
  selectionBarScrollPaddingClass,
  selectionLeadingScopeClass,
  selectionLeadingSlotClass,
  selectionRevealHostClass,
} from './selection-classes'
import { useSelectionMode } from './use-selection-mode'

export const title = '勾选与操作条'

const words = ['abandon', 'candid', 'deliberate']
/**
 * Kept outside the component so that every render passes the same array; a fresh `[]` would run
 * the effect in WordList again.
 */
const noWords: readonly string[] = []
/**
 * The end index is exclusive, so this gives candid and deliberate.
 */
const twoWords = words.slice(1, 3)

interface WordListProps {
  /**
   * Its identity matters: a new array with the same words replaces whatever has been ticked since.
   */
  readonly tickedAtFirst: readonly string[]
  readonly notice?: string
  readonly className?: string
}

function WordList({ tickedAtFirst, notice, className }: WordListProps) {
  // Each word is its own id, so `String` serves to get it.
  const { selectedIds, toggleItem, replaceSelection, clearSelection } = useSelectionMode(words, String)
  // Runs after the first render, so the list is drawn once before these words are ticked.
  useEffect(() => replaceSelection(tickedAtFirst), [replaceSelection, tickedAtFirst])
  // The viewport has `tabIndex={-1}`: code can focus it, but Tab passes it by.
  const viewportRef = useRef<HTMLDivElement>(null)
  // Without a notice the `&&` below stays falsy, so the bar closes with the last tick; a span
  // around nothing would hold it open. The capacity of 1250 makes the count reserve more width
  // than three words need.
  const bar = (
    <SelectionActionBar
      label="已选单词操作"
      selectedCount={selectedIds.size}
      selectionCapacity={1250}
      notice={notice && <span className="text-caption">{notice}</span>}
      clearShortcut="list.clear"
      onClear={clearSelection}
    >
      <SelectionBarButton>
        <CardsIcon />
        学习选中的单词
      </SelectionBarButton>
      <SelectionBarButton tone="destructive">
        <TrashIcon />
        移除
      </SelectionBarButton>
    </SelectionActionBar>
  )
  return (
    // Like the columns of a page, it cuts off what stands outside.
    <div className={mergeClassNames('h-48 overflow-hidden', className)}>
      <SelectionActionBarScope
        className="h-full"
        bar={bar}
        onReturnFocus={() => viewportRef.current?.focus({ preventScroll: true })}
      >
        <div
          {...selectionBarAnchorProps}
          {...selectionActiveProps(selectedIds.size > 0)}
          className={`${listContainerSurfaceClass} ${selectionLeadingScopeClass} flex max-h-full flex-col`}
        >
          <ScrollView
            ref={viewportRef}
            height="panel"
            gutter="overlay"
            tabIndex={-1}
            viewportClassName={selectionBarScrollPaddingClass}
            contentClassName={selectionBarPaddingClass}
          >
            {words.map((word) => (
              <div
                key={word}
                className={`${listRowSurfaceClass} ${selectionRevealHostClass} flex items-center px-3 py-2`}
              >
                <SelectionReveal className={selectionLeadingSlotClass}>
                  <Checkbox
                    aria-label={`选择 ${word}`}
                    checked={selectedIds.has(word)}
                    onCheckedChange={(on) => toggleItem(word, on)}
                  />
                </SelectionReveal>
                <span lang="en">{word}</span>
              </div>
            ))}
          </ScrollView>
        </div>
      </SelectionActionBarScope>
    </div>
  )
}

/**
 * In turn: a bar with two words ticked, none until something is ticked, a notice alone, and a
 * notice together with a selection in a narrow column, where the bar has the least room.
 */
export default function SelectionShowcase() {
  return (
    <div className="flex flex-col gap-8">
      <WordList tickedAtFirst={twoWords} />
      <WordList tickedAtFirst={noWords} />
      <WordList tickedAtFirst={noWords} notice="暂时不能判断这些词" />
      <WordList tickedAtFirst={twoWords} notice="暂时不能判断这些词" className="h-72 w-56" />
    </div>
  )
}
