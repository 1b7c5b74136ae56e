/*
 * Gathers what the card of a single word needs: its audio, reading aloud, the bookmark, the target
 * for notes and the retries for its details. `revealed` comes from the parent and is the one
 * switch between the bare word and the full card. The audio result feeds both the reading hook and
 * the card, and both get the same controller ref. The finished context goes to `WordCard`, while
 * the reading action and the book reach the parts inside through providers.
 */
import { type ReactNode, useRef } from 'react'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useCurrentWordAudio } from '@/ui/word/audio/use-current-word-audio'
import { WordCardDetails } from '@/ui/word/canvas/WordCardDetails'
import { withAudioUrl } from '@/ui/word/card/accent-choice'
import { WordCard } from '@/ui/word/card/WordCard'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import type { WordCardDetail } from '@/ui/word/content/use-word-card-detail'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import {
  ChainContextBookProvider,
  ExampleScopeBookProvider,
  SessionWordReadProvider,
} from '@/ui/word/links/reading-contexts'
import { NoteHost } from '@/ui/word/notes/NoteHost'
import type { PlannedDay } from './day-words'
import { useReadAloud } from './use-read-aloud'

interface DayWordCardProps {
  readonly word: WordDetailRecord
  readonly detail: WordCardDetail
  readonly day: PlannedDay
  readonly revealed: boolean
  /**
   * The buttons for moving between words. The parent owns them, as it holds the position; here
   * they only fill the slot at the bottom of the card.
   */
  readonly shelf: ReactNode
}

/** One word on the card as a study session shows it, less the judging. */
export function DayWordCard({ word, detail, day, revealed, shelf }: DayWordCardProps) {
  const { bookId, mode, dayNumber } = day
  const pageRef = useRef<HTMLDivElement>(null)
  const controllerRef = useRef<AudioButtonHandle>(null)
  const audio = useCurrentWordAudio({ wordId: word.id, bookId, embeddedAudioUrl: word.audio_url })
  const read = useReadAloud({ wordId: word.id, spelling: word.spelling, bookId, audio, controllerRef })
  // The book, Day number and side go along as the source of the bookmark.
  const bookmark = useVocabularyToggle({
    targetType: 'word',
    contentId: word.id,
    vocabularyId: word.vocabulary_id,
    label: word.spelling,
    sourceBookId: bookId,
    sourceDayNumber: dayNumber,
    sourceSide: mode,
  })

  // The favourite key exists only once the card is revealed: before that the spread adds nothing,
  // so the capability is absent and not merely idle. While a change is pending the callback
  // returns true without calling `toggle`, so pressing the key again can't send a second change.
  useWordCapabilities(pageRef, {
    home: () => pageRef.current,
    read,
    ...(revealed && { favorite: () => bookmark.isPending || bookmark.toggle() }),
  })

  // With no judging here, `revealed` fills both `hasJudged` and `detailsRevealed`, which puts the
  // card in its state after a judgment. `audioResolved` also becomes true on an error or a rate
  // limit; with the URL alone as the test, a word whose audio can't be had would count as
  // unresolved for good.
  const card: WordCardContext = {
    word: withAudioUrl(word, audio.audioUrl),
    hasJudged: revealed,
    detailsRevealed: revealed,
    audioControllerRef: controllerRef,
    autoPlayScene: 'judgment',
    audioResolved: audio.audioUrl !== null || audio.isError || audio.rateLimited,
    mode,
    detailsLayout: 'canvas',
    detailScene: 'learning-reveal',
    centerBottomSlot: shelf,
    actions: {
      noteMorph: { sourceBookId: bookId, sourceDayNumber: dayNumber },
      vocabularyAction: {
        hasAdded: bookmark.isFavorite,
        isLoading: bookmark.isPending,
        onClick: bookmark.toggle,
      },
    },
    onRetryFrequencies: detail.retryFrequencies,
    onRetryCollocations: detail.retryCollocations,
    onRetrySentenceZone: detail.retrySentenceZone,
    isRetryingFrequencies: detail.isRetryingFrequencies,
    isRetryingCollocations: detail.isRetryingCollocations,
    isRetryingSentenceZone: detail.isRetryingSentenceZone,
    renderSentenceZoneBlocked: renderBlockedStateFallback,
  }
  // Without `as const` the `kind` would widen to `string` and no longer tell which sort of target
  // this is.
  const note = {
    kind: 'word',
    wordId: word.id,
    wordSpelling: word.spelling,
    sourceBookId: bookId,
    sourceDayNumber: dayNumber,
  } as const
  // A `tabIndex` of -1 lets scripts focus the page through `pageRef` but keeps it out of the tab
  // order.
  return (
    <div ref={pageRef} tabIndex={-1} className="size-full outline-none">
      <SessionWordReadProvider value={read}>
        <ChainContextBookProvider bookId={bookId}>
          <ExampleScopeBookProvider bookId={bookId}>
            <NoteHost target={note}>
              <WordCard value={card}>
                <WordCardDetails />
              </WordCard>
            </NoteHost>
          </ExampleScopeBookProvider>
        </ChainContextBookProvider>
      </SessionWordReadProvider>
    </div>
  )
}
