/*
 * Brings declared words into the cache and tells those who wait for them. declare and whenSupplied
 * only record what is wanted and schedule a pass, which answers what it can from the cache and
 * hands the rest to tasks, in batches for plain demands and word by word for others. Both ways end
 * in finish or fail. After each wait the fetchers check that a word's state is still their own
 * object, so a late answer can't undo what forget, reset or a new generation has changed.
 */
import { CancelledError, hashKey, type QueryClient } from '@tanstack/react-query'
import type { Accent } from '@/shared/contracts/content/voices'
import { preloadQueryOptions, silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { type CacheKey, queryKeys } from '@/ui/core/cache/query-keys'
import { batchItemError } from '@/ui/core/failures/batch-item-error'
import { quotaRegistryOf } from '@/ui/word/content/quota-registry'
import { fetchContentSupplyBatch } from '@/ui/word/content/supply-requests'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import { type ContentDemand, contentKeyOf, type WantedContent } from './content-demand'
import type { ContentTasks } from './content-tasks'
import { keepDelivered, recordRefusal } from './delivered-words'
import { arrangeCalls, isPlain } from './fetch-calls'
import { type MediaAhead, picturesIn } from './media-ahead'
import { createScopes } from './scopes'
import {
  allRejected,
  blockedContent,
  cachedContent,
  isWhole,
  partKeys,
  partQueries,
  type SuppliedContent,
} from './word-parts'

/** A generation is one version of the server's content. */
export interface ContentGeneration {
  current(): number
  subscribe(listener: () => void): () => void
}

interface Surroundings {
  readonly client: QueryClient
  readonly media: MediaAhead
  readonly tasks: ContentTasks
  readonly generation: ContentGeneration
  /** How many words one call may ask for. */
  readonly batchSize: number
  readonly schedulePass: () => void
}

/**
 * How far a word has come; without a state it is still to be fetched. All words of one call share one state, and
 * whoever fetches them goes on only while it is still theirs: it is taken away from words that nobody wants any more,
 * and from all when the content changes or the learner signs out.
 */
type WordState =
  | { readonly kind: 'inflight'; readonly batchKey?: CacheKey }
  | { readonly kind: 'ready'; readonly accent: Accent }

/** Keeps the content of the declared words in the cache. */
export function createContentFetching(surroundings: Surroundings) {
  const { client, media, tasks, generation, batchSize, schedulePass } = surroundings
  const states = new Map<string, WordState>()
  // Whoever waits for a word, by its content key. Their promises are never rejected; a failure
  // reaches them as SuppliedContent too.
  const waiters = new Map<string, ((content: SuppliedContent) => void)[]>()
  const scopes = createScopes<ContentDemand>(
    (one, other) => one.priority === other.priority && one.source === other.source,
    forget,
  )

  const mediaHolder = (key: string) => `word:${key}`

  function answer(key: string, content: SuppliedContent): void {
    const waiting = waiters.get(key) ?? []
    waiters.delete(key)
    for (const resolve of waiting) resolve(content)
  }

  function answerAll(reason: string, isMeant: (key: string) => boolean = () => true): void {
    // A copy, because answer deletes from waiters during the loop.
    for (const key of [...waiters.keys()]) {
      if (isMeant(key)) answer(key, allRejected(new Error(reason)))
    }
  }

  function forget(key: string): void {
    const state = states.get(key)
    states.delete(key)
    media.release(mediaHolder(key))
    answer(key, allRejected(new Error('内容供给作用域已释放')))
    // The words of a batch share one state object, so the call is cancelled only when no other
    // word has it any more. This word's state must be deleted before, or the search would find it.
    if (state?.kind !== 'inflight' || !state.batchKey || [...states.values()].includes(state)) return
    void client.cancelQueries({ queryKey: state.batchKey, exact: true })
  }

  /** The word has come. What is missing of it is asked for again when the words are next looked through. */
  function finish(demand: ContentDemand, accent: Accent, content: SuppliedContent): void {
    const key = contentKeyOf(demand)
    if (isWhole(content)) states.set(key, { kind: 'ready', accent })
    else states.delete(key)
    if (content.detail.status === 'fulfilled') {
      const { memory_markup, audio_url } = content.detail.value
      for (const address of picturesIn(memory_markup)) media.hold(mediaHolder(key), 'image', address)
      if (audio_url) media.hold(mediaHolder(key), 'sound', audio_url)
    }
    answer(key, content)
  }

  function fail(demand: ContentDemand, accent: Accent, error: unknown): void {
    const key = contentKeyOf(demand)
    // The word is due again from here on, but only a cancelled read schedules a pass and leaves
    // the waiters for the next try to answer.
    states.delete(key)
    // Whoever cancelled a read didn't mean the words that are still wanted.
    if (error instanceof CancelledError) schedulePass()
    else answer(key, blockedContent(client, demand, accent) ?? allRejected(error))
  }

  async function fetchWord(demand: ContentDemand): Promise<void> {
    const key = contentKeyOf(demand)
    const accent = currentWordAccent()
    const state: WordState = { kind: 'inflight' }
    states.set(key, state)
    // Compared by identity: a later fetch of the same word puts in an object of its own, and this
    // one then stops.
    const isOurs = () => states.get(key) === state

    const { detail: detailQuery } = partQueries(demand, accent, null)
    const [detail] = await Promise.allSettled([client.fetchQuery(preloadQueryOptions(detailQuery))])
    if (!isOurs()) return
    if (detail.status === 'rejected') return fail(demand, accent, detail.reason)

    // The details may name the book of a word that is wanted from any book, so the other parts
    // have to wait for them.
    const { ofBook, collocations } = partQueries(
      demand,
      accent,
      detail.value.content_book_id ?? demand.bookId,
    )
    // Counts as a failed part, so that without a book the collocations are still fetched.
    const withoutBook = () => Promise.reject(new Error('未能确定该词的词书来源'))
    const rest = await Promise.allSettled([
      ofBook ? client.fetchQuery(preloadQueryOptions(ofBook.sentenceZone)) : withoutBook(),
      ofBook ? client.fetchQuery(preloadQueryOptions(ofBook.frequencies)) : withoutBook(),
      client.fetchQuery(preloadQueryOptions(collocations)),
    ])
    if (!isOurs()) return
    // A cancelled part sends the whole word round again, while other failures stay in the content
    // as rejected parts.
    const cancelled = rest.find((part) => part.status === 'rejected' && part.reason instanceof CancelledError)
    if (cancelled?.status === 'rejected') return fail(demand, accent, cancelled.reason)
    const content = { detail, sentenceZone: rest[0], frequencies: rest[1], collocations: rest[2] }
    finish(demand, accent, content)
  }

  async function fetchBatch(bookId: string, demands: readonly ContentDemand[]): Promise<void> {
    const accent = currentWordAccent()
    const wordIds = demands.map(({ wordId }) => wordId)
    const batchKey = queryKeys.contentSupplyBatch(bookId, wordIds, generation.current(), accent)
    const state: WordState = { kind: 'inflight', batchKey }
    // Changes with each write to the cached details and with their invalidation: "1 false" before
    // the call and "2 false" after it mean that something newer has come in.
    const detailVersionOf = (demand: ContentDemand) => {
      const state = client.getQueryState(partQueries(demand, accent, null).detail.queryKey)
      return `${state?.dataUpdateCount ?? 0} ${state?.isInvalidated ?? false}`
    }
    const before = new Map(demands.map((demand) => [demand, detailVersionOf(demand)]))
    for (const demand of demands) states.set(contentKeyOf(demand), state)

    const [answered] = await Promise.allSettled([
      client.fetchQuery({
        queryKey: batchKey,
        queryFn: ({ signal }) => fetchContentSupplyBatch({ bookId, wordIds, accent }, signal),
        staleTime: 0,
        gcTime: 0,
        meta: silentQueryMeta,
      }),
    ])
    for (const demand of demands) {
      // A word given up while the call ran is skipped by itself; the answer still counts for the
      // others.
      if (states.get(contentKeyOf(demand)) !== state) continue
      // Matched by id, not by position; a word absent from the answer goes the way of a failed
      // one.
      const item =
        answered.status === 'fulfilled'
          ? answered.value.find(({ word_id }) => word_id === demand.wordId)
          : undefined
      if (item?.status === 'ok') {
        // What changed meanwhile, as when the word came into the notebook, is newer than this answer.
        const isDetailCurrent = detailVersionOf(demand) === before.get(demand)
        finish(demand, accent, keepDelivered(client, item, { demand, accent, isDetailCurrent }))
        continue
      }
      const error =
        answered.status === 'rejected' ? answered.reason : batchItemError(item?.error, '单词内容没有送达')
      recordRefusal(client, demand, accent, error)
      fail(demand, accent, error)
    }
  }

  // A ready word in the current accent is due only if someone waits for it. Without a state the
  // accent is undefined and differs from the current one, so a new word is due.
  function isDue(demand: ContentDemand): boolean {
    const key = contentKeyOf(demand)
    const state = states.get(key)
    if (!scopes.isDeclared(key) || state?.kind === 'inflight') return false
    return state?.accent !== currentWordAccent() || waiters.has(key)
  }

  async function fetchDue(demands: readonly ContentDemand[]): Promise<void> {
    const due = demands.filter(isDue)
    const [first] = due
    if (!first) return
    // The first word decides for all: plain demands must come grouped by book, and any other
    // demand alone, as fetchWord would leave the rest out.
    await (isPlain(first) ? fetchBatch(first.bookId, due) : fetchWord(first))
  }

  /** Answers from the cache where that can be done; says whether it could. */
  function answerFromCache(demand: ContentDemand): boolean {
    const accent = currentWordAccent()
    const blocked = blockedContent(client, demand, accent)
    if (blocked) {
      answer(contentKeyOf(demand), blocked)
      return true
    }
    const cached = isPlain(demand) && cachedContent(client, demand, accent)
    if (!cached) return false
    finish(demand, accent, cached)
    return true
  }

  function pass(): void {
    // An undeclared word is never fetched, so its waiters are turned away instead of waiting for
    // good; a word must therefore be declared before the pass.
    answerAll('该词未被任何作用域声明为需要的内容', (key) => !scopes.isDeclared(key))
    // False only where a demand for later meets an earlier one for now, so the urgent one isn't
    // lost.
    const merged = scopes.merged((later, earlier) => later.priority === 'now' || earlier.priority === 'later')
    const missing = [...merged.values()].filter((demand) => isDue(demand) && !answerFromCache(demand))
    for (const demands of arrangeCalls(missing, batchSize)) tasks.add(demands, () => fetchDue(demands))
  }

  // The scopes and waiters stay, so the same words are looked through anew, and calls still
  // running find their state gone and drop their answers.
  generation.subscribe(() => {
    states.clear()
    schedulePass()
  })

  quotaRegistryOf(client).onResumed((resumed) => {
    // Query keys are arrays, which a Set would compare by identity; their hashes compare by
    // content.
    const hashes = new Set(resumed.map((key) => hashKey(key)))
    for (const [key, demand] of scopes.merged(() => true)) {
      const state = states.get(key)
      if (state?.kind !== 'ready') continue
      if (partKeys(client, demand, state.accent).some((part) => hashes.has(hashKey(part)))) states.delete(key)
    }
    schedulePass()
  })

  return {
    declare(scope: string, demands: readonly ContentDemand[]): void {
      const byKey = new Map(demands.map((demand) => [contentKeyOf(demand), demand]))
      if (scopes.declare(scope, byKey)) schedulePass()
    },
    whenSupplied(wanted: WantedContent): Promise<SuppliedContent> {
      const key = contentKeyOf(wanted)
      return new Promise((resolve) => {
        // Added before the pass, since a waiter is what makes a ready word due.
        waiters.set(key, [...(waiters.get(key) ?? []), resolve])
        schedulePass()
      })
    },
    pass,
    reset(): void {
      scopes.clear()
      // With their states gone, calls that end later neither finish nor fail a word.
      states.clear()
      answerAll('已退出登录，内容供给已清空')
      tasks.clear()
      void client.cancelQueries({ queryKey: queryKeys.contentSupplyBatchPrefix() })
    },
  }
}
