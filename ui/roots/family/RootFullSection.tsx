import type { Ref } from 'react'
import type { RenderBlocked } from '@/ui/word/detail/blocked-renderer'
import type { OnRootWordClick, RootFamilySection } from './root-family'

export interface RootFullSectionProps {
  readonly rootId: string
  readonly section: RootFamilySection
  readonly bookId: string | null | undefined
  /** Without it, words open beside the text like roots do. */
  readonly onWordClick?: OnRootWordClick | undefined
  readonly activeWordId?: string | null
  /** The server has nothing to show in the section after all. */
  readonly onEmptySection?: ((sectionId: string) => void) | undefined
  readonly examplesHeight?: 'fixed' | 'full'
  readonly examplesViewportRef?: Ref<HTMLElement>
  readonly renderBlocked?: RenderBlocked | undefined
  readonly className?: string
}

/** NOT BUILT */
export function RootFullSection({ section }: RootFullSectionProps) {
  return <section>{section.heading}</section>
}
