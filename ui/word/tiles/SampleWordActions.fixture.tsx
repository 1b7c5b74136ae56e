/*
 * Draws the icon buttons for a single word, one to mark it as known and one to remove it. Both
 * hand their edit a set with one id, so the same edits serve a single word and a whole selection.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { CheckIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { LateTip } from '@/ui/kit/tooltips/LateTip'
import type { ListedWord } from './list.fixture'
import type { WordEdits } from './use-sample-words.fixture'

/** How many buttons there are. */
export const SAMPLE_ACTION_SLOTS = 2

interface SampleWordActionsProps {
  readonly word: ListedWord
  readonly edits: WordEdits
}

export function SampleWordActions({ word, edits }: SampleWordActionsProps) {
  const ids = new Set([word.id])
  // A word already known keeps its button, disabled and with another label, so the number of slots
  // stays the same.
  const isKnown = word.judgment === 'recognized'
  return (
    <>
      <LateTip text={isKnown ? '已认识' : '标记为认识'}>
        <Button
          variant="ghost-muted"
          size="icon-sm"
          aria-label={isKnown ? `${word.word} 已认识` : `标记 ${word.word} 为认识`}
          disabled={isKnown}
          onClick={() => edits.markKnown(ids)}
        >
          <CheckIcon />
        </Button>
      </LateTip>
      <LateTip text="移除">
        <Button
          variant="ghost-muted"
          size="icon-sm"
          aria-label={`移除 ${word.word}`}
          onClick={() => edits.remove(ids)}
        >
          <TrashIcon />
        </Button>
      </LateTip>
    </>
  )
}
