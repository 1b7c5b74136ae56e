/*
 * Shows the dialog in which a learner moves the plan so that today falls on a chosen Day. It opens
 * by itself for a server prompt, or under the caller's control through `open`. The choice lives
 * here and is edited by `StartDayChoice`; `chosenDay` turns it into the number that the button
 * names and the mutation sends. The dialog closes itself only after the server has accepted.
 */
import { useState } from 'react'
import { toast } from 'sonner'
import type { PlanAlignPrompt, PlanHeader } from '@/shared/contracts/calendar/plan'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  Dialog,
  DialogActionFooter,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { useOpenAfterOthers } from '@/ui/kit/dialogs/use-open-after-others'
import { chosenDay, RECOMMENDED_DAY } from './align-choice'
import { StartDayChoice } from './StartDayChoice'
import { usePlanAnchorMutation } from './use-plan-anchor-mutation'

type PlanUnderWay = Extract<PlanHeader, { kind: 'in_progress' }>

export interface PlanAlignDialogProps {
  readonly bookId: string
  /** The server's question. Without `open` the dialog shows as long as it stands unanswered, and over no other. */
  readonly prompt?: PlanAlignPrompt | null | undefined
  /** For a learner who aligns the plan unasked. */
  readonly plan?: PlanUnderWay | undefined
  readonly open?: boolean
  readonly onOpenChange?: (open: boolean) => void
}

/** Lets the learner say which Day of the plan today is. */
export function PlanAlignDialog(props: PlanAlignDialogProps) {
  // Another account or book mounts a fresh dialog, so neither a dismissal nor a half-made choice
  // carries over.
  return <AlignDialog key={`${activeAccountId()}:${props.bookId}`} {...props} />
}

function AlignDialog({ bookId, prompt, plan, open, onOpenChange }: PlanAlignDialogProps) {
  const source = prompt ?? plan
  // An `open` of false still means that the caller is in control; only leaving it out lets the
  // prompt open the dialog.
  const isAsked = open === undefined
  const [dismissed, setDismissed] = useState(false)
  const isAskedNow = useOpenAfterOthers(isAsked && Boolean(prompt) && !dismissed)
  const isOpen = isAsked ? isAskedNow : open

  const [choice, setChoice] = useState(RECOMMENDED_DAY)
  const [wasOpen, setWasOpen] = useState(isOpen)
  // Set while rendering rather than in an effect, so an opening dialog never paints the choice of
  // the time before. Without the `wasOpen` guard this would render without end.
  if (wasOpen !== isOpen) {
    setWasOpen(isOpen)
    if (isOpen) setChoice(RECOMMENDED_DAY)
  }

  const { mutateAsync, isPending } = usePlanAnchorMutation(bookId)
  // Stands after the hooks, which have to run in the same order on each render.
  if (!source) return null

  const changeOpen = (next: boolean) => {
    if (!next) setDismissed(true)
    onOpenChange?.(next)
  }
  const alignTo = async (dayNumber: number) => {
    // A refusal throws here, so there is no success message and the dialog stays open for another
    // try. The message names the Day that the server answered with, not the one sent.
    const { box_day } = await mutateAsync(dayNumber)
    toast.success(`好了，从今天起学 Day ${box_day}`)
    changeOpen(false)
  }

  const dayNumber = chosenDay(choice, source)
  const standing = `你正在学 Day ${source.first_unfinished}，计划排在 Day ${source.box_day}。`
  const lines = isAsked ? ['你的学习计划和实际进度对不上了。', standing] : [standing, '学过的内容不受影响。']
  return (
    <Dialog open={isOpen} onOpenChange={changeOpen} disablePointerDismissal>
      <DialogContent size="md">
        <DialogHeader>
          <DialogTitle>对齐学习计划</DialogTitle>
          <DialogDescription>
            {lines.map((line) => (
              <span key={line} className="block">
                {line}
              </span>
            ))}
          </DialogDescription>
        </DialogHeader>
        <StartDayChoice choice={choice} onChoose={setChoice} source={source} />
        <DialogActionFooter
          primary={{
            label: <AlignLabel dayNumber={dayNumber} widestDay={source.total_days} />,
            disabled: isPending,
            onAction: () => alignTo(dayNumber),
          }}
          {...(isAsked && {
            secondary: {
              label: '不用对齐',
              disabled: isPending,
              // Declining is also sent, as the Day where the plan already stands: with the plan at
              // Day 5 and the learner at Day 2, it sends 5.
              onAction: () => alignTo(source.box_day),
            },
          })}
        />
      </DialogContent>
    </Dialog>
  )
}

/** As wide as its widest text, so that the button stands still while the learner picks. */
function AlignLabel({ dayNumber, widestDay }: { readonly dayNumber: number; readonly widestDay: number }) {
  return (
    <span className="grid tabular-nums *:col-start-1 *:row-start-1">
      <span aria-hidden="true" className="invisible">{`对齐到 Day ${widestDay}`}</span>
      <span>{`对齐到 Day ${dayNumber}`}</span>
    </span>
  )
}
