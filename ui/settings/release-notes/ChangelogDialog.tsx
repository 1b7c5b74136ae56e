import type { ReleaseNote } from './release-note'

export interface ChangelogDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly initialVersion?: string | undefined
  /** Of an update that is not installed yet. */
  readonly previewNote?: ReleaseNote | undefined
}

/** NOT BUILT */
export function ChangelogDialog(_props: ChangelogDialogProps) {
  return null
}
