let clicked: EventTarget | null = null

/**
 * A clicked button gets its focus ring as soon as any key goes down, so at the key press the ring no longer tells
 * how the button got the focus. At the moment it gets the focus, the ring still does.
 */
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    clicked = target instanceof Element && target.matches(':focus-visible') ? null : target
  })
}

export const isFocusedByKeyboard = (focused: Element) =>
  focused !== clicked && focused.matches(':focus-visible')
