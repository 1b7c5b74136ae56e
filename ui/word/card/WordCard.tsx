import type { ReactNode } from 'react'
import { CardContext, type WordCardContext } from './word-card-context'

interface WordCardProps {
  readonly value: WordCardContext
  readonly children: ReactNode
}

/** A word as the learner studies it. Its parts find everything in the value. */
export function WordCard({ value, children }: WordCardProps) {
  return <CardContext value={value}>{children}</CardContext>
}
