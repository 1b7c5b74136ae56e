type KeyPress = Pick<
  KeyboardEvent,
  'type' | 'code' | 'repeat' | 'shiftKey' | 'ctrlKey' | 'altKey' | 'metaKey'
>

const MODIFIERS = [
  ['shiftKey', 'Shift'],
  ['ctrlKey', 'Control'],
  ['altKey', 'Alt'],
  ['metaKey', 'Meta'],
] as const

export const nothingPressed: ReadonlySet<string> = new Set()

/** The keys held down after the event; the same set when nothing has changed. */
export function pressedAfter(pressed: ReadonlySet<string>, event: KeyPress): ReadonlySet<string> {
  const next = new Set(pressed)
  if (event.type === 'keyup') next.delete(event.code)
  else if (!event.repeat) next.add(event.code)
  // The system may keep the release of a modifier for itself.
  for (const [flag, name] of MODIFIERS) {
    if (event[flag]) continue
    next.delete(`${name}Left`)
    next.delete(`${name}Right`)
  }
  return next.size === pressed.size && [...next].every((code) => pressed.has(code)) ? pressed : next
}
