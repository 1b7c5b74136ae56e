/*
 * Runs the whole session hook in a browser against a practice server that notes in steps, in
 * order, what it was asked to do. A test draws a session, acts through its actions and polls the
 * state, since answers arrive later. Meanwhile it can change the server's notebook, to imitate
 * what judgments do to the list, or refuse judgments, to imitate a lost answer. Drawing null on
 * the page stands for a learner who leaves without the exit button. The order of the steps is
 * often the real assertion.
 */
import { expect, it, test, vi } from 'vitest'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { hostFailure } from '@/ui/core/api/host.fixture'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { requestOutboxSync } from '@/ui/core/outbox/use-offline-sync'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { drawSession } from '@/ui/session/practice-run/drawn-session.fixture'
import { judgmentsSent, practiceServer, typedWord } from '@/ui/session/practice-run/practice.fixture'
import { sampleVocabularyWord } from './notebook.fixture'
import { useVocabularyJudgmentSession } from './use-vocabulary-judgment-session'
import type { VocabularyJudgmentSession, VocabularySessionInput } from './vocabulary-judgment-session'

signInForEachTest()

const words = [1, 2, 3].map((number) => samplePracticeWord(number))

type Server = ReturnType<typeof practiceServer>

function notebookServer(...options: Parameters<typeof practiceServer>): Server {
  const server = practiceServer(...options)
  // Entry n stands for word n, so sampleId(n) finds the same word in the notebook and in a record.
  server.notebook = words.map((_, index) => sampleVocabularyWord(index + 1))
  return server
}

/**
 * The input is spread last, so a test can replace the record or the exit. The exit is noted in the
 * same list as the requests, which makes their order comparable.
 */
function study(server: Server, input: Partial<VocabularySessionInput> = {}) {
  vi.stubGlobal('desktop', server.host)
  const record = { source: { mode: 'vocabulary' }, side: 'review' } as const
  const onExit = () => server.steps.push('exit')
  return drawSession(() => useVocabularyJudgmentSession({ record, onExit, ...input }))
}

const onScreen = (session: () => VocabularyJudgmentSession) => () => session().state.currentWord?.spelling

it('goes through the words of a filter that its own judgments empty', async () => {
  const server = notebookServer(words)
  // Each judgment makes its word reviewed, so a list read afterwards no longer contains it. The
  // session must still lead through all three.
  const session = study(server, { filter_reviewed: false })
  await expect.poll(onScreen(session)).toBe('word1')
  for (const number of [1, 2, 3]) {
    await expect.poll(onScreen(session)).toBe(`word${number}`)
    expect(session().actions.handleNext()).toBe('blocked')
    // Changed before the judgment is sent, so that any list read because of it already shows the
    // word as reviewed.
    server.notebook = server.notebook.map((known) =>
      known.content_id === sampleId(number) ? { ...known, reviewed_in_vocabulary: true } : known,
    )
    session().actions.handleJudge(number === 2 ? 'unknown' : 'recognized')
    await expect.poll(() => session().state.canGoNext).toBe(true)
    // After the last word the answer is completed, not advanced; before a judgment, as above, it
    // is blocked.
    expect(session().actions.handleNext()).toBe(number === 3 ? 'completed' : 'advanced')
  }
  await expect.poll(() => session().state.showCompletionSummary).toBe(true)
  expect(session().state.wrapupOutcome?.status).toBe('settled')
  // Two of three words are recognised: 66.7 percent, rounded to 67.
  expect(session().actions.getStudySummary()).toMatchObject({
    totalWords: 3,
    recallRate: 67,
    timeSpentSeconds: 30,
  })
  expect(server.steps).toEqual([
    'open continue',
    'begin',
    'judge word1 recognized on review',
    'advance to 1',
    'judge word2 unknown on review',
    'advance to 2',
    'judge word3 recognized on review',
    'advance to 3',
    'end after 3 words',
    'end record by complete at 3',
  ])
  const end = server.host.sent.find(({ endpoint }) => /learning-sessions.*\/end$/.test(endpoint))
  // The end of the record carries no duration, although the summary tells of 30 seconds.
  expect(JSON.parse(end?.body ?? '')).toMatchObject({ duration_ms: 0 })
})

const judgedEvents = (server: Server) => judgmentsSent(server).map(({ event_id }) => event_id)

/**
 * Leaves the session with an unconfirmed judgment of word1. The refusal is lifted only after the
 * error has shown, as the first attempt might otherwise get through.
 */
async function loseAnswer(server: Server, session: () => VocabularyJudgmentSession): Promise<void> {
  server.refusals.set('judge', () => {
    throw hostFailure('SERVER_UNREACHABLE')
  })
  await expect.poll(onScreen(session)).toBe('word1')
  session().actions.handleJudge('unknown')
  await expect.poll(() => session().state.judgmentError).not.toBeNull()
  server.refusals.delete('judge')
}

it('sends a judgment again whose answer was lost, and nothing else before it is confirmed', async () => {
  const server = notebookServer(words)
  const session = study(server)
  await loseAnswer(server, session)
  expect(session().state).toMatchObject({ hasPendingJudgment: true, hasJudged: false, canGoNext: false })
  // Must be ignored: the unknown from before is still unconfirmed.
  session().actions.handleJudge('recognized')
  session().actions.handleRetryJudgment()
  // The second retry finds the first under way and sends nothing.
  session().actions.handleRetryJudgment()
  await expect.poll(() => session().state.currentJudgment).toBe('unknown')
  // The lost attempt and the retry share one event id, which is why distinct ids are counted and
  // not requests.
  expect(new Set(judgedEvents(server)).size).toBe(1)
  expect(server.steps.filter((step) => step.startsWith('judge'))).toEqual(['judge word1 unknown on review'])

  // Once confirmed, the word may be judged again, and that goes out as a correction.
  session().actions.handleJudge('fuzzy')
  await expect.poll(() => session().state.currentJudgment).toBe('fuzzy')
  expect(server.steps).toContain('judge word1 fuzzy on review as a correction')
  expect(judgmentsSent(server).at(-1)?.response_time_status).toBe('unmeasured')
})

// The exit button ends the session by an action, the other page by taking the screen away. Both
// must hand the judgment to the outbox.
test.each([
  ['by the exit', (session: VocabularyJudgmentSession) => session.actions.handleExit()],
  ['by another page', () => drawOnPage(null)],
])('brings an unconfirmed judgment to the server when the learner leaves %s', async (_, leave) => {
  const server = notebookServer(words)
  const session = study(server)
  await loseAnswer(server, session)
  leave(session())
  await expect.poll(() => useOfflineProgressStore.getState().offlineQueue).toHaveLength(1)
  await requestOutboxSync()
  await expect.poll(() => server.steps).toContain('end after 1 words')
  expect(new Set(judgedEvents(server)).size).toBe(1)
  const isJudgment = (step: string) => step.startsWith('judge')
  // The judgment has to arrive before the end, which already counts its word.
  expect(server.steps.findIndex(isJudgment)).toBeLessThan(server.steps.indexOf('end after 1 words'))
  // It must not be asked again when the learner comes back.
  expect(server.steps).toContain('end record by exit at 1')
})

it('keeps an unconfirmed judgment for a learner who signs out', async () => {
  const server = notebookServer(words)
  await loseAnswer(server, study(server))
  // The account goes before the page does, so the session is left while nobody is signed in. The
  // judgment must still turn up in the queue of the account that comes back.
  switchStorageAccount(null)
  drawOnPage(null)
  switchStorageAccount('42')
  await expect.poll(() => useOfflineProgressStore.getState().offlineQueue).toHaveLength(1)
})

it('goes on in the order of its record, past a word that its own judgment takes out of the notebook', async () => {
  // The record's order differs from the notebook's, and position 1 means that word3 is already
  // passed. The session therefore starts at word1 with nothing to go back to.
  const wordIds = [3, 1, 2].map((number) => sampleId(number))
  const server = notebookServer(words, { record: sampleSessionRecord(wordIds, { position: 1 }) })
  const session = study(server)
  await expect.poll(onScreen(session)).toBe('word1')
  expect(session().state).toMatchObject({ canGoBack: false, progress: { passed: 1, total: 3 } })

  const [first, second] = server.notebook
  server.takenOut = first
  session().actions.handleJudge('recognized')
  // Nobody calls handleNext here: the judged word has left the notebook, and the session moves on
  // by itself. It still counts as recognised and as passed.
  await expect.poll(onScreen(session)).toBe('word2')
  expect(session().state).toMatchObject({ recognizedCount: 1, progress: { passed: 2, total: 3 } })

  server.takenOut = second
  session().actions.handleJudge('unknown')
  await expect.poll(() => session().state.showCompletionSummary).toBe(true)
  // Of the two words judged here one is recognised, hence 50 percent; word3 counts in the total
  // without a judgment.
  expect(session().actions.getStudySummary()).toMatchObject({ totalWords: 3, recallRate: 50 })
  expect(server.steps).toContain('end record by complete at 3')
})

it('stays where it is when the learner chooses another order for the notebook', async () => {
  const server = notebookServer(words)
  const session = study(server)
  await expect.poll(onScreen(session)).toBe('word1')
  session().actions.handleJudge('recognized')
  await expect.poll(() => session().state.canGoNext).toBe(true)
  session().actions.handleNext()
  await expect.poll(onScreen(session)).toBe('word2')
  // Changed in the middle of the session. The order is not part of the key that tells one choice
  // of words from another, so word3 still follows and the session begins just once.
  applyUserSettingsPatch({ learning: { vocabulary: { word_order: 'random' } } })
  session().actions.handleJudge('unknown')
  await expect.poll(() => session().state.canGoNext).toBe(true)
  session().actions.handleNext()
  await expect.poll(onScreen(session)).toBe('word3')
  expect(server.steps.filter((step) => step === 'begin')).toHaveLength(1)
})

it('closes a record whose last words have left the notebook', async () => {
  const wordIds = [3, 1, 2].map((number) => sampleId(number))
  const server = notebookServer(words, { record: sampleSessionRecord(wordIds, { position: 2 }) })
  // Position 2 leaves word2 alone to study, and that one is gone. With no word to show, the record
  // is closed at 3 instead of waiting.
  server.notebook = server.notebook.filter(({ content_id }) => content_id !== sampleId(2))
  const session = study(server)
  await expect.poll(() => session().state.showCompletionSummary).toBe(true)
  expect(server.steps.filter((step) => step.includes('record'))).toEqual(['end record by complete at 3'])
})

it('passes a word that was typed just before the learner left', async () => {
  const server = notebookServer(words)
  const session = study(server)
  await expect.poll(onScreen(session)).toBe('word1')
  // Not awaited on purpose: the page goes while the answer is still under way, and the record must
  // move to 1 all the same.
  void session().spellingPage.actions.submitSpellingWord(typedWord(1, 'fuzzy'))
  drawOnPage(null)
  await expect.poll(() => server.steps).toContain('end record by exit at 1')
})

it('ends a typed word with what the learner said last, also when the answer to a change was lost', async () => {
  const server = notebookServer(words)
  const session = study(server)
  await expect.poll(onScreen(session)).toBe('word1')
  // The first rating is what the learner said at first, the optional second one what it was
  // changed to.
  const type = (...ratings: [Judgment, Judgment?]) =>
    session().spellingPage.actions.submitSpellingWord(typedWord(1, ...ratings))
  expect(await type('fuzzy')).toBe(true)
  server.refusals.set('judge', () => {
    throw hostFailure('SERVER_UNREACHABLE')
  })
  // The change to unknown gets no answer, so the walk still holds fuzzy while the server may have
  // either.
  expect(await type('fuzzy', 'unknown')).toBe(false)
  server.refusals.delete('judge')
  // Fuzzy equals the saved judgment, yet it must be sent: the lost unknown may have arrived. The
  // steps below therefore end with two corrections, unknown and then fuzzy.
  expect(await type('fuzzy')).toBe(true)
  drawOnPage(null)
  await expect.poll(() => server.steps).toContain('end after 1 words')
  expect(server.steps.filter((step) => step.startsWith('judge'))).toEqual([
    'judge word1 fuzzy on review',
    'judge word1 unknown on review as a correction',
    'judge word1 fuzzy on review as a correction',
  ])
})

it('types the words, and begins anew with those that still fit', async () => {
  const server = notebookServer(words)
  const session = study(server, { filter_unknown_count: 2 })
  const page = () => session().spellingPage
  await expect.poll(() => page().state.isLoading).toBe(false)
  // No word reaches the threshold of 2, so the session is neither loading nor has a word, and it
  // is never opened.
  expect(page().state.currentWord).toBeNull()

  // The threshold is inclusive, so a count of exactly 2 fits.
  server.notebook = [1, 2].map((number) => sampleVocabularyWord(number, { unknown_count: 2 }))
  await page().actions.handleRestart()
  await expect.poll(() => page().state.currentWord?.spelling).toBe('word1')
  expect(page().actions.handleNext()).toBe('blocked')
  expect(await page().actions.submitSpellingWord(typedWord(1, 'fuzzy'))).toBe(true)
  expect(page().actions.handleNext()).toBe('advanced')
  await page().actions.handleStop()
  await expect.poll(() => page().state.showSummary).toBe(true)

  // word1 is dropped between two sessions. The restart reads the list anew and must start from
  // word2, with nothing carried over from the walk before.
  server.notebook = server.notebook.slice(1)
  await page().actions.handleRestart()
  await expect.poll(() => page().state.currentWord?.spelling).toBe('word2')
  expect(page().state).toMatchObject({ showSummary: false, completedWords: 0, totalWords: 1 })
  await expect
    .poll(() => server.steps.filter((step) => step.startsWith('open')))
    .toEqual(['open restart', 'open restart'])
})
