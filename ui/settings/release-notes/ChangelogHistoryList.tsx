/*
 * Lists the notes in the order given, each as one button that hands its version to the caller. The
 * row whose version equals startVersion takes the focus when it mounts.
 */
import { listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { shortNoteDate } from './note-texts'
import type { ReleaseNote } from './release-note'

interface ChangelogHistoryListProps {
  readonly notes: readonly ReleaseNote[]
  readonly onSelectNote: (version: string) => void
  /** The keyboard begins on the row of this note. */
  readonly startVersion?: string | undefined
}

/**
 * Kept outside the component so that its identity is stable. React calls a new ref function after
 * each render, which would pull the focus back to this row. On unmount it gets null.
 */
const takeFocus = (row: HTMLButtonElement | null) => row?.focus()

/**
 * The comparison is exact: "v1.2.0" does not find the row of "1.2.0", and without a match no row
 * takes the focus. Versions must be unique, as they are the keys too.
 */
export function ChangelogHistoryList({ notes, onSelectNote, startVersion }: ChangelogHistoryListProps) {
  return (
    <ol className="flex flex-col divide-y divide-border">
      {notes.map(({ version, date, title, description }) => (
        <li key={version}>
          <button
            ref={version === startVersion ? takeFocus : undefined}
            type="button"
            aria-label={`查看「${title}」完整更新说明`}
            onClick={() => onSelectNote(version)}
            className={mergeClassNames(
              listRowSurfaceClass,
              // The list is still getting lower when it comes into view.
              'flex w-full scroll-my-24 gap-4 px-5 py-3 text-start',
            )}
          >
            <span className="flex w-16 shrink-0 flex-col gap-0.5 text-muted-foreground">
              <span className="font-mono text-body text-foreground">{version}</span>
              <span className="text-caption tabular-nums">{shortNoteDate(date)}</span>
            </span>
            <span className="flex min-w-0 flex-col gap-0.5 wrap-anywhere">
              <span className="text-body font-medium">{title}</span>
              {description && (
                <span className="line-clamp-2 text-caption text-muted-foreground">{description}</span>
              )}
            </span>
          </button>
        </li>
      ))}
    </ol>
  )
}
