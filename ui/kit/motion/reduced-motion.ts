/*
 * Answers whether less movement is wanted, once for a plain call or, in a component, again
 * whenever the system's setting changes.
 */
import { useSyncExternalStore } from 'react'

/**
 * Without `matchMedia` there is no query, and the answers fall back to false.
 */
function reducedMotionQuery(): MediaQueryList | undefined {
  return globalThis.matchMedia?.('(prefers-reduced-motion: reduce)')
}

/** Whether the learner has asked the system for less movement. */
export const prefersReducedMotion = () => reducedMotionQuery()?.matches ?? false

function subscribeReducedMotion(onChange: () => void): () => void {
  const query = reducedMotionQuery()
  query?.addEventListener('change', onChange)
  return () => query?.removeEventListener('change', onChange)
}

export const usePrefersReducedMotion = () =>
  useSyncExternalStore(subscribeReducedMotion, prefersReducedMotion, () => false)

export const preferredScrollBehavior = () => (prefersReducedMotion() ? 'auto' : 'smooth')
