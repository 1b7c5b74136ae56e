// NOT BUILT
import type { ReactNode } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'

/** The field of a word or root in which the links inside are read. */
export interface MarkupPlace {
  readonly type: 'word' | 'root'
  readonly id: string
  readonly field: string
}

export function MarkupSourceProvider({
  children,
}: {
  readonly source: MarkupPlace
  readonly children: ReactNode
}) {
  return children
}

export const useMarkupSourceContext = (): MarkupSource | null => null

interface BookProviderProps {
  readonly bookId: string | null | undefined
  readonly children: ReactNode
}

/** The book from which examples inside are taken. */
export const ExampleScopeBookProvider = ({ children }: BookProviderProps) => children
export const useExampleScopeBook = (): string | null => null

/** The book that a link inside is read in. */
export const ChainContextBookProvider = ({ children }: BookProviderProps) => children
export const useChainContextBook = (): string | null => null

/** How the study session around reads its word aloud. */
export const SessionWordReadProvider = ({
  children,
}: {
  readonly value: (() => void) | null
  readonly children: ReactNode
}) => children
export const useSessionWordRead = (): (() => void) | null => null
