/*
 * Follows one set of session boundaries through sign-outs, revocations, competing sign-ins and
 * queued requests. The tests share that one instance, so its generation goes on rising from test
 * to test; they therefore compare captured values and owners with each other and never expect a
 * certain number.
 */
import { beforeEach, expect, test } from 'vitest'
import { later } from './host.fixture'
import { createSessionBoundaries } from './session-boundaries'

const {
  assertReplacementOwner,
  beginRefreshSuspension,
  beginSessionReplacement,
  captureSession,
  completeSessionReplacement,
  endSessionBoundary,
  forceSessionBoundary,
  isSessionCurrent,
  isSuspensionCurrent,
  mapReplacementOwnerError,
  runSessionMutation,
} = createSessionBoundaries()

beforeEach(() => {
  // Without an argument this closes whichever boundary the test before left open, as the one with
  // the cut-off sign-in does. The generation is not set back.
  endSessionBoundary()
})

const superseded = { code: 'OPERATION_SUPERSEDED' }

test('a session that ended never becomes current again', () => {
  const before = captureSession()
  const boundary = beginRefreshSuspension()
  expect(captureSession()).toBeNull()
  expect(isSessionCurrent(captureSession())).toBe(false)
  expect(beginRefreshSuspension()).toBeNull()
  expect(isSuspensionCurrent(boundary)).toBe(true)

  // Replaces the open boundary, so the older one can no longer end anything. From generation 0 the
  // suspension makes 1 and this makes 2, which is why the session captured at 0 stays outdated
  // after the end.
  const revocation = forceSessionBoundary()
  expect(isSuspensionCurrent(boundary)).toBe(false)
  expect(boundary && endSessionBoundary(boundary)).toBe(false)
  expect(endSessionBoundary(revocation)).toBe(true)
  expect(isSessionCurrent(captureSession())).toBe(true)
  expect(isSessionCurrent(before)).toBe(false)
})

test('of two sign-ins the newer one wins, and the older one is told so', () => {
  const first = beginSessionReplacement()
  const second = beginSessionReplacement()
  const failure = new Error('wrong password')
  expect(() => assertReplacementOwner(first)).toThrow(expect.objectContaining(superseded))
  expect(mapReplacementOwnerError(first, failure)).toMatchObject(superseded)
  expect(mapReplacementOwnerError(second, failure)).toBe(failure)
  // The older sign-in must not close the boundary of the newer one, so the session still counts as
  // changing until the second completes.
  expect(completeSessionReplacement(first)).toBe(false)
  expect(captureSession()).toBeNull()
  expect(completeSessionReplacement(second)).toBe(true)
  expect(captureSession()).not.toBeNull()
})

test('a sign-in that a revocation cut off has nobody left to tell', () => {
  const owner = beginSessionReplacement()
  // A revocation drops the claim without marking its owner as superseded, hence false and null
  // here where a newer sign-in would have caused an error.
  forceSessionBoundary()
  expect(assertReplacementOwner(owner)).toBe(false)
  expect(mapReplacementOwnerError(owner, new Error('late'))).toBeNull()
})

test('requests that change the session go one by one, and what became unwanted is superseded', async () => {
  const steps: string[] = []
  const slow = later<string>()
  let isFirstWanted = true
  const first = runSessionMutation(
    () => isFirstWanted,
    () => {
      steps.push('first')
      return slow.promise
    },
  ).catch((error: unknown) => error)
  const second = runSessionMutation(
    () => true,
    async () => steps.push('second'),
  )
  // One microtask is enough for the first request to leave; the second still waits for it to
  // settle.
  await Promise.resolve()
  expect(steps).toEqual(['first'])
  // Withdrawn while its request is under way: the check after the answer discards 'signed in', and
  // the queue moves on to the second despite that failure.
  isFirstWanted = false
  slow.resolve('signed in')
  expect(await first).toMatchObject(superseded)
  await second
  expect(steps).toEqual(['first', 'second'])
})
