/*
 * Moves one word from typing through judging to revealed, as a pure reducer over
 * `SpellingWordState`. `newSpellingWord` makes the first state and `spellingReducer` sends each
 * action to the handler for its phase. Keys pass through `withTypedKey`, and those that are wrong
 * go on to `withWrongKey`. Typing ends in `settleSpellingWord`, which adds the mistakes for
 * missing letters; after that only a rating, or a skip before the first rating, changes anything.
 */
import type { ErrorModeCode, TypedForm } from './spelling-options'
import type {
  SettleReason,
  SpellingMistake,
  SpellingRating,
  SpellingWord,
  SpellingWordState,
} from './spelling-word'
import { isKey, keyOf, landed, repeatsLanded, spellingTarget, withoutLastLetter } from './typed-letters'

/** So many wrong keys end a word on which they land. */
const MOST_WRONG_KEYS = 4

export type SpellingAction =
  | { readonly kind: 'set-error-mode'; readonly errorMode: ErrorModeCode }
  | { readonly kind: 'set-composing'; readonly isComposing: boolean }
  | { readonly kind: 'type-char'; readonly char: string }
  | { readonly kind: 'backspace' }
  | { readonly kind: 'skip' }
  | { readonly kind: 'select-judgment'; readonly rating: SpellingRating }

/**
 * Without backspace a wrong letter can't be mended, so a full length is enough. In the other modes
 * "cxt" for cat stays open until it equals the target.
 */
function isSpellingComplete({ errorMode, committed, target }: SpellingWordState): boolean {
  return errorMode === 'nobksp' ? committed.length >= target.length : committed === target
}

function withMistake(
  errors: ReadonlyMap<number, SpellingMistake>,
  mistake: SpellingMistake,
): ReadonlyMap<number, SpellingMistake> {
  // The first mistake at a position stays, whatever is typed there later. A new one goes into a
  // copy of the map, so earlier states keep theirs.
  return errors.has(mistake.position) ? errors : new Map(errors).set(mistake.position, mistake)
}

/** What was not typed, or too much, counts as wrong; what lands by itself never does. */
function mistakesOfAnswer({ target, errors }: SpellingWordState, answer: string) {
  // Only the stretch between the two lengths is looked at, since wrong keys before it were noted
  // as they were typed. Cats left at "ca" gains t at 2 and s at 3. Ice cream left at "ic" gets
  // nothing for position 3, because no key produces the space.
  const ends = [answer.length, target.length]
  let found = errors
  for (let position = Math.min(...ends); position < Math.max(...ends); position += 1) {
    const expected = target.charAt(position) || null
    const actual = answer.charAt(position) || null
    if (actual || (expected && isKey(expected))) found = withMistake(found, { position, expected, actual })
  }
  return found
}

/** Ends the typing. A word that was skipped is fuzzy; any other waits for the learner's judgment. */
export function settleSpellingWord(
  state: SpellingWordState,
  answer: string,
  reason: SettleReason,
): SpellingWordState {
  const gaveUp = reason === 'skipped'
  return {
    ...state,
    committed: answer,
    errors: mistakesOfAnswer(state, answer),
    isComposing: false,
    phase: gaveUp ? 'revealed' : 'judging',
    settleReason: reason,
    gaveUp,
    userJudgment: null,
    revisedFrom: null,
    rating: gaveUp ? 'fuzzy' : null,
    reject: null,
  }
}

/**
 * Run after each step that can fill the word, so that a complete word doesn't stay in the typing
 * phase.
 */
function settledWhenComplete(state: SpellingWordState): SpellingWordState {
  return isSpellingComplete(state) ? settleSpellingWord(state, state.committed, 'answered') : state
}

/** A word without a single letter that could be typed is complete at once. */
export function newSpellingWord(
  { id, word }: SpellingWord,
  form: TypedForm,
  errorMode: ErrorModeCode,
): SpellingWordState {
  const target = spellingTarget(word)
  return settledWhenComplete({
    wordId: id,
    target,
    form,
    errorMode,
    committed: landed(target, ''),
    errors: new Map(),
    attemptErrorCount: 0,
    isComposing: false,
    phase: 'typing',
    settleReason: null,
    gaveUp: false,
    userJudgment: null,
    revisedFrom: null,
    rating: null,
    reject: null,
  })
}

function withWrongKey(state: SpellingWordState, key: string): SpellingWordState {
  const { target, committed, errorMode } = state
  // The place the key was meant for, read before `landed` lengthens the text.
  const position = committed.length
  const attemptErrorCount = state.attemptErrorCount + 1
  const errors = withMistake(state.errors, { position, expected: target.charAt(position), actual: key })
  const failed = { ...state, attemptErrorCount, errors }
  // The word doesn't grow and the limit on wrong keys isn't applied: any number of misses leaves
  // it open. The count doubles as `seq`, so the same key missed twice gives two different rejects.
  if (errorMode === 'strictstop') {
    return { ...failed, reject: { position, actual: key, seq: attemptErrorCount } }
  }
  const typed = { ...failed, committed: landed(target, committed + key), reject: null }
  // The limit is checked before completeness. Four wrong keys on a four-letter word without
  // backspace end as `error_limit`, not as `answered`.
  return attemptErrorCount >= MOST_WRONG_KEYS
    ? settleSpellingWord(typed, typed.committed, 'error_limit')
    : settledWhenComplete(typed)
}

function withTypedKey(state: SpellingWordState, text: string): SpellingWordState {
  const { target, committed } = state
  const key = keyOf(text)
  // A full but wrong word takes no more keys, and they don't count as errors: "cqtx" for cat has
  // one wrong key, the q.
  if (key === null || committed.length >= target.length) return state
  if (key === target.charAt(committed.length)) {
    return settledWhenComplete({ ...state, committed: landed(target, committed + key), reject: null })
  }
  return repeatsLanded(committed, key) ? state : withWrongKey(state, key)
}

/**
 * Takes back letters only. The mistakes and the count of wrong keys stay, so a corrected word
 * still shows its slip in the record.
 */
function withoutLastKey(state: SpellingWordState): SpellingWordState {
  const committed = withoutLastLetter(state.target, state.committed)
  return committed === state.committed ? state : { ...state, committed, reject: null }
}

function whileTyping(state: SpellingWordState, action: SpellingAction): SpellingWordState {
  switch (action.kind) {
    case 'set-error-mode':
      if (action.errorMode === state.errorMode) return state
      // A change of mode can itself end the word: "cxt" for cat is open in `free` and complete in
      // `nobksp`.
      return settledWhenComplete({ ...state, errorMode: action.errorMode, reject: null })
    case 'set-composing':
      return { ...state, isComposing: action.isComposing }
    case 'type-char':
      return state.isComposing ? state : withTypedKey(state, action.char)
    case 'backspace':
      return state.isComposing || state.errorMode === 'nobksp' ? state : withoutLastKey(state)
    case 'skip':
      return settleSpellingWord(state, state.committed, 'skipped')
    case 'select-judgment':
      return state
  }
}

function withRating(state: SpellingWordState, rating: SpellingRating): SpellingWordState {
  const { userJudgment: chosen, revisedFrom } = state
  // The first rating reveals the word. Later ones keep the earliest choice in `revisedFrom`:
  // fuzzy, unknown, known leaves fuzzy there. A skipped word has no choice to change, so its
  // rating stays fuzzy.
  if (state.phase === 'judging') return { ...state, phase: 'revealed', userJudgment: rating, rating }
  if (chosen === null || chosen === rating) return state
  return { ...state, userJudgment: rating, rating, revisedFrom: revisedFrom ?? chosen }
}

/** What a step of the learner makes of the word; the same state when the step does not apply. */
export function spellingReducer(state: SpellingWordState, action: SpellingAction): SpellingWordState {
  if (state.phase === 'typing') return whileTyping(state, action)
  if (action.kind === 'select-judgment') return withRating(state, action.rating)
  // A typed word that isn't rated yet can still be given up; its reason changes from `answered` or
  // `error_limit` to `skipped`.
  if (action.kind === 'skip' && state.phase === 'judging') {
    return settleSpellingWord(state, state.committed, 'skipped')
  }
  return state
}
