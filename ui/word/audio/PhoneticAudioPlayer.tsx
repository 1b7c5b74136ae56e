import { useQueryClient } from '@tanstack/react-query'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { toast } from 'sonner'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { isAudioUrlUsable } from '@/ui/word/content/audio-address'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { fetchWordPhoneticAudio } from '@/ui/word/content/word-sound'
import { isIntentCurrent, issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { AudioButton } from './AudioButton'
import { noPhoneticAudio, phoneticFailureText, phoneticPlaybackFailed } from './phonetic-failure'

type FetchAddress = () => Promise<string | null | undefined>

export interface PhoneticAudioPlayerHandle {
  readonly play: (wordId: string) => void
  /** `renew` gets another address, for one that has run out. */
  readonly playAudio: (address: string, renew: FetchAddress) => void
}

interface PhoneticAudioPlayerProps {
  /** Where the words were met. */
  readonly source?: MarkupSource | null
  readonly ref?: Ref<PhoneticAudioPlayerHandle>
}

interface PlayedAudio {
  readonly address: string
  readonly intent: PlaybackIntent
}

/** Plays words of a text that have no speaker of their own. Nothing of it is seen. */
export function PhoneticAudioPlayer({ source = null, ref }: PhoneticAudioPlayerProps) {
  const { owner } = usePlaybackOwner()
  const accent = useWordAccent()
  const queryClient = useQueryClient()
  const latestIntent = useRef<PlaybackIntent>(null)
  // By a computer's clock that is wrong, it may look as if it could still be used.
  const failedAddress = useRef<string>(null)
  const [played, setPlayed] = useState<PlayedAudio | null>(null)

  const isWanted = (intent: PlaybackIntent) => intent === latestIntent.current && isIntentCurrent(intent)

  const issueIntent = () => {
    const intent = issuePlaybackIntent(owner, 'manual')
    latestIntent.current = intent
    return intent
  }

  const showFailure = (intent: PlaybackIntent, text: string) => {
    if (!isWanted(intent)) return
    // One press shows one failure at most.
    latestIntent.current = null
    toast.error(text)
  }

  const playFetched = async (fetchAddress: FetchAddress) => {
    const intent = issueIntent()
    try {
      const address = await fetchAddress()
      if (!address) showFailure(intent, noPhoneticAudio)
      else if (isWanted(intent)) setPlayed({ address, intent })
    } catch (error) {
      showFailure(intent, phoneticFailureText(error))
    }
  }

  const fetchWordAddress = async (wordId: string) => {
    const { audio_url } = await queryClient.fetchQuery({
      queryKey: queryKeys.wordPhoneticAudio(wordId, source, accent),
      queryFn: () => fetchWordPhoneticAudio({ wordId, source, accent }),
      staleTime: 0,
      meta: silentQueryMeta,
    })
    return audio_url
  }

  useImperativeHandle(ref, () => ({
    play: (wordId) => void playFetched(() => fetchWordAddress(wordId)),
    playAudio(address, renew) {
      if (address !== failedAddress.current && isAudioUrlUsable(address, Date.now())) {
        setPlayed({ address, intent: issueIntent() })
      } else void playFetched(renew)
    },
  }))

  if (!played) return null
  const failPlayback = () => {
    failedAddress.current = played.address
    showFailure(played.intent, phoneticPlaybackFailed)
  }
  return (
    <span aria-hidden="true" className="invisible absolute">
      <AudioButton
        key={played.intent.generation}
        audioUrl={played.address}
        autoPlayIntent={played.intent}
        onPlaybackError={failPlayback}
        onPlaybackBlocked={failPlayback}
      />
    </span>
  )
}
