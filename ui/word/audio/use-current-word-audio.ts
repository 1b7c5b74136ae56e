import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useState } from 'react'
import {
  audioUrlExpiresAt,
  audioUrlRefreshLeadMs,
  isAudioUrlUsable,
  isContentRateLimited,
} from '@/ui/word/content/audio-address'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { wordAudioQuery } from '@/ui/word/content/word-sound'
import { notifyFallbackVoice } from './scene-notices'
import { useThrottledValue } from './use-throttled-value'

/** A timer set for longer fires at once. */
const LONGEST_TIMER_MS = 2_147_483_647
const SHORTEST_REFRESH_MS = 30_000

export interface AskedWordAudio {
  readonly wordId: string | null
  readonly bookId: string | null
  readonly enabled?: boolean
  /** The address that came with the word. */
  readonly embeddedAudioUrl?: string | null | undefined
}

export interface CurrentWordAudio {
  readonly audioUrl: string | null
  /** There is no sound to be had: whoever needs one takes the system's voice. */
  readonly isError: boolean
  readonly isDegraded: boolean
  readonly rateLimited: boolean
  /** Asks for the address at once, however quickly the learner moved on. */
  readonly signNow: () => void
  readonly refetch: () => Promise<void>
}

/** How long a signed address may still be used; null when it holds for good. */
function remainingMs(address: string): number | null {
  const expiresAt = audioUrlExpiresAt(address)
  return expiresAt === null ? null : expiresAt - audioUrlRefreshLeadMs - Date.now()
}

/** Addresses are renewed ahead of their end. */
function worksStill(address: string): boolean {
  const remaining = remainingMs(address)
  return remaining === null || remaining > -audioUrlRefreshLeadMs
}

function refreshIntervalMs(address: string | null | undefined): number | false {
  const remaining = address ? remainingMs(address) : null
  if (remaining === null) return false
  return Math.min(Math.max(remaining, SHORTEST_REFRESH_MS), LONGEST_TIMER_MS)
}

/** The address that came with the word, as long as it works. */
function useEmbeddedAddress(wordId: string | null, address: string | null | undefined) {
  const identity = `${wordId} ${address}`
  const [expired, setExpired] = useState<string | null>(null)
  const expire = useCallback(() => setExpired(identity), [identity])

  useEffect(() => {
    const remaining = address ? remainingMs(address) : null
    if (remaining === null) return
    const timer = setTimeout(expire, Math.min(Math.max(remaining, 0), LONGEST_TIMER_MS))
    return () => clearTimeout(timer)
  }, [address, expire])

  const isUsable = address && expired !== identity && isAudioUrlUsable(address, Date.now())
  return { embedded: isUsable ? address : null, expire }
}

/** The sound of the word on a study screen, with an address that is renewed before it runs out. */
export function useCurrentWordAudio({
  wordId,
  bookId,
  enabled = true,
  embeddedAudioUrl,
}: AskedWordAudio): CurrentWordAudio {
  const accent = useWordAccent()
  const queryClient = useQueryClient()
  const { embedded, expire } = useEmbeddedAddress(wordId, embeddedAudioUrl)
  const [settledWordId, signNow] = useThrottledValue(wordId)

  const { data, error, failureReason, isFetching } = useQuery({
    ...wordAudioQuery(bookId ?? '', settledWordId ?? '', accent),
    enabled: enabled && Boolean(settledWordId) && Boolean(bookId) && embedded === null,
    refetchInterval: (query) => refreshIntervalMs(query.state.data?.audio_url),
    refetchIntervalInBackground: true,
  })

  const isDegraded = data?.degraded ?? false
  const isFallbackVoice = isDegraded && embedded === null
  useEffect(() => {
    if (isFallbackVoice) notifyFallbackVoice()
  }, [isFallbackVoice])

  const refetch = useCallback(async () => {
    expire()
    if (!wordId || !bookId) return
    // Its failure shows in the result.
    await queryClient.fetchQuery({ ...wordAudioQuery(bookId, wordId, accent), staleTime: 0 }).catch(() => {})
  }, [expire, queryClient, bookId, wordId, accent])

  const isRenewing = isFetching && data === undefined
  // Without an address meanwhile the word would be cut off, and its button gone from under the pointer.
  const previous = isRenewing && embeddedAudioUrl && worksStill(embeddedAudioUrl) ? embeddedAudioUrl : null

  const isWithoutBook = enabled && Boolean(wordId) && !bookId
  const isWithoutAddress = data !== undefined && !data.audio_url
  const hasFailed = error !== null && !isContentRateLimited(error)
  return {
    audioUrl: embedded ?? data?.audio_url ?? previous,
    isError: embedded === null && (isWithoutBook || isWithoutAddress || hasFailed),
    isDegraded,
    rateLimited: embedded === null && data === undefined && isContentRateLimited(failureReason),
    signNow,
    refetch,
  }
}
