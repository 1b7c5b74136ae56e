/*
 * Plays out races between session changes. Each takes a generation number when it begins, and may
 * store its tokens only while that number is current.
 */
import { expect, test } from 'vitest'
import { TokenGenerationGuard } from './generation-guard'

test('an answer stores its tokens only when nothing has overtaken it', () => {
  const guard = new TokenGenerationGuard()
  const stored: string[] = []
  const commit = (generation: number, name: string) => guard.commit(generation, () => stored.push(name))

  const signIn = guard.beginReplacement()
  guard.invalidate()
  expect(commit(signIn, 'sign-in before the sign-out')).toBe(false)

  // Both refreshes hold 2. The faster commit raises the generation to 3, so the slower one no
  // longer matches.
  const [first, second] = [guard.capture(), guard.capture()]
  expect(commit(second, 'faster refresh')).toBe(true)
  expect(commit(first, 'slower refresh')).toBe(false)

  const refresh = guard.capture()
  // Raises the generation from 3 to 4, which shuts out the refresh that holds 3.
  const nextSignIn = guard.beginReplacement()
  expect(commit(refresh, 'refresh of the old session')).toBe(false)
  expect(commit(nextSignIn, 'next sign-in')).toBe(true)
  expect(stored).toEqual(['faster refresh', 'next sign-in'])
})

test('a pair that could not be stored may be stored later', () => {
  const guard = new TokenGenerationGuard()
  const generation = guard.beginReplacement()
  expect(() =>
    guard.commit(generation, () => {
      throw new Error('disk full')
    }),
  ).toThrow('disk full')
  // The throw came before the generation was raised, so the same number still counts.
  expect(guard.commit(generation, () => {})).toBe(true)
})
