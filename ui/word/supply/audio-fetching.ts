/*
 * Loads sounds ahead in two steps: it finds out the address and then has media hold it. Declared
 * sounds go through pass into a queue, where a job waits for the word's content tasks and goes on
 * only while its mark in taken is still its own. A rate limit holds the jobs back until
 * pausedUntil, and one timer then schedules the next pass.
 */
import { CancelledError, type Query, type QueryClient } from '@tanstack/react-query'
import { retryAfterMs } from '@/shared/contracts/failures/retry-after'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { isAudioUrlUsable, isContentRateLimited } from '@/ui/word/content/audio-address'
import { wordDetailQuery } from '@/ui/word/content/word-queries'
import { wordAudioQuery } from '@/ui/word/content/word-sound'
import { type AudioDemand, audioKeyOf } from './content-demand'
import type { ContentTasks } from './content-tasks'
import type { MediaAhead } from './media-ahead'
import { createScopes } from './scopes'
import { createTaskQueue } from './task-queue'

const USUAL_PAUSE_MS = 60_000
const USUAL_RETRIES = 3

interface Surroundings {
  readonly client: QueryClient
  readonly media: MediaAhead
  readonly tasks: ContentTasks
  readonly clock: () => number
  readonly schedulePass: () => void
}

/** Loads the sounds of the declared words ahead, one after the other, and after all that the learner needs sooner. */
export function createAudioFetching({ client, media, tasks, clock, schedulePass }: Surroundings) {
  /** Sounds that were taken up, each with a mark of its own that is gone once nobody wants the sound any more. */
  const taken = new Map<string, symbol>()
  const queue = createTaskQueue(1)
  const mediaHolder = (key: string) => `audio:${key}`
  const scopes = createScopes<AudioDemand>(
    () => true,
    (key) => {
      // Without its mark a running job stops at its next check, and the sound can be taken up
      // afresh when it is declared again.
      taken.delete(key)
      media.release(mediaHolder(key))
    },
  )
  let pausedUntil = 0
  let wakeUp: ReturnType<typeof setTimeout> | undefined

  const isPaused = () => clock() < pausedUntil

  function wakeUpLater(): void {
    clearTimeout(wakeUp)
    wakeUp = setTimeout(schedulePass, pausedUntil - clock())
  }

  /** For a screen that waits for the address, a failed read is repeated as usual. */
  function retryForScreens(query: Query | undefined, failures: number, error: Error): boolean {
    if (!query?.isActive()) return false
    const usual = client.getDefaultOptions().queries?.retry ?? USUAL_RETRIES
    if (typeof usual === 'function') return usual(failures, error)
    // With 3, the counts 0, 1 and 2 lead to another try and 3 ends it.
    return typeof usual === 'number' ? failures < usual : usual
  }

  async function addressOf({ wordId, bookId, accent }: AudioDemand): Promise<string | null> {
    const known = client.getQueryData(wordDetailQuery(wordId, bookId, null, accent).queryKey)?.audio_url
    if (known && isAudioUrlUsable(known, clock())) return known
    const options = wordAudioQuery(bookId, wordId, accent)
    const { audio_url } = await client.fetchQuery({
      ...preloadQueryOptions(options),
      // Looked up at each failure, since a screen may have begun to watch the query after the
      // fetch started.
      retry: (failures, error) =>
        retryForScreens(client.getQueryCache().find({ queryKey: options.queryKey }), failures, error),
    })
    return audio_url
  }

  async function fetchSound(key: string, demand: AudioDemand, mark: symbol): Promise<void> {
    const isWanted = () => taken.get(key) === mark
    if (isWanted()) await tasks.settled(demand)
    if (!isWanted()) return
    if (isPaused()) {
      // pass skips whatever is in taken, so the mark must go for the sound to get its turn after
      // the pause.
      taken.delete(key)
      wakeUpLater()
      return
    }
    try {
      const address = await addressOf(demand)
      // Checked once more, because a sound held after its release would stay held.
      if (isWanted() && address) media.hold(mediaHolder(key), 'sound', address)
    } catch (error) {
      if (!isWanted()) return
      if (isContentRateLimited(error)) {
        // A pause is never shortened: if 60 seconds are left and a new refusal asks for 10, the 60
        // remain.
        pausedUntil = Math.max(pausedUntil, clock() + (retryAfterMs(error, clock()) ?? USUAL_PAUSE_MS))
        taken.delete(key)
        wakeUpLater()
      } else if (error instanceof CancelledError) {
        // A cancelled read says nothing about the sound, so it is tried again. After any other
        // failure the mark stays, and pass leaves the sound alone while it is declared.
        taken.delete(key)
        schedulePass()
      }
    }
  }

  return {
    declare(scope: string, demands: readonly AudioDemand[]): void {
      const byKey = new Map(demands.map((demand) => [audioKeyOf(demand), demand]))
      if (scopes.declare(scope, byKey)) schedulePass()
    },
    pass(): void {
      if (isPaused()) {
        wakeUpLater()
        return
      }
      for (const [key, demand] of scopes.merged(() => false)) {
        if (taken.has(key)) continue
        const mark = Symbol(key)
        taken.set(key, mark)
        queue.add(() => fetchSound(key, demand, mark))
      }
    },
    reset(): void {
      scopes.clear()
      taken.clear()
      queue.clear()
      pausedUntil = 0
      clearTimeout(wakeUp)
      // The marks are gone by now, so jobs whose reads are cancelled here end quietly and schedule
      // no pass.
      void client.cancelQueries({ queryKey: queryKeys.wordAudioPrefix() })
    },
  }
}
