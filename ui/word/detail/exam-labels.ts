// NOT BUILT
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'

/** "真题", or "真题参考" for a sentence in the manner of an exam, and while none is known. */
export function examOriginLabel(_sentence: WordSentence | undefined): string {
  return '真题参考'
}

/** "2019 · 考研" */
export function examMetaLabel(_sentence: WordSentence): string | null {
  return null
}
