/*
 * Checks the rules of practice that need neither page nor server: the side and title that an
 * address leads to, the figures and wording of the closing summary, and the walk through the
 * words. The walk tests change a run through its session id, as judging does, and then read it
 * back.
 */
import { expect, it, test } from 'vitest'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'
import { practiceSideOf, practiceTitle } from './practice-identity'
import { createPracticeRun } from './practice-run'
import { type PracticeEndFacts, practiceSettlementSnapshot, wordsPerMinute } from './practice-summary'
import { countJudgments, leaveRecord, resumeWalk, stepBack, stepForward, withJudgment } from './practice-walk'

// Just the value 'review' selects the review side, so 'other' falls back to study. Smart review
// ignores the address: even '?side=study' gives its review title.
test.each<[PracticeMode, string, string]>([
  ['rage', '', '狂暴学习'],
  ['speed', '?side=review&x=1', '竞速复习'],
  ['speed', '?side=other', '竞速学习'],
  ['fsrs', '?side=study', '智能复习'],
])('%s at "%s" is %s', (mode, searchText, title) => {
  expect(practiceTitle(mode, practiceSideOf(mode, searchText))).toBe(title)
})

// 30 words in 120 seconds make 15 a minute, and 1 word in 7 seconds makes 60 / 7 = 8.57, rounded
// to 8.6. Zero seconds give 0 instead of a division by zero.
it('counts words a minute to one decimal', () => {
  expect([wordsPerMinute(30, 120), wordsPerMinute(1, 7), wordsPerMinute(3, 0)]).toEqual([15, 8.6, 0])
})

const list: SkippedList = { groups: [], loadWords: async () => ({ words: [], nextOffset: null }) }

/**
 * Reduces a summary to the five points compared below. Each case states just the facts that differ
 * from a plain rage round.
 */
function summarize(facts: Partial<PracticeEndFacts>) {
  const { title, completion, skipped, rageDaily, efficiency } = practiceSettlementSnapshot({
    mode: 'rage',
    completion: 'round',
    recognized: 1,
    fuzzy: 0,
    unknown: 0,
    completedWords: 1,
    sessionSeconds: 60,
    todaySeconds: 60,
    crossedMidnight: false,
    rageDaily: { status: 'confirming' },
    openingSkipped: list,
    softTargetNotice: null,
    ...facts,
  })
  const hasSpeed = efficiency.wordsPerMinute !== null
  return [title, completion.kind, skipped.status, rageDaily !== null, hasSpeed]
}

// A rage session ends as 'session' even when its completion is 'today', while smart review turns
// both 'today' and 'target' into 'today'. An opening list of null makes the skipped words
// 'unknown', and the vocabulary case is 'not-applicable' although it has a list.
test.each<[Partial<PracticeEndFacts>, ReturnType<typeof summarize>]>([
  [{ mode: 'rage', completion: 'today' }, ['这一场练习完成', 'session', 'known', true, false]],
  [{ mode: 'speed', openingSkipped: null }, ['这一场练习完成', 'session', 'unknown', false, true]],
  [{ mode: 'fsrs' }, ['这一场复习完成', 'session', 'known', false, false]],
  [{ mode: 'fsrs', completion: 'today' }, ['今日智能复习已完成', 'today', 'known', false, false]],
  [{ mode: 'fsrs', completion: 'target' }, ['今日复习量已完成', 'today', 'known', false, false]],
  [{ mode: 'vocabulary' }, ['生词本复习完成', 'session', 'not-applicable', false, false]],
])('the end of %o', (facts, summary) => {
  expect(summarize(facts)).toEqual(summary)
})

it('counts a word once, with its last rating, and remembers the event of its first', () => {
  const run = createPracticeRun('speed', 'study', 'continue')
  const { sessionId } = run.walk()
  run.change(sessionId, (walk) => withJudgment(walk, 'w1', { judgment: 'unknown', eventId: 'e1' }))
  run.change(sessionId, (walk) => withJudgment(walk, 'w2', { judgment: 'fuzzy', eventId: 'e2' }))
  // The second rating moves w1 from unknown to recognized, so the counts add up to two words, not
  // three events.
  run.change(sessionId, (walk) => withJudgment(walk, 'w1', { judgment: 'recognized', eventId: 'e3' }))
  expect(countJudgments(run.walk())).toEqual({ recognized: 1, fuzzy: 1, unknown: 0 })
  expect(run.walk().judged.get('w1')?.eventId).toBe('e1')

  run.restart()
  expect(run.walk()).toMatchObject({ openIntent: 'restart', index: 0, judged: new Map() })
  // The id belongs to the session before the restart, so this late change must not reach the new
  // walk.
  run.change(sessionId, (walk) => withJudgment(walk, 'w1', { judgment: 'fuzzy', eventId: 'e4' }))
  expect(run.walk().judged.size).toBe(0)
})

it('goes back no further than where it went on', () => {
  const fresh = createPracticeRun('speed', 'study', 'continue').walk()
  // Resuming at 4 and stepping forward gives 5. One step back gives 4, and a second stays there,
  // because 4 is where the session went on.
  const resumed = stepForward(resumeWalk(fresh, 4))
  expect([stepBack(resumed).index, stepBack(stepBack(resumed)).index]).toEqual([4, 4])
  expect(leaveRecord(resumed)).toEqual(fresh)
  // The very same object is expected, not an equal copy: a step back from the start changes
  // nothing.
  expect(stepBack(fresh)).toBe(fresh)
})
