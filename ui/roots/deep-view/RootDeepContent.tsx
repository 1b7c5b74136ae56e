import type { OnRootWordClick } from '@/ui/roots/family/root-family'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'

export interface RootDeepContentProps {
  readonly root: ExploredRoot
  readonly bookId?: string | null | undefined
  readonly onWordClick?: OnRootWordClick | undefined
  /** `corner`: at the lower edge of what scrolls around it. */
  readonly placement?: 'corner' | 'inline'
}

/** NOT BUILT */
export function RootDeepContent({ root }: RootDeepContentProps) {
  return <span>{root.spelling}</span>
}
