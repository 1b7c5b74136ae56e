import { useContext, useRef, useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { ROOTS_HAVE_NO_WORDS_NOTICE } from '@/ui/core/phrases/progress'
import { Spinner } from '@/ui/kit/buttons/Spinner'
import { BrainIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { ReturnFocusContext } from '@/ui/kit/selection/bar-scope'
import { SelectionActionBar } from '@/ui/kit/selection/SelectionActionBar'
import { SelectionBarButton } from '@/ui/kit/selection/SelectionBarButton'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'
import type { SelectedItemTypes } from '@/ui/vocabulary/notebook/use-vocabulary-selection'
import { RemoveSelectionDialog } from './RemoveSelectionDialog'

interface VocabularySelectionBarProps {
  readonly selectedIds: ReadonlySet<string>
  readonly selectedWordIds: readonly string[]
  readonly itemTypes: SelectedItemTypes
  /** How many entries there are to select. */
  readonly capacity: number
  readonly onStartStudy: (entryIds: readonly string[]) => void
  readonly studyDisabledReason: string | undefined
  readonly onClearSelection: () => void
}

const nouns: Readonly<Record<SelectedItemTypes, string>> = { word: '单词', affix: '词根词缀', mixed: '生词' }

/** What can be done with the ticked entries. */
export function VocabularySelectionBar({
  selectedIds,
  selectedWordIds,
  itemTypes,
  capacity,
  onStartStudy,
  studyDisabledReason,
  onClearSelection,
}: VocabularySelectionBarProps) {
  const { removeBatch } = useVocabularyMutations()
  const { isPending: isRemoving } = removeBatch
  const [isAsking, setIsAsking] = useState(false)
  const count = selectedIds.size
  // The entries are gone: another device has removed them.
  if (isAsking && count === 0) setIsAsking(false)

  const removeButtonRef = useRef<HTMLButtonElement>(null)
  const returnFocus = useContext(ReturnFocusContext)
  function leaveDialog(): boolean {
    const isBarGone = Boolean(removeButtonRef.current?.closest('[inert]'))
    if (isBarGone) returnFocus?.()
    return !isBarGone
  }

  function remove() {
    removeBatch.mutate([...selectedIds], {
      onSuccess(left) {
        setIsAsking(false)
        // What the server has not removed stays ticked for another try.
        if (left === 0) onClearSelection()
      },
    })
  }

  const wordCount = selectedWordIds.length
  const whyNoStudy = studyDisabledReason ?? (wordCount === 0 ? ROOTS_HAVE_NO_WORDS_NOTICE : undefined)
  return (
    <>
      <SelectionActionBar
        label="已选生词操作"
        selectedCount={count}
        selectionCapacity={capacity}
        clearShortcut="browse.clear"
        clearDisabled={isRemoving}
        onClear={onClearSelection}
      >
        <SelectionBarButton
          disabled={isRemoving || whyNoStudy !== undefined}
          focusableWhenDisabled
          aria-description={whyNoStudy}
          onClick={() => onStartStudy(selectedWordIds)}
        >
          <BrainIcon />
          {wordCount === 0 ? '复习所选' : `复习 ${formatCount(wordCount)} 个单词`}
        </SelectionBarButton>
        <SelectionBarButton
          ref={removeButtonRef}
          tone="destructive"
          disabled={isRemoving}
          focusableWhenDisabled
          aria-label={`移除选中的 ${count} 条生词`}
          onClick={() => setIsAsking(true)}
        >
          {isRemoving ? <Spinner aria-hidden="true" /> : <TrashIcon />}
          {isRemoving ? '移除中…' : '移除'}
        </SelectionBarButton>
      </SelectionActionBar>
      <RemoveSelectionDialog
        open={isAsking}
        entriesText={`${count} 个${nouns[itemTypes]}`}
        isRemoving={isRemoving}
        onRemove={remove}
        onClose={() => setIsAsking(false)}
        finalFocus={leaveDialog}
      />
    </>
  )
}
