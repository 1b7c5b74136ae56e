/*
 * Keeps the popover state of one host and passes every change through dispatch, which works out
 * the next state from the event and the current availability. Changes are then reported to the
 * shared keyboard, which in turn calls the host's close and key. Reports start with mount and end
 * with its cleanup.
 */
import { createStore } from 'zustand'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import type { LiveBinding } from '@/ui/core/keys/key-binding'
import { notifyLiveBindingSubscribers } from '@/ui/core/keys/live-shortcuts'
import { CONCEALED_NOTE, type NoteAvailability } from './note-availability'
import { type NoteKeyboardHost, noteKeyboard } from './note-keyboard'
import { type NotePopoverEvent, type NotePopoverState, nextNotePopoverState } from './note-popover-state'

/** Opens and closes the note of one host, and answers the keyboard for it. */
export function createNoteHostControl(id: string, keyboard = noteKeyboard) {
  const store = createStore<NotePopoverState>()(() => 'closed')
  let available = CONCEALED_NOTE
  let host: NoteKeyboardHost | null = null
  let popup: Element | null = null
  /** The learner has asked to write, but the note can't be written yet. */
  let awaitsEditor = false

  /** Tells whether the event changed anything. */
  function dispatch(event: NotePopoverEvent): boolean {
    const next = nextNotePopoverState(store.getState(), event, available)
    // Settled before the early return, since an edit key on a note that is already pinned may
    // change no state and must still be remembered. Any next state other than 'pinned' drops the
    // wish.
    awaitsEditor = next === 'pinned' && (awaitsEditor || event === 'editKey')
    if (next === store.getState()) return false
    store.setState(next)
    notifyLiveBindingSubscribers()
    if (host && next === 'closed') keyboard.noteClosed(host)
    else if (host) keyboard.noteOpened(host)
    return true
  }

  function keys(): readonly LiveBinding[] {
    const { canView, canEdit, category } = available
    const variant = category === 'G6' ? 'write' : undefined
    return [
      ...(canView ? [{ action: 'note.view', ...shortcutHint('note.view') } as const] : []),
      ...(canEdit ? [{ action: 'note.edit', ...shortcutHint('note.edit', { variant }) } as const] : []),
    ]
  }

  return {
    id,
    subscribe: store.subscribe,
    getState: store.getState,
    dispatch,

    /** The host is on the page, until the function that this gives is called. */
    mount(root: Element): () => void {
      const mounted: NoteKeyboardHost = {
        id,
        root,
        // A getter, so that the keyboard sees the element set last and not the one from the time
        // of mounting.
        get popup() {
          return popup
        },
        close: () => void dispatch('close'),
        key: dispatch,
        keys,
      }
      host = mounted
      const unregister = keyboard.registerNoteKeyboardHost(mounted)
      return () => {
        // Closes while host is still set; otherwise dispatch would not tell the keyboard.
        dispatch('close')
        unregister()
        host = null
      }
    },

    setPopup(element: Element | null): void {
      popup = element
    },

    setAvailable(next: NoteAvailability): void {
      const before = available
      // Stored before the dispatches below, which read it to find the next state.
      available = next
      const isSame =
        before.category === next.category &&
        before.canEdit === next.canEdit &&
        before.canView === next.canView
      // A change of the text alone, or of the save time, moves no state and no key.
      if (isSame) return
      if (next.category !== 'G1') dispatch('revealed')
      dispatch('availabilityChanged')
      // Carries out the earlier wish to write, for example when a note pinned while it was being
      // read (G4) arrives as G5.
      if (awaitsEditor && next.canEdit) dispatch('editKey')
      notifyLiveBindingSubscribers()
    },

    hovered(): void {
      if (host) keyboard.noteHovered(host)
    },

    ownsKeyboard: () => host !== null && keyboard.resolveKeyboardNoteHost() === host,
  }
}
