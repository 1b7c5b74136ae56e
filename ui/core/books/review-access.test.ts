/*
 * Checks that reading the review access marks the cached plan as old only when the lock differs
 * from the one read before.
 */
import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { reviewAccessQueryOptions } from './review-access'

test('when another device closes or opens reviewing, the Days that were read before are old', async () => {
  let isUnlocked = true
  const rest = { lock_reason: null, study_stage_status: 'on_track', current_study_day: null }
  const answer = () => success({ is_unlocked: isUnlocked, uncompleted_study_days: [], ...rest })
  vi.stubGlobal('desktop', fakeHost(answer))
  const client = new QueryClient()
  const planKey = queryKeys.bookPlanDetail('book', 'study')
  // The value doesn't matter; only the entry's invalidated flag is looked at.
  client.setQueryData(planKey, 'every Day finished')
  const isPlanOldAfter = async (unlocked: boolean) => {
    isUnlocked = unlocked
    await client.fetchQuery({ ...reviewAccessQueryOptions('book'), staleTime: 0 })
    return client.getQueryState(planKey)?.isInvalidated
  }
  // The first read has nothing to compare with, the second finds true again, and only the third,
  // from true to false, is a change.
  expect(await isPlanOldAfter(true)).toBe(false)
  expect(await isPlanOldAfter(true)).toBe(false)
  expect(await isPlanOldAfter(false)).toBe(true)
  vi.unstubAllGlobals()
})
