/*
 * Shows the link to the history beside a manual update check and its message. The link's text is
 * also its key, so a changed text fades over and a missing one fades out.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { DialogFooter } from '@/ui/kit/dialogs/dialog'
import { MANUAL_UPDATE_CHECK_TEXT, useManualUpdateCheck } from '@/ui/settings/checks/use-manual-update-check'
import { FadeInTurn } from './FadeInTurn'

interface ChangelogFooterProps {
  /** None where there is nothing to go to. */
  readonly historyLink: string | undefined
  readonly onOpenHistory: () => void
}

export function ChangelogFooter({ historyLink, onOpenHistory }: ChangelogFooterProps) {
  // The message paragraph below stays mounted while empty, because screen readers announce changes
  // reliably only in a status region that already exists.
  const { canCheck, check, message } = useManualUpdateCheck()
  return (
    <DialogFooter className="border-t px-5 py-3">
      <FadeInTurn contentKey={historyLink ?? ''} className="shrink-0">
        {historyLink && (
          <Button variant="link" size="content" onClick={onOpenHistory}>
            {historyLink}
          </Button>
        )}
      </FadeInTurn>
      <p role="status" className="min-w-0 flex-1 text-end text-caption text-muted-foreground wrap-anywhere">
        {message}
      </p>
      <LoadingButton variant="outline" disabled={!canCheck} onAction={check}>
        {MANUAL_UPDATE_CHECK_TEXT.action}
      </LoadingButton>
    </DialogFooter>
  )
}
