/** Puts the focus on the face in sight: its front, or the first action of its back. */
export function focusDayCard(card: Element): void {
  const buttons = [...card.querySelectorAll('button')]
  buttons.find((button) => !button.disabled && !button.closest('[inert]'))?.focus()
}
