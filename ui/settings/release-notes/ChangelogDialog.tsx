/*
 * Puts the notes together, opens the dialog on one of them and records which versions were
 * displayed. The content below it keeps its own view state, and a changed key is what resets that
 * state. A displayed version comes back through a callback, which stores it unless it belongs to
 * the preview.
 */
import { useState } from 'react'
import { Dialog, DialogClose, DialogContentCustomClose } from '@/ui/kit/dialogs/dialog'
import { builtInReleaseNotes } from './built-in-notes'
import { ChangelogDialogContent } from './ChangelogDialogContent'
import { useChangelogSeen } from './changelog-seen'
import type { ReleaseNote } from './release-note'

export interface ChangelogDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly initialVersion?: string | undefined
  /** Of an update that is not installed yet. */
  readonly previewNote?: ReleaseNote | undefined
}

/** Tells what each version brought, and remembers what the learner has looked at. */
export function ChangelogDialog({ open, onOpenChange, initialVersion, previewNote }: ChangelogDialogProps) {
  const { markSeen } = useChangelogSeen()
  // The preview replaces a built-in note of the same version, since the list uses versions as keys
  // and lookups take the first match.
  const notes = previewNote
    ? [previewNote, ...builtInReleaseNotes.filter(({ version }) => version !== previewNote.version)]
    : builtInReleaseNotes

  // It can open again while it still fades out.
  const [opening, setOpening] = useState({ open, count: 0 })
  // Set while rendering, so the content never appears with the old key. Only openings count:
  // closing keeps the key, and the content fades out as it was.
  if (open !== opening.open) setOpening({ open, count: opening.count + (open ? 1 : 0) })

  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContentCustomClose size="lg" scroll="content" flush>
        <DialogClose label="关闭更新日志" className="absolute end-3 top-3 z-1" />
        <ChangelogDialogContent
          key={`${opening.count} ${initialVersion}`}
          notes={notes}
          initialVersion={initialVersion}
          enabled={open}
          onDisplayedVersion={(version) => {
            if (version !== previewNote?.version) markSeen(version)
          }}
        />
      </DialogContentCustomClose>
    </Dialog>
  )
}
