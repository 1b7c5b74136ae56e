import type { ReactNode, Ref } from 'react'

export interface WordItemState {
  readonly active: boolean
  readonly highlighted: boolean
  readonly selected: boolean
}

export type RenderWordItem<Item> = (item: Item, index: number, state: WordItemState) => ReactNode

export interface WordCollectionProps<Item> {
  readonly displayMode: 'list' | 'grid'
  readonly items: readonly Item[]
  readonly itemKey: (item: Item) => string
  readonly renderListItem: RenderWordItem<Item>
  readonly renderGridItem: RenderWordItem<Item>
  readonly getItemState?: (item: Item) => Partial<WordItemState> | undefined
  /** Draws all items, however many there are. */
  readonly allowUnvirtualizedFallback?: boolean
  readonly scrollToItemIndex?: number | null
  readonly onScrollToItemSettled?: () => void
  readonly followItemIndex?: number | null
  readonly onFollowItemSettled?: () => void
  readonly footer?: ReactNode
  readonly className?: string
  readonly viewportClassName?: string
  readonly viewportRef?: Ref<HTMLDivElement>
  readonly viewportTestId?: string
  readonly 'aria-label'?: string
}

export function WordCollection<Item>(_props: WordCollectionProps<Item>) {
  return null // NOT BUILT
}
