import type { DayPreview, DaySession, DayWord } from '@/shared/contracts/learning/days'
import type { SessionWord } from '@/shared/contracts/learning/judgments'

type KnownFromStart = 'id' | 'spelling' | 'pronunciation' | 'definition_cn' | 'is_completed'

/** A word of a Day under way: what the session says of it, and the preview. */
type DaySessionWord = Readonly<
  Pick<DayWord, KnownFromStart> & Partial<Omit<DayWord & SessionWord, KnownFromStart>>
>

/** On a review Day a word comes once in every round. */
const placeOf = (wordId: string, round: string | null | undefined) => `${wordId}:${round ?? 'study'}`

/** The words in the order of the session; before it has begun, those that the preview doesn't leave out. */
export function mergeSessionWords(
  session: Pick<DaySession, 'session_words'> | undefined,
  preview: Pick<DayPreview, 'words' | 'excluded_words'> | undefined,
): readonly DaySessionWord[] {
  const previewed = new Map(preview?.words.map((word) => [placeOf(word.id, word.round), word]))
  if (!session) {
    for (const left of preview?.excluded_words ?? [])
      previewed.delete(placeOf(left.word_id, left.review_round))
    return [...previewed.values()]
  }
  return session.session_words.map((word) => {
    const known = previewed.get(placeOf(word.id, word.review_round))
    return {
      ...known,
      ...word,
      // The meaning that the book itself gives stands only in the preview.
      definition_cn: known?.fixed_short_definition === undefined ? word.definition_cn : known.definition_cn,
      pronunciation: known?.pronunciation ?? '',
      is_completed: known?.is_completed ?? false,
      ...(word.review_round && { round: word.review_round }),
    }
  })
}

/**
 * The attempt that the learner's decision has ended, with the words that were passed before. The answer to the decision
 * says nothing more of it. Null when it goes on.
 */
export function endedSession(before: DaySession | null, answer: DaySession): DaySession | null {
  const { session_entry } = answer
  const attempt = before?.session_entry.attempt
  const isDecided = session_entry.resume_drift_applied?.target_id === attempt?.id
  if (!attempt || !isDecided || session_entry.attempt) return null
  const { position } = attempt
  return {
    ...before,
    session_words: before.session_words.slice(0, position),
    total_words: position,
    session_entry: { ...session_entry, attempt },
    time_spent_seconds: answer.time_spent_seconds,
    today_total_seconds: answer.today_total_seconds,
  }
}

/** How many different words are still to come. */
export function remainingWordsOf({ session_entry, session_words, current_index }: DaySession): number {
  const position = session_entry.attempt?.position ?? current_index
  return new Set(session_words.slice(position).map(({ id }) => id)).size
}
