import type { ReactNode } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'

export const sidePanelBodyLayouts = {
  stack: 'NOT BUILT',
  'stack-loose': 'NOT BUILT',
  grid: 'NOT BUILT',
} as const

export interface SidePanelBookmark {
  readonly isFavorite: boolean
  readonly isPending: boolean
  readonly onToggle: () => void
}

export interface SidePanelNote {
  readonly kind: 'word' | 'root'
  readonly entityId: string
  readonly entityLabel: string
  readonly sourceBookId?: string | null | undefined
  readonly sourceDayNumber?: number | null | undefined
}

export interface WordSidePanelProps {
  /** The shown word or root. */
  readonly entityId: string
  readonly title: ReactNode
  readonly titleTrailing?: ReactNode
  readonly ariaLabel?: string | undefined
  readonly close?: { readonly label: string; readonly onClose: () => void } | undefined
  readonly aside?:
    | { readonly visible: boolean; readonly onToggle: () => void; readonly contentHint: string }
    | undefined
  readonly leading?: ReactNode
  readonly children?: ReactNode
  readonly bookmark?: SidePanelBookmark | undefined
  readonly note?: SidePanelNote | undefined
  readonly contentSource?: MarkupSource | null | undefined
  readonly bottomTrailing?: ReactNode
  readonly bodyLayout?: keyof typeof sidePanelBodyLayouts
  readonly insetRole?: 'page' | 'panel'
  readonly mainRegionLabel?: string | undefined
  readonly scrollOverlay?: ReactNode
  readonly contentTestId?: string | undefined
  readonly contentInert?: boolean
  /** Lets the word favourite shortcut toggle the bookmark. */
  readonly favoriteKey?: boolean
}

/** NOT BUILT */
export function WordSidePanel({ title, leading, children, scrollOverlay }: WordSidePanelProps) {
  return (
    <div>
      {title}
      {leading}
      {children}
      {scrollOverlay}
    </div>
  )
}
