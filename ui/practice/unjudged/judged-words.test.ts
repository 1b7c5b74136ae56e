import { expect, test } from 'vitest'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { ListJudgeResult, ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'
import { answeredJudgments } from '@/ui/session/list-judging/answered-judgments'
import { missedJudgments, NOTHING_JUDGED, withAnsweredJudgments } from './judged-words'

const item = (
  event_id: string,
  word_id: string,
  judgment: Judgment,
  corrected?: string,
): ListJudgmentItem => ({
  event_id,
  word_id,
  judgment,
  ...(corrected && { corrected_event_id: corrected }),
})
const result = (event_id: string, status: ListJudgeResult['status']): ListJudgeResult => ({
  event_id,
  status,
})
const spellingOf = (eventId: string) => `word of ${eventId}`

const first = answeredJudgments(
  [item('e1', 'a', 'unknown'), item('e2', 'b', 'fuzzy'), item('e3', 'c', 'fuzzy'), item('e4', 'd', 'fuzzy')],
  [
    result('e1', 'applied'),
    result('e2', 'applied'),
    result('e3', 'ineligible'),
    result('e4', 'failed'),
    result('of another list', 'failed'),
  ],
)
const judged = withAnsweredJudgments(NOTHING_JUDGED, first, spellingOf)

test('what was judged leaves the list, here or elsewhere; what failed stays', () => {
  expect([...judged.removedIds]).toEqual(['a', 'b', 'c'])
  expect(judged.recent.map(({ wordId, spelling }) => [wordId, spelling])).toEqual([
    ['b', 'word of e2'],
    ['a', 'word of e1'],
  ])
  expect(missedJudgments(first)).toEqual({ judgedElsewhere: 1, failed: 1 })
})

test('a correction changes the judgment and not what later ones correct; a refused one only failed', () => {
  const second = answeredJudgments(
    [item('e5', 'a', 'recognized', 'e1'), item('e6', 'b', 'recognized', 'e2')],
    [result('e5', 'applied'), result('e6', 'ineligible')],
  )
  const { recent, removedIds } = withAnsweredJudgments(judged, second, spellingOf)
  expect(removedIds).toEqual(judged.removedIds)
  expect(recent).toMatchObject([
    { wordId: 'b', judgment: 'fuzzy', originalEventId: 'e2' },
    { wordId: 'a', judgment: 'recognized', originalEventId: 'e1' },
  ])
  expect(missedJudgments(second)).toEqual({ judgedElsewhere: 0, failed: 1 })
})
