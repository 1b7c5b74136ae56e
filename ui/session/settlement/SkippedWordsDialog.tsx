/*
 * Shows the skipped words of a session in a dialog: the total in the title, then how it came
 * about, then the list itself. The dialog holds no state of its own; the parent passes `open` and
 * hears about changes through `onOpenChange`.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { SKIP_BASELINE_NOTE, SKIPPED_WORDS_TITLE } from '@/ui/session/plans/skipped-texts'
import { SkippedWordsList } from '@/ui/session/skipped/SkippedWordsList'
import type { SettledSkippedState } from '@/ui/session/skipped/skipped-history'
import { SkipHistoryEquation } from './SkipHistoryEquation'

interface SkippedWordsDialogProps {
  /**
   * Only the known state is accepted, so the caller has to check `status` before rendering.
   */
  readonly skipped: Extract<SettledSkippedState, { readonly status: 'known' }>
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

/**
 * The equation is left out when the history has none, and the list then stands alone in the body.
 */
export function SkippedWordsDialog({ skipped, open, onOpenChange }: SkippedWordsDialogProps) {
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent size="lg" scroll="content">
        <DialogHeader>
          <DialogTitle>
            {SKIPPED_WORDS_TITLE}
            <span className="font-normal text-muted-foreground tabular-nums">
              {formatCount(skipped.total)} 个
            </span>
          </DialogTitle>
          <DialogDescription>{SKIP_BASELINE_NOTE}</DialogDescription>
        </DialogHeader>
        <DialogBody contentClassName="flex flex-col gap-4">
          {skipped.equation && <SkipHistoryEquation cells={skipped.equation} />}
          <SkippedWordsList list={skipped.list} layout="tabs" fullWidth />
        </DialogBody>
      </DialogContent>
    </Dialog>
  )
}
