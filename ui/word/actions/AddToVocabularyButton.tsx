import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { Spinner } from '@/ui/kit/buttons/Spinner'
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { BookmarkIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

export const vocabularyToggleLabels = { add: '加入生词本', remove: '从生词本移除' } as const

export interface AddToVocabularyButtonProps {
  readonly added: boolean
  readonly onToggle: () => void
  readonly pending?: boolean
  readonly disabled?: boolean
  /** The last two also show a text. */
  readonly size?: 'icon' | 'icon-sm' | 'sm' | 'default'
  readonly label?: string
  readonly addedText?: string
  /** Its name for a screen reader while the word is not in the notebook, and while it is. */
  readonly addLabel?: string
  readonly addedLabel?: string
  readonly iconClassName?: string
  readonly className?: string
  readonly tooltip?: ReactNode
}

/** The bookmark that puts a word into the notebook and takes it out. */
export function AddToVocabularyButton({
  added,
  onToggle,
  pending = false,
  disabled = false,
  size = 'icon',
  label = vocabularyToggleLabels.add,
  addedText = vocabularyToggleLabels.remove,
  addLabel = vocabularyToggleLabels.add,
  addedLabel = vocabularyToggleLabels.remove,
  iconClassName,
  className,
  tooltip,
}: AddToVocabularyButtonProps) {
  const button = (
    <Button
      type="button"
      variant="ghost"
      size={size}
      aria-label={added ? addedLabel : addLabel}
      aria-pressed={added}
      aria-busy={pending || undefined}
      disabled={disabled || pending}
      // The keyboard goes on from here once the notebook has answered.
      focusableWhenDisabled={pending}
      onClick={onToggle}
      className={mergeClassNames(added && 'disabled:opacity-100 data-disabled:opacity-100', className)}
    >
      {pending ? (
        <Spinner aria-hidden className={iconClassName} />
      ) : (
        <IconWeightSwap
          icon={BookmarkIcon}
          active={added}
          className={mergeClassNames(!added && 'text-muted-foreground', iconClassName)}
        />
      )}
      {(size === 'sm' || size === 'default') && (added ? addedText : label)}
    </Button>
  )
  if (!tooltip) return button
  return (
    <Tooltip>
      <TooltipTrigger render={button} />
      <TooltipContent>{tooltip}</TooltipContent>
    </Tooltip>
  )
}
