import type { QueryClient } from '@tanstack/react-query'
import { clearQuotaRegistry, quotaRegistryOf } from '@/ui/word/content/quota-registry'
import { createAudioFetching } from './audio-fetching'
import type { Demand, WantedContent } from './content-demand'
import { type ContentGeneration, createContentFetching } from './content-fetching'
import { contentRefreshStore } from './content-refresh'
import { createContentTasks } from './content-tasks'
import { createMediaAhead, type LoadMedia, loadInBrowser } from './media-ahead'
import type { SuppliedContent } from './word-parts'

interface DeclaredScope {
  readonly scope: string
  readonly demands: readonly Demand[]
}

export interface ContentSupply {
  /** Puts the whole list of a scope in place of its last one. */
  ensure(declared: DeclaredScope): void
  release(scope: string): void
  /** The word once it is there. It has to be declared. Never fails: each part says why it is missing. */
  whenSupplied(wanted: WantedContent): Promise<SuppliedContent>
  reset(): void
}

export interface ContentSupplyOptions {
  readonly queryClient: QueryClient
  readonly clock?: () => number
  readonly batchSize?: number
  readonly contentGeneration?: ContentGeneration
  readonly loadMedia?: LoadMedia
}

/** The server takes no more words in one call. */
const MOST_WORDS = 10

const refreshes: ContentGeneration = {
  current: () => contentRefreshStore.getState().refreshCount,
  subscribe: contentRefreshStore.subscribe,
}

/** Has words and their sounds in the cache before a screen shows them. */
export function createContentSupply({
  queryClient: client,
  clock = Date.now,
  batchSize = 3,
  contentGeneration = refreshes,
  loadMedia = loadInBrowser,
}: ContentSupplyOptions): ContentSupply {
  const media = createMediaAhead(loadMedia)
  const tasks = createContentTasks()
  let isPassScheduled = false

  /** However much changes at once, what is missing is looked through once. */
  function schedulePass(): void {
    if (isPassScheduled) return
    isPassScheduled = true
    queueMicrotask(() => {
      isPassScheduled = false
      content.pass()
      audio.pass()
    })
  }

  quotaRegistryOf(client).setClock(clock)
  const shared = { client, media, tasks, schedulePass }
  const content = createContentFetching({
    ...shared,
    generation: contentGeneration,
    batchSize: Math.min(batchSize, MOST_WORDS),
  })
  const audio = createAudioFetching({ ...shared, clock })

  function ensure({ scope, demands }: DeclaredScope): void {
    content.declare(
      scope,
      demands.filter((demand) => 'priority' in demand),
    )
    audio.declare(
      scope,
      demands.filter((demand) => 'need' in demand),
    )
  }

  return {
    ensure,
    release: (scope) => ensure({ scope, demands: [] }),
    whenSupplied: content.whenSupplied,
    reset() {
      media.clear()
      clearQuotaRegistry(client)
      content.reset()
      audio.reset()
    },
  }
}
