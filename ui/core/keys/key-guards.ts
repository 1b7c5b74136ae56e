import type { KeyFacts } from './chord-match'
import { oncePerBatch } from './guard-batch'
import { isFocusedByKeyboard } from './keyboard-focus'
import { isFadingOut, isFullTextTipOpen, isOverlayOpen, topmostOverlay } from './overlays'

/** A key press, or one that has not happened yet, with the element that it would reach. */
export interface KeySnapshot extends Omit<KeyFacts, 'shiftKey'> {
  readonly target: Element | null
}

export interface PageGuardOptions {
  /** Lets a list claim Enter for its own row even while a button in it has the focus. */
  readonly rowOwnsEnter?: (focused: Element) => boolean
  /** What answers the key, unless it is inert. The dialog that it lies in is its page. */
  readonly owner?: Element | null | undefined
}

export interface GlobalGuardOptions {
  readonly passThroughEditable?: boolean
}

const navigationKeys = new Set([
  'ArrowUp',
  'ArrowDown',
  'ArrowLeft',
  'ArrowRight',
  'Home',
  'End',
  'PageUp',
  'PageDown',
])

const nativeScopes =
  '[data-shortcut-scope="native"], [role="radiogroup"], [role="tablist"], [role="separator"], [role="slider"]'

const buttonLike =
  'button, a[href], [role="button"], summary, [role="checkbox"], [role="switch"], [role="radio"], [role="tab"], [role="menuitem"]'

const editableHosts =
  'input, textarea, select, [contenteditable=""], [contenteditable="true"], [contenteditable="plaintext-only"]'

/** Input methods use some of our keys to move in their list and to confirm; some report only the key code. */
export function isImeComposing(event: Pick<KeyboardEvent, 'isComposing' | 'keyCode'>): boolean {
  return event.isComposing || event.keyCode === 229
}

export const isEditableElement = oncePerBatch((element: Element | null): boolean => {
  if (!(element instanceof HTMLElement) || element.closest('[data-shortcut-transparent]')) return false
  return (element.isContentEditable || element.closest(editableHosts) !== null) && !isFadingOut(element)
})

/** Neither the element nor the focus is where the learner types. */
export const isOutsideEditable = (element: Element | null) =>
  !isEditableElement(element) && !isEditableElement(document.activeElement)

export const isButtonLikeElement = (element: Element | null) =>
  element instanceof HTMLElement && element.closest(buttonLike) !== null

/** In such an area Space only reads aloud and presses nothing. */
export const SPACE_READS_ONLY_ATTRIBUTE = 'data-space-reads-only'

export const isInSpaceReadsOnlyArea = (element: Element | null) =>
  element !== null && element.closest(`[${SPACE_READS_ONLY_ATTRIBUTE}]`) !== null

export function canFirePageShortcutFor(snapshot: KeySnapshot, options: PageGuardOptions = {}): boolean {
  const { key, target } = snapshot
  const focused = document.activeElement
  const overlay = topmostOverlay()
  const isCovered = overlay !== null && !overlay.contains(options.owner ?? null)
  if (!isOutsideEditable(target) || isCovered || options.owner?.closest('[inert]')) return false
  if (key === 'Escape') return !isFullTextTipOpen()
  if (key === 'Enter') return focused === null || !keepsEnter(focused, options)
  const withModifier = snapshot.metaKey || snapshot.ctrlKey || snapshot.altKey
  return withModifier || !navigationKeys.has(key) || !target?.closest(nativeScopes)
}

/** A button reached by keyboard is pressed with Enter; one that was clicked leaves the key to the page. */
function keepsEnter(focused: Element, { rowOwnsEnter }: PageGuardOptions): boolean {
  if (focused.hasAttribute('data-full-text-tip')) return true
  return isButtonLikeElement(focused) && isFocusedByKeyboard(focused) && !rowOwnsEnter?.(focused)
}

/** The rule for the shortcuts of the screen in front. */
export function canFirePageShortcut(event: KeyboardEvent, options?: PageGuardOptions): boolean {
  if (event.defaultPrevented && event.key !== 'Escape') return false
  return !isImeComposing(event) && canFirePageShortcutFor(snapshotOf(event), options)
}

export function canFireGlobalShortcutFor(
  snapshot: KeySnapshot,
  { passThroughEditable = false }: GlobalGuardOptions = {},
): boolean {
  return !isOverlayOpen() && (passThroughEditable || isOutsideEditable(snapshot.target))
}

/** The rule for shortcuts that work on every page. */
export function canFireGlobalShortcut(event: KeyboardEvent, options?: GlobalGuardOptions): boolean {
  return (
    !event.defaultPrevented && !isImeComposing(event) && canFireGlobalShortcutFor(snapshotOf(event), options)
  )
}

function snapshotOf(event: KeyboardEvent): KeySnapshot {
  const { key, metaKey, ctrlKey, altKey, target } = event
  return {
    key,
    metaKey,
    ctrlKey,
    altKey,
    target: target instanceof Element ? target : document.activeElement,
  }
}
