/*
 * Turns the element it is given into a tooltip trigger that can take the focus, and ties the rule
 * to it for screen readers.
 */
import { type ReactElement, useId } from 'react'
import { focusRingClass } from '@/ui/kit/theme/control-states'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

const STREAK_RULE =
  '每天在词书计划的 Day 里学过或复习过就加一天，请了假的日子不加也不断。只做智能复习、狂暴、竞速或生词本的日子不计入。'

/**
 * The inset ring lies within the element's edge and needs no room around it.
 */
const ringClasses = {
  inset: 'rounded-lg outline-none focus-visible:ring-2 focus-visible:ring-ring focus-visible:ring-inset',
  outset: `rounded-xs ${focusRingClass}`,
}

interface StreakExplainerProps {
  /** What shows the streak. */
  readonly render: ReactElement
  readonly focusRing?: keyof typeof ringClasses
}

/** Tells on hover and focus which days count. What stands around it can still be pressed. */
export function StreakExplainer({ render, focusRing = 'outset' }: StreakExplainerProps) {
  // Points to a hidden copy of the rule, which is there even while the tip is closed;
  // aria-describedby reads hidden elements too.
  const ruleId = useId()
  return (
    <Tooltip disableHoverablePopup>
      <TooltipTrigger
        render={render}
        tabIndex={0}
        aria-describedby={ruleId}
        className={ringClasses[focusRing]}
      />
      <span id={ruleId} hidden>
        {STREAK_RULE}
      </span>
      <TooltipContent side="bottom" className="text-pretty">
        {STREAK_RULE}
      </TooltipContent>
    </Tooltip>
  )
}
