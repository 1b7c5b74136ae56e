import type { VocabularyJudgmentSession, VocabularySessionInput } from './vocabulary-judgment-session'

// NOT BUILT
export function useVocabularyJudgmentSession(_input: VocabularySessionInput): VocabularyJudgmentSession {
  throw new Error('NOT BUILT')
}
