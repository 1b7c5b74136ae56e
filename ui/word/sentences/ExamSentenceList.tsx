/*
 * Shows the first exam sentence of the list, under its meta label if it has one, or a notice when
 * the list is empty; further sentences are ignored.
 */
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import { Empty } from '@/ui/kit/feedback/Empty'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { examMetaLabel } from '@/ui/word/detail/exam-labels'
import { PlainSentence } from './PlainSentence'

interface ExamSentenceListProps {
  readonly word: WordDetailRecord
  readonly exams: readonly WordSentence[]
}

export function ExamSentenceList({ word, exams: [exam] }: ExamSentenceListProps) {
  if (!exam) return <Empty variant="compact" title="这个词还没有真题例句" />
  const meta = examMetaLabel(exam)
  return (
    <article className="flex flex-col gap-1">
      {meta && <p className="text-caption text-muted-foreground tabular-nums">{meta}</p>}
      <PlainSentence word={word} sentence={exam} kind="exam" />
    </article>
  )
}
