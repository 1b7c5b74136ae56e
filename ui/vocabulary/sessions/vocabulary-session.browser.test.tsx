import { expect, it, vi } from 'vitest'
import type { ListedEntry } from '@/shared/contracts/notebook/entries'
import { sampleId, samplePracticeWord } from '@/ui/session/endpoints/study-fixtures'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner'
import { drawSession } from '@/ui/session/practice-run/drawn-session'
import { practiceServer } from '@/ui/session/practice-run/practice-fixtures'
import { useVocabularyJudgmentSession } from './use-vocabulary-judgment-session'
import type { VocabularyJudgmentSession, VocabularySessionInput } from './vocabulary-judgment-session'

signInForEachTest()

const words = [1, 2, 3].map((number) => samplePracticeWord(number))

/** The entry of the word with that number. */
const entry = (number: number, fields: Partial<ListedEntry> = {}): ListedEntry => ({
  id: sampleId(100 + number),
  target_type_id: 1,
  content_id: sampleId(number),
  spelling: `word${number}`,
  is_mastered: false,
  is_removed: false,
  unknown_count: 0,
  reviewed_in_vocabulary: false,
  source_book_id: sampleId(900),
  created_at: '2026-03-01T02:00:00Z',
  updated_at: '2026-03-01T02:00:00Z',
  ...fields,
})

type Server = ReturnType<typeof practiceServer>

function notebookServer(...options: Parameters<typeof practiceServer>): Server {
  const server = practiceServer(...options)
  server.notebook = words.map((_, index) => entry(index + 1))
  return server
}

function study(server: Server, input: Partial<VocabularySessionInput> = {}) {
  vi.stubGlobal('desktop', server.host)
  const record = { source: { mode: 'vocabulary' }, side: 'review' } as const
  const onExit = () => server.steps.push('exit')
  return drawSession(() => useVocabularyJudgmentSession({ record, onExit, ...input }))
}

const onScreen = (session: () => VocabularyJudgmentSession) => () => session().state.currentWord?.spelling

it('goes through the words of a filter that its own judgments empty', async () => {
  const server = notebookServer(words)
  const session = study(server, { filter_reviewed: false })
  await expect.poll(onScreen(session)).toBe('word1')
  for (const number of [1, 2, 3]) {
    await expect.poll(onScreen(session)).toBe(`word${number}`)
    expect(session().actions.handleNext()).toBe('blocked')
    server.notebook = server.notebook.map((known) =>
      known.content_id === sampleId(number) ? { ...known, reviewed_in_vocabulary: true } : known,
    )
    session().actions.handleJudge(number === 2 ? 'unknown' : 'recognized')
    await expect.poll(() => session().state.canGoNext).toBe(true)
    expect(session().actions.handleNext()).toBe(number === 3 ? 'completed' : 'advanced')
  }
  await expect.poll(() => session().state.showCompletionSummary).toBe(true)
  expect(session().state.wrapupOutcome?.status).toBe('settled')
  expect(session().actions.getStudySummary()).toMatchObject({
    totalWords: 3,
    recallRate: 67,
    timeSpentSeconds: 30,
  })
  expect(server.steps).toEqual([
    'begin',
    'open continue',
    'judge word1 recognized on review',
    'advance to 1',
    'judge word2 unknown on review',
    'advance to 2',
    'judge word3 recognized on review',
    'advance to 3',
    'end after 3 words',
    'end record by complete at 3',
  ])
})
