/*
 * Runs both guards of the window's history together against the browser's real one.
 */
import { expect, test } from 'vitest'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { closeFormerPages } from './former-pages'
import { passSamePages } from './same-page-steps'

test('whoever steps back from their first page stays there, though the page before it was the same', async () => {
  // `closeFormerPages` comes first, so its `popstate` listener can stop a step before
  // `passSamePages` counts it.
  closeFormerPages()
  passSamePages()
  history.pushState(null, '', '/dashboard')
  history.pushState(null, '', '/dashboard')
  useAuthStore.setState({ user: { id: '42', role: 'user' } })
  const first = navigation.currentEntry?.key
  history.pushState(null, '', '/book-plan')

  const seen: (string | undefined)[] = []
  window.addEventListener('popstate', () => seen.push(navigation.currentEntry?.key))
  history.back()
  await expect.poll(() => seen).toEqual([first])
  // This step lands on a former page and is undone, so only the return to `first` is heard.
  history.back()
  await expect.poll(() => seen).toEqual([first, first])
})
