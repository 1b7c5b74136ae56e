/*
 * Shows the text of a review round and lets the learner confirm it, with a choice not to see it
 * again. The outer component remembers the last round, so that the inner one has text to show
 * while round is already null. Whether the dialog is open belongs to the parent: closing is
 * reported to it, and confirming is a separate path.
 */
import { useRef, useState } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import {
  Dialog,
  DialogActionFooter,
  DialogContentNoClose,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { OptionLabel } from '@/ui/kit/fields/OptionLabel'
import { getHomeReturnFocus, getWordShortcutTarget } from '@/ui/word/keys/word-capabilities'
import { fiveRoundCopy } from './round-copy'

interface FiveRoundIntroDialogProps {
  readonly round: ReviewRound | null
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  /**
   * Receives whether the box was ticked. The choice travels with confirming alone, so ticking it
   * and then dismissing has no effect.
   */
  readonly onConfirm: (suppress: boolean) => unknown
  /** Closed without confirming. */
  readonly onDismiss: () => void
  readonly r5Seconds?: number
  readonly confirmEnabled?: boolean
}

/** The word comes up under the dialog, which would not find it by itself. True when there is none. */
const leaveFocusToDialog = () => !getHomeReturnFocus(getWordShortcutTarget())()

/** Introduces a review round before its first word. */
export function FiveRoundIntroDialog({ round, ...rest }: FiveRoundIntroDialogProps) {
  // The text stays while the dialog closes.
  const [shown, setShown] = useState(round)
  // Setting state while rendering makes React render again at once, before the old text can be
  // seen. The comparison ends the loop, and null leaves the last round in place. The key below
  // then gives each new round a fresh RoundIntro.
  if (round && round !== shown) setShown(round)
  return shown && <RoundIntro key={shown} round={shown} {...rest} />
}

function RoundIntro({
  round,
  open,
  onOpenChange,
  onConfirm,
  onDismiss,
  r5Seconds,
  confirmEnabled = true,
}: FiveRoundIntroDialogProps & { readonly round: ReviewRound }) {
  const [suppress, setSuppress] = useState(false)
  const [wasOpen, setWasOpen] = useState(open)
  // For the same round opened again, where the key stays the same: the tick is cleared whenever
  // open flips.
  if (wasOpen !== open) {
    setWasOpen(open)
    setSuppress(false)
  }
  const confirmRef = useRef<HTMLButtonElement>(null)
  // An absent number is left out instead of being passed as undefined, so the copy decides what to
  // say without it.
  const { title, detail } = fiveRoundCopy(round, r5Seconds === undefined ? {} : { r5Seconds })

  function close(): void {
    onOpenChange(false)
    onDismiss()
  }

  return (
    <Dialog
      open={open}
      onOpenChange={(next) => {
        // Opening is up to the parent, so only a change to closed is passed on.
        if (!next) close()
      }}
      disablePointerDismissal
    >
      <DialogContentNoClose size="md" initialFocus={confirmRef} finalFocus={leaveFocusToDialog}>
        <DialogHeader>
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{detail}</DialogDescription>
        </DialogHeader>
        <OptionLabel className="text-muted-foreground">
          <Checkbox checked={suppress} onCheckedChange={setSuppress} />
          以后不再显示五轮说明
        </OptionLabel>
        <DialogActionFooter
          primary={{
            ref: confirmRef,
            label: '知道了，开始本轮',
            disabled: !confirmEnabled,
            // Does not go through close(), which keeps onDismiss for leaving without a
            // confirmation.
            onClick: () => void onConfirm(suppress),
          }}
        />
      </DialogContentNoClose>
    </Dialog>
  )
}
