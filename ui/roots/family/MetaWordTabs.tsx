import type { OnRootWordClick, RootSectionPage } from './root-family'

export interface MetaWordTabsProps {
  readonly sectionId: string
  readonly heading: string
  readonly pages: readonly RootSectionPage[]
  readonly rootId: string
  readonly onWordClick?: OnRootWordClick | undefined
}

/** NOT BUILT */
export function MetaWordTabs({ heading }: MetaWordTabsProps) {
  return <h3>{heading}</h3>
}
