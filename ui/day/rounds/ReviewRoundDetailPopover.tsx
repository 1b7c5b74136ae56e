/*
 * Puts a light bulb button in the session bar with two layers of help: a tooltip with the summary
 * of the present round, and a popover listing all the rounds. Both take their words from the same
 * copy and the same number of seconds, so they cannot disagree about the time in R5.
 */
import { REVIEW_ROUNDS, type ReviewRound } from '@/shared/contracts/learning/enumerations'
import { Button } from '@/ui/kit/buttons/Button'
import { LightbulbIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTitle, PopoverTrigger } from '@/ui/kit/popups/popover'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { useMenuFocusReturn } from '@/ui/session/plans/use-menu-focus-return'
import { ReviewRoundList } from './ReviewRoundList'
import { DEFAULT_R5_SECONDS } from './r5-seconds'
import { fiveRoundCopy } from './round-copy'

interface ReviewRoundDetailPopoverProps {
  readonly currentRound?: ReviewRound | null | undefined
  readonly r5Seconds?: number
}

/** Explains the five rounds from the top bar of a review session. */
export function ReviewRoundDetailPopover({
  currentRound,
  r5Seconds = DEFAULT_R5_SECONDS,
}: ReviewRoundDetailPopoverProps) {
  // The hook works in two halves: the click on the trigger is captured, and finalFocus then
  // settles where focus goes as the popover closes.
  const { captureOnTrigger, finalFocus } = useMenuFocusReturn()
  // One button serves both layers: it is rendered by the popover trigger, which the tooltip
  // trigger renders in turn.
  const trigger = (
    <Button variant="ghost" size="icon-sm" aria-label="本轮提示与五轮明细" onClick={captureOnTrigger} />
  )
  return (
    <Popover>
      <Tooltip>
        <TooltipTrigger render={<PopoverTrigger render={trigger} />}>
          <LightbulbIcon />
        </TooltipTrigger>
        <TooltipContent className="max-w-80 whitespace-normal">
          {currentRound ? fiveRoundCopy(currentRound, { r5Seconds }).summary : '查看规划复习五轮明细'}
        </TooltipContent>
      </Tooltip>
      <PopoverContent align="end" className="w-80" finalFocus={finalFocus}>
        <PopoverTitle>规划复习五轮明细</PopoverTitle>
        <ReviewRoundList
          items={REVIEW_ROUNDS.map((round) => {
            const { title, summary } = fiveRoundCopy(round, { r5Seconds })
            // Without a current round no item matches, so the list is shown with none marked.
            return { round, title: `${round} ${title}`, detail: summary, current: round === currentRound }
          })}
        />
      </PopoverContent>
    </Popover>
  )
}
