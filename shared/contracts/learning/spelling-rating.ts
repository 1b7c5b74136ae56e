/*
 * Turns the error count of a typed word into a judgment. Scoring checks the numbers, may take one
 * error off for a slip onto a neighbouring key, and hands the reduced count to the derivation,
 * which can also be called alone with a count already reduced. Two thresholds split the counts
 * into recognized, fuzzy and unknown; a hint, giving up or running out of time can lower the
 * result but not raise it. Numbers out of range end in a RangeError instead of a judgment.
 */
import type { Judgment } from './enumerations'

interface SpellingThresholds {
  readonly recognized_max_errors: number
  readonly fuzzy_max_errors: number
}

/**
 * With these, 0 errors can be recognized, 1 or 2 are fuzzy, and 3 or more are unknown.
 */
export const DEFAULT_SPELLING_THRESHOLDS: SpellingThresholds = {
  recognized_max_errors: 0,
  fuzzy_max_errors: 2,
}

export const INVALID_THRESHOLDS = 'spelling rating thresholds are invalid'

export function areSpellingThresholdsValid(thresholds: SpellingThresholds): boolean {
  const { recognized_max_errors: recognized, fuzzy_max_errors: fuzzy } = thresholds
  // The strict comparison leaves at least one error count that is fuzzy without any hint: 1 and 1
  // fail, 2 and 4 just pass. NaN and fractions fail the integer checks.
  return (
    Number.isInteger(recognized) &&
    Number.isInteger(fuzzy) &&
    recognized >= 0 &&
    recognized <= 2 &&
    recognized < fuzzy &&
    fuzzy <= 4
  )
}

/** The letters around each letter of the keyboard. */
export const QWERTY_NEIGHBOURS: Readonly<Record<string, string>> = {
  q: 'wa',
  w: 'qeas',
  e: 'wrsd',
  r: 'etdf',
  t: 'ryfg',
  y: 'tugh',
  u: 'yihj',
  i: 'uojk',
  o: 'ipkl',
  p: 'ol',
  a: 'qwsz',
  s: 'wadezx',
  d: 'ersfxc',
  f: 'rtdgcv',
  g: 'tyfhvb',
  h: 'uygjbn',
  j: 'uihknm',
  k: 'iojlm',
  l: 'opk',
  z: 'asx',
  x: 'zsdc',
  c: 'xdfv',
  v: 'cfgb',
  b: 'vghn',
  n: 'bhjm',
  m: 'njk',
}

/**
 * NFKC turns full-width letters into plain ones, and the spread splits by code point, so a
 * surrogate pair counts as one letter. Only A to Z are lowered; an accented capital keeps its
 * case.
 */
function lettersOf(text: string): string[] {
  return [...text.normalize('NFKC').replace(/[A-Z]/g, (letter) => letter.toLowerCase())]
}

/** Whether the answer is the target but for one letter, typed on a key beside the right one. */
export function isNeighbourKeyTypo(target: string, answer: string): boolean {
  const expected = lettersOf(target)
  const actual = lettersOf(answer)
  // A missing or extra letter is no slip, and equal lengths let the letters be compared by index.
  if (expected.length !== actual.length) return false
  // Gives the indexes that differ: [0] for house and jouse, [0, 4] for house and jousr, which is
  // one too many.
  const wrong = expected.flatMap((letter, index) => (letter === actual[index] ? [] : [index]))
  const [position] = wrong
  if (wrong.length !== 1 || position === undefined) return false
  // A letter without an entry in the table gets an empty list, so it has no neighbours. For h the
  // list is "uygjbn": j is a slip, m is not.
  return (QWERTY_NEIGHBOURS[expected[position] ?? ''] ?? '').includes(actual[position] ?? ' ')
}

interface SpellingConditions {
  readonly letterHintCount: number
  readonly abandoned: boolean
  readonly timedOut: boolean
  readonly thresholds: SpellingThresholds
}

function checkCounts(errorCount: number, { letterHintCount, thresholds }: SpellingConditions): void {
  const isCount = (value: number) => Number.isInteger(value) && value >= 0
  if (!isCount(errorCount)) throw new RangeError('error count must be a non-negative integer')
  if (!isCount(letterHintCount)) throw new RangeError('letter hint count must be a non-negative integer')
  if (!areSpellingThresholdsValid(thresholds)) throw new RangeError(INVALID_THRESHOLDS)
}

/** The judgment that a typed word has earned. With a hint it is never better than fuzzy. */
export function deriveSpellingJudgment(
  attempt: SpellingConditions & { readonly ratedErrorCount: number },
): Judgment {
  const { ratedErrorCount, letterHintCount, abandoned, timedOut, thresholds } = attempt
  checkCounts(ratedErrorCount, attempt)
  // Comes before the look at flawlessness, so that a word given up without any error is still
  // unknown.
  if (abandoned || timedOut || ratedErrorCount > thresholds.fuzzy_max_errors) return 'unknown'
  const flawless = ratedErrorCount <= thresholds.recognized_max_errors && letterHintCount === 0
  return flawless ? 'recognized' : 'fuzzy'
}

interface SpellingScore {
  readonly judgment: Judgment
  readonly ratedErrorCount: number
  readonly typoExempted: boolean
}

/** Rates a typed word and forgives one slip onto a neighbouring key. */
export function scoreSpellingAttempt(
  attempt: SpellingConditions & {
    readonly target: string
    readonly submittedAnswer: string
    readonly rawErrorCount: number
  },
): SpellingScore {
  const { target, submittedAnswer, rawErrorCount } = attempt
  checkCounts(rawErrorCount, attempt)
  // The test for a count above 0 keeps the subtraction below from reaching -1 when the caller
  // counted no error although the texts differ.
  const typoExempted = rawErrorCount > 0 && isNeighbourKeyTypo(target, submittedAnswer)
  const ratedErrorCount = typoExempted ? rawErrorCount - 1 : rawErrorCount
  return {
    judgment: deriveSpellingJudgment({ ...attempt, ratedErrorCount }),
    ratedErrorCount,
    typoExempted,
  }
}
