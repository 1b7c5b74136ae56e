/*
 * Draws the toggle for a mnemonic mark from the state and callbacks that its parent hands in, and
 * holds no state itself. One button serves two purposes: it toggles the mark, or retries while the
 * mark's state is unavailable.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { LightbulbIcon } from '@/ui/kit/icons/icons'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { markKindLabels, mnemonicMarkToggleLabel } from '@/ui/word/labels/mark-labels'

export interface MnemonicAction {
  readonly marked: boolean
  /**
   * Sends a click to onRetry instead of onToggle, and makes a labelled button show its full name
   * instead of the short mark label.
   */
  readonly unavailable: boolean
  readonly pending: boolean
  readonly onToggle: () => void
  readonly onRetry: () => void
}

/**
 * Unavailable is tested before marked, so that the hint agrees with the click, which then retries
 * whatever marked says.
 */
function tooltipOf({ unavailable, marked }: MnemonicAction): string {
  if (unavailable) return '巧记标记状态加载失败，点击重试'
  return marked ? '撤销巧记标记' : '标记巧记'
}

interface MnemonicMarkButtonProps {
  readonly mark: MnemonicAction
  readonly isLabelled: boolean
}

export function MnemonicMarkButton({ mark, isLabelled }: MnemonicMarkButtonProps) {
  const name = mnemonicMarkToggleLabel(mark)
  return (
    <Tooltip>
      <TooltipTrigger
        render={
          <Button
            type="button"
            variant="ghost"
            size={isLabelled ? 'default' : 'icon'}
            aria-label={name}
            aria-pressed={mark.marked}
            disabled={mark.pending}
            focusableWhenDisabled
            onClick={mark.unavailable ? mark.onRetry : mark.onToggle}
          />
        }
      >
        <IconWeightSwap
          icon={LightbulbIcon}
          active={mark.marked}
          className={mark.marked ? undefined : 'text-muted-foreground'}
        />
        {isLabelled && (mark.unavailable ? name : markKindLabels.mnemonic)}
      </TooltipTrigger>
      <TooltipContent>{tooltipOf(mark)}</TooltipContent>
    </Tooltip>
  )
}
