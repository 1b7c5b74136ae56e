import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import type { OnRootWordClick } from './root-family'

export interface RootFamilyItemProps {
  readonly item: MarkupTextBlock
  readonly rootId: string
  readonly variant: 'prose' | 'meta-word'
  readonly onWordClick?: OnRootWordClick | undefined
}

/** NOT BUILT */
export function RootFamilyItem({ item }: RootFamilyItemProps) {
  return <p>{item.raw_markup}</p>
}
