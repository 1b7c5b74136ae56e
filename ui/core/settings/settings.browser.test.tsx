/*
 * Mounts the settings hook in a real React root and checks that its result follows the store, the
 * query cache and the account. The tests call the operations that the hook returns and then read
 * its newest result.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { useSettings } from './use-settings'

let client: QueryClient
let root: Root
let settings: ReturnType<typeof useSettings> | undefined

/**
 * Draws nothing and only hands out the hook's result at each render. Tests must therefore call
 * shown() again after a change, as an earlier result stays as it was.
 */
function Settings() {
  settings = useSettings()
  return null
}

function shown() {
  if (!settings) throw new Error('Nothing is drawn')
  return settings
}

beforeEach(() => {
  localStorage.clear()
  switchStorageAccount('42')
  client = new QueryClient()
  root = createRoot(document.createElement('div'))
  // Rendering is finished when this returns, so a test can call shown() in its first line.
  flushSync(() =>
    root.render(
      <QueryClientProvider client={client}>
        <Settings />
      </QueryClientProvider>,
    ),
  )
})
afterEach(() => {
  flushSync(() => root.unmount())
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

test('settings are there at once and follow every change, and the account beside them stays', async () => {
  expect(shown().preferences).toMatchObject({ ui: { theme: 'auto' }, account: { nickname: null } })
  vi.stubGlobal(
    'desktop',
    fakeHost(() => success({ nickname: '小明' })),
  )
  await shown().updateNickname(' 小明')
  await shown().updateSettings('ui', { theme: 'dark' })
  // The refresh builds the settings from the store again, and must carry over the account from the
  // cache.
  await shown().refresh()
  applyUserSettingsPatch({ learning: { hide_done: true } })
  await vi.waitFor(() =>
    expect(shown().preferences).toMatchObject({
      ui: { theme: 'dark' },
      learning: { hide_done: true },
      account: { nickname: '小明' },
    }),
  )
})

test('words are read anew when their accent was set, and only then', async () => {
  // No component observes this entry, so an invalidation starts no request and stays visible as a
  // flag.
  const word = [...queryKeys.wordDetailPrefix(), 'a']
  client.setQueryData(word, {})
  await shown().updateSettings('learning', { sentence_accent: 'uk' })
  expect(client.getQueryState(word)?.isInvalidated).toBe(false)
  await shown().updateSettings('learning', { word_accent: 'us' })
  expect(client.getQueryState(word)?.isInvalidated).toBe(true)
})
