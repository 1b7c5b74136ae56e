/*
 * Draws one root as a button across the whole row, which hands the root to onChoose when pressed.
 * Whether the meaning shows, what is concealed and what stands in the slots is passed on to
 * WordEntryRow untouched.
 */
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { rootTypeNames } from '@/ui/word/labels/root-type'
import { WordEntryRow, type WordEntryRowProps } from '@/ui/word/tiles/WordEntryRow'

interface RootRowProps extends Pick<WordEntryRowProps, 'showMeaning' | 'conceal' | 'slots'> {
  readonly root: RootListItem
  readonly isSelected: boolean
  readonly onChoose: (root: RootListItem) => void
}

/**
 * The skeleton rows wear it too. The same padding in both keeps the list from jumping when the
 * roots arrive.
 */
export const rootRowClass = 'block w-full px-control-inset-md py-1.5 text-start'

export function RootRow({ root, isSelected, onChoose, ...shown }: RootRowProps) {
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      aria-label={`查看${rootTypeNames[root.root_type]} ${root.spelling}`}
      data-active={isSelected ? '' : undefined}
      className={mergeClassNames(listRowSurfaceClass, rootRowClass)}
      onClick={() => onChoose(root)}
    >
      <WordEntryRow {...shown} spelling={root.spelling} meaning={root.meaning} />
    </button>
  )
}
