/*
 * Runs the timer on a clock moved by hand, through a table that pairs what the learner does with
 * the exact meta expected. Each case first starts an earlier word and turns away from it, so state
 * that outlived a restart would show up in the result.
 */
import { expect, test } from 'vitest'
import { createResponseTimer, type JudgmentMeta } from './response-timer'

const MINUTE = 60_000

interface Answer {
  readonly after: number
  readonly turnsAway?: boolean
  readonly isAttentive?: boolean
  readonly alreadyJudged?: boolean
}

// Time is rounded, then limited: 1_234.4 gives 1_234, six minutes are cut to five, and sixteen
// give no time at all. An absence keeps the time but marks it suspended.
test.each<[string, Answer, JudgmentMeta]>([
  ['an answer', { after: 1_234.4 }, { response_time_ms: 1_234, response_time_status: 'measured' }],
  [
    'a slow answer',
    { after: 6 * MINUTE },
    { response_time_ms: 5 * MINUTE, response_time_status: 'measured' },
  ],
  ['an answer after a long absence', { after: 16 * MINUTE }, { response_time_status: 'suspended' }],
  [
    'an answer after a look elsewhere',
    { after: 900, turnsAway: true },
    { response_time_ms: 900, response_time_status: 'suspended' },
  ],
  [
    'a word that came while nobody looked',
    { after: 900, isAttentive: false },
    { response_time_ms: 900, response_time_status: 'suspended' },
  ],
  ['a word judged before', { after: 900, alreadyJudged: true }, { response_time_status: 'unmeasured' }],
])('%s', (_, { after, turnsAway = false, isAttentive = true, alreadyJudged = false }, meta) => {
  let now = 50
  const timer = createResponseTimer(
    () => now,
    () => isAttentive,
  )
  expect(timer.getJudgmentMeta()).toEqual({ response_time_status: 'unmeasured' })
  timer.startTimer(false)
  // This absence and the minute after it belong to the earlier word. If startTimer kept them, 900
  // would come out as 60_900 and suspended.
  timer.noteAbsence()
  now += MINUTE
  timer.startTimer(alreadyJudged)
  if (turnsAway) timer.noteAbsence()
  now += after
  expect(timer.getJudgmentMeta()).toEqual(meta)
})
