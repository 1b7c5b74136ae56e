/*
 * Translates a zone's slot and sentence into the props of SentenceAudioButton. It renders nothing
 * while the word has no book_id or the slot has no sentence, so a caller may pass undefined.
 */
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import { SentenceAudioButton } from '@/ui/word/audio/SentenceAudioButton'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import type { SentenceSlot } from './sentence-slots'

/**
 * Has a key for both values of SentenceSlot; long becomes long_sentence, the kind that the button
 * takes.
 */
const sentenceKinds = { exam: 'exam', long: 'long_sentence' } as const

interface ZoneAudioButtonProps {
  readonly word: WordDetailRecord
  readonly slot: SentenceSlot
  readonly sentence: WordSentence | undefined
  readonly label: string
}

/** Reads the zone's sentence aloud. Its sound belongs to a book. */
export function ZoneAudioButton({ word, slot, sentence, label }: ZoneAudioButtonProps) {
  if (!word.book_id || !sentence) return null
  return (
    <SentenceAudioButton
      bookId={word.book_id}
      sentenceKind={sentenceKinds[slot]}
      sentenceId={sentence.id}
      source={word.content_source}
      label={label}
    />
  )
}
