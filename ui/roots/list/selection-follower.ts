import type { RootListItem } from '@/shared/contracts/content/root-family'
import type { RootType } from '@/ui/word/labels/root-type'

/** A list of roots as it stands on the screen. */
export interface ShownRoots {
  /** Another type, order or book makes another list. */
  readonly listKey: string
  readonly type: RootType
  readonly roots: readonly RootListItem[]
  readonly selectedId: string | undefined
  /** The roots are not those asked for yet, or are being read anew. */
  readonly isBusy: boolean
  /** There are more, and none are on their way. */
  readonly canReadOn: boolean
  /** The learner will soon see the last of the roots. */
  readonly isNearEnd: boolean
}

/** What the list does by itself to stay together with the selected root. */
export interface ListMoves {
  readonly select?: RootListItem | undefined
  /** The place of the root that is to be brought into sight. */
  readonly locate?: number | undefined
  readonly readOn?: boolean
}

export function createSelectionFollower() {
  let switched: { readonly type: RootType; readonly from: string | undefined } | null = null
  let clickedId: string | undefined
  let locatedId: string | undefined
  let lastOccasion = ''

  /** A page that failed is asked for again only once the learner has been elsewhere. */
  function isNewOccasion({ listKey, selectedId, roots, isNearEnd }: ShownRoots): boolean {
    const occasion = [listKey, selectedId, roots.length, isNearEnd].join(' ')
    const isNew = occasion !== lastOccasion
    lastOccasion = occasion
    return isNew
  }

  return {
    /** The first root of the new type takes the place of the selected one. */
    switchType(type: RootType, from: string | undefined) {
      switched = { type, from }
      locatedId = undefined
    },
    reorder() {
      locatedId = undefined
    },
    /** The learner sees a root on which they have clicked. */
    click(rootId: string) {
      clickedId = rootId
    },

    /** To be asked whenever something has changed. */
    follow(shown: ShownRoots): ListMoves {
      const { type, roots, selectedId, isBusy, canReadOn, isNearEnd } = shown
      if (clickedId !== selectedId) clickedId = undefined
      if (isBusy) return {}

      const index = roots.findIndex(({ id }) => id === selectedId)
      if (index >= 0) switched = null
      const hasSwitched = switched?.type === type && switched.from === selectedId
      const isWanted = selectedId === undefined || hasSwitched
      const isSought = index < 0 && !isWanted && clickedId === undefined
      const isUnseen = index >= 0 && locatedId !== selectedId
      if (index >= 0 || selectedId === undefined) locatedId = selectedId
      return {
        select: index < 0 && isWanted ? roots[0] : undefined,
        locate: isUnseen && clickedId === undefined ? index : undefined,
        readOn: canReadOn && isNewOccasion(shown) && (isSought || isNearEnd),
      }
    },
  }
}
