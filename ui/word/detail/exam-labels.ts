import type { ExamType, WordSentence } from '@/shared/contracts/content/sentence-zone'

const examNames: Readonly<Record<ExamType, string>> = {
  gaokao: '高考',
  cet4: '大学四级',
  cet6: '大学六级',
  kaoyan: '考研',
}

/** "真题", or "真题参考" for a sentence in the manner of an exam, and while none is known. */
export function examOriginLabel(sentence: WordSentence | undefined): string {
  return sentence?.origin === 'real_exam' ? '真题' : '真题参考'
}

/** "2019 · 考研" */
export function examMetaLabel({ origin, exam_year: year, exam_type: type }: WordSentence): string | null {
  if (origin !== 'real_exam' || year === undefined || !type) return null
  return `${year} · ${examNames[type]}`
}
