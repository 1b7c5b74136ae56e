/*
 * Draws the title area, either for the history or for one note. The key tells only these two
 * apart, so going from one note to another changes the text in place without a fade.
 */
import { DialogDescription, DialogHeader, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { FadeInTurn } from './FadeInTurn'
import { shortNoteDate } from './note-texts'
import type { ReleaseNote } from './release-note'

/**
 * Also the text of the empty body, so both places say the same.
 */
export const NO_NOTES = '还没有已发布的更新说明'

interface ChangelogHeadProps {
  readonly isHistory: boolean
  readonly note: ReleaseNote | undefined
}

export function ChangelogHead({ isHistory, note }: ChangelogHeadProps) {
  return (
    <FadeInTurn contentKey={isHistory ? 'history' : 'note'}>
      {/* Clear of the close button. */}
      <DialogHeader className="gap-1 px-5 pt-4 pb-3 pe-12">
        {isHistory ? <HistoryHead /> : <NoteHead note={note} />}
      </DialogHeader>
    </FadeInTurn>
  )
}

const lineClass = 'flex justify-between text-caption text-muted-foreground'

function HistoryHead() {
  return (
    <>
      <p className={`${lineClass} tracking-[0.18em]`}>UPDATES</p>
      <DialogTitle className="items-baseline text-l1">
        Changelog
        <span className="text-body text-muted-foreground">/ 更新日志</span>
      </DialogTitle>
      <DialogDescription className="sr-only">点击任一条目查看完整内容</DialogDescription>
    </>
  )
}

/**
 * Without a note the title falls back to "Changelog" and the hidden description to NO_NOTES. An
 * empty description gives way to the title, so screen readers always get one for a note that has a
 * title.
 */
function NoteHead({ note }: Pick<ChangelogHeadProps, 'note'>) {
  return (
    <>
      {note && (
        <p className={lineClass}>
          <span className="font-mono">{note.version}</span>
          <span className="tabular-nums">{shortNoteDate(note.date)}</span>
        </p>
      )}
      <DialogTitle className="text-l1">{note?.title ?? 'Changelog'}</DialogTitle>
      <DialogDescription className="sr-only">
        {note ? note.description || note.title : NO_NOTES}
      </DialogDescription>
    </>
  )
}
