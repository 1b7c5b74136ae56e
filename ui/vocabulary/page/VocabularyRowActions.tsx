import { Button } from '@/ui/kit/buttons/Button'
import { CheckCircleIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { LateTip } from '@/ui/kit/tooltips/LateTip'
import { isMasteredWord, isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { useFocusBesideRemoved } from './use-focus-beside-removed'
import { spellingOf } from './vocabulary-entry'

/** How many buttons an entry has at most. */
export const VOCABULARY_ACTION_SLOTS = 2

export interface VocabularyRowActionsProps {
  readonly entry: VocabularyItem
  readonly onMarkKnown: (entry: VocabularyItem) => void
  readonly onRemove: (entry: VocabularyItem) => void
}

export function VocabularyRowActions({ entry, onMarkKnown, onRemove }: VocabularyRowActionsProps) {
  const spelling = spellingOf(entry)
  const isKnown = isMasteredWord(entry)
  const goOnBeside = useFocusBesideRemoved()
  return (
    <>
      {isWordTargetType(entry.target_type_id) && (
        <LateTip text={isKnown ? '已认识' : '标记为认识'}>
          <Button
            variant="ghost-muted"
            size="icon-sm"
            aria-label={isKnown ? `${spelling} 已认识` : `标记 ${spelling} 为认识`}
            disabled={isKnown}
            // It has the focus when the word has just been marked, and its tip says why it is disabled.
            focusableWhenDisabled
            className="data-disabled:pointer-events-auto"
            onClick={() => onMarkKnown(entry)}
          >
            <CheckCircleIcon />
          </Button>
        </LateTip>
      )}
      <LateTip text="从生词本移除">
        <Button
          variant="ghost-muted"
          size="icon-sm"
          aria-label={`移除 ${spelling}`}
          data-removes-entry=""
          onClick={({ currentTarget }) => {
            goOnBeside(currentTarget)
            onRemove(entry)
          }}
        >
          <TrashIcon />
        </Button>
      </LateTip>
    </>
  )
}
