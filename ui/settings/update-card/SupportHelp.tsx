/*
 * Renders a sentence that ends in a link, and below it the contact's QR code while `open` is true.
 * The open state belongs to the caller: a click only reports the opposite of the present value,
 * and nothing moves until the caller passes that back in.
 */
import { useId } from 'react'
import type { SupportContact } from '@/shared/contracts/account/settings'
import { SupportContactQr } from '@/ui/kit/blocked-states/SupportContactQr'
import { Button } from '@/ui/kit/buttons/Button'

interface SupportHelpProps {
  /** What the learner may do there, up to the link that ends the sentence. */
  readonly reason: string
  readonly contact: SupportContact
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

export function SupportHelp({ reason, contact, open, onOpenChange }: SupportHelpProps) {
  // Joins the link to the panel for screen readers. The link names the id only while open, as the
  // panel isn't in the page otherwise.
  const panelId = useId()
  return (
    <>
      <p className="text-caption text-muted-foreground">
        {reason}
        <Button
          type="button"
          variant="link"
          size="content"
          aria-expanded={open}
          aria-controls={open ? panelId : undefined}
          className="inline text-caption"
          onClick={() => onOpenChange(!open)}
        >
          联系客服
        </Button>
        。
      </p>
      {open && (
        <div id={panelId} className="self-center">
          <SupportContactQr contact={contact} size="md" zoomable={false} />
        </div>
      )}
    </>
  )
}
