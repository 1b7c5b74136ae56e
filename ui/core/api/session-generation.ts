import { createSessionBoundaries } from './session-boundaries'

export type { ReplacementOwner, SessionBoundary, SessionGeneration } from './session-boundaries'

/** The sign-in session of this page. */
export const {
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
} = createSessionBoundaries()
