/*
 * Renders the hooks in a real browser page. One test follows a new content version from the host
 * through the cache to the word on the screen; the other spies on the supply to see when a
 * component declares or releases its words. Each test gets its own query client and root, but the
 * refresh count lives in a store shared by the whole module.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { useWordContent } from '@/ui/word/content/use-word-content'
import { sampleWordDetail } from '@/ui/word/content/words.fixture'
import { contentRefreshStore } from './content-refresh'
import { buildNeighbourDemands } from './neighbour-demands'
import { getContentSupply } from './supplies'
import { useContentSupplyDemands } from './use-content-supply-demands'
import { useContentVersionWatch } from './use-content-version-watch'

let client: QueryClient
let root: Root
let meaning: string | null | undefined

function Word() {
  useContentVersionWatch()
  meaning = useWordContent('a', { bookId: 'book', includeStudyMetadata: false }).word?.definition_cn
  return null
}

const items = ['a', 'b', 'c', 'd', 'e']
/**
 * `b` stands for an item without a word, which has to be left out of the demands.
 */
const wordOf = (wordId: string) => (wordId === 'b' ? null : { wordId, bookId: 'book' })

function List({ scope = 'list', selected = 0, enabled = true }) {
  const demands = buildNeighbourDemands({ items, selectedIndex: selected, resolve: wordOf })
  useContentSupplyDemands({ scope, demands, enabled })
  return null
}

/**
 * `flushSync` has the render and its effects done on return, so a test can check the calls
 * straight away.
 */
function show(screen: React.ReactNode) {
  flushSync(() =>
    root.render(
      <StrictMode>
        <QueryClientProvider client={client}>{screen}</QueryClientProvider>
      </StrictMode>,
    ),
  )
}

beforeEach(() => {
  client = new QueryClient({ defaultOptions: { queries: { networkMode: 'always' } } })
  root = createRoot(document.createElement('div'))
})
afterEach(() => {
  flushSync(() => root.unmount())
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a word on the screen changes with the version of the content', async () => {
  let version = '1'
  // The meaning of the word is the version itself, which shows from which version the screen was
  // read.
  const host = fakeHost(({ endpoint }) =>
    success(endpoint.endsWith('/version') ? { version } : sampleWordDetail('a', { definition_cn: version })),
  )
  vi.stubGlobal('desktop', host)
  show(<Word />)
  await expect.poll(() => meaning).toBe('1')
  // The first version is only something to compare with and doesn't count as a change.
  expect(contentRefreshStore.getState().refreshCount).toBe(0)

  version = '2'
  window.dispatchEvent(new Event('focus'))
  await expect.poll(() => meaning).toBe('2')
  expect(contentRefreshStore.getState().refreshCount).toBe(1)
})

test('a component has its words fetched while it is there, and says so only when they change', () => {
  // The hook gets this very supply, since there is one for each client; the spies keep it from
  // fetching anything.
  const supply = getContentSupply(client)
  const ensure = vi.spyOn(supply, 'ensure').mockReturnValue()
  const release = vi.spyOn(supply, 'release').mockReturnValue()
  const declared = () =>
    ensure.mock.lastCall?.[0].demands.map((demand) =>
      'priority' in demand ? `${demand.wordId} ${demand.priority}` : '',
    )

  show(<List />)
  expect(declared()).toEqual(['a now', 'c later'])
  // StrictMode may run the effects twice on mounting, so the calls so far are dropped before
  // counting.
  ensure.mockClear()
  release.mockClear()
  show(<List />)
  expect(ensure).not.toHaveBeenCalled()
  show(<List selected={3} />)
  // Index 3 with two on each side covers `b` to `e`, and `b` has no word.
  expect(declared()).toEqual(['c later', 'd now', 'e later'])
  show(<List selected={7} />)
  // An index outside the list empties the scope through `ensure`, without a release.
  expect(declared()).toEqual([])
  expect(release).not.toHaveBeenCalled()
  show(<List scope="other" />)
  expect(release).toHaveBeenLastCalledWith('list')
  show(<List scope="other" enabled={false} />)
  expect(release).toHaveBeenLastCalledWith('other')
  // Two new selections and the new scope make three; switching off only releases.
  expect(ensure).toHaveBeenCalledTimes(3)
})
