/*
 * Draws the hook against a stubbed `desktop` global and compares two things: the words it shows
 * and the way its promise settles. Each row of the table pairs one answer of the bridge with both,
 * and a last case leaves the bridge out.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { UpdateStatus } from '@/shared/contracts/bridge/updates'
import { drawHook } from '@/ui/kit/theme/drawn-page.fixture'
import { useManualUpdateCheck } from './use-manual-update-check'

afterEach(() => vi.unstubAllGlobals())

const answer = (status: UpdateStatus['status']) => async () => ({ status, version: '1.3.7' })

test.each([
  ['an update', answer('available'), '发现新版本 v1.3.7，右下角提示条可开始下载', 'fulfilled'],
  ['no update', answer('not-available'), '已是最新版本', 'fulfilled'],
  ['one that is being downloaded', answer('downloading'), '', 'fulfilled'],
  ['a failure', answer('error'), '检查失败，可稍后重试', 'rejected'],
  ['no answer', () => Promise.reject(new Error('x')), '检查失败，可稍后重试', 'rejected'],
])('a check that finds %s says so in words and by how it ends', async (_, checkForUpdates, words, ending) => {
  vi.stubGlobal('desktop', { checkForUpdates })
  const drawn = drawHook(useManualUpdateCheck, (content) => content)
  // allSettled keeps a rejected check from ending the test, so both endings can be compared as
  // plain words.
  const [{ status }] = await Promise.allSettled([drawn().check()])
  expect(status).toBe(ending)
  // Polled, since the new message may be drawn only after the promise has settled.
  await expect.poll(() => drawn().message).toBe(words)
})

test('without the desktop application there is nothing to check', () => {
  const drawn = drawHook(useManualUpdateCheck, (content) => content)
  expect(drawn()).toMatchObject({ canCheck: false, message: '仅桌面端可用' })
})
