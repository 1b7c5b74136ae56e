const heldPlaces = new WeakSet<Element>()

/** Puts the keyboard on an element in which nothing is to be pressed yet: Tab goes on from there. */
export function holdFocus(place: HTMLElement): void {
  heldPlaces.add(place)
  if (!place.hasAttribute('tabindex')) place.tabIndex = -1
  place.focus({ preventScroll: true })
}

/** Whether the focus on the element only keeps a place, which any control may take over. */
export const isHeldPlace = (element: Element) => heldPlaces.has(element)

/**
 * The `ref` of what stands in place of content and offers a way to it. When it goes with the focus in it, as after
 * "重试", the keyboard goes on from what it stood in.
 */
export function leaveFocusInPlace(element: HTMLElement | null) {
  return () => {
    if (element?.contains(document.activeElement)) holdFocusAround(element)
  }
}

/** The same for what may hold the focus itself. A control in it has its own heir. */
export function leaveHeldFocusInPlace(element: HTMLElement | null) {
  return () => {
    if (element && element === document.activeElement) holdFocusAround(element)
  }
}

function holdFocusAround(leaving: HTMLElement): void {
  const around: HTMLElement[] = []
  for (let place = leaving.parentElement; place && place !== document.body; place = place.parentElement) {
    around.push(place)
  }
  // By then it is known how much of the page went along, and whether something new has taken the focus.
  queueMicrotask(() => {
    const place = around.find(({ isConnected }) => isConnected)
    if (place && document.activeElement === document.body) holdFocus(place)
  })
}
