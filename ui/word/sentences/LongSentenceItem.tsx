/*
 * Decides how a long sentence is shown. The stored `reader_parse` is parsed and compared with the
 * sentence's text; a fitting analysis goes to the reader together with the studied word and the
 * form matched in the sentence, and anything else leads to the plain sentence with a note that the
 * analysis is being prepared.
 */
import { useMemo } from 'react'
import { analysisMatchesSentence, parseSentenceAnalysis } from '@/shared/contracts/content/sentence-analysis'
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { matchedSurfaceOf } from '@/ui/word/detail/select-examples'
import { LongSentenceReader } from './LongSentenceReader'
import { PlainSentence } from './PlainSentence'

interface LongSentenceItemProps {
  readonly word: WordDetailRecord
  readonly sentence: WordSentence
}

/** The long sentence in its reader, or plain while its analysis is missing or belongs to another wording. */
export function LongSentenceItem({ word, sentence }: LongSentenceItemProps) {
  const { reader_parse: record, sentence: text } = sentence
  // Memoised so that the reader gets the same analysis object while record and text stay the same;
  // its entries are rebuilt whenever that object changes.
  const analysis = useMemo(() => {
    const parsed = parseSentenceAnalysis(record)
    return parsed && analysisMatchesSentence(parsed, text) ? parsed : null
  }, [record, text])

  if (!analysis) return <LongSentenceFallback word={word} sentence={sentence} />
  return (
    <LongSentenceReader
      itemId={sentence.id}
      sentence={text}
      translation={sentence.translation || null}
      analysis={analysis}
      target={{ word: word.spelling, surface: matchedSurfaceOf(sentence) }}
      zoneBookId={word.book_id ?? null}
    />
  )
}

function LongSentenceFallback({ word, sentence }: LongSentenceItemProps) {
  return (
    <article data-long-item={sentence.id} className="flex flex-col gap-1">
      <PlainSentence word={word} sentence={sentence} kind="long_sentence" />
      <p className="pt-2 text-caption text-muted-foreground">解析内容准备中。</p>
    </article>
  )
}
