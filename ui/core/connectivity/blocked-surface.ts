import { create } from 'zustand'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'

interface BlockedSurfaceState {
  /** The failure that is to cover the screen. */
  readonly requestedError: NormalizedError | null
  /** What `requestBlockedSurfaceOnce` has shown already. */
  readonly reportedBlockKey: string | null
}

/** Through this any part of the page asks the frame to cover the screen with the explanation of a failure. */
export const useBlockedSurfaceStore = create<BlockedSurfaceState>()(() => ({
  requestedError: null,
  reportedBlockKey: null,
}))

export function requestBlockedSurface(failure: NormalizedError): void {
  useBlockedSurfaceStore.setState({ requestedError: failure })
}

/** For a problem that keeps coming back: shown once until it is resolved. */
export function requestBlockedSurfaceOnce(failure: NormalizedError, key: string): void {
  if (useBlockedSurfaceStore.getState().reportedBlockKey === key) return
  useBlockedSurfaceStore.setState({ requestedError: failure, reportedBlockKey: key })
}

export function resolveBlockedSurface(): void {
  useBlockedSurfaceStore.setState({ reportedBlockKey: null })
}

export function clearBlockedSurfaceRequest(): void {
  useBlockedSurfaceStore.setState({ requestedError: null })
}

/** Covers the screen when the error is a fault; false leaves it to the caller. */
export function reportFaultAndBlock(error: unknown): boolean {
  const failure = normalizeError(error)
  if (!failure.verdict.isFault) return false
  reportFault(failure, { error })
  requestBlockedSurface(failure)
  return true
}
