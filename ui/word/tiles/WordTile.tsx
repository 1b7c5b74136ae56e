import type { ReactNode } from 'react'

export interface WordTileProps {
  readonly variant: 'grid' | 'list'
  readonly spelling: string
  readonly definition: string | null
  readonly typeBadge?: ReactNode
  readonly phonetic?: ReactNode
  readonly statusLight?: ReactNode
  readonly statusRow?: ReactNode
}

export function WordTile(_props: WordTileProps) {
  return null // NOT BUILT
}
