/*
 * Offers two cards, the recommended Day or one of the learner's own, and opens the grid of Days
 * under the second. It keeps no state: each press hands a whole new `AlignChoice` to `onChoose`,
 * and the next render follows from what the caller passes back.
 */
import type { ReactNode } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { RadioCard } from '@/ui/kit/fields/RadioCard'
import { RadioCardIndicator } from '@/ui/kit/fields/RadioCardIndicator'
import { RadioGroup } from '@/ui/kit/fields/RadioGroup'
import { ChevronDownIcon, ChevronUpIcon } from '@/ui/kit/icons/icons'
import { type AlignChoice, type AlignSource, chosenDay } from './align-choice'
import { DayGrid } from './DayGrid'

interface StartDayChoiceProps {
  readonly choice: AlignChoice
  readonly onChoose: (choice: AlignChoice) => void
  readonly source: AlignSource
}

export function StartDayChoice({ choice, onChoose, source }: StartDayChoiceProps) {
  // Switching cards changes only `custom` and copies the rest, so an earlier pick is there again
  // when the learner returns to the second card.
  const { custom } = choice
  // Before anything is picked this is the first unfinished Day even on the second card, so the
  // grid opens with that Day pressed.
  const dayNumber = chosenDay(choice, source)
  const Chevron = custom ? ChevronUpIcon : ChevronDownIcon
  // With `box_day` 5, a pick of 5 adds that this equals the present plan; a pick of 4 shows the
  // number alone.
  const pickedText = `已选 Day ${dayNumber}${dayNumber === source.box_day ? '，和现在的计划一样' : ''}`
  return (
    <div className="flex flex-col gap-3">
      <RadioGroup
        aria-label="从哪个 Day 开始学"
        value={custom ? 'custom' : 'recommended'}
        onValueChange={(value) => onChoose({ ...choice, custom: value === 'custom' })}
      >
        <DayCard
          value="recommended"
          title={
            <>
              {`Day ${source.first_unfinished}`}
              <Badge variant="soft" size="sm">
                推荐
              </Badge>
            </>
          }
          caption="你正在学的 Day，从没学完的地方接着学"
        />
        <DayCard
          value="custom"
          title="选别的 Day"
          caption={custom ? pickedText : '按自己的安排挑一个'}
          trailing={<Chevron className="size-icon-md text-muted-foreground" />}
        />
      </RadioGroup>
      {custom && (
        <DayGrid
          dayCount={source.total_days}
          dayNumber={dayNumber}
          onPick={(pick) => onChoose({ custom, pick })}
        />
      )}
    </div>
  )
}

interface DayCardProps {
  readonly value: string
  readonly title: ReactNode
  readonly caption: string
  readonly trailing?: ReactNode
}

/**
 * The whole card is the radio, so its title and caption are part of the name by which it is found,
 * and the caption of the second card changes with the pick.
 */
function DayCard({ value, title, caption, trailing }: DayCardProps) {
  return (
    <RadioCard surface="popover" value={value} className="flex-row items-center gap-3 p-3">
      <RadioCardIndicator />
      <span className="flex min-w-0 flex-1 flex-col gap-0.5">
        <span className="flex items-center gap-2 font-medium text-control">{title}</span>
        <LabelDescription as="span">{caption}</LabelDescription>
      </span>
      {trailing}
    </RadioCard>
  )
}
