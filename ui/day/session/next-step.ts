import type { JudgeResponse } from '@/shared/contracts/learning/judgments'
import type { PassedPlaces } from './passed-places'

/** What the server says when a word is passed: where the attempt stands, and which word it would show next. */
export type PassAnswer = Pick<JudgeResponse, 'progress' | 'next_word'>

interface ListedWord {
  readonly id: string
  readonly review_round?: string | undefined
}

interface Step {
  readonly index: number
  readonly words: readonly ListedWord[]
  readonly passed: PassedPlaces
  /** Null when the server has said nothing of this word, as while its judgment waits. */
  readonly answer: PassAnswer | null
}

/** Whoever walks back over old words is behind what the server speaks of. */
function isBehind({ index, passed, answer }: Step): boolean {
  const serverIndex = answer?.progress?.current_index
  if (serverIndex === undefined || serverIndex <= index + 1) return false
  return [...passed.keys()].some((place) => place > index)
}

function isContradicted({ index, words, answer }: Step): boolean {
  const next = index + 1
  const { progress, next_word: serverWord } = answer ?? {}
  if (progress && (progress.current_index !== next || progress.total !== words.length)) return true
  const word = words[next]
  return (
    serverWord !== undefined && (serverWord.id !== word?.id || serverWord.review_round !== word.review_round)
  )
}

/** Where the learner goes from a passed word; "catch up" when the attempt has moved on without this screen. */
export function nextStep(step: Step): 'advance' | 'complete' | 'catch up' {
  if (!isBehind(step) && isContradicted(step)) return 'catch up'
  return step.index + 1 < step.words.length ? 'advance' : 'complete'
}
