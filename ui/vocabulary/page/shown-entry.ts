/** Whose detail stands beside the notebook's list. */
export interface ShownEntry {
  readonly activeId: string | null
  /** The learner asked for the detail. One that opened by itself takes no room from a narrow window. */
  readonly isRequested: boolean
  /** The list still has to bring the entry into sight. */
  readonly isFollowed: boolean
  /** Another one for each move by keyboard, also to the same entry. */
  readonly moveCount: number
  /** The first entry may still open by itself. */
  readonly mayOpenFirst: boolean
  /** The entry that another screen asked for last, once it is found. */
  readonly locatedId: string | null
  /** The entry that is open, or was last, and where it stands or stood. */
  readonly last: { readonly id: string; readonly index: number } | null
  /** The filters and order of the list in which it stood. */
  readonly scope: string
}

/** What the page knows of its list. */
export interface ListSituation {
  readonly entries: readonly { readonly id: string }[]
  readonly isReady: boolean
  /** The learner wants the first entry to open by itself. */
  readonly opensFirst: boolean
  /** Another screen asks for an entry that is still to be found. */
  readonly isLocating: boolean
  /** Null again while another one is sought. */
  readonly locatedId: string | null
  /** Its filters and order. */
  readonly scope: string
}

export const noShownEntry: ShownEntry = {
  activeId: null,
  isRequested: false,
  isFollowed: false,
  moveCount: 0,
  mayOpenFirst: true,
  locatedId: null,
  last: null,
  scope: '',
}

export const requestEntry = (shown: ShownEntry, activeId: string): ShownEntry => ({
  ...shown,
  activeId,
  isRequested: true,
  isFollowed: false,
  mayOpenFirst: false,
})

/** By keyboard, which leads to entries out of sight. */
export const moveToEntry = (shown: ShownEntry, activeId: string): ShownEntry => ({
  ...requestEntry(shown, activeId),
  isFollowed: true,
  moveCount: shown.moveCount + 1,
})

export const endFollowing = (shown: ShownEntry): ShownEntry =>
  shown.isFollowed ? { ...shown, isFollowed: false } : shown

export const closeEntry = (shown: ShownEntry): ShownEntry => ({
  ...shown,
  activeId: null,
  isRequested: false,
  isFollowed: false,
})

/** For a window that has become narrow or wide. */
export const forgetRequest = (shown: ShownEntry): ShownEntry =>
  shown.isRequested ? { ...shown, isRequested: false } : shown

/** What is shown now that the list is like this; the same object when that changes nothing. */
export function followList(shown: ShownEntry, list: ListSituation): ShownEntry {
  const { entries, scope } = list
  const followed = openOrClose(shown, list)
  const { activeId: id } = followed
  const index = entries.findIndex((entry) => entry.id === id)
  if (id === null || index < 0)
    return scope === followed.scope ? followed : { ...followed, scope, last: null }
  const isSame = scope === followed.scope && followed.last?.id === id && followed.last.index === index
  return isSame ? followed : { ...followed, scope, last: { id, index } }
}

function openOrClose(shown: ShownEntry, list: ListSituation): ShownEntry {
  const { entries, locatedId } = list
  if (locatedId !== shown.locatedId) {
    return { ...(locatedId === null ? shown : requestEntry(shown, locatedId)), locatedId }
  }
  if (shown.activeId !== null && !entries.some(({ id }) => id === shown.activeId)) return closeEntry(shown)
  if (!shown.mayOpenFirst) return shown
  if (!list.opensFirst || list.isLocating) return { ...shown, mayOpenFirst: false }
  const [first] = entries
  return list.isReady && first ? { ...shown, activeId: first.id, mayOpenFirst: false } : shown
}

/**
 * The place from which an arrow key takes its step. Without one it shows the entry at `firstIndex`: one that opened out
 * of sight, or the one that took the place of an entry removed from the list.
 */
export function keyboardPlace(
  { activeId, last }: ShownEntry,
  entries: ListSituation['entries'],
  isDetailVisible: boolean,
): { readonly currentIndex: number; readonly firstIndex: number } {
  const isOutOfSight = activeId !== null && !isDetailVisible
  return {
    currentIndex: isOutOfSight ? -1 : entries.findIndex(({ id }) => id === last?.id),
    firstIndex: Math.min(last?.index ?? 0, entries.length - 1),
  }
}
