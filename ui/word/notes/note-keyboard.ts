/*
 * Routes the note keys to one host among those registered and tracks which host is open. The
 * listeners are shared: the first registration adds them and the last removal takes them away.
 * Hosts report hovering, opening and closing, and those reports decide what Escape closes and
 * which note wins when several are near the current word.
 */
import { catalogChords } from '@/shared/contracts/keys/catalog'
import { matchesChord } from '@/ui/core/keys/chord-match'
import type { LiveBinding } from '@/ui/core/keys/key-binding'
import { isEditableElement, isImeComposing, isOutsideEditable } from '@/ui/core/keys/key-guards'
import { notifyLiveBindingSubscribers, registerLiveBindings } from '@/ui/core/keys/live-shortcuts'
import { getWordShortcutTarget } from '@/ui/word/keys/word-capabilities'

/** A place on the page that has a note. */
export interface NoteKeyboardHost {
  readonly id: string
  readonly root: Element
  /** What shows the note, while it does. */
  readonly popup: Element | null
  close(): void
  /** Tells whether that changed anything. */
  key(event: 'viewKey' | 'editKey'): boolean
  /** What the keys do here at this moment. */
  keys(): readonly LiveBinding[]
}

export const isFocusGuard = (element: Element) => element.hasAttribute('data-base-ui-focus-guard')

/** Finds the note that a key is meant for, and keeps at most one open. */
export function createNoteKeyboard(wordShortcutTarget = getWordShortcutTarget) {
  const hosts = new Set<NoteKeyboardHost>()
  let openHost: NoteKeyboardHost | null = null
  let lastHovered: NoteKeyboardHost | null = null
  let stopListening: (() => void) | undefined

  function listen(): () => void {
    window.addEventListener('keydown', onKeyDown, { capture: true })
    document.addEventListener('focusin', onFocusIn)
    // While the focus is in an editable element no note keys are offered, as onKeyDown ignores
    // them there too.
    const withdraw = registerLiveBindings(() =>
      isEditableElement(document.activeElement) ? [] : (resolveKeyboardNoteHost()?.keys() ?? []),
    )
    return () => {
      window.removeEventListener('keydown', onKeyDown, { capture: true })
      document.removeEventListener('focusin', onFocusIn)
      withdraw()
    }
  }

  function registerNoteKeyboardHost(host: NoteKeyboardHost): () => void {
    hosts.add(host)
    stopListening ??= listen()
    return () => {
      hosts.delete(host)
      if (openHost === host) openHost = null
      if (lastHovered === host) lastHovered = null
      if (hosts.size > 0) return
      stopListening?.()
      stopListening = undefined
    }
  }

  // Looks only at hosts that contain the word shortcut target or lie within it. A single one wins;
  // among several, the one that holds the focus, then the one hovered last. If that settles
  // nothing the answer is null and the key is left alone.
  function resolveKeyboardNoteHost(): NoteKeyboardHost | null {
    const target = wordShortcutTarget()
    if (!target) return null
    const near = [...hosts].filter(
      ({ root }) => root.isConnected && (target.contains(root) || root.contains(target)),
    )
    if (near.length === 1) return near[0] ?? null
    const focused = near.filter(({ root }) => root.contains(document.activeElement))
    if (focused.length === 1) return focused[0] ?? null
    return lastHovered && near.includes(lastHovered) ? lastHovered : null
  }

  function onKeyDown(event: KeyboardEvent): void {
    // While an input method is composing, Escape and letters belong to it.
    if (isImeComposing(event)) return
    const take = () => {
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    // Comes before the check for editable elements, so that Escape also closes the note from
    // inside a text field.
    if (event.key === 'Escape' && openHost) {
      take()
      openHost.close()
      return
    }
    if (!isOutsideEditable(event.target instanceof Element ? event.target : null)) return
    const isKeyOf = (action: 'note.edit' | 'note.view') =>
      catalogChords(action).some((chord) => matchesChord(event, chord))
    const isEdit = isKeyOf('note.edit')
    if (!isEdit && !isKeyOf('note.view')) return
    const host = resolveKeyboardNoteHost()
    // A held key is taken but not acted on again, so it can't toggle the note over and over. A key
    // that changed nothing goes on to other listeners.
    if (host && (event.repeat || host.key(isEdit ? 'editKey' : 'viewKey'))) take()
  }

  /** Whoever goes on elsewhere is done with the note. Leaving the window does not count. */
  function onFocusIn({ target }: FocusEvent): void {
    if (!openHost || !document.hasFocus() || !(target instanceof Element)) return
    // The popover passes the focus on between itself and the page.
    if (isFocusGuard(target)) return
    const { id, root, popup } = openHost
    // The popup may be rendered outside the root, so it is checked on its own, as is any element
    // marked with the host's id.
    const isNearby =
      root.contains(target) ||
      popup?.contains(target) ||
      target.closest(`[data-note-host-id="${CSS.escape(id)}"]`) !== null
    if (!isNearby) openHost.close()
  }

  return {
    registerNoteKeyboardHost,
    resolveKeyboardNoteHost,

    noteHovered(host: NoteKeyboardHost): void {
      if (host === lastHovered) return
      lastHovered = host
      notifyLiveBindingSubscribers()
    },

    noteOpened(host: NoteKeyboardHost): void {
      if (openHost === host) return
      const other = openHost
      // Replaced before the other host closes: its close calls noteClosed, which would otherwise
      // find it still open. With A open and B opening, A's report no longer matches and B stays.
      openHost = host
      other?.close()
    },

    noteClosed(host: NoteKeyboardHost): void {
      if (openHost === host) openHost = null
    },
  }
}

/** The notes of this page. */
export const noteKeyboard = createNoteKeyboard()

/**
 * Can be taken off the object because these functions use the closure and not "this".
 */
export const { registerNoteKeyboardHost, resolveKeyboardNoteHost } = noteKeyboard
