/*
 * Binds one word or root to its note and offers the result to everything inside it through a
 * context. The saved note and the local draft are resolved into one availability, which goes to
 * the control and the context. The control, outside React, holds the popover's state; buttons,
 * pointer and popover all send it events, and each change of state renders the host again.
 * `changeOpen` translates what the popover wants into such events.
 */
import { useQuery } from '@tanstack/react-query'
import {
  type ComponentProps,
  type ReactNode,
  useCallback,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { Popover } from '@/ui/kit/popups/popover'
import { useConcealedNoteWordId } from './concealed-word'
import { NotePopover } from './NotePopover'
import { type NoteReadState, resolveNoteAvailability } from './note-availability'
import { useNoteDraftEntry, useNoteScope } from './note-drafts-store'
import { NoteHostContext, type NoteHostContextValue } from './note-host-context'
import { createNoteHostControl } from './note-host-control'
import { isFocusGuard } from './note-keyboard'
import type { NotePopoverEvent } from './note-popover-state'
import { noteQueryOf } from './note-queries'
import { type NoteTarget, noteTargetId } from './note-target'
import { useNoteBackfill } from './use-note-saving'

interface NoteHostProps {
  readonly target: NoteTarget
  /** The title itself is hidden. */
  readonly titleConcealed?: boolean
  readonly children: ReactNode
}

/** Gives the title and the actions inside one note. */
export function NoteHost({ target, titleConcealed = false, children }: NoteHostProps) {
  const hostId = useId()
  // Made once per mounted host; the effects below rely on it staying the same.
  const [control] = useState(() => createNoteHostControl(hostId))
  const state = useSyncExternalStore(control.subscribe, control.getState)
  const root = useRef<HTMLDivElement>(null)
  // Kept as state and not as a ref, so that the popover is drawn again when the title changes.
  const [anchor, setAnchor] = useState<Element | null>(null)
  // Must keep its identity: React would otherwise detach and attach the title on every render.
  const anchorRef = useCallback((title: Element | null) => {
    setAnchor(title)
    // A title that fades out goes after the next one has come.
    return () => setAnchor((current) => (current === title ? null : current))
  }, [])

  const { data, status, refetch } = useQuery(noteQueryOf(target))
  const draft = useNoteDraftEntry(useNoteScope(target))
  const unrevealedWordId = useConcealedNoteWordId()
  // Memoized because an effect and the context depend on its identity. Only a successful read has
  // contents, and a null note becomes an empty text; otherwise just the status is passed on.
  const available = useMemo(() => {
    const read: NoteReadState =
      status === 'success'
        ? {
            kind: status,
            hasNote: data.has_note,
            content: data.note_content ?? '',
            savedAt: data.updated_at,
          }
        : { kind: status }
    return resolveNoteAvailability({ target, titleConcealed, unrevealedWordId, draft, read })
  }, [target, titleConcealed, unrevealedWordId, draft, status, data])
  useNoteBackfill(target)

  // The layout effects run in the order written: the control first gets its root, then hears of
  // another note, and only then gets that note's availability.
  useLayoutEffect(() => (root.current ? control.mount(root.current) : undefined), [control])
  // A new `target` object for the same note gives the same string and so isn't reported as a
  // change. The kind keeps a word and a root with equal ids apart.
  const note = `${target.kind}:${noteTargetId(target)}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: another note is what there is to tell
  useLayoutEffect(() => void control.dispatch('targetChanged'), [control, note])
  useLayoutEffect(() => control.setAvailable(available), [control, available])

  // A hint shows the popover, but doesn't count as an open note for the buttons.
  const isOpen = state !== 'closed' && state !== 'hint'
  const context = useMemo<NoteHostContextValue>(
    () => ({
      hostId,
      isOpen,
      open: () => void control.dispatch('button'),
      // Reads the state at the time of the click. Anything but closed, a hint included, is sent a
      // close.
      toggle: () => void control.dispatch(control.getState() === 'closed' ? 'button' : 'close'),
      close: () => void control.dispatch('close'),
      ownsKeyboard: control.ownsKeyboard,
      anchorRef,
      available,
      target,
    }),
    [hostId, isOpen, control, anchorRef, available, target],
  )

  // The control has the last word: if there is no event for the change, or it refuses the event,
  // the popover's own change is cancelled.
  const changeOpen: ComponentProps<typeof Popover>['onOpenChange'] = (open, details) => {
    const event = popoverEvent(open, details, hostId)
    if (!event || !control.dispatch(event)) details.cancel()
  }

  return (
    <NoteHostContext value={context}>
      <Popover open={state !== 'closed'} onOpenChange={changeOpen}>
        <div ref={root} className="contents" onPointerEnter={control.hovered}>
          {children}
        </div>
        <NotePopover
          {...{ hostId, target, available, state, anchor }}
          onClose={context.close}
          onEdit={() => void control.dispatch('activate')}
          onRetry={() => void refetch()}
          onPopupNode={control.setPopup}
        />
      </Popover>
    </NoteHostContext>
  )
}

/**
 * Where the focus went is judged for all notes in one place. But while the popover is open, it sends back whoever goes
 * forward to the title from elsewhere on the page; closed, it lets them pass.
 */
function isHeldUp({ type, relatedTarget }: Event & { readonly relatedTarget?: EventTarget | null }): boolean {
  // No related element means that the focus didn't come from elsewhere on the page, so nobody is
  // held up.
  if (type !== 'focusin' || !(relatedTarget instanceof Element)) return false
  return !isFocusGuard(relatedTarget) && !relatedTarget.closest('[data-note-host-id]')
}

type OpenChange = Parameters<NonNullable<ComponentProps<typeof Popover>['onOpenChange']>>[1]

/**
 * Null means that the popover must not act on this change. Reasons not named here, such as Escape,
 * close the note.
 */
function popoverEvent(open: boolean, { reason, event }: OpenChange, hostId: string): NotePopoverEvent | null {
  // The title ignores clicks and keys, so only hovering makes the popover ask to open.
  if (open) return 'hover'
  if (reason === 'trigger-hover') return 'leave'
  if (reason === 'focus-out') return isHeldUp(event) ? 'close' : null
  if (reason !== 'outside-press') return 'close'
  // The press may hit the icon within the button, so the search goes upwards. If a press on the
  // note's own button counted as outside, the note could close and the click that follows would
  // open it again.
  const entry = event.target instanceof Element ? event.target.closest('[data-note-entry]') : null
  // The button of this note opens and closes it by itself.
  return entry?.getAttribute('data-note-entry') === hostId ? null : 'outside'
}
