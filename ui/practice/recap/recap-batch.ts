/*
 * Turns recap words into the shapes that the preview and the session take. One function sums up
 * the whole batch in a single line, while the others each map one word and keep no state. Several
 * of them turn null or empty text into undefined on the way.
 */
import { MORPHEME_TYPE_IDS } from '@/shared/contracts/content/morphemes'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { formatCount } from '@/ui/core/phrases/numbers'
import { willPassLabel } from '@/ui/core/phrases/progress'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { wordNounKind } from '@/ui/session/plans/scene-copy'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'
import { toStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

function originText(words: readonly RecapWord[]): string {
  // A word without a Day adds nothing, as flatMap drops the empty array, and the Set holds each
  // Day once. Days 1, null, 1 and 3 leave {1, 3}, so the text counts 2 Days; 1, null and 1 leave
  // {1}, so it names Day 1.
  const days = new Set(words.flatMap(({ source_day_number: day }) => day ?? []))
  const [first] = days
  if (first === undefined) return ''
  return days.size === 1 ? ` · 来自 Day ${first}` : ` · 来自 ${formatCount(days.size)} 个 Day`
}

/** What is to be known of the batch before it begins. */
export function recapBatchFacts(words: readonly RecapWord[]): readonly SessionFact[] {
  // An empty batch has no fact at all, rather than a line that counts 0 words.
  if (words.length === 0) return []
  const label = willPassLabel(words.length, wordNounKind('recap')) + originText(words)
  return [{ key: 'scale', icon: 'scale', label, emphasis: true }]
}

export const recapPreviewWord = (word: RecapWord): PreviewWord => ({
  id: word.word_id,
  spelling: word.spelling,
  pronunciation: word.pronunciation || undefined,
  definition_cn: word.definition || undefined,
})

/**
 * A null judgment is passed on as null instead of being wrapped in an object, so that toStatusCell
 * can tell it from one that was given.
 */
export function recapPreviewFacts(word: RecapWord): ListWordFacts {
  const { latest_study_judgment: judgment, source_day_number, unjudged } = word
  return {
    status: toStatusCell({
      pending: false,
      fresh: null,
      latest: judgment && { judgment },
      neverJudged: unjudged ? 'study' : null,
    }),
    sourceDay: source_day_number ?? undefined,
  }
}

/** The word in the form in which the notebook's sessions take theirs. */
export const toRecapVocabularyItem = (word: RecapWord): VocabularyItem => ({
  id: word.word_id,
  content_id: word.word_id,
  target_type_id: MORPHEME_TYPE_IDS.word,
  spelling: word.spelling,
  pronunciation: word.pronunciation,
  definition_cn: word.definition,
  ...(word.book_id && { source_book_id: word.book_id }),
  ...(word.from_root_seen && { from_root_seen: true }),
  reviewed_in_vocabulary: false,
  unknown_count: 0,
  is_mastered: false,
  is_removed: false,
  created_at: '',
  updated_at: '',
})
