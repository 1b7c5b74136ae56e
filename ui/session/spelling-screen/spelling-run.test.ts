/*
 * Drives the spelling run against a faked two-word session, with real typed words standing on the
 * stage. The fake logs saves, moves forward and settlements in one list and what the learner is
 * told in another, so a test can check order across calls. Queued answers decide which saves are
 * refused. Showing a word builds its stage from what the run recalls, and that is how a test sees
 * what survives going back.
 */
import { beforeEach, expect, it } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import type { SpellingRating } from '@/ui/session/spelling/spelling-word'
import { createTypedWord, type TypedWord } from '@/ui/session/spelling/typed-word'
import { createSpellingRun } from './spelling-run'
import type { SpellingSessionModel } from './spelling-session-model'

let steps: string[]
/**
 * Kinds of failure in the order told, with 'over' for a clearing of the messages.
 */
let told: string[]
/** What the session says of the next saves; all later ones succeed. */
let answers: (boolean | Promise<boolean>)[]
/**
 * Event ids of all saves in one row: an id that turns up twice is the same judgment sent again.
 */
let ids: (string | undefined)[]
/** The words that the session counts as judged. */
let judged: Set<string>

// `judged` is renewed here and not in `start`, so a test can mark a word before its session opens.
beforeEach(() => {
  steps = []
  told = []
  answers = []
  ids = []
  judged = new Set()
})

function start() {
  const words = ['cat', 'dog']
  let index = 0
  let stage: TypedWord
  // Built anew on each call from the index and the judged words. A page taken earlier keeps the
  // values of its own moment.
  const page = (): SpellingSessionModel => ({
    state: {
      bookId: 'no-uuid',
      mode: 'speed',
      side: 'study',
      sessionId: 's1',
      currentWord: { word_id: `w${index}`, spelling: words[index] ?? '' },
      currentIndex: index,
      totalWords: words.length,
      sessionWords: [],
      completedWords: 0,
      progress: { kind: 'position', at: 1, total: 2 },
      isLoading: false,
      error: null,
      isOffline: false,
      recognizedCount: 0,
      fuzzyCount: 0,
      unknownCount: 0,
      showSummary: false,
      wrapupOutcome: null,
      completion: 'round',
      canGoBack: index > 0,
      isCurrentWordJudged: judged.has(`w${index}`),
      getTimeSpentSeconds: () => 0,
      getTodayTotalSeconds: () => 0,
      crossedBusinessDay: () => false,
    },
    actions: {
      async submitSpellingWord({ judgments, attempt }) {
        // Empty places are dropped, so a word rated once sends one judgment and a corrected one
        // sends two.
        const sent = judgments.flatMap((each) => (each ? [each] : []))
        ids.push(...sent.map(({ eventId }) => eventId))
        steps.push(`save ${sent.map(({ judgment }) => judgment).join(', then ')} of ${attempt.props.book_id}`)
        // A queued false passes `??`; only an empty queue falls back to true. The step is logged
        // before this wait, so a save shows even while its answer is open.
        const isSaved = await (answers.shift() ?? true)
        // A refused save marks nothing as judged, so the run still sees the word as new.
        for (const { wordId } of isSaved ? sent : []) judged.add(wordId)
        return isSaved
      },
      // Nothing stops at the last word: going on from 'dog' shows an empty word and still answers
      // 'advanced'.
      handleNext() {
        steps.push('next')
        show(index + 1)
        return 'advanced'
      },
      handlePrev: () => show(index - 1),
      handleStop: () => steps.push('settle'),
      handleRestart() {},
      handleReconnect: async () => {},
      settlementReturn: { entry: 'speed' },
    },
  })
  // The callback reads `index` and `stage` when it is called, so the run follows the word in
  // front.
  const run = createSpellingRun(() => ({ page: page(), sessionEntrySource: undefined, stage }), {
    tell: (kind) => told.push(kind),
    clear: () => told.push('over'),
  })
  function show(at: number) {
    index = at
    const word = { id: `w${at}`, word: words[at] ?? '' }
    // Session and form must match what the run keeps attempts under, or the memory would start
    // empty.
    const remembered = run.recall('s1', 'tracing', word.id)
    stage = createTypedWord({ word, form: 'tracing', errorMode: 'free', remembered })
  }
  // Comes after the run is made, because even the first word asks it for a remembered attempt.
  show(0)
  return {
    run,
    type: () => {
      for (const char of words[index] ?? '') stage.act({ kind: 'type-char', char })
    },
    rate: (rating: SpellingRating) => stage.act({ kind: 'select-judgment', rating }),
    // Throws on an unfinished word, so that a test can't go on with nothing by mistake.
    goOn() {
      const result = stage.finalize()
      if (!result) throw new Error('Nothing to go on with')
      return run.advance(result)
    },
    phase: () => stage.store.getState().phase,
  }
}

it('sends again what was refused, with the change since then as its correction', async () => {
  const { run, type, rate, goOn, phase } = start()
  answers = [false, false]
  type()
  rate('known')
  expect(await goOn()).toBe('unavailable')
  rate('fuzzy')
  expect(await goOn()).toBe('unavailable')
  expect(await goOn()).toBe('advanced')
  expect(told).toEqual(['word', 'word', 'over'])
  const pair = 'save recognized, then fuzzy of null'
  expect(steps).toEqual(['save recognized of null', pair, pair, 'next'])
  // Three saves sent five ids: one judgment, then the pair twice. Places 0, 1 and 3 are the first
  // judgment, 2 and 4 its correction.
  const [first, again, correction] = ids
  expect([again, ids[3], ids[4]]).toEqual([first, first, correction])

  // Back on it the learner finds it as they left it, and nothing is sent that is saved.
  steps = []
  run.goBack()
  expect(phase()).toBe('revealed')
  expect(await goOn()).toBe('advanced')
  run.goBack()
  rate('unknown')
  await goOn()
  expect(steps).toEqual(['next', 'save recognized, then unknown of null', 'next'])
  // The first judgment keeps its id even after it was saved; the new second thought gets one of
  // its own.
  expect(ids.at(-2)).toBe(first)
  expect(ids.at(-1)).not.toBe(correction)
})

it('says a word anew that the session has dropped since it was saved', async () => {
  const { run, type, rate, goOn } = start()
  type()
  rate('known')
  await goOn()
  run.goBack()
  // The session no longer counts the word as judged, so the same rating goes out again under a
  // second id.
  judged.clear()
  expect(await goOn()).toBe('advanced')
  expect(steps).toEqual(['save recognized of null', 'next', 'save recognized of null', 'next'])
  expect(new Set(ids).size).toBe(2)
})

it('saves a rated word from which the learner goes back', async () => {
  const { run, type, rate, goOn, phase } = start()
  type()
  rate('known')
  await goOn()
  type()
  rate('fuzzy')
  steps = []
  told = []
  // One refusal is for the save behind the learner's back, the other for the new try on stopping.
  answers = [false, false]
  run.goBack()
  expect(phase()).toBe('revealed')
  // `goBack` returns no promise, so its message has to be waited for.
  await expect.poll(() => told).toEqual(['left'])
  await run.stop()
  expect(told).toEqual(['left', 'stop'])
  expect(steps).toEqual(Array(2).fill('save fuzzy of null'))

  // On the word again, the learner finds their rating and can send it.
  await goOn()
  // The call before left 'cat', which was saved already; this one sends the remembered rating of
  // 'dog'.
  expect(await goOn()).toBe('advanced')
  expect(steps.slice(2)).toEqual(['next', 'save fuzzy of null', 'next'])
})

it('lets the learner stop though a word is refused again and again', async () => {
  const { run, type, rate } = start()
  answers = [false, false]
  type()
  rate('known')
  await run.stop()
  expect([told, steps]).toEqual([['stop'], ['save recognized of null']])
  // Refused once more, but the learner was told the first time, so the session settles.
  await run.stop()
  expect(steps.at(-1)).toBe('settle')
})

it('settles only when everything is saved', async () => {
  const { run, type, rate, goOn } = start()
  const slow = later<boolean>()
  // The first answer stays open while the stop begins; the false meets the save that stopping
  // tries again.
  answers = [slow.promise, false]
  type()
  rate('known')
  const going = goOn()
  const stopping = run.stop()
  expect(run.stop()).toBe(stopping)
  slow.resolve(false)
  expect(await going).toBe('unavailable')
  await stopping
  // No 'word' beside it: a save that fails during a stop leaves the telling to the stop.
  expect(told).toEqual(['stop'])
  await run.stop()
  expect(steps).toEqual([...Array(3).fill('save recognized of null'), 'settle'])
})

it('counts a word that waits for its rating as skipped when the session stops, and leaves one that is typed', async () => {
  const { run, type } = start()
  await run.stop()
  type()
  await run.stop()
  // The first stop finds an untouched word and saves nothing. The second finds it typed but
  // unrated, and saves it as fuzzy.
  expect(steps).toEqual(['settle', 'save fuzzy of null', 'settle'])
})

it('keeps the form until the word is saved', async () => {
  const { run, type, rate } = start()
  // An untouched word has nothing to save, so the form may change at once.
  expect(await run.leaveForm()).toBe(true)
  answers = [false]
  type()
  rate('known')
  expect(await run.leaveForm()).toBe(false)
  expect([told, steps]).toEqual([['word'], ['save recognized of null']])
  expect(await run.leaveForm()).toBe(true)
  expect(steps.at(-1)).toBe('next')
})

it('takes nothing back of a word that is judged already when it is skipped', async () => {
  judged.add('w0')
  const { type, goOn } = start()
  type()
  expect(await goOn()).toBe('advanced')
  expect(steps).toEqual(['next'])
})
