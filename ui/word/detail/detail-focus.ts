const unitSelector = '[data-word-detail-unit]'
const groupSelector = '[data-word-detail-group]'

/** What can be stepped to, and what `[` and `]` leap to; a text is both. */
export const detailUnitProps = { 'data-word-detail-unit': '', tabIndex: -1 } as const
export const detailGroupProps = { 'data-word-detail-group': '' } as const

const backwardKeys = ['ArrowUp', '[']
const forwardKeys = ['ArrowDown', ']']

export const isDetailFocusKey = (key: string) => [...backwardKeys, ...forwardKeys].includes(key)

function focusUnit(unit: HTMLElement): void {
  unit.focus({ preventScroll: true })
  unit.scrollIntoView({ block: 'nearest' })
}

/** Steps through the details of a word. True: the key is used up, also where there is nothing further to step to. */
export function moveWordDetailFocus(root: HTMLElement, key: string, active: Element | null): boolean {
  const units = [...root.querySelectorAll<HTMLElement>(unitSelector)]
  const step = backwardKeys.includes(key) ? -1 : 1
  const entry = units.at(step < 0 ? -1 : 0)
  if (!entry || !active || !root.contains(active)) return false

  const current = units.findIndex((unit) => unit.contains(active))
  if (current < 0) {
    focusUnit(entry)
    return true
  }
  if (key.startsWith('Arrow')) {
    const next = units[current + step]
    if (next) focusUnit(next)
    return true
  }
  const groups = [...root.querySelectorAll<HTMLElement>(groupSelector)]
  const currentGroup = groups.findIndex((group) => group.contains(active))
  const nextGroup = currentGroup < 0 ? undefined : groups[currentGroup + step]
  if (!nextGroup) return true
  const target = units.find((unit) => nextGroup.contains(unit))
  if (target) focusUnit(target)
  return target !== undefined
}
