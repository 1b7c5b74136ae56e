import type { StalledOpening } from '@/ui/session/wrapup/wrapup-binding'

interface OpeningFacts {
  /** The words are still on their way. */
  readonly isLoading: boolean
  /** No word may be shown before the record is open. */
  readonly holds: boolean
  readonly isOffline: boolean
  readonly openingFailure: StalledOpening | null
}

/**
 * What a session shows before its first word. Only one that has to wait for its record is stopped when that doesn't
 * open, and while the network is lost it says so instead.
 */
export function openingState({ isLoading, holds, isOffline, ...opening }: OpeningFacts) {
  const openingFailure = holds && !isOffline ? opening.openingFailure : null
  return { isLoading: !openingFailure && (isLoading || holds), openingFailure }
}
