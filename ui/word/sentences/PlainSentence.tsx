/*
 * Shows an example sentence in English with the studied word highlighted, and below it the Chinese
 * translation where there is one. The sentence record supplies the text, the surface form to mark
 * and the id for the word lookup, which opens from the context menu of the English paragraph.
 */
import type { SentenceKind } from '@/shared/contracts/content/markup-source'
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { matchedSurfaceOf } from '@/ui/word/detail/select-examples'
import { useSentenceWordLookup } from '@/ui/word/detail/sentence-lookup'
import { TargetWordHighlight } from '@/ui/word/detail/TargetWordHighlight'

interface PlainSentenceProps {
  readonly word: WordDetailRecord
  readonly sentence: WordSentence
  readonly kind: SentenceKind
}

/** A sentence with the studied word marked, and its translation. */
export function PlainSentence({ word, sentence, kind }: PlainSentenceProps) {
  // Gets the same text that the paragraph below shows; the book id comes from the word, not from
  // the sentence.
  const lookUpWord = useSentenceWordLookup({
    text: sentence.sentence,
    sentenceKind: kind,
    sentenceId: sentence.id,
    zoneBookId: word.book_id,
  })
  return (
    <>
      <p
        lang="en"
        data-testid="sentence-en"
        onContextMenu={lookUpWord}
        className="text-reading text-content-foreground wrap-anywhere"
      >
        <TargetWordHighlight
          text={sentence.sentence}
          word={word.spelling}
          surface={matchedSurfaceOf(sentence)}
        />
      </p>
      {sentence.translation && (
        <p lang="zh-CN" className="text-reading text-pretty text-muted-foreground wrap-anywhere">
          {sentence.translation}
        </p>
      )}
    </>
  )
}
