/** Whose detail stands beside the notebook's list. */
export interface ShownEntry {
  readonly activeId: string | null
  /** The learner asked for the detail. One that opened by itself takes no room from a narrow window. */
  readonly isRequested: boolean
  /** The first entry may still open by itself. */
  readonly mayOpenFirst: boolean
  /** The last entry that another screen had asked for. */
  readonly locatedId: string | null
}

/** What the page knows of its list. */
export interface ListedEntriesFacts {
  readonly entries: readonly { readonly id: string }[]
  readonly isReady: boolean
  /** The learner wants the first entry to open by itself. */
  readonly opensFirst: boolean
  /** Another screen has asked for an entry that is still to be found. */
  readonly isLocating: boolean
  readonly locatedId: string | null
}

export const noShownEntry: ShownEntry = {
  activeId: null,
  isRequested: false,
  mayOpenFirst: true,
  locatedId: null,
}

export const requestEntry = (shown: ShownEntry, activeId: string): ShownEntry => ({
  ...shown,
  activeId,
  isRequested: true,
  mayOpenFirst: false,
})

export const closeEntry = (shown: ShownEntry): ShownEntry => ({
  ...shown,
  activeId: null,
  isRequested: false,
})

/** The window became narrow or wide: a detail is no longer held open in a narrow one. */
export const forgetRequest = (shown: ShownEntry): ShownEntry =>
  shown.isRequested ? { ...shown, isRequested: false } : shown

/** What is shown once the list has changed; the same object when that changes nothing. */
export function followList(shown: ShownEntry, facts: ListedEntriesFacts): ShownEntry {
  const { entries, isReady, opensFirst, isLocating, locatedId } = facts
  if (locatedId !== null && locatedId !== shown.locatedId) {
    return { ...requestEntry(shown, locatedId), locatedId }
  }
  if (shown.activeId !== null && !entries.some(({ id }) => id === shown.activeId)) return closeEntry(shown)
  if (!shown.mayOpenFirst) return shown
  if (!opensFirst || isLocating) return { ...shown, mayOpenFirst: false }
  const [first] = entries
  return isReady && first ? { ...shown, activeId: first.id, mayOpenFirst: false } : shown
}
