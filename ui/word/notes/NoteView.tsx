/*
 * Shows a note for reading and offers the way to its editor. The category in `available` picks the
 * view: a skeleton, a failed read, an invitation to write, or the text. The last two share a
 * footer, whose words come from `footerText`. All actions go back to the caller; nothing is saved
 * or read here.
 */
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { formatBusinessDateTime } from '@/ui/core/dates/date-texts'
import { Button } from '@/ui/kit/buttons/Button'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'
import { WarningIcon } from '@/ui/kit/icons/icons'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import type { NoteAvailability } from './note-availability'
import { NotePanelBody } from './note-panel'
import { NOTE_STATUS_TEXTS } from './save-status'

interface NoteViewProps {
  readonly available: NoteAvailability
  readonly saving: boolean
  readonly onEdit: () => void
  /** Reads the note again. */
  readonly onRetry: () => void
  /**
   * Sends the text again, whereas `onRetry` only reads.
   */
  readonly onRetrySave: () => void
}

/**
 * Shared with the skeleton, so that the footer keeps its padding and least height when the note
 * arrives.
 */
const footerClass =
  'flex min-h-control-sm items-center justify-between gap-3 border-t px-inset-panel py-2 text-control-sm text-muted-foreground'

export function NoteView({ available, saving, onEdit, onRetry, onRetrySave }: NoteViewProps) {
  const { category, canEdit, content, unsavedDraft } = available
  if (category === 'G4') return <NoteViewSkeleton />
  // With the saved text unknown, this branch offers no way to edit, only to read again: a new text
  // could replace one that the learner never saw.
  if (category === 'G3') {
    return (
      <InlineFeedback
        message="笔记读取失败。为避免覆盖已有内容，编辑已暂停。"
        onAction={onRetry}
        className="px-inset-panel py-4"
      />
    )
  }
  // In 'G2' the text shown is not confirmed as saved. The failure and its retry appear only while
  // no save is running; during one, the footer tells of it instead. With an unsaved draft there is
  // no alert, because the footer already says that there are changes.
  const isUnconfirmed = category === 'G2' && !unsavedDraft
  return (
    <>
      <NotePanelBody aria-label="笔记内容" viewportClassName="max-h-80">
        {category === 'G6' ? (
          <div className="text-muted-foreground text-reading">
            <p>还没有笔记</p>
            <p>可以写记忆方法、易混词或用法。</p>
          </div>
        ) : (
          <button
            type="button"
            onClick={onEdit}
            className="wrap-anywhere block w-full cursor-text select-text whitespace-pre-wrap text-start text-reading"
          >
            {content}
          </button>
        )}
        {isUnconfirmed && !saving && (
          <div
            role="alert"
            className="mt-3 flex flex-wrap items-center gap-x-1.5 text-(--readable-destructive) text-control-sm"
          >
            <WarningIcon />
            {NOTE_STATUS_TEXTS.failed}
            <span aria-hidden="true">·</span>
            <InlineFeedbackAction onClick={onRetrySave} className="-my-1 text-control-sm" />
          </div>
        )}
      </NotePanelBody>
      <div className={footerClass}>
        <span role="status">{footerText(available, saving)}</span>
        {canEdit && (
          <Button variant="ghost" size="sm" onClick={onEdit} className="-me-2">
            <ShortcutChordList
              items={[
                { label: category === 'G6' ? '写笔记' : '编辑', chords: shortcutHint('note.edit').chords },
              ]}
            />
          </Button>
        )}
      </div>
    </>
  )
}

/**
 * The order matters: an unsaved draft outranks everything, even a running save. 'G2' and 'G6'
 * never show a time. For 'G2' without a draft, the footer says that it is saving, or stays empty
 * beside the alert.
 */
function footerText({ category, unsavedDraft, savedAt }: NoteAvailability, saving: boolean): string {
  if (unsavedDraft) return NOTE_STATUS_TEXTS.dirty
  if (category === 'G2' || category === 'G6') return saving ? NOTE_STATUS_TEXTS.saving : ''
  const time = formatBusinessDateTime(savedAt, { recent: true })
  // An empty time is returned as it is, so no label stands alone.
  return time && `上次保存 ${time}`
}

/**
 * Built from the same classes and button as the real footer, so little moves when the note
 * arrives. Screen readers get only the loading text, since the footer is hidden from them.
 */
function NoteViewSkeleton() {
  return (
    <>
      <div className="px-inset-panel py-4 text-reading">
        <span role="status" className="sr-only">
          笔记加载中
        </span>
        <SkeletonText lines={2} lastLineClassName="w-2/3" />
      </div>
      <div className={footerClass} aria-hidden="true">
        <SkeletonInline sample="上次保存 今天 00:00" />
        <SkeletonCover>
          <Button variant="ghost" size="sm" className="-me-2">
            编辑
          </Button>
        </SkeletonCover>
      </div>
    </>
  )
}
