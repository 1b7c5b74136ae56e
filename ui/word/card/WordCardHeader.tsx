// NOT BUILT
import type { ReactNode } from 'react'
import { useWordCard } from './word-card-context'

export interface WordCardHeaderProps {
  readonly showTopic?: boolean
  readonly showPhonetic?: boolean
  /** A hidden button keeps its place and can still play by itself. */
  readonly pronunciationButtonPresentation?: 'visible' | 'hidden'
  readonly columnTools?: ReactNode
}

export function WordCardHeader(_props: WordCardHeaderProps) {
  return <h1>{useWordCard().word.spelling}</h1>
}
