import type { ReactNode, Ref } from 'react'
import type { OnRootWordClick, RootSectionPage } from './root-family'

export interface WordExamplesTableProps {
  readonly pages: readonly RootSectionPage[]
  readonly rootId: string
  readonly currentBookId: string | null | undefined
  /** Without it, words open beside the table. */
  readonly onWordClick?: OnRootWordClick | undefined
  /** `full`: as high as what is around it. */
  readonly height?: 'fixed' | 'full'
  readonly footer?: ReactNode
  readonly className?: string
  readonly viewportRef?: Ref<HTMLDivElement>
  readonly activeWordId?: string | null
  /** Where the toolbar goes instead of above the table. */
  readonly toolbarHost?: HTMLElement | null
}

/** NOT BUILT */
export function WordExamplesTable({ footer }: WordExamplesTableProps) {
  return <div>{footer}</div>
}
