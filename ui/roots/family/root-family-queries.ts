/*
 * Describes how a root's outline and sections are requested, cached and read ahead. The query
 * builders join the requests to their keys and a shared staleness, so components, prefetches and
 * the renewal of sounds work on the same cache entries. That holds only if callers pass the same
 * book and accent, as both are part of a section's key. Reading ahead takes the outline first,
 * because it names the sections whose first pages follow.
 */
import {
  type InfiniteData,
  infiniteQueryOptions,
  type QueryClient,
  queryOptions,
  useInfiniteQuery,
} from '@tanstack/react-query'
import { useEffect } from 'react'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { nextCursor } from '@/shared/contracts/content/paging'
import {
  RootFamilyOutline,
  RootFamilySectionPage,
  type RootSection,
} from '@/shared/contracts/content/root-family'
import type { Accent } from '@/shared/contracts/content/voices'
import { PAGE_SIZE_10_OF_20 } from '@/shared/contracts/learning/limits'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta, preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { CONTENT_VERSION_POLL_MS, queryKeys } from '@/ui/core/cache/query-keys'
import { contentPath } from '@/ui/word/content/content-path'
import { contentQueryFn } from '@/ui/word/content/content-query-fn'
import { findQuotaDeferral, quotaAwareQueryFn } from '@/ui/word/content/quota-aware-query-fn'
import { currentWordAccent, useWordAccent } from '@/ui/word/content/word-accent'
import { normalizeRootDetail } from './root-family'

type BookId = string | null | undefined

/** Content changes only with its version, which is asked for this often. */
const contentRead = { staleTime: CONTENT_VERSION_POLL_MS, meta: contentQueryMeta } as const

export function fetchRootFamilyOutline(rootId: string, { bookId }: { readonly bookId?: BookId } = {}) {
  const path = contentPath(['root-family', rootId, 'outline'], { book_id: bookId })
  return apiData(RootFamilyOutline, '获取词根族目录', path)
}

interface SectionItemsRequest {
  readonly bookId?: BookId
  readonly accent?: Accent | null | undefined
  readonly cursor?: string | null | undefined
  readonly limit?: number
}

export function fetchRootFamilySectionItems(
  rootId: string,
  sectionId: string,
  { bookId, accent, cursor, limit }: SectionItemsRequest = {},
) {
  const path = contentPath(['root-family', rootId, 'sections', sectionId, 'items'], {
    book_id: bookId,
    accent,
    cursor,
    limit: limit?.toString(),
  })
  return apiData(RootFamilySectionPage, '获取词根族章节', path)
}

export function rootFamilyOutlineQuery(rootId: string, bookId: BookId) {
  // A missing book and a null one get the same key, so they share one entry.
  return queryOptions({
    queryKey: queryKeys.rootFamilyOutline(rootId, bookId ?? null),
    queryFn: contentQueryFn(() => fetchRootFamilyOutline(rootId, { bookId })),
    ...contentRead,
  })
}

export function rootFamilySectionQuery(
  rootId: string,
  sectionId: string,
  bookId: BookId,
  accent?: Accent | null,
) {
  // The cursor isn't part of the key: all pages of a section live in one entry. The accent is, so
  // a change of accent reads another entry and doesn't mix sounds.
  return infiniteQueryOptions({
    queryKey: queryKeys.rootFamilySection(rootId, sectionId, bookId ?? null, accent),
    queryFn: quotaAwareQueryFn(
      ({
        pageParam: cursor,
      }: {
        readonly pageParam: string | null
        readonly client: QueryClient
        readonly queryKey: readonly unknown[]
      }) =>
        fetchRootFamilySectionItems(rootId, sectionId, {
          bookId,
          accent,
          cursor,
          limit: PAGE_SIZE_10_OF_20.default,
        }),
      {
        deferralOf: ({ quota_deferrals }) => findQuotaDeferral(quota_deferrals, 'root_affix_section'),
        // A section without items would be taken for an empty one, so what is refused stays refused.
        deliveredOnBlock: () => undefined,
      },
    ),
    initialPageParam: null as string | null,
    // `hasMore` is fixed because the page has no such flag, which leaves the end to the cursor.
    // `asked` holds the cursors used so far, beginning with the initial null.
    getNextPageParam: ({ content: { cursor } }: RootFamilySectionPage, _pages, _cursor, asked) =>
      nextCursor({ cursor, hasMore: true }, asked),
    ...contentRead,
  })
}

interface AllSectionPages {
  readonly rootId: string
  readonly section: Pick<RootSection, 'id'> | null | undefined
  readonly bookId: BookId
  readonly enabled: boolean
}

/** Reads a section to its end, one page after another. A page that fails waits for the learner to try again. */
export function useAllRootFamilySectionPages({ rootId, section, bookId, enabled }: AllSectionPages) {
  const accent = useWordAccent()
  // A hook can't be skipped, so the query is also built without a section, and `enabled` keeps it
  // from running.
  const pages = useInfiniteQuery({
    ...rootFamilySectionQuery(rootId, section?.id ?? '', bookId, accent),
    enabled: enabled && Boolean(section),
  })
  const { hasNextPage, isEnabled, isFetching, isError, fetchNextPage } = pages
  // Holds the number of pages read when another may be asked for, and something falsy otherwise.
  // As a number it changes with each page, from 1 to 2 for example, so the effect runs again even
  // if no render showed the fetching between them. `isError` stops the chain after a failure.
  const nextPage = isEnabled && hasNextPage && !isFetching && !isError && pages.data?.pages.length
  useEffect(() => {
    if (nextPage) void fetchNextPage()
  }, [nextPage, fetchNextPage])
  return pages
}

type SectionPages = InfiniteData<RootFamilySectionPage>

/**
 * Looks through all pages read so far; undefined if the section or the item isn't there.
 */
const itemIn = (section: SectionPages | undefined, itemId: string) =>
  section?.pages.flatMap(({ content }) => content.items).find(({ id }) => id === itemId)

/** Reads the section of an item again, whose sound has an address for an hour only, and gives the new one. */
export async function renewSound(
  client: QueryClient,
  { id, audio_url }: Pick<MarkupTextBlock, 'id' | 'audio_url'>,
): Promise<string | null | undefined> {
  // The prefix covers the cached sections of every root, book and accent, since the item alone
  // doesn't tell where it came from.
  const sections = client.getQueriesData<SectionPages>({ queryKey: queryKeys.rootFamilySectionPrefix() })
  // In the other accent, the item has another sound.
  const found = sections.find(([, section]) => itemIn(section, id)?.audio_url === audio_url)
  // Null means that no cached section has this sound, which callers can tell from a failed
  // request, as that throws.
  if (!found) return null
  const [queryKey, section] = found
  // Kept from before the request, so that putting the old data back doesn't make it look newly
  // read.
  const updatedAt = client.getQueryState(queryKey)?.dataUpdatedAt
  try {
    // `exact` limits this to the one entry, whose pages are all read again. Without `throwOnError`
    // the promise would resolve despite a failure, and the catch below would not run.
    await client.refetchQueries({ queryKey, exact: true }, { throwOnError: true })
  } catch (error) {
    // The texts are there all the same.
    client.setQueryData(queryKey, section, { updatedAt })
    // The cache is back in its earlier state by now, but the caller must still learn that there is
    // no new sound.
    throw error
  }
  return itemIn(client.getQueryData(queryKey), id)?.audio_url
}

/** Reads the beginnings of the sections up to `lastIndex`. */
export async function prefetchRootFamilySections(
  client: QueryClient,
  rootId: string,
  sections: readonly Pick<RootSection, 'id'>[],
  lastIndex: number,
  bookId: BookId,
): Promise<void> {
  if (!rootId) return
  // Read outside of React, so no hook is possible. It has to agree with the accent the components
  // use, or they would look under another key.
  const accent = currentWordAccent()
  // `lastIndex` is included: 2 takes three sections and -1 none. The clamp matters below that, as
  // a negative end would make `slice` count from the back.
  const wanted = sections.slice(0, Math.max(lastIndex + 1, 0))
  // The sections are read side by side. `prefetchInfiniteQuery` doesn't reject, so one that fails
  // doesn't hide the others.
  await Promise.all(
    wanted.map(({ id }) => client.prefetchInfiniteQuery(rootFamilySectionQuery(rootId, id, bookId, accent))),
  )
}

export interface PrefetchStage {
  /** `preload`: the learner may go there; `enter`: they do. */
  readonly stage: 'preload' | 'enter'
}

export async function prefetchRootFamily(
  client: QueryClient,
  rootId: string,
  bookId: BookId,
  { stage }: PrefetchStage,
): Promise<void> {
  const query = rootFamilyOutlineQuery(rootId, bookId)
  // An outline already in the cache is used without a request. Unlike the prefetches of the
  // sections, a failure here rejects.
  const outline = await client.ensureQueryData(stage === 'preload' ? preloadQueryOptions(query) : query)
  // A mere preload ends with the outline; the sections are read only once the learner enters. An
  // outline without sections gives the last index -1, and nothing more is asked for.
  if (stage === 'preload') return
  const { sections } = normalizeRootDetail(outline.content)
  await prefetchRootFamilySections(client, rootId, sections, sections.length - 1, bookId)
}
