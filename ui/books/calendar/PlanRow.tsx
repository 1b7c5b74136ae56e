/*
 * Shows a line of text about the plan and, where the plan allows it, a button that opens the
 * dialog for aligning it. The text comes as segments worked out from the plan's header and today's
 * date; whether the dialog is open is the one state held here.
 */
import { useState } from 'react'
import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { PlanAlignDialog } from '@/ui/books/day-actions/PlanAlignDialog'
import { Button } from '@/ui/kit/buttons/Button'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { planRowSegments } from './plan-row'
import { useBusinessToday } from './use-business-today'

interface PlanRowProps {
  readonly header: PlanHeader | undefined
  /**
   * Without a book there is neither button nor dialog, while the text still shows.
   */
  readonly bookId: string | null
}

/** When the study stage ends, and the way to align the plan with where the learner really is. */
export function PlanRow({ header, bookId }: PlanRowProps) {
  const [isAligning, setAligning] = useState(false)
  const segments = planRowSegments(header, useBusinessToday())
  // Narrows the header to a plan in progress, the kind whose `can_align` is read below.
  const plan = header?.kind === 'in_progress' ? header : undefined
  // The date's fixed key keeps its element mounted, so a new text fades over instead of starting
  // afresh; it allows for one date among the segments. The dialog stands outside the `can_align`
  // check, so it stays mounted when the button goes.
  return (
    <div className="flex min-h-control-sm min-w-0 items-center gap-3">
      <div className="min-w-0 text-control text-muted-foreground">
        <TruncatedText text={segments.map(({ text }) => text).join('')} triggerAs="text">
          {segments.map(({ text, isDate }) =>
            isDate ? (
              <FadePresence
                key="date"
                as="span"
                contentKey={text}
                className="inline-block font-semibold text-foreground"
              >
                {text}
              </FadePresence>
            ) : (
              text
            ),
          )}
        </TruncatedText>
      </div>
      {bookId !== null && (
        <>
          {plan?.can_align && (
            <Button variant="outline" size="sm" onClick={() => setAligning(true)}>
              对齐计划
            </Button>
          )}
          <PlanAlignDialog bookId={bookId} plan={plan} open={isAligning} onOpenChange={setAligning} />
        </>
      )}
    </div>
  )
}
