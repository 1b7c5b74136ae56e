/*
 * Loads the whole route tree at several addresses and expects the login page with its search
 * already validated.
 */
import { createMemoryHistory, createRouter } from '@tanstack/react-router'
import { expect, test } from 'vitest'
import { routeTree } from './route-tree'

test.each([
  ['/', {}],
  ['/auth/', {}],
  ['/auth/login?redirect=', {}],
  ['/auth/login?redirect=%2Fdashboard%3Ffrom%3Dtest%23top', { redirect: '/dashboard?from=test#top' }],
])('%s leads to the sign-in, with no step to go back to', async (address, search) => {
  // The router starts at the last entry, `address`. A redirect that replaces it leaves two
  // entries, one that pushes would leave three.
  const history = createMemoryHistory({ initialEntries: ['/before', address] })
  const router = createRouter({ routeTree, history })
  await router.load()
  await expect.poll(() => router.state.location.pathname).toBe('/auth/login')
  expect(router.state.matches.at(-1)?.search).toEqual(search)
  expect(history.length).toBe(2)
})
