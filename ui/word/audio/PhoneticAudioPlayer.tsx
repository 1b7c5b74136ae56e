import { useQueryClient } from '@tanstack/react-query'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { toast } from 'sonner'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { fetchWordPhoneticAudio } from '@/ui/word/content/word-sound'
import { isIntentCurrent, issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { AudioButton } from './AudioButton'
import { noPhoneticAudio, phoneticFailureText, phoneticPlaybackFailed } from './phonetic-failure'

export interface PhoneticAudioPlayerHandle {
  readonly play: (wordId: string) => void
  readonly playAudio: (address: string) => void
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

  const play = async (wordId: string) => {
    const intent = issueIntent()
    try {
      const { audio_url: address } = await queryClient.fetchQuery({
        queryKey: queryKeys.wordPhoneticAudio(wordId, source, accent),
        queryFn: () => fetchWordPhoneticAudio({ wordId, source, accent }),
        staleTime: 0,
        meta: silentQueryMeta,
      })
      if (!address) showFailure(intent, noPhoneticAudio)
      else if (isWanted(intent)) setPlayed({ address, intent })
    } catch (error) {
      showFailure(intent, phoneticFailureText(error))
    }
  }

  useImperativeHandle(ref, () => ({
    play: (wordId) => void play(wordId),
    playAudio: (address) => setPlayed({ address, intent: issueIntent() }),
  }))

  if (!played) return null
  const failPlayback = () => showFailure(played.intent, phoneticPlaybackFailed)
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
