import type { DayPreview, DayWord } from '@/shared/contracts/learning/days'
import type { ExclusionReason, Judgment, ReviewRound, Side } from '@/shared/contracts/learning/enumerations'
import type { WordFacts } from '@/ui/session/facts/word-status-filter'
import { overlayListJudgment } from '@/ui/session/list-judging/overlay-list-judgment'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'

/** A word of the Day, once. */
export interface ListedDayWord extends PreviewWord {
  readonly definition_cn: string | null
  readonly isCompleted: boolean
  readonly latest: Judgment | null
  readonly unjudged: boolean
  /** On a review Day, where the word comes up in every round: the one that it waits in. */
  readonly round: ReviewRound | undefined
  readonly analysisMarked: boolean
  readonly mnemonicMarked: boolean
  readonly browsed: boolean
  readonly skipReason: ExclusionReason | null
  /** The other books that cover the word, which is no part of this Day then. */
  readonly exemptLabel: string | null
}

function listedWord(places: readonly [DayWord, ...DayWord[]], side: Side): ListedDayWord {
  const [first] = places
  const ahead = places.filter(({ is_completed }) => !is_completed)
  const waiting = ahead.find(({ skipped_reason }) => skipped_reason === null) ?? ahead.at(0)
  const isReview = side === 'review'
  return {
    id: first.id,
    spelling: first.spelling,
    pronunciation: first.pronunciation,
    definition_cn: first.definition_cn,
    isCompleted: ahead.length === 0,
    latest: isReview ? first.latest_review_judgment : first.latest_study_judgment,
    unjudged: isReview ? first.never_judged : first.unjudged,
    round: (waiting ?? places.at(-1))?.round,
    analysisMarked: first.analysis_marked,
    mnemonicMarked: first.mnemonic_marked,
    browsed: first.browsed,
    skipReason: (waiting ?? first).skipped_reason,
    exemptLabel: null,
  }
}

/** The words of the Day, each once, in the order in which they first come up. */
export function listedWords({ words, mode }: Pick<DayPreview, 'words' | 'mode'>): readonly ListedDayWord[] {
  const places = new Map<string, [DayWord, ...DayWord[]]>()
  for (const word of words) {
    const known = places.get(word.id)
    if (known) known.push(word)
    else places.set(word.id, [word])
  }
  return [...places.values()].map((ofOne) => listedWord(ofOne, mode))
}

/** Words that other books cover; they are shown after those of the Day. */
export function exemptListedWords(
  { words, exempt_words }: Pick<DayPreview, 'words' | 'exempt_words'>,
  labelOf: (referenceBookIds: readonly string[]) => string,
): readonly ListedDayWord[] {
  const planned = new Set(words.map(({ id }) => id))
  return exempt_words
    .filter(({ word_id }) => !planned.has(word_id))
    .map(({ word_id, spelling, definition_cn, reference_book_ids }) => ({
      id: word_id,
      spelling,
      pronunciation: '',
      definition_cn,
      isCompleted: false,
      latest: null,
      unjudged: false,
      round: undefined,
      analysisMarked: false,
      mnemonicMarked: false,
      browsed: false,
      skipReason: null,
      exemptLabel: labelOf(reference_book_ids),
    }))
}

/** With the judgment that the word got in this list. */
export function withListJudgment(
  word: ListedDayWord,
  overlay: Judgment | undefined,
  completeOnAnyStudyJudgment: boolean,
): ListedDayWord {
  const { latest, isCompleted, unjudged } = word
  const judged = { overlay, latest, isCompleted, completeOnAnyStudyJudgment, unjudged }
  return { ...word, ...overlayListJudgment(judged) }
}

export function wordFactsOf({ exemptLabel, skipReason, ...word }: ListedDayWord): WordFacts {
  return {
    unjudged: word.unjudged,
    analysisMarked: word.analysisMarked,
    mnemonicMarked: word.mnemonicMarked,
    browsed: word.browsed,
    skipReason: skipReason ?? undefined,
    exemptLabel: exemptLabel ?? undefined,
  }
}
