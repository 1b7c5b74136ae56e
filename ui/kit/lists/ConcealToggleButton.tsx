/*
 * A toggle button with a tooltip; the caller owns the state. The accessible name stays the same
 * while `aria-pressed` carries the state, whereas the tooltip names what the next press does.
 */
import { Button } from '@/ui/kit/buttons/Button'
import type { ButtonSize } from '@/ui/kit/buttons/button-variants'
import { EyeClosedIcon, EyeIcon } from '@/ui/kit/icons/icons'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

interface ConcealToggleButtonProps {
  readonly concealed: boolean
  readonly onToggle: () => void
  readonly size?: ButtonSize
}

/** Hides the definitions of a list, so that the learner can test themselves. */
export function ConcealToggleButton({ concealed, onToggle, size = 'icon' }: ConcealToggleButtonProps) {
  // The eye shows the present state: closed while the definitions are hidden.
  const Eye = concealed ? EyeClosedIcon : EyeIcon
  return (
    <Tooltip>
      <TooltipTrigger
        render={
          <Button
            variant="ghost"
            size={size}
            aria-label="隐藏释义"
            aria-pressed={concealed}
            onClick={onToggle}
          />
        }
      >
        <Eye />
      </TooltipTrigger>
      <TooltipContent>{concealed ? '显示释义' : '隐藏释义'}</TooltipContent>
    </Tooltip>
  )
}
