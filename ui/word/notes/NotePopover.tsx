import { type FocusEvent, memo, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { isFocusedByKeyboard } from '@/ui/core/keys/keyboard-focus'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { NoteIcon } from '@/ui/kit/icons/icons'
import { PopoverContent } from '@/ui/kit/popups/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { contentPopoverSurfaceClass } from './content-popover'
import { NoteEditor } from './NoteEditor'
import { NoteView } from './NoteView'
import type { NoteAvailability } from './note-availability'
import { isFocusGuard } from './note-keyboard'
import { NotePanelHeader } from './note-panel'
import type { NotePopoverState } from './note-popover-state'
import type { NoteTarget } from './note-target'
import { useNoteDraft } from './use-note-draft'
import { useNotePlacement } from './use-note-placement'

interface NotePopoverProps {
  readonly hostId: string
  readonly target: NoteTarget
  readonly available: NoteAvailability
  readonly state: NotePopoverState
  /** The title, beside which the note opens. */
  readonly anchor: Element | null
  readonly onClose: () => void
  readonly onEdit: () => void
  readonly onRetry: () => void
  readonly onPopupNode: (popup: HTMLElement | null) => void
}

export function NotePopover(props: NotePopoverProps) {
  const { hostId, target, available, state, onPopupNode } = props
  const note = useNoteDraft({ target, editing: state === 'editing', available })
  const [popup, setPopup] = useState<HTMLElement | null>(null)
  const takePopup = useCallback(
    (element: HTMLElement | null) => {
      setPopup(element)
      onPopupNode(element)
    },
    [onPopupNode],
  )
  const cameFrom = useRef<HTMLElement>(null)
  const takeFocus = useCallback(({ currentTarget, relatedTarget: from }: FocusEvent<HTMLElement>) => {
    if (from instanceof HTMLElement && !currentTarget.contains(from) && !isFocusGuard(from)) {
      cameFrom.current = from
    }
  }, [])
  useLayoutEffect(() => {
    if (state === 'closed') {
      if (popup) leaveNote(popup, cameFrom.current)
      cameFrom.current = null
    }
    // Opened again before it was gone, the note still has its editor.
    if (state === 'editing') popup?.querySelector('textarea')?.focus({ preventScroll: true })
    if (state === 'pinned' && popup && wasOpenedByKeyboard(hostId)) enterNote(popup)
  }, [state, popup, hostId])
  return <NotePopup {...props} {...{ note, popup }} onPopupNode={takePopup} onFocus={takeFocus} />
}

function wasOpenedByKeyboard(hostId: string): boolean {
  const focused = document.activeElement
  return focused?.getAttribute('data-note-entry') === hostId && isFocusedByKeyboard(focused)
}

/** Behind the button that closes it, the note itself comes first, or what begins one. */
function enterNote(popup: HTMLElement): void {
  const [close, first = close] = popup.querySelectorAll('button')
  first?.focus({ preventScroll: true })
}

/**
 * What the learner types next is not meant for the note that fades out. The keyboard goes on where it was, but as
 * after a click: Enter belongs to the page, and doesn't open the note once more.
 */
function leaveNote(popup: HTMLElement, cameFrom: HTMLElement | null): void {
  const isInside = () => popup.contains(document.activeElement)
  if (isInside()) cameFrom?.focus({ preventScroll: true, focusVisible: false })
  if (isInside() && document.activeElement instanceof HTMLElement) document.activeElement.blur()
}

interface NotePopupProps extends NotePopoverProps {
  readonly popup: HTMLElement | null
  readonly note: ReturnType<typeof useNoteDraft>
  readonly onFocus: (event: FocusEvent<HTMLElement>) => void
}

/** What fades out stays as it was: by then the host may have another note, or one that the learner must not see yet. */
const NotePopup = memo(DrawnNote, (_, { state }) => state === 'closed')

function DrawnNote({ hostId, target, available, state, anchor, popup, note, ...on }: NotePopupProps) {
  const isEditing = state === 'editing'
  const { width, maxWidth, ...placement } = useNotePlacement(anchor, popup) ?? {
    anchor,
    side: 'right' as const,
  }
  const [spelling, kindText] =
    target.kind === 'word' ? [target.wordSpelling, '单词笔记'] : [target.rootSpelling, '词根笔记']

  return (
    <PopoverContent
      ref={on.onPopupNode}
      onFocus={on.onFocus}
      {...placement}
      data-note-host-id={hostId}
      data-note-passive={isEditing ? undefined : ''}
      // With the focus in it, the arrow keys scroll the note and not the page.
      data-shortcut-scope="native"
      aria-label={`${spelling} ${kindText}`.trim()}
      // The editor takes the focus by itself, also where the note was open before.
      initialFocus={false}
      finalFocus={false}
      style={{ width, maxWidth: maxWidth && `min(var(--available-width), ${maxWidth}px)` }}
      className={mergeClassNames(contentPopoverSurfaceClass('note'), state === 'hint' && 'w-auto min-w-0')}
    >
      {state === 'hint' ? (
        <p className="px-inset-panel py-3 text-muted-foreground">写过笔记，揭示后可看</p>
      ) : (
        <>
          <NotePanelHeader
            title={
              <h2 className="flex min-w-0 items-center gap-1.5 text-control">
                <NoteIcon filled={available.showMark} className="size-icon-md shrink-0" />
                <span lang="en" className="truncate font-medium">
                  {spelling}
                </span>
                <span className="shrink-0 text-muted-foreground">{kindText}</span>
              </h2>
            }
            actions={<CloseButton label="关闭笔记" onClick={on.onClose} className="-my-1" />}
          />
          {isEditing ? (
            <NoteEditor
              value={note.draft}
              onChange={note.setDraft}
              onSave={note.saveNow}
              onDiscard={note.discard}
              onCancel={on.onClose}
              ariaLabel="笔记内容"
              isDirty={note.isDirty}
              isSaving={note.isSaving}
              justSaved={note.justSaved}
              saveFailed={note.saveFailed}
              savedAt={available.savedAt}
              autoFocus
            />
          ) : (
            <NoteView
              available={available}
              saving={note.isSaving}
              onEdit={on.onEdit}
              onRetry={on.onRetry}
              onRetrySave={note.saveNow}
            />
          )}
        </>
      )}
    </PopoverContent>
  )
}
