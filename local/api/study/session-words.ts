import type { SessionWord } from '@/shared/contracts/learning/judgments'
import type { Place } from '../data/catalogue'
import type { Learner } from '../data/learner'
import { sessionWord, wordById } from '../words/presented'

/** The fourth round asks for a word in its sentence. */
const SENTENCE_ROUND = 'R4'

export function placeWord(learner: Learner, { word_id, round }: Place): SessionWord {
  const sentence = wordById(word_id).examples[0]?.sentence
  return {
    ...sessionWord(learner, word_id),
    ...(round && { review_round: round }),
    ...(round === SENTENCE_ROUND && sentence !== undefined && { review_example: { sentence } }),
  }
}
