/*
 * Plays whole Days against a fake server whose flags make it refuse, be unreachable, lose answers
 * or stay silent. The tests walk with judge, next, previous and seenNext, then compare the screen,
 * the counts, the toasts and day.server.steps, the ordered list of what happened there. Results
 * such as 'advanced', 'blocked' and 'completed' are checked along the way. A Day is given as a
 * list of rounds, one per word, with null for a word of the study side.
 */
import { toast } from 'sonner'
import { beforeEach, expect, it, vi } from 'vitest'
import { requestOutboxSync } from '@/ui/core/outbox/use-offline-sync'
import { isDayAt } from '@/ui/session/day-attempt/day-stage'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { typedWord } from '@/ui/session/practice-run/practice.fixture'
import { startDay } from './day.fixture'
import { dayProgress, shownJudgment } from './day-view'
import { isPassed } from './day-walk'
import { catchUp } from './follow-attempt'

const studyDay = [null, null, null] as const
type Day = ReturnType<typeof startDay>

/** What the learner sees. */
function seen({ run }: Day, total = 3) {
  // The word is numbered from one here, while index starts at zero; passed turns false when
  // progress is of another kind.
  const walk = run.store.getState()
  const progress = dayProgress(walk, total)
  return {
    word: walk.index + 1,
    judgment: shownJudgment(walk),
    passed: progress.kind === 'passed' && progress.passed,
  }
}
/**
 * The values come in key order: recognized, fuzzy, unknown. One fuzzy and one unknown therefore
 * read [0, 1, 1].
 */
const countsOf = ({ run }: Day) => Object.values(run.store.getState().counts)
const toasts = () => toast.getToasts().map((shown) => 'title' in shown && shown.title)

beforeEach(() => {
  // What is sent again by itself waits a second before.
  vi.useFakeTimers({ toFake: ['setTimeout'] }).setTimerTickMode('nextTimerAsync')
  // Runs frame callbacks at once, so work put off to the next frame is done before the following
  // expect.
  vi.stubGlobal('requestAnimationFrame', (act: () => void) => act())
  toast.dismiss()
  vi.spyOn(console, 'info').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

it('judges, corrects and ends a Day, going on only when asked to', async () => {
  const day = startDay(studyDay)
  expect(await day.next()).toBe('blocked')
  await day.judge('recognized')
  expect(seen(day)).toEqual({ word: 1, judgment: 'recognized', passed: 1 })
  await day.judge('unknown')
  expect(countsOf(day)).toEqual([0, 0, 1])
  expect(await day.next()).toBe('advanced')
  expect(seen(day)).toEqual({ word: 2, judgment: null, passed: 1 })

  await day.judge('fuzzy')
  day.previous()
  expect(seen(day)).toEqual({ word: 1, judgment: 'unknown', passed: 2 })
  await day.judge('recognized')
  // The server speaks of the third word here, and the learner stands on the first.
  expect(await day.next()).toBe('advanced')
  // Array items are evaluated in order, so the word is read before next moves on. Word 2 was
  // judged earlier and can be left at once, which brings word 3.
  expect([seen(day).word, await day.next()]).toEqual([2, 'advanced'])

  await day.judge('recognized')
  day.server.isRefusing = true
  expect(await day.next()).toBe('unavailable')
  expect(toasts()).toEqual(['这一遍没能结算'])
  day.server.isRefusing = false
  expect(await day.next()).toBe('completed')
  expect(countsOf(day)).toEqual([2, 1, 0])
  expect(day.server.steps).toEqual([
    'word1 recognized',
    'word1 unknown corrected',
    'word2 fuzzy',
    'word1 recognized corrected',
    'word3 recognized',
    'completed',
  ])
})

it('leaves a word unrated whose judgment failed', async () => {
  const day = startDay(studyDay)
  day.server.isRefusing = true
  // Not awaited, so the next line sees the judgment that is shown while the request is still under
  // way.
  const judging = day.judge('recognized')
  expect(seen(day)).toEqual({ word: 1, judgment: 'recognized', passed: 1 })
  await day.judge('fuzzy')
  await judging
  expect(seen(day)).toEqual({ word: 1, judgment: null, passed: 0 })
  expect([await day.next(), countsOf(day)]).toEqual(['blocked', [0, 0, 0]])
})

it('goes on while judgments wait, and begins behind them', async () => {
  const day = startDay([null, null, null, null])
  await day.judge('recognized')
  await day.next()
  day.server.isUnreachable = true
  await day.judge('fuzzy')
  expect(await day.next()).toBe('advanced')
  await day.judge('unknown')
  expect(seen(day, 4)).toEqual({ word: 3, judgment: 'unknown', passed: 3 })

  // Whoever comes back to the Day, or looks where it stands, is told of the second word.
  day.run.open(day.session())
  // Three of four words are passed, so the reopened Day begins at word 4, though only the judgment
  // of word 1 reached the server. The counts include the fuzzy and the unknown that still wait.
  expect([seen(day, 4).word, countsOf(day)]).toEqual([4, [0, 1, 1]])
  day.previous()
  expect(shownJudgment(day.run.store.getState())).toBe('unknown')
  await day.next()
  // Whoever leaves after the last word has finished the Day, also without ending it.
  const isOver = () => isDayAt(day.run.shown().day, 'over')
  expect(isOver()).toBe(false)
  await day.judge('recognized')
  expect(isOver()).toBe(true)
  day.run.open(day.session())
  // The server is still out of reach, and next completes the Day all the same.
  expect([seen(day, 4).word, await day.next()]).toEqual([4, 'completed'])
})

it('begins behind judgments that reached the server while the Day was being read', async () => {
  const day = startDay(['R3', 'R3', 'R1'])
  day.server.isUnreachable = true
  for (const judgment of ['recognized', 'unknown'] as const) {
    await day.judge(judgment)
    await day.next()
  }
  // The order matters: the Day is read, then the queue is sent, then the old reading is opened.
  // The two judgments were still waiting when it was read, and they must count nevertheless.
  const readBefore = day.session()
  day.server.isUnreachable = false
  await requestOutboxSync()
  day.run.open(readBefore)
  expect([seen(day), countsOf(day)]).toEqual([{ word: 3, judgment: null, passed: 2 }, [1, 0, 1]])
  expect(await day.seenNext()).toBe('completed')
})

it('believes the server when a word was judged again after its first judgment had waited', async () => {
  const day = startDay([null, null])
  day.server.isUnreachable = true
  await day.judge('recognized')
  day.server.isUnreachable = false
  await requestOutboxSync()
  const word = { id: sampleId(1), spelling: 'word1', pronunciation: '' }
  // This history says unknown for order 0, against the recognized that was sent from here, and the
  // reopened Day must show unknown.
  const judgment_history = [{ word, recognized: false, judgment: 'unknown', judgment_order: 0 } as const]
  day.run.open({ ...day.session(), judgment_history })
  day.previous()
  expect(seen(day)).toMatchObject({ word: 1, judgment: 'unknown' })
})

it.each([
  { elsewhere: { position: 2 }, word: 3, said: '进度已在别处更新，已为你同步', left: 'read again' },
  {
    elsewhere: { attemptId: null },
    word: 1,
    said: '这一遍已在别处结束或重来，已回到预览',
    left: 'back to the preview',
  },
])('follows the attempt when it went on elsewhere: $said', async ({ elsewhere, word, said, left }) => {
  const day = startDay(studyDay)
  // Either the server is two words ahead or it has no attempt. In both cases the judgment is
  // dropped, so the steps hold no 'word1 recognized'.
  Object.assign(day.server, elsewhere)
  await day.judge('recognized')
  expect([toasts(), day.server.steps]).toEqual([[said], [left]])
  expect(seen(day)).toMatchObject({ word, judgment: null })
})

it('leaves a learner alone who has gone elsewhere when the answer comes that the attempt has ended', async () => {
  const day = startDay(studyDay)
  day.server.attemptId = null
  const judging = day.judge('recognized')
  // Set while the judgment is on its way, so that the answer comes to a run that was already left.
  day.run.isLeft = true
  await judging
  expect(await catchUp(day.run)).toBeNull()
  expect([toasts(), day.server.steps]).toEqual([[], []])
})

it('reads where the attempt stands when the server would show another word next', async () => {
  const day = startDay(studyDay)
  await day.judge('recognized')
  // Plants an answer that names index 2 although the learner stands on index 0. The plain
  // neighbour would be index 1, and this mismatch makes next read the Day again.
  day.run.change((walk) => ({
    ...walk,
    answer: { progress: { current_index: 2, completed: 2, total: 3, current_round: null } },
  }))
  day.server.position = 2
  expect(await day.next()).toBe('advanced')
  expect([day.server.steps.at(-1), seen(day).word]).toEqual(['read again', 3])
})

it('marks words of the first rounds as seen and goes on at once, but never past judgments that wait', async () => {
  const day = startDay(['R3', 'R1', 'R2'])
  expect(await day.seenNext()).toBe('blocked')
  expect(day.server.steps).toEqual([])

  day.server.isUnreachable = true
  await day.judge('fuzzy')
  await day.next()
  expect(await day.seenNext()).toBe('blocked')
  expect([toasts(), seen(day).word]).toEqual([['没能取到下一个词，检查网络后重试'], 2])

  day.server.isUnreachable = false
  expect(await day.seenNext()).toBe('advanced')
  expect([toasts(), seen(day)]).toEqual([[], { word: 3, judgment: null, passed: 2 }])
  day.previous()
  expect(isPassed(day.run.store.getState())).toBe(true)
  // A seen word is passed but adds to no count, and the steps show that the waiting judgment went
  // out before the mark.
  expect([countsOf(day), day.server.steps]).toEqual([
    [0, 1, 0],
    ['word1 fuzzy', 'word2 seen'],
  ])
})

it.each(['losesAnswers', 'isSilent'] as const)(
  'sends a mark again when the server %s, and leaves the next word as it is',
  async (trouble) => {
    const day = startDay(['R1', 'R1', 'R1', 'R1'])
    day.server[trouble] = true
    expect(await day.seenNext()).toBe('blocked')
    expect([toasts(), seen(day).word]).toEqual([['没能取到下一个词，检查网络后重试'], 1])
    day.server[trouble] = false
    expect(await day.seenNext()).toBe('advanced')
    expect([toasts(), seen(day)]).toEqual([[], { word: 2, judgment: null, passed: 1 }])
    expect(await day.seenNext()).toBe('advanced')
    // The marks that were repeated under trouble leave one step per word, so a repeat is not
    // entered twice.
    expect(day.server.steps).toEqual(['word1 seen', 'word2 seen'])

    // Whoever goes back first is told that the server is ahead, but not to press again.
    day.server[trouble] = true
    await day.seenNext()
    day.previous()
    await day.seenNext()
    expect(toasts()).toContain('进度已在别处更新，已为你同步')
    const advised = expect.objectContaining({ description: expect.anything() })
    expect(toast.getToasts()).not.toContainEqual(advised)
  },
)

it.each([
  { next: 'R2' as const, advice: '请再点一次「看过」' },
  { next: 'R3' as const, advice: undefined },
])('follows a late mark to a word of $next, with the advice for it', async ({ next, advice }) => {
  const day = startDay(['R1', next])
  day.server.position = 1
  // The result is 'blocked' although the screen moves to word 2, because it followed the server
  // and the press did not count as going on. An R2 word can be marked as seen, so it brings the
  // advice; an R3 word needs a judgment.
  expect(await day.seenNext()).toBe('blocked')
  expect(toast.getToasts()).toMatchObject([{ title: '进度已在别处更新，已为你同步', description: advice }])
  expect(seen(day)).toMatchObject({ word: 2, judgment: null })
})

it('walks back over words that an earlier visit saw without being thrown forward', async () => {
  const day = startDay(['R1', 'R1', 'R1', 'R1'], { current_index: 2 })
  day.previous()
  day.previous()
  expect(await day.seenNext()).toBe('advanced')
  // The earlier visit had reached index 2, yet marking word 1 leads to word 2 and not back to word
  // 3.
  expect([seen(day, 4).word, day.server.steps]).toEqual([2, ['word1 seen']])
})

it('saves typed words with a second thought, and says why one is not saved', async () => {
  const day = startDay([...studyDay, null])
  day.server.isRefusing = true
  expect(await day.submitSpellingWord(typedWord(1, 'recognized'))).toBe(false)
  day.server.isRefusing = false
  // Place 1 lies beyond the first open place, which is still 0 because the refused word was not
  // saved.
  expect(await day.submitSpellingWord(typedWord(2, 'recognized'))).toBe(false)

  expect(await day.submitSpellingWord(typedWord(1, 'recognized', 'fuzzy'))).toBe(true)
  expect([seen(day).judgment, await day.next(), countsOf(day)]).toEqual(['fuzzy', 'advanced', [0, 1, 0]])
  expect(day.server.steps).toEqual(['word1 recognized', 'word1 fuzzy corrected'])

  // The learner may have gone back before the word is sent.
  day.previous()
  // Word 2 is saved while word 1 is in front: passed rises to 2 at once, and the judgment on
  // screen stays that of word 1.
  const saving = day.submitSpellingWord(typedWord(2, 'unknown'))
  expect(seen(day)).toEqual({ word: 1, judgment: 'fuzzy', passed: 2 })
  expect([await saving, countsOf(day), seen(day).judgment]).toEqual([true, [0, 1, 1], 'fuzzy'])
  expect([await day.next(), seen(day)]).toEqual(['advanced', { word: 2, judgment: 'unknown', passed: 2 }])
  expect(await day.next()).toBe('advanced')

  day.server.position = 3
  // Rejects here instead of returning false, because the attempt already stands at index 3 and the
  // screen follows it to word 4.
  await expect(day.submitSpellingWord(typedWord(3, 'recognized'))).rejects.toThrow()
  expect([toasts(), seen(day).word]).toEqual([['进度已在别处更新，已为你同步'], 4])
})
