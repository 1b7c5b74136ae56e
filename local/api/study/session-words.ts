/*
 * Builds the served form of one word at its place in a Day, adding the round and, in the sentence
 * round, an example.
 */
import type { SessionWord } from '@/shared/contracts/learning/judgments'
import type { Place } from '../data/catalogue'
import type { Learner } from '../data/learner'
import type { Served } from '../data/served'
import { sessionWord, wordById } from '../words/presented'

/** The fourth round asks for a word in its sentence. */
const SENTENCE_ROUND = 'R4'

export function placeWord(learner: Learner, { word_id, round }: Place): Served<typeof SessionWord> {
  // Only the first example counts; a word without examples gives undefined, so even an R4 place
  // gets no review_example.
  const sentence = wordById(word_id).examples[0]?.sentence
  return {
    ...sessionWord(learner, word_id),
    review_round: round,
    review_example: round === SENTENCE_ROUND && sentence !== undefined ? { sentence } : undefined,
  }
}
