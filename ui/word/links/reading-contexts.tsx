/*
 * Carries what is known of the reading place down the tree, with one React context for each fact.
 * A provider hides the value from further out, and a hook gives null where no provider is around.
 * The markup source is the one fact built from another: it joins a field of a word or root with
 * the chain book, so its provider must stand inside that of the book.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { buildMarkupSource, type MarkupPlace } from './markup-source'

export type { MarkupPlace } from './markup-source'

interface BookProviderProps {
  readonly bookId: string | null | undefined
  readonly children: ReactNode
}

const ExampleScopeBook = createContext<string | null>(null)

/** The book from which examples inside are taken. */
export function ExampleScopeBookProvider({ bookId, children }: BookProviderProps) {
  // Undefined and empty ids become null too, so readers have one case to test. That null also
  // hides a book set further out.
  return <ExampleScopeBook value={bookId || null}>{children}</ExampleScopeBook>
}

export const useExampleScopeBook = (): string | null => useContext(ExampleScopeBook)

const ChainContextBook = createContext<string | null>(null)

/** The book that a link inside is read in. */
export function ChainContextBookProvider({ bookId, children }: BookProviderProps) {
  return <ChainContextBook value={bookId || null}>{children}</ChainContextBook>
}

export const useChainContextBook = (): string | null => useContext(ChainContextBook)

export function useMarkupSource(
  type?: MarkupPlace['type'],
  id?: string,
  field?: string,
): MarkupSource | null {
  const bookId = useChainContextBook()
  // Keeps the same object while the four values are equal, so readers of the context aren't drawn
  // again for nothing.
  return useMemo(() => buildMarkupSource({ type, id, field }, bookId), [type, id, field, bookId])
}

const MarkupSourceContext = createContext<MarkupSource | null>(null)

interface MarkupSourceProviderProps {
  readonly source: MarkupPlace
  readonly children: ReactNode
}

/**
 * Taking the place apart lets callers pass a new object literal at each render without renewing
 * the source.
 */
export function MarkupSourceProvider({ source: { type, id, field }, children }: MarkupSourceProviderProps) {
  return <MarkupSourceContext value={useMarkupSource(type, id, field)}>{children}</MarkupSourceContext>
}

export const useMarkupSourceContext = (): MarkupSource | null => useContext(MarkupSourceContext)

type ReadWord = () => void

const SessionWordRead = createContext<ReadWord | null>(null)

interface SessionWordReadProviderProps {
  readonly value: ReadWord | null
  readonly children: ReactNode
}

/** How the study session around reads its word aloud. */
export function SessionWordReadProvider({ value, children }: SessionWordReadProviderProps) {
  return <SessionWordRead value={value}>{children}</SessionWordRead>
}

export const useSessionWordRead = (): ReadWord | null => useContext(SessionWordRead)
