/*
 * Shows the daily target as a number field with today's progress below it, and passes changes on
 * through setDailyTarget. Until both figures are known it draws a skeleton in the same layout, or
 * nothing if loading them failed. The bounds computed from the figures limit the field and word
 * both the tooltip and the message about a reached bound.
 */
import { type ReactNode, useId, useState } from 'react'
import { rageProgressLabel } from '@/ui/core/phrases/progress'
import { NumberField } from '@/ui/kit/fields/NumberField'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import type { usePracticeModeFigures } from '@/ui/session/queues/use-practice-mode-figures'
import { SessionFormRow } from '@/ui/session/start-dialog/SessionFormRow'
import { boundMessage, dailyTargetBounds, dailyTargetNote } from './daily-target'

const label = '每日目标'

interface DailyTargetRowProps {
  readonly figures: NonNullable<ReturnType<typeof usePracticeModeFigures>['rage']>
}

/** How many words rage practice is to pass a day, in the start dialog. */
export function DailyTargetRow({ figures }: DailyTargetRowProps) {
  const { baseline, dailyTarget, remainingCandidates, doneToday, error, setDailyTarget } = figures
  // Which bound the last push ran into; null hides the message.
  const [reachedBound, setReachedBound] = useState<'min' | 'max' | null>(null)
  const messageId = useId()

  // An error matters only while a figure is missing. Once both are there, the row stays usable.
  if (dailyTarget === null || doneToday === null) {
    if (error) return null
    return (
      <SessionFormRow
        label={label}
        tooltip={dailyTargetNote()}
        control={
          <TargetControl progress={<SkeletonInline sample={rageProgressLabel(0, 0)} />}>
            <SkeletonCover className="rounded-lg">
              <NumberField value={null} />
            </SkeletonCover>
          </TargetControl>
        }
      />
    )
  }

  // One value for field, tooltip and message, so the limits named are the limits applied.
  const bounds = dailyTargetBounds(baseline, remainingCandidates)
  return (
    <SessionFormRow
      label={label}
      tooltip={dailyTargetNote(bounds)}
      inlineMessage={reachedBound ? boundMessage(reachedBound, bounds) : undefined}
      inlineMessageId={messageId}
      inlineMessageLive
      control={
        <TargetControl progress={rageProgressLabel(doneToday, dailyTarget)}>
          <NumberField
            animated
            ariaLabel={label}
            aria-describedby={reachedBound ? messageId : undefined}
            {...bounds}
            value={dailyTarget}
            onClamp={setReachedBound}
            onValueChange={(value) => {
              // A push against a bound asks for the value that is there already.
              if (value === null || value === dailyTarget) return
              // A real change takes the message away. With the target at a maximum of 50, another
              // push up reports 50 again and returns above, so the message set by onClamp stays.
              // An emptied field gives null and leaves the target alone.
              setReachedBound(null)
              setDailyTarget(value)
            }}
          />
        </TargetControl>
      }
    />
  )
}

interface TargetControlProps {
  readonly progress: ReactNode
  readonly children: ReactNode
}

/**
 * Shared by the skeleton and the real field, so the row keeps its layout when the figures arrive.
 */
function TargetControl({ progress, children }: TargetControlProps) {
  return (
    <div className="flex flex-col items-end gap-1 py-1">
      <div className="flex items-center gap-1 text-body">
        {children}
        <span>词</span>
      </div>
      <div className="text-caption text-muted-foreground tabular-nums">{progress}</div>
    </div>
  )
}
