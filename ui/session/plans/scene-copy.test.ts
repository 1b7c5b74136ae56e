/*
 * Checks the finished Chinese wording of the scene copies, including the thousands separator in
 * 1,200 and the different count nouns for study and review.
 */
import { expect, test } from 'vitest'
import { attemptEndedCopy, dayAllSkippedCopy } from './scene-copy'

test('a scene names the Day and counts its words as the learner does', () => {
  expect([
    dayAllSkippedCopy(1200).title,
    attemptEndedCopy('study', 3, 12).title,
    attemptEndedCopy('review', 3, 12).title,
    attemptEndedCopy('review', 3, 12).restartLabel,
  ]).toEqual([
    '这一天的 1,200 个词都被本次方案跳过了，已记为完成',
    '这一遍已结束，DAY 3 还有 12 个词没学',
    '这一遍已结束，复习 DAY 3 还有 12 个没复习',
    '按现状重开 复习 DAY 3',
  ])
})
