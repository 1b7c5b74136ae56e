/*
 * Checks the rules of judging as plain functions, with nothing drawn: how a streak grows and
 * reaches milestones, and what becomes of an early press. The first test feeds each result into
 * the next call, so its expectations depend on their order; the second varies one waiting word.
 */
import { expect, it } from 'vitest'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { type AwaitedWord, canPressEarly, whatBecomesOf } from './buffered-next'
import { giveJudgment, nothingGiven } from './judgment-streak'

it('counts the words recognized in a row, less those judged anew', () => {
  let given = nothingGiven
  const give = (kind: Judgment, countsTowardCombo?: boolean) => {
    given = giveJudgment(given, kind, {
      wordId: 'w',
      ...(countsTowardCombo === false && { countsTowardCombo }),
    })
    return given.feedback?.milestone
  }
  const recognize = (times: number) => Array.from({ length: times }, () => give('recognized'))
  expect(recognize(5)).toEqual([null, null, null, null, 5])
  expect(give('unknown', false)).toBeNull()
  // The uncounted judgment left the streak at 5, so five more make 10.
  expect(recognize(5).at(-1)).toBe(10)
  expect(give('recognized', false)).toBeNull()
  // From 10 on: 15 is no milestone, 20 is.
  expect(recognize(10).at(-1)).toBe(20)
  expect(give('fuzzy')).toBeNull()
  expect(recognize(5).at(-1)).toBe(5)
  // Uncounted judgments raise seq too: 5 + 1 + 5 + 1 + 10 + 1 + 5 = 28.
  expect(given.feedback?.seq).toBe(28)
})

it('keeps an early press to go on for its word and its judgment only', () => {
  const press = { wordId: 'w', submissionId: 's' }
  const waiting: AwaitedWord = {
    wordId: 'w',
    submission: { id: 's', outcome: 'pending' },
    next: 'disabled',
    isLastWord: false,
  }
  const accepted = { id: 's', outcome: 'accepted' } as const
  const fate = (change: Partial<AwaitedWord>) => whatBecomesOf(press, { ...waiting, ...change })
  expect(fate({})).toBe('waits')
  // Accepted is not enough while the button is still disabled.
  expect(fate({ submission: accepted })).toBe('waits')
  expect(fate({ submission: accepted, next: 'ready' })).toBe('goes-on')
  for (const change of [
    { wordId: 'x', submission: accepted, next: 'ready' },
    { submission: { ...accepted, id: 't' }, next: 'ready' },
    { submission: { id: 's', outcome: 'rejected' } },
    { submission: null },
    { next: 'absent' },
  ] as const) {
    expect(fate(change)).toBe('lapses')
  }
  expect([canPressEarly(waiting), canPressEarly({ ...waiting, isLastWord: true })]).toEqual([true, false])
})
