import { createListeners } from '@/ui/core/listeners/listeners'
import { oncePerBatch } from './guard-batch'

const overlaySelectors = [
  '[role="dialog"]',
  '[role="alertdialog"]',
  '[data-slot="popover-content"]',
  '[data-slot="alert-dialog-content"]',
  '[data-slot="dropdown-menu-content"]',
  '[data-slot="dropdown-menu-sub-content"]',
  '[role="menu"]',
]
const anyOverlay = overlaySelectors.join(',')
/** An overlay that fades out is closed already; a note that is only shown lets shortcuts through. */
const openOverlay = overlaySelectors
  .map((selector) => `${selector}:not([data-closed], [data-note-passive])`)
  .join(',')

export const topmostOverlay = oncePerBatch<void, Element | null>(
  () => [...document.querySelectorAll(openOverlay)].at(-1) ?? null,
)

export const isOverlayOpen = () => topmostOverlay() !== null

/** What holds the learner until it is closed, as no menu or popover does. The last one is on top. */
export const openDialogs = () => [
  ...document.querySelectorAll<HTMLElement>(
    ':is([data-slot="dialog-content"], [data-slot="alert-dialog-content"]):not([data-closed])',
  ),
]

export const topmostDialog = () => openDialogs().at(-1) ?? null

export const isDialogOpen = () => topmostDialog() !== null

/** Whether the element is an overlay or lies in one, open or not. */
export const isInsideOverlay = (element: Element) => element.closest(anyOverlay) !== null

/** Whether it goes with an overlay that fades out, though it may still have the focus. */
export const isFadingOut = (element: Element) =>
  element.closest(anyOverlay)?.matches('[data-closed]') === true

/** Whether the full text of some cut text is showing. */
export const isFullTextTipOpen = oncePerBatch<void, boolean>(
  () => document.querySelector('[data-full-text-tip="open"]') !== null,
)

/** Tell when another overlay is on top or a full-text tip opens or closes. One observer serves all of them. */
const listeners = createListeners(() => {
  let overlay = topmostOverlay()
  let tipOpen = isFullTextTipOpen()
  const observer = new MutationObserver(() => {
    const [nextOverlay, nextTipOpen] = [topmostOverlay(), isFullTextTipOpen()]
    if (nextOverlay === overlay && nextTipOpen === tipOpen) return
    overlay = nextOverlay
    tipOpen = nextTipOpen
    listeners.notify()
  })
  observer.observe(document.documentElement, {
    childList: true,
    subtree: true,
    attributeFilter: ['role', 'data-slot', 'data-closed', 'data-note-passive', 'data-full-text-tip'],
  })
  return () => observer.disconnect()
})

export const subscribeOverlayState = listeners.subscribe
