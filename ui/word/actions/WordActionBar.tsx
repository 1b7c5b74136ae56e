/*
 * Lays out the actions for a word in one row, either as icons in a card's corner or as a side
 * panel row whose buttons may carry text. In the side panel the row is measured through its ref,
 * and the resulting level decides separately whether the leading and the trailing buttons show
 * their labels. Leading buttons get this as a prop, trailing content reads it from context.
 */
import { type ReactNode, useRef } from 'react'
import { LiveShortcutLabel } from '@/ui/kit/shortcuts/LiveShortcutLabel'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { NoteEntryButton } from '@/ui/word/notes/NoteEntryButton'
import { AddToVocabularyButton, vocabularyToggleLabels } from './AddToVocabularyButton'
import { actionLabelLevels } from './action-labels'
import { type MnemonicAction, MnemonicMarkButton } from './MnemonicMarkButton'
import { TrailingLabeledContext } from './trailing-labeled'
import { useActionLabelLevel } from './use-action-label-level'

export interface BookmarkAction {
  readonly added: boolean
  readonly onToggle: () => void
  /**
   * Left out, it falls back to false in the button; while true the button is disabled and shows a
   * spinner.
   */
  readonly pending?: boolean
  readonly disabled?: boolean
  readonly addLabel?: string
  readonly addedLabel?: string
}

export interface WordActionBarProps {
  /** `card`: icons in the corner of the nearest positioned element. */
  readonly variant: 'card' | 'side-panel'
  readonly bookmark?: BookmarkAction | undefined
  readonly mnemonic?: MnemonicAction | undefined
  /** Shows the way into the note of the enclosing note host. */
  readonly note?: boolean
  readonly leading?: ReactNode
  /**
   * Rendered in the side panel only; a card drops it.
   */
  readonly trailing?: ReactNode
}

/** What a learner can do with the word in front. */
export function WordActionBar({
  variant,
  bookmark,
  mnemonic,
  note = false,
  leading,
  trailing,
}: WordActionBarProps) {
  const isCard = variant === 'card'
  const rowRef = useRef<HTMLDivElement>(null)
  // A card is not fitted, so the hook gives it level 0, whose entry has both labels on. That is
  // why the next line must test isCard as well. In the side panel, level 1 folds the leading
  // labels and level 2 the trailing ones too.
  const level = actionLabelLevels[useActionLabelLevel(rowRef, !isCard)]
  const isLabelled = !isCard && level.leading
  return (
    <div
      ref={rowRef}
      data-slot="word-action-bar"
      className={mergeClassNames(
        'flex items-center gap-1 *:shrink-0',
        isCard ? 'absolute end-2 top-2 z-10' : 'w-full min-w-0',
        // The first icon stands in line with the text above it.
        !isCard && (isLabelled ? '-ms-control-inset-lg' : '-ms-1.5'),
      )}
    >
      {leading}
      {bookmark && <Bookmark bookmark={bookmark} isLabelled={isLabelled} />}
      {mnemonic && <MnemonicMarkButton mark={mnemonic} isLabelled={isLabelled} />}
      {note && (
        <NoteEntryButton variant={isLabelled ? 'labeled' : 'icon'} tooltipSide={isCard ? 'bottom' : 'top'} />
      )}
      {!isCard && trailing && (
        <TrailingLabeledContext value={level.trailing}>
          <div
            className={mergeClassNames(
              'ms-auto flex items-center gap-1',
              // And the last button ends where the text does.
              isLabelled ? '-me-control-inset-lg' : '-me-1.5',
            )}
          >
            {trailing}
          </div>
        </TrailingLabeledContext>
      )}
    </div>
  )
}

interface BookmarkProps {
  readonly bookmark: BookmarkAction
  readonly isLabelled: boolean
}

/**
 * The spread comes first so that the resolved names win over absent ones. Each name serves as
 * visible text, accessible name and tooltip, which therefore agree.
 */
function Bookmark({ bookmark, isLabelled }: BookmarkProps) {
  const { addLabel = vocabularyToggleLabels.add, addedLabel = vocabularyToggleLabels.remove } = bookmark
  return (
    <AddToVocabularyButton
      {...bookmark}
      size={isLabelled ? 'default' : 'icon'}
      label={addLabel}
      addedText={addedLabel}
      addLabel={addLabel}
      addedLabel={addedLabel}
      tooltip={<LiveShortcutLabel label={bookmark.added ? addedLabel : addLabel} action="word.favorite" />}
    />
  )
}
