import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'

/**
 * While nobody signs in or out, the session has a generation. Whatever waits takes it before the wait and asks
 * afterwards whether it still holds; if not, the outcome belongs to another session and is dropped.
 */
export type SessionGeneration = number

/** One change of the session under way. Two are told apart by identity, never by the number in them. */
export interface SessionBoundary {
  readonly kind: 'boundary'
  readonly generation: SessionGeneration
}

/** One attempt to sign in or register. */
export interface ReplacementOwner {
  readonly kind: 'replacement'
  readonly generation: SessionGeneration
}

interface Replacement {
  readonly owner: ReplacementOwner
  readonly boundary: SessionBoundary
}

/** Keeps apart what belongs to one sign-in session and what to the next. */
export function createSessionBoundaries() {
  let generation: SessionGeneration = 0
  let openBoundary: SessionBoundary | null = null
  let replacement: Replacement | null = null
  const supersededOwners = new WeakSet<ReplacementOwner>()
  let lastMutation: Promise<unknown> = Promise.resolve()

  function openNextBoundary(): SessionBoundary {
    generation += 1
    openBoundary = { kind: 'boundary', generation }
    return openBoundary
  }

  /** The session as it is now; null while it is changing. */
  function captureSession(): SessionGeneration | null {
    return openBoundary ? null : generation
  }

  function isSessionCurrent(captured: SessionGeneration | null): boolean {
    return captured !== null && captureSession() === captured
  }

  /** Opens the boundary under which the learner signs out; null while the session is changing already. */
  function beginRefreshSuspension(): SessionBoundary | null {
    return openBoundary ? null : forceSessionBoundary()
  }

  /** Opens a boundary whatever else is going on; a sign-in under way loses its claim. */
  function forceSessionBoundary(): SessionBoundary {
    replacement = null
    return openNextBoundary()
  }

  function isSuspensionCurrent(boundary: SessionBoundary | null | undefined): boolean {
    return openBoundary !== null && openBoundary === boundary
  }

  /** The session is stable again. With a boundary given, only while that one is open. */
  function endSessionBoundary(boundary?: SessionBoundary): boolean {
    if (boundary && openBoundary !== boundary) return false
    openBoundary = null
    return true
  }

  /** Starts a sign-in; an earlier one that still runs is superseded. */
  function beginSessionReplacement(): ReplacementOwner {
    if (replacement) supersededOwners.add(replacement.owner)
    const boundary = openNextBoundary()
    const owner: ReplacementOwner = { kind: 'replacement', generation: boundary.generation }
    replacement = { owner, boundary }
    return owner
  }

  function isReplacementOwnerCurrent(owner: ReplacementOwner | undefined): boolean {
    return replacement !== null && replacement.owner === owner
  }

  /** Ends a sign-in, and its boundary with it; false when another change of the session came in between. */
  function completeSessionReplacement(owner: ReplacementOwner): boolean {
    if (replacement?.owner !== owner) return false
    const { boundary } = replacement
    replacement = null
    endSessionBoundary(boundary)
    return true
  }

  /** Whether the sign-in may go on. Fails when a newer sign-in took its place, which the learner is told. */
  function assertReplacementOwner(owner: ReplacementOwner): boolean {
    if (isReplacementOwnerCurrent(owner)) return true
    if (supersededOwners.has(owner)) throw createClientFailure('superseded')
    return false
  }

  /** What the learner is told of a failed sign-in; null when nobody waits for it any more. */
  function mapReplacementOwnerError(owner: ReplacementOwner, error: unknown): unknown {
    if (isReplacementOwnerCurrent(owner)) return error
    if (!supersededOwners.has(owner)) return null
    const alreadySays = error instanceof APIError && error.code === ERROR_CODES.OPERATION_SUPERSEDED
    return alreadySays ? error : createClientFailure('superseded')
  }

  /** Sends requests that change the session one after the other, each only while it is still wanted. */
  function runSessionMutation<Answer>(isWanted: () => boolean, send: () => Promise<Answer>): Promise<Answer> {
    const assertWanted = () => {
      if (!isWanted()) throw createClientFailure('superseded')
    }
    const mutation = lastMutation.then(async () => {
      assertWanted()
      // Waits for the end either way: what became unwanted meanwhile counts as superseded, failed or not.
      const [outcome] = await Promise.allSettled([send()])
      assertWanted()
      if (outcome.status === 'rejected') throw outcome.reason
      return outcome.value
    })
    lastMutation = mutation.catch(() => undefined)
    return mutation
  }

  return {
    captureSession,
    isSessionCurrent,
    beginRefreshSuspension,
    forceSessionBoundary,
    isSuspensionCurrent,
    endSessionBoundary,
    beginSessionReplacement,
    isReplacementOwnerCurrent,
    completeSessionReplacement,
    assertReplacementOwner,
    mapReplacementOwnerError,
    runSessionMutation,
  }
}
