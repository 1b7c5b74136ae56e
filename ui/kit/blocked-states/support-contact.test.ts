/*
 * Checks that signing out locally empties the query cache except for the support contact, whose
 * query options mark it to be kept.
 */
import { QueryClient } from '@tanstack/react-query'
import { expect, test } from 'vitest'
import { SupportContact } from '@/shared/contracts/account/settings'
import { logoutLocally } from '@/ui/core/auth/local-logout'
import { supportContactQueryOptions } from './support-contact'

test('the way to support outlives a sign-out, and nothing else that was read does', async () => {
  const queryClient = new QueryClient()
  queryClient.setQueryData(['books'], ['b'])
  await queryClient.fetchQuery({
    ...supportContactQueryOptions(),
    // Replaces only the fetch; the real key and meta stay, and the meta is what is tested.
    queryFn: async () => SupportContact.parse({ enabled: true }),
  })
  expect(await logoutLocally({ queryClient })).toBe(true)
  expect(queryClient.getQueryCache().getAll()).toMatchObject([{ queryKey: ['support-contact'] }])
})
