import { type ComponentType, createContext } from 'react'
import type { RootRecord } from '@/shared/contracts/content/word-detail'

export interface RootDeepContentProps {
  readonly root: RootRecord
  readonly bookId?: string | null | undefined
}

/** What word screens show of roots, handed in by those who build it. Nothing of it is there without. */
export interface ContentExplorerAdapter {
  /** The way into a root's deep view, at the lower edge of its panel. */
  readonly RootDeepContent?: ComponentType<RootDeepContentProps>
}

export const ContentExplorerContext = createContext<ContentExplorerAdapter>({})
