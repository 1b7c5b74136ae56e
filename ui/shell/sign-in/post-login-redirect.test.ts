/*
 * Checks which targets a sign-in follows on the desktop, and that refused ones fall back to the
 * dashboard.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { resolvePostLoginRedirect } from './post-login-redirect'

afterEach(() => vi.unstubAllGlobals())

// '/administration' passes because the admin pattern wants a slash or the end after '/admin'.
test.each(['/vocabulary?tab=due#top', '/administration'])('a sign-in leads on to %s', (target) => {
  vi.stubGlobal('desktop', { isDesktop: true })
  expect(resolvePostLoginRedirect(target, 'user')).toBe(target)
})

// '/vocabulary/../admin' is refused because URL parsing resolves it to '/admin'.
test.each([
  null,
  '',
  'vocabulary',
  '//elsewhere.example/x',
  '/\\elsewhere.example/x',
  '/\t/elsewhere.example/x',
  '/admin/users',
  '/vocabulary/../admin',
])('a sign-in does not lead to %j', (target) => {
  vi.stubGlobal('desktop', { isDesktop: true })
  expect(resolvePostLoginRedirect(target, 'admin')).toBe('/dashboard')
})
