/*
 * Checks the way of a word from single keys to the submission that is sent. Most tests drive a
 * real `TypedWord` through `press` and read its store or its finished result, so reducer, rating
 * and sending are tried together. Tables hold the typing and the rating cases; separate tests
 * cover composing, changed ratings, time and repeated sending. The last test presses pseudo-random
 * keys and holds the records against the schema.
 */
import { describe, expect, test } from 'vitest'
import { SpellingAttemptRecord } from '@/shared/contracts/learning/spelling-attempt'
import { type ErrorModeCode, errorModeByCode } from './spelling-options'
import { newSpellingWord, spellingReducer } from './spelling-reducer'
import { createSpellingSendings } from './spelling-sendings'
import { buildSpellingSubmission, type SubmissionContext } from './spelling-submission'
import { type SpellingRating, type SpellingWordState, spellingCells } from './spelling-word'
import { createTypedWord, type TypedWord } from './typed-word'

const wordId = '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b'
const bookId = '5a4d3f2b-8c1e-4e6f-8a9b-0c1d2e3f4a5b'

/** Types a text; "<" takes the last letter back, ">" skips the word. */
function press(typed: TypedWord, keys: string): void {
  // Goes key by key, so an empty string presses nothing; the random run relies on that once a word
  // is full.
  for (const key of keys) {
    if (key === '<') typed.act({ kind: 'backspace' })
    else if (key === '>') typed.act({ kind: 'skip' })
    else typed.act({ kind: 'type-char', char: key })
  }
}

/**
 * The form is fixed to `tracing`, as these cases are about the keys and the error mode.
 */
function typeWord(word: string, errorMode: ErrorModeCode, keys: string): TypedWord {
  const typed = createTypedWord({ word: { id: wordId, word }, form: 'tracing', errorMode })
  press(typed, keys)
  return typed
}

/** "1:a/q 2:t/-" is a q in place of the a, and a missing t. */
const mistakesOf = ({ errors }: SpellingWordState) =>
  [...errors.values()].map((each) => `${each.position}:${each.expected}/${each.actual ?? '-'}`).join(' ')

// The columns are word, error mode, keys, what stands at the end, the settle reason or else the
// phase, the mistakes, and the count of wrong keys. The last two differ on purpose: "cq<s<at" has
// two wrong keys but one mistake, since q was first at position 1.
test.each<[string, ErrorModeCode, string, string, string, string, number]>([
  ['Cat', 'free', 'CaT', 'cat', 'answered', '', 0],
  ['cat', 'free', '1 c,', 'c', 'typing', '', 0],
  ['cat', 'free', 'cqt', 'cqt', 'typing', '1:a/q', 1],
  ['cat', 'free', 'cqtx', 'cqt', 'typing', '1:a/q', 1],
  ['cat', 'free', 'cqt<<at', 'cat', 'answered', '1:a/q', 1],
  ['cat', 'free', 'cq<s<at', 'cat', 'answered', '1:a/q', 2],
  ['cats', 'free', 'cq<q<q<q', 'cq', 'error_limit', '1:a/q 2:t/- 3:s/-', 4],
  ['cat', 'nobksp', 'cs<t', 'cst', 'answered', '1:a/s', 1],
  ['phrases', 'nobksp', 'qqqq', 'qqqq', 'error_limit', '0:p/q 1:h/q 2:r/q 3:a/q 4:s/- 5:e/- 6:s/-', 4],
  ['cat', 'strictstop', 'xxxxxcxat', 'cat', 'answered', '0:c/x 1:a/x', 6],
  ['cats', 'free', 'ca>t', 'ca', 'skipped', '2:t/- 3:s/-', 0],
  ["o'clock", 'strictstop', "o'clock", "o'clock", 'answered', '', 0],
  ['well-off', 'strictstop', 'well-off', 'well-off', 'answered', '', 0],
  // What no key produces lands by itself, and goes with the letter before it.
  ['ice cream', 'strictstop', 'icecream', 'ice cream', 'answered', '', 0],
  ['ice cream', 'nobksp', 'icecreak', 'ice creak', 'answered', '8:m/k', 1],
  ['ice cream', 'free', 'icec<', 'ice ', 'typing', '', 0],
  ['ice cream', 'free', 'icec<<', 'ic', 'typing', '', 0],
  ['ice cream', 'free', 'ic>', 'ic', 'skipped', '2:e/- 4:c/- 5:r/- 6:e/- 7:a/- 8:m/-', 0],
  ['(be) of', 'free', '<b<', '(', 'typing', '', 0],
  ['café', 'free', 'caf', 'café', 'answered', '', 0],
  ['résumé', 'free', 'resum', 'résumé', 'answered', '', 0],
  ['o’clock', 'free', "o'clock", 'o’clock', 'answered', '', 0],
  ['résumé', 'free', 'rx', 'réx', 'typing', '2:s/x', 1],
  ['……', 'free', '', '......', 'answered', '', 0],
])('%s in %s typed as %j', (word, mode, keys, committed, outcome, mistakes, wrongKeys) => {
  const state = typeWord(word, mode, keys).store.getState()
  // `settleReason` is null while the word is typed, so the phase takes its place in the
  // comparison.
  expect([state.committed, state.settleReason ?? state.phase, mistakesOf(state)]).toEqual([
    committed,
    outcome,
    mistakes,
  ])
  expect(state.attemptErrorCount).toBe(wrongKeys)
})

test('a letter that does not land is told apart from the same one pressed again', () => {
  const { store } = typeWord('cat', 'strictstop', 'cx')
  const first = store.getState().reject
  expect(first).toEqual({ position: 1, actual: 'x', seq: 1 })
  // The x is missed at the same position again; only `seq` changes, from 1 to 2.
  const again = spellingReducer(store.getState(), { kind: 'type-char', char: 'x' })
  expect(again.reject?.seq).toBe(2)
  // The old reject belongs to the mode that refused the key, and goes when that mode is left.
  expect(spellingReducer(again, { kind: 'set-error-mode', errorMode: 'free' }).reject).toBeNull()
})

test('nothing lands while an input method composes; another error mode can complete the word', () => {
  const typed = typeWord('cat', 'free', 'cx')
  typed.act({ kind: 'set-composing', isComposing: true })
  // Neither the letter nor the backspace may act here: a t would give "cxt", a backspace "c".
  press(typed, 't<')
  expect(typed.store.getState().committed).toBe('cx')
  typed.act({ kind: 'set-composing', isComposing: false })
  press(typed, 't')
  expect(typed.store.getState().phase).toBe('typing')
  // "cxt" has the full length but isn't cat, so it completes only once the mode no longer asks for
  // equality.
  typed.act({ kind: 'set-error-mode', errorMode: 'nobksp' })
  expect(typed.store.getState()).toMatchObject({ phase: 'judging', settleReason: 'answered' })
})

test('the cells show what was typed, and the rest once the word is settled', () => {
  // Each cell becomes its letter and the first letter of its status; "_" stands for a cell without
  // a letter.
  const shown = (state: SpellingWordState) =>
    spellingCells(state).map(({ typed, status }) => `${typed ?? '_'}${status.charAt(0)}`)
  const typed = typeWord('at it', 'free', 'xt')
  // The space landed by itself after the t and counts as correct. The last two cells are still
  // empty.
  expect(shown(typed.store.getState())).toEqual(['xi', 'tc', ' c', '_p', '_p'])
  press(typed, '>')
  // The missing i and t are filled in now but stay pending, so they can be told from typed
  // letters.
  expect(shown(typed.store.getState())).toEqual(['xi', 'tc', ' c', 'ip', 'tp'])
})

test('the first choice of a rating is remembered, and only a rating can be changed', () => {
  const typed = typeWord('cat', 'free', 'cat')
  // Gives the rating shown and the first choice after each step.
  const rate = (rating: SpellingRating) => {
    typed.act({ kind: 'select-judgment', rating })
    const { rating: shown, revisedFrom } = typed.store.getState()
    return [shown, revisedFrom]
  }
  expect(rate('fuzzy')).toEqual(['fuzzy', null])
  // The same rating again is no change, so no first choice is noted.
  expect(rate('fuzzy')).toEqual(['fuzzy', null])
  expect(rate('unknown')).toEqual(['unknown', 'fuzzy'])
  expect(rate('known')).toEqual(['known', 'fuzzy'])
  // A skip comes too late once the word is rated.
  press(typed, '>')
  expect(typed.store.getState().gaveUp).toBe(false)

  // A word given up before any rating can't be rated afterwards.
  const skipped = typeWord('cat', 'free', '>')
  skipped.act({ kind: 'select-judgment', rating: 'known' })
  expect(skipped.store.getState()).toMatchObject({ rating: 'fuzzy', userJudgment: null })
})

test('the time of a word ends with its last key, and goes on when the learner comes back', () => {
  // The clock is moved by hand, so the durations are exact and don't depend on how fast the test
  // runs.
  let clock = 1000
  const now = () => clock
  const word = { id: wordId, word: 'cat' }
  const start = (remembered?: ReturnType<TypedWord['captureAttempt']>) =>
    createTypedWord({ word, form: 'tracing', errorMode: 'free', remembered, now })
  const first = start()
  press(first, 'ca')
  clock += 700.4
  expect(first.finalize()).toBeNull()
  const left = first.captureAttempt()
  // Time away from the word, which must not count.
  clock += 9000
  const second = start(left)
  clock += 300
  press(second, 't')
  clock += 5000
  // 700.4 before the break and 300 after it make 1000.4, recorded as 1000. The 5000 after the last
  // key are left out. No rating was chosen, so finalizing counts the word as given up.
  expect(second.finalize()).toMatchObject({ durationMs: 1000, gaveUp: true, rating: 'fuzzy' })
  expect(second.finalize()).toEqual(second.finalize())
  // A settled word that is restored keeps its time, even though the clock runs on.
  const settled = start(second.captureAttempt())
  clock += 5000
  expect(settled.finalize()).toEqual(second.finalize())

  // What is remembered belongs to the word with its id. Here the id is another one, so typing
  // starts afresh although the spelling is the same.
  const other = createTypedWord({
    word: { ...word, id: bookId },
    form: 'tracing',
    errorMode: 'free',
    remembered: left,
  })
  expect(other.store.getState().committed).toBe('')
})

/** Rates a typed word as the learner changes their mind, and gives what comes of it. */
function rated(typed: TypedWord, ...ratings: readonly SpellingRating[]) {
  for (const rating of ratings) typed.act({ kind: 'select-judgment', rating })
  // Null only while the word is still typed, which here would mean a mistake in the test case.
  const result = typed.finalize()
  if (!result) throw new Error('The word is still being typed')
  return result
}

/**
 * Ids that count up show in which order they were asked for.
 */
const numbered = () => {
  let count = 0
  return () => `e${++count}`
}

describe('what is sent', () => {
  const context: Omit<SubmissionContext, 'sending' | 'target'> = {
    bookId,
    side: 'study',
    mode: 'planned',
    sessionId: 's',
    dayNumber: 3,
    judgmentOrder: 7,
    occurredAt: '2026-01-01T00:00:00Z',
  }

  // The columns are the name, word, error mode, keys, the ratings in turn, and the part of the
  // record that matters. In the phrase case h/m and e/x are the recorded mistakes, though j and w
  // stand in the end: four wrong keys, two mistakes, none forgiven.
  test.each<[string, string, ErrorModeCode, string, readonly SpellingRating[], object]>([
    [
      'a slip onto the next key is forgiven',
      'cat',
      'nobksp',
      'cst',
      ['known'],
      {
        raw_error_count: 1,
        rated_error_count: 0,
        derived_judgment: 'recognized',
        final_judgment: 'recognized',
      },
    ],
    [
      'a slip that was taken back is not',
      'cat',
      'free',
      'cqt<<at',
      ['known'],
      { raw_error_count: 1, rated_error_count: 1, derived_judgment: 'fuzzy' },
    ],
    [
      'the first wrong key decides, not the one that stands',
      'phrase',
      'free',
      'pmrasx<<<<<jrasw',
      ['fuzzy'],
      { raw_error_count: 2, rated_error_count: 2, derived_judgment: 'fuzzy' },
    ],
    [
      'a skipped word is fuzzy to the server, unknown by its typing',
      'cats',
      'free',
      'ca>',
      [],
      { abandoned: true, user_selected_judgment: null, final_judgment: 'fuzzy', derived_judgment: 'unknown' },
    ],
    [
      'the learner has the last word',
      'cats',
      'strictstop',
      'xcxaxts',
      ['unknown', 'known'],
      { attempt_error_count: 3, derived_judgment: 'unknown', final_judgment: 'recognized' },
    ],
  ])('%s', (_, word, mode, keys, ratings, expected) => {
    const result = rated(typeWord(word, mode, keys), ...ratings)
    // A new register has nothing saved, so there is always something to send.
    const sending = createSpellingSendings().next(result, false)
    if (!sending) throw new Error('Nothing to send')
    const { attempt } = buildSpellingSubmission(result, { ...context, target: word, sending })
    // Comparing the issues instead of a success flag makes a failure show which fields the schema
    // refuses.
    expect(SpellingAttemptRecord.safeParse(attempt.props).error?.issues ?? []).toEqual([])
    expect(attempt.props).toMatchObject({ ...expected, error_mode: errorModeByCode[mode] })
  })

  test('a changed rating goes out as the first one and its correction', () => {
    const result = rated(typeWord('Cat', 'free', 'cat'), 'fuzzy', 'unknown')
    // The original takes e1, its correction e2 and the spelling event e3, in the order in which
    // `firstSending` asks for them.
    const sending = createSpellingSendings(numbered()).next(result, false)
    if (!sending) throw new Error('Nothing to send')
    const { judgments, attempt } = buildSpellingSubmission(result, { ...context, target: 'Cat', sending })
    const original = {
      wordId,
      wordLabel: 'Cat',
      judgmentOrder: 7,
      sessionId: 's',
      judgmentSource: 'spelling_manual',
      spellingForm: 'tracing',
      spellingEventId: 'e3',
      sessionEntrySource: 'mode_default',
      bookId,
      dayNumber: 3,
      judgment: 'fuzzy',
      eventId: 'e1',
    }
    // Both judgments go out together although the word was never sent before, so the first opinion
    // isn't lost.
    expect(judgments).toEqual([
      original,
      { ...original, judgment: 'unknown', eventId: 'e2', isCorrection: true, correctedEventId: 'e1' },
    ])
    expect(attempt).toMatchObject({ eventId: 'e3', props: { judgment_event_id: 'e1' } })
  })

  test('a refused rating keeps its ids, a saved one is not sent again, a changed one corrects the first', () => {
    const sendings = createSpellingSendings(numbered())
    const typed = typeWord('cat', 'free', 'cat')
    // The same typed word is used throughout, so ratings add up from call to call; without
    // arguments it asks again with the last one. `true` says that the session counts the word as
    // judged.
    const next = (...ratings: readonly SpellingRating[]) => sendings.next(rated(typed, ...ratings), true)
    const first = next('fuzzy')
    expect(first).toMatchObject({ original: { eventId: 'e1', judgment: 'fuzzy' }, correction: null })
    // Not confirmed yet, so the very same object comes back with its ids.
    expect(next()).toBe(first)
    if (first) sendings.confirm(first)
    expect(next()).toBeNull()

    // The first sending used e1 and e2, the latter for its spelling event, so the correction gets
    // e3.
    const changed = next('unknown')
    expect(changed).toMatchObject({
      original: first?.original,
      correction: { eventId: 'e3', judgment: 'unknown' },
    })
    expect(next()).toBe(changed)
    // It may have arrived, though no answer came: the old rating has to be said again.
    const back = next('fuzzy')
    // The unconfirmed correction isn't dropped in favour of the original. Going back to fuzzy
    // takes a new id, e4, and still corrects e1.
    expect(back).toMatchObject({
      original: first?.original,
      correction: { eventId: 'e4', judgment: 'fuzzy' },
    })
    if (back) sendings.confirm(back)
    expect(next()).toBeNull()
    // Typed anew in another error mode, but with the saved judgment: the register goes by word id,
    // so nothing is sent.
    expect(sendings.next(rated(typeWord('cat', 'nobksp', 'cat'), 'fuzzy'), true)).toBeNull()

    const rerated = next('known')
    if (rerated) sendings.confirm(rerated)
    // Left unrated when it comes again, the word keeps what the learner said of it.
    expect(sendings.next(rated(typeWord('cat', 'free', 'cat')), true)).toBeNull()
  })

  /** The same numbers in every run. */
  function random(seed: number) {
    let state = seed
    return (below: number) => {
      // `Math.imul` multiplies in 32 bits without rounding and the mask keeps 31 of them, so the
      // quotient lies from 0 up to but not including 1. The result is a whole number from 0 to
      // `below` - 1.
      state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff
      return Math.floor((state / 0x80000000) * below)
    }
  }

  test('whatever is pressed, the record never contradicts itself', () => {
    const words = [
      'cat',
      'Ice cream',
      "o'clock",
      'o’clock',
      'well-off',
      'résumé',
      '(be) fond of',
      'ﬁancée ',
      '½',
      'zoë 𝒳',
    ]
    const modes: readonly ErrorModeCode[] = ['free', 'strictstop', 'nobksp']
    const ratings: readonly SpellingRating[] = ['known', 'fuzzy', 'unknown']
    const outcomes = new Set<string>()
    for (let seed = 1; seed <= 3000; seed += 1) {
      // One generator feeds all choices of a run, so the seed in a failure message is enough to
      // repeat it.
      const below = random(seed * 7919)
      const pick = <Item>(items: readonly Item[], otherwise: Item) => items[below(items.length)] ?? otherwise
      const word = pick(words, '')
      const typed = typeWord(word, pick(modes, 'free'), '')
      // Only the normalised target is needed, to know the right next key; the mode given here has
      // no effect on it.
      const { target } = newSpellingWord({ id: wordId, word }, 'tracing', 'free')
      // From 2 to 13: the right key comes half the time in the most careless runs and 12 times in
      // 13 in the most careful. That lets some words be finished and others run into the limit.
      const carefulness = 2 + below(12)
      for (let step = 0; step < 40; step += 1) {
        // Empty once the word is full, and then nothing is pressed.
        const right = target.charAt(typed.store.getState().committed.length)
        // Three of the twelve wrong choices are a backspace, so letters are taken back often
        // enough to matter.
        press(typed, below(carefulness) > 0 ? right : pick([..."abesxz'- <<<"], 'a'))
        if (below(60) === 0) typed.act({ kind: 'set-error-mode', errorMode: pick(modes, 'free') })
        if (below(80) === 0) press(typed, '>')
        // Does nothing while the word is typed; afterwards it rates the word or changes the
        // rating.
        if (below(4) === 0) typed.act({ kind: 'select-judgment', rating: pick(ratings, 'fuzzy') })
      }
      // Words still open after 40 steps are skipped, as `rated` throws for a word without a
      // result.
      if (!typed.finalize()) press(typed, '>')
      const result = rated(typed)
      const sending = createSpellingSendings().next(result, false)
      if (!sending) throw new Error('Nothing to send')
      const { attempt } = buildSpellingSubmission(result, { ...context, target: word, sending })
      const { error } = SpellingAttemptRecord.safeParse(attempt.props)
      expect(error?.issues ?? [], `seed ${seed}: ${JSON.stringify(attempt.props)}`).toEqual([])
      const exempted = attempt.props.errors.some((each) => each.typo_exempted)
      // A set, since it matters only that an outcome occurred, not how often.
      outcomes.add(`${result.settleReason}${exempted ? ' forgiven' : ''}`)
    }
    // The run is worth something only while it reaches every outcome.
    const expected = ['answered', 'answered forgiven', 'error_limit', 'skipped', 'skipped forgiven']
    // Further outcomes may turn up as well; only these five have to.
    expect([...outcomes]).toEqual(expect.arrayContaining(expected))
  }, 30_000)
})
