/*
 * Shows the audio button and the phonetic of the card's word, from the values useCardPronunciation
 * worked out in the parent. When hidden, the block stays mounted as long as there is audio, so the
 * button keeps its controller ref and its autoplay; the phonetic is dropped.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { WordAudioButton } from '@/ui/word/audio/WordAudioButton'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import type { useCardPronunciation } from './use-card-pronunciation'
import { useWordCard } from './word-card-context'

interface CardPronunciationProps {
  readonly pronunciation: ReturnType<typeof useCardPronunciation>
  readonly showPhonetic: boolean
  readonly isHidden: boolean
}

/** The word's sound and phonetic. Hidden it takes no place, and the word can still be heard. */
export function CardPronunciation({ pronunciation, showPhonetic, isHidden }: CardPronunciationProps) {
  const { word, audioControllerRef, autoPlayScene, spellingPresentation, density } = useWordCard()
  const { audioUrl, phonetic, shouldAutoPlay, foreground, autoPlayIntent } = pronunciation
  // Without audio there is nothing to keep mounted, so a hidden block or one without a phonetic
  // renders nothing. With audio it is always rendered, and isHidden only makes it inert,
  // transparent and absolutely positioned.
  if (!audioUrl && (isHidden || !showPhonetic)) return null
  return (
    <div
      data-slot="word-pronunciation"
      inert={isHidden}
      aria-hidden={isHidden}
      className={mergeClassNames(
        'flex items-center justify-center gap-1 transition-opacity motion-fade',
        isHidden ? 'pointer-events-none absolute opacity-0' : 'motion-safe:delay-(--motion-duration-fast)',
      )}
    >
      {audioUrl && (
        <WordAudioButton
          ref={audioControllerRef}
          audioUrl={audioUrl}
          autoPlay={shouldAutoPlay}
          autoPlayIntent={autoPlayIntent}
          foreground={foreground}
          playbackScene={autoPlayScene}
          // The name would tell what is to be written.
          ariaLabel={spellingPresentation === 'masked' ? '播放发音' : `播放${word.spelling}的发音`}
        />
      )}
      {showPhonetic && !isHidden && <PhoneticLabel value={phonetic} variant="display" density={density} />}
    </div>
  )
}
