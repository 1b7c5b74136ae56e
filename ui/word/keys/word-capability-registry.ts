/*
 * Keeps the elements that show a word and decides which of them a word key acts on. The first
 * registration installs one `keydown` listener on the window and publishes the live shortcuts; the
 * end of the last one withdraws both. Key presses, `pressWordKey` and the published shortcuts all
 * ask `resolve`, so they agree on the place. The set of places is shared by closure, while
 * overlays and visibility are looked up anew at each question, because they can change without a
 * new registration.
 */
import { catalogChords, shortcutHint } from '@/shared/contracts/keys/catalog'
import { matchesChord } from '@/ui/core/keys/chord-match'
import type { LiveBinding } from '@/ui/core/keys/key-binding'
import { isEditableElement, isImeComposing, isOutsideEditable } from '@/ui/core/keys/key-guards'
import { notifyLiveBindingSubscribers, registerLiveBindings } from '@/ui/core/keys/live-shortcuts'
import { isInsideOverlay, topmostOverlay } from '@/ui/core/keys/overlays'

/** What can be done by key with the word that a place shows. */
export interface WordCapabilities {
  /** The element that holds the place's focus. */
  home?: (() => HTMLElement | null) | undefined
  read?: (() => void) | undefined
  favorite?: (() => void) | undefined
  deepLearn?: (() => void) | undefined
}

/**
 * The order matters twice: shortcuts are published in it, and a chord that matched two actions
 * would go to the earlier one.
 */
const keyedCapabilities = [
  { capability: 'read', action: 'speak' },
  { capability: 'favorite', action: 'word.favorite' },
  { capability: 'deepLearn', action: 'word.deepLearn' },
] as const
type KeyedCapability = (typeof keyedCapabilities)[number]['capability']

/** One registration. Registering the same element again makes another one, which ends this one. */
interface WordPlace {
  readonly container: Element
  /**
   * Held by reference, so an owner may change the object in place and the next key press uses the
   * new callbacks.
   */
  readonly capabilities: WordCapabilities
}

/** The places that show a word, and which of them a word key acts on. */
export function createWordCapabilityRegistry() {
  const places = new Map<Element, WordPlace>()
  // Set exactly as long as `places` has an entry.
  let stopHandlingKeys: (() => void) | undefined

  // Compares the registration itself, not its element. After a second registration of one element,
  // the first no longer counts, and its leftover functions do nothing.
  const isRegistered = (place: WordPlace) => places.get(place.container) === place

  // Capturing on the window comes before the handlers of elements inside the page, which lets
  // `onKeyDown` keep a key from them. The removal must name the same `capture` value, or the
  // listener would stay.
  function handleKeys(): () => void {
    window.addEventListener('keydown', onKeyDown, { capture: true })
    const withdraw = registerLiveBindings(liveWordKeys)
    return () => {
      window.removeEventListener('keydown', onKeyDown, { capture: true })
      withdraw()
    }
  }

  function registerWordCapabilities(container: Element, capabilities: WordCapabilities): () => void {
    const place: WordPlace = { container, capabilities }
    places.set(container, place)
    stopHandlingKeys ??= handleKeys()
    // Told after the place is stored, so that subscribers who ask at once already find it.
    notifyLiveBindingSubscribers()
    return () => {
      // Without this check, a late end of an older registration would delete the newer one of the
      // same element. It also makes a second call harmless.
      if (!isRegistered(place)) return
      places.delete(container)
      if (places.size === 0) {
        stopHandlingKeys?.()
        stopHandlingKeys = undefined
      }
      notifyLiveBindingSubscribers()
    }
  }

  const activePlaces = () => [...places.values()].filter(({ container }) => isActive(container))

  // Places that lack the capability drop out before one is chosen, so a key can pass over the
  // nearest word: if `b` lies in `a` and offers just `read`, `favorite` goes to `a`. While an
  // overlay is open, places outside it don't count, even if the overlay has none to offer.
  function resolve(capability: KeyedCapability): (() => void) | undefined {
    const offers = ({ capabilities }: WordPlace) => capabilities[capability] !== undefined
    const overlay = topmostOverlay()
    const place = overlay
      ? innermost([...places.values()].filter((one) => overlay.contains(one.container) && offers(one)))
      : lastInDocument(activePlaces().filter(offers))
    return place?.capabilities[capability]
  }

  /** Does what the key of the capability does. */
  const pressWordKey = (capability: KeyedCapability) => resolve(capability)?.()

  // The event stays untouched until a place is found for it, so a key that no word can use still
  // reaches the page.
  function onKeyDown(event: KeyboardEvent): void {
    const pressed = keyedCapabilities.find(({ action }) =>
      catalogChords(action).some((chord) => matchesChord(event, chord)),
    )
    if (!pressed || isImeComposing(event)) return
    if (!isOutsideEditable(event.target instanceof Element ? event.target : null)) return
    const run = resolve(pressed.capability)
    if (!run) return
    event.preventDefault()
    event.stopImmediatePropagation()
    // A held key is swallowed like the first press, so the page doesn't react to it either, but
    // the action runs once.
    if (event.repeat) return
    // Some elements are pressed when Space is let go, whatever became of the press.
    window.addEventListener('keyup', (release) => release.preventDefault(), { capture: true, once: true })
    run()
  }

  // Nothing is published while the focus is in an editable element, where `onKeyDown` leaves the
  // keys to the text.
  function liveWordKeys(): readonly LiveBinding[] {
    if (isEditableElement(document.activeElement)) return []
    return keyedCapabilities
      .filter(({ capability }) => resolve(capability))
      .map(({ action }) => ({ action, ...shortcutHint(action) }))
  }

  /** The element within which word keys act. */
  function getWordShortcutTarget(): Element | null {
    const overlay = topmostOverlay()
    if (overlay) return overlay
    const active = activePlaces()
    // Drops places that lie in another active one. With `b` inside `a` the answer is `a`, although
    // `resolve` would pick `b` for the key itself.
    const outermost = active.filter(
      ({ container }) =>
        !active.some((other) => other.container !== container && other.container.contains(container)),
    )
    return lastInDocument(outermost)?.container ?? null
  }

  /** Returns a function that hands the focus back to the word around the element, and says whether it could. */
  function getHomeReturnFocus(element: Element | null): () => boolean {
    const place = innermost([...places.values()].filter(({ container }) => container.contains(element)))
    // Focus on the body means that no element holds it, so there is no word to return to, even if
    // the body itself is registered.
    if (!place || !element || element === document.body) return () => false
    return () => {
      // The place was chosen earlier, so its registration and its home are checked again at the
      // moment of return; either may be gone by then.
      const home = isRegistered(place) ? place.capabilities.home?.() : null
      if (!home?.isConnected) return false
      home.focus({ preventScroll: true })
      return true
    }
  }

  return { registerWordCapabilities, pressWordKey, getWordShortcutTarget, getHomeReturnFocus }
}

/**
 * `closest` begins with the container itself, so a place that carries `inert` or `hidden` is left
 * out just like one inside such an element.
 */
const isActive = (container: Element) =>
  container.isConnected && !container.closest('[inert], [hidden]') && !isInsideOverlay(container)

/**
 * Moves inwards whenever the next place lies within the chosen one. Of places side by side the one
 * met first stays, so the answer is unique just when the places are nested in one another.
 */
function innermost(places: readonly WordPlace[]): WordPlace | undefined {
  return places.reduce<WordPlace | undefined>(
    (chosen, place) => (!chosen || chosen.container.contains(place.container) ? place : chosen),
    undefined,
  )
}

/** What lies inside another element comes after it. */
function lastInDocument(places: readonly WordPlace[]): WordPlace | undefined {
  return places.reduce<WordPlace | undefined>((last, place) => {
    // The result is a bit mask, hence `&` and not a comparison. For a place inside `last` it is
    // 20, contained (16) plus following (4), and 20 & 4 is truthy.
    const follows =
      !last || last.container.compareDocumentPosition(place.container) & Node.DOCUMENT_POSITION_FOLLOWING
    return follows ? place : last
  }, undefined)
}
