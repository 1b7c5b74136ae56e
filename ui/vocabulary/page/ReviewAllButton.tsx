/*
 * Starts the batch study of the notebook that it is given, which also says whether that is
 * possible or already under way. In the compact layout only the icon is drawn and the label moves
 * to the tooltip; the accessible name has it in both.
 */
import { countText } from '@/ui/core/phrases/progress'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { BrainIcon } from '@/ui/kit/icons/icons'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'

interface ReviewAllButtonProps {
  readonly notebook: VocabularyNotebook
  readonly isCompact: boolean
}

const LABEL = '复习全部'

/** Studies all words that the list has, further pages included. */
export function ReviewAllButton({ notebook, isCompact }: ReviewAllButtonProps) {
  const { canStartBatchStudy, batchStudyWordCount: words, vocabularyList } = notebook
  // A list that hasn't arrived has no total, so it doesn't count as empty.
  const isEmpty = vocabularyList?.total === 0
  // The notebook's own reason goes before that of the empty list. Either one disables the button,
  // even where canStartBatchStudy is true.
  const reason = notebook.reviewAllDisabledReason ?? (isEmpty ? '当前没有可复习的单词。' : undefined)
  const button = (
    <LoadingButton
      size={isCompact ? 'icon' : 'default'}
      aria-label={words ? `${LABEL}，${countText(words, 'vocabulary-word')}` : LABEL}
      aria-description={reason}
      disabled={!canStartBatchStudy || reason !== undefined}
      pending={notebook.isStartingBatchStudy}
      onClick={() => notebook.startBatchStudy()}
    />
  )
  // One button in both layouts: it keeps the focus.
  return (
    <Tooltip disabled={!isCompact}>
      <TooltipTrigger render={button}>
        <BrainIcon />
        {!isCompact && LABEL}
      </TooltipTrigger>
      <TooltipContent>{LABEL}</TooltipContent>
    </Tooltip>
  )
}
