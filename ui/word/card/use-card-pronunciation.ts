import { useEffect } from 'react'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { useWordAutoPlayDecision } from '@/ui/word/detail/use-word-auto-play-decision'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { usePresentationForeground } from '@/ui/word/playback/use-presentation-foreground'
import { pickAudioUrl, pickPronunciation } from './accent-choice'
import { useWordCard } from './word-card-context'

/** How the card's word sounds, and whether it does so by itself. */
export function useCardPronunciation() {
  const card = useWordCard()
  const { word, autoPlayScene: scene, audioResolved = true } = card
  const accent = useWordAccent()
  const audioUrl = pickAudioUrl(word, accent)
  const isSilent = audioResolved && !audioUrl

  const { shouldAutoPlay: isDue } = useWordAutoPlayDecision(
    card.audioAutoPlayOwner === 'external' ? undefined : scene,
    { wordId: word.id, detailsRevealed: card.detailsRevealed ?? true },
  )
  const { owner } = usePlaybackOwner()
  const slotIntent = useAutoplaySlot({
    owner,
    key: word.id,
    enabled: isDue,
    // Sentences that wait for the word would wait for ever.
    settled: isSilent,
    kind: 'word',
  })
  const { foreground } = usePresentationForeground()

  // A word that the learner reveals before its sound is there has yet to be heard.
  const shouldAutoPlay = isDue || slotIntent !== null
  const lacksSound = shouldAutoPlay && foreground && isSilent
  useEffect(() => {
    if (lacksSound && scene) showSceneNoticeOnce(scene, 'missing-url')
  }, [lacksSound, scene])

  return {
    audioUrl,
    phonetic: pickPronunciation(word, accent),
    shouldAutoPlay,
    foreground,
    autoPlayIntent: card.audioInitiatedIntent ?? slotIntent,
  }
}
