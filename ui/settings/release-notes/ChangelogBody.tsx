/*
 * Draws the chosen view twice: once in the layer that fades and scrolls, and once in an invisible
 * copy whose height is measured. The measured height goes through bodyRoom and becomes the height
 * of the outer box, which CSS then moves to smoothly. The copy is needed because the visible layer
 * is bound by that box and cannot tell how high its content would like to be. With reduced motion
 * there is no copy.
 */
import type { Ref } from 'react'
import { DialogBody } from '@/ui/kit/dialogs/dialog'
import { dialogInsetClass } from '@/ui/kit/dialogs/dialog-surfaces'
import { Empty } from '@/ui/kit/feedback/Empty'
import { NewspaperIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { NO_NOTES } from './ChangelogHead'
import { ChangelogHistoryList } from './ChangelogHistoryList'
import { ChangelogSection } from './ChangelogSection'
import { bodyRoom, type ChangelogView, MIN_BODY_ROOM } from './changelog-view'
import { FadeInTurn, type SlideDirection } from './FadeInTurn'
import { groupSectionsByHeading } from './note-texts'
import { ReadingBody } from './ReadingBody'
import type { ReleaseNote } from './release-note'
import { useCopyHeight } from './use-copy-height'

interface ChangelogBodyProps {
  /**
   * Goes to the outer box, whose tabIndex of -1 lets code focus it without making it a Tab stop.
   */
  readonly ref: Ref<HTMLDivElement>
  readonly notes: readonly ReleaseNote[]
  readonly view: ChangelogView
  readonly note: ReleaseNote | undefined
  /** Where the learner went last; 0 before the first step. */
  readonly direction: SlideDirection
  readonly onSelectNote: (version: string) => void
}

/** The part that scrolls. Its height follows what it shows. */
export function ChangelogBody({ ref, notes, view, note, direction, onSelectNote }: ChangelogBodyProps) {
  const reducedMotion = usePrefersReducedMotion()
  const { copyRef, height } = useCopyHeight()
  const isHistory = view.mode === 'history'
  // The same element is mounted in both places, so history rows exist twice. The copy is inert,
  // which keeps its start row from taking the focus and its buttons out of reach.
  const content = isHistory ? (
    <ChangelogHistoryList notes={notes} startVersion={view.readVersion} onSelectNote={onSelectNote} />
  ) : (
    <NoteContent note={note} />
  )
  // A height of 0 sets none and leaves the minimum to work. In the history, 600 becomes 390; for a
  // note, 300.2 becomes 301 and 100 becomes 280.
  return (
    <div
      ref={ref}
      tabIndex={-1}
      className="relative flex flex-col overflow-clip transition-[height] duration-(--motion-duration-base) ease-(--motion-ease-out)"
      style={{ minHeight: MIN_BODY_ROOM, height: height > 0 ? bodyRoom(view.mode, height) : undefined }}
    >
      <FadeInTurn
        contentKey={view.mode === 'detail' ? view.version : view.mode}
        direction={direction}
        className="flex min-h-0 flex-1 flex-col"
      >
        {isHistory ? (
          <DialogBody>{content}</DialogBody>
        ) : (
          <ReadingBody label={note?.title} takesFocus={direction !== 0}>
            {content}
          </ReadingBody>
        )}
      </FadeInTurn>
      {!reducedMotion && (
        <div ref={copyRef} inert aria-hidden="true" className="invisible absolute inset-x-0 top-0">
          {content}
        </div>
      )}
    </div>
  )
}

/**
 * Grouping leaves one group for each heading, so the heading can serve as the key.
 */
function NoteContent({ note }: Pick<ChangelogBodyProps, 'note'>) {
  if (!note) return <Empty icon={NewspaperIcon} title={NO_NOTES} />
  return (
    <div className={mergeClassNames(dialogInsetClass, 'flex flex-col gap-5 py-3')}>
      {groupSectionsByHeading(note.sections).map((group) => (
        <ChangelogSection key={group.en} {...group} />
      ))}
    </div>
  )
}
