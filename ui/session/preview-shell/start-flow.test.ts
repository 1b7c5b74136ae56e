/*
 * Checks both decisions of the start flow: what is asked before a session begins, and which
 * session is gone on with.
 */
import { expect, test } from 'vitest'
import { sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { nextQuestion, resumedSession } from './start-flow'

/**
 * Unchanged, these fields lead to 'changed-words'; the rows below override only what they are
 * about.
 */
const start = {
  path: 'start',
  restart: false,
  isDayCompleted: false,
  canContinue: true,
  asksAboutChanges: true,
} as const

// In the last row 'browse' passes over the question about the finished Day, and without
// `canContinue` the changed words aren't asked about either.
test.each([
  ['going on', {}, 'changed-words'],
  ['starting over', { restart: true }, 'none'],
  ['a first start', { canContinue: false }, 'none'],
  ['nothing changed', { asksAboutChanges: false }, 'none'],
  ['a finished Day', { isDayCompleted: true }, 'completed-day'],
  ['reading a finished Day again', { isDayCompleted: true, path: 'browse', canContinue: false }, 'none'],
] as const)('%s: %s leads to %s', (_name, fields, question) => {
  expect(nextQuestion({ ...start, ...fields })).toBe(question)
})

test('what goes on is the attempt of the page, else the record, and nothing after a restart', () => {
  const attempt = { startedAt: '2026-03-01T00:00:00Z', sessionKey: 'attempt' }
  const peek = { kind: 'resumable', record: sampleSessionRecord([], { id: 'record' }) } as const
  // The very object of the page comes back, while a record is turned into a new one.
  expect(resumedSession(false, attempt, peek)).toBe(attempt)
  expect(resumedSession(false, undefined, peek)).toMatchObject({ sessionKey: 'record' })
  expect(resumedSession(false, undefined, { kind: 'expired', fresh_queue_total: 3 })).toBeNull()
  expect(resumedSession(true, attempt, peek)).toBeNull()
})
