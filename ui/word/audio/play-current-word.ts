import { type QueryClient, QueryObserver } from '@tanstack/react-query'
import type { Accent } from '@/shared/contracts/content/voices'
import type { SoundAnswer } from '@/shared/contracts/content/word-detail'
import { currentWordAccent } from '@/ui/word/content/word-accent'
import { wordAudioQuery } from '@/ui/word/content/word-sound'
import { isIntentCurrent, issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackOwner } from '@/ui/word/playback/playback-owner'
import { notifyFallbackVoice } from './scene-notices'
import { playWithSpeechFallback } from './speech-fallback'

export interface WordToPlay {
  readonly queryClient: QueryClient
  readonly bookId: string | null | undefined
  readonly wordId: string
  readonly spelling: string
  readonly owner: PlaybackOwner
}

export async function fetchWordAudio(
  queryClient: QueryClient,
  bookId: string,
  wordId: string,
  accent: Accent,
): Promise<SoundAnswer> {
  const query = wordAudioQuery(bookId, wordId, accent)
  // A request that was only made ahead is not tried again; being watched makes it one that somebody waits for.
  const observer = new QueryObserver(queryClient, { ...query, enabled: false })
  const stopWatching = observer.subscribe(() => {})
  try {
    return await queryClient.fetchQuery(query)
  } finally {
    stopWatching()
  }
}

/** The one element for all words without a button of their own. */
let sharedAudio: HTMLAudioElement | undefined

function sharedAudioWith(address: string): HTMLAudioElement {
  sharedAudio ??= new Audio()
  // What it holds already needn't come over the network again.
  if (sharedAudio.getAttribute('src') !== address || sharedAudio.error) sharedAudio.src = address
  return sharedAudio
}

/** Plays a word that has no button on the screen, in the system's voice when there is no other. */
export function playCurrentWordNow({ queryClient, bookId, wordId, spelling, owner }: WordToPlay): void {
  const start = issuePlaybackIntent(owner, 'manual')
  const play = (address: string | null) => {
    const audio = address ? sharedAudioWith(address) : null
    playWithSpeechFallback({ audio, spelling, start })
  }
  if (!bookId) {
    play(null)
    return
  }
  fetchWordAudio(queryClient, bookId, wordId, currentWordAccent()).then(
    ({ audio_url, degraded }) => {
      if (!isIntentCurrent(start)) return
      if (degraded) notifyFallbackVoice()
      play(audio_url)
    },
    () => {
      if (isIntentCurrent(start)) play(null)
    },
  )
}
