/*
 * Reads every figure of both sides as label and value in one text, so the order of the lists is
 * checked too.
 */
import { expect, test } from 'vitest'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { keyFigures } from './key-figures'
import { sampleSnapshot } from './snapshot.fixture'

const read = (snapshot: DataCenterSnapshot) =>
  [...keyFigures.words, ...keyFigures.time].map(({ label, value }) => `${label} ${value(snapshot)}`)

test('the key figures are counted, averaged and rounded; without study there is no average', () => {
  const overview = {
    best_day_words: 109,
    current_streak_days: 57,
    longest_streak_days: 1116,
    longest_session_seconds: 3571,
  }
  // Chosen for averages that can be followed: 1500 / 400 is 3.75 and rounds to 4 words, 120,000 /
  // 400 is 300 seconds or 5 minutes, and 120,000 / 1500 is 80 seconds.
  const study_time = {
    total_words_learned: 1500,
    unscheduled_words: 5,
    active_days: 400,
    total_focus_seconds: 120_000,
    recent_study_days: [],
  }
  const snapshot = sampleSnapshot({ overview, study_time })
  expect(read(snapshot)).toEqual([
    '累计已学 1,500 个词',
    '平均每日 4 个词',
    '单日最多 109 个词',
    '当前连续 57 天',
    '最长连续 1,116 天',
    '累计时长 33 小时 20 分',
    '日均时长 5 分钟',
    '平均每词 1 分 20 秒',
    '单次最长 1 小时 0 分',
    '活跃天数 400 天',
  ])
  expect(keyFigures.words[0]?.note?.(snapshot)).toBe('其中没判断过的词 5 个')

  // Time stays above 0 here while words and days are 0, so the averages must not divide by them.
  const unused = sampleSnapshot({ study_time: { ...study_time, total_words_learned: 0, active_days: 0 } })
  expect(read(unused)).toEqual(expect.arrayContaining(['平均每日 0 个词', '日均时长 0 分钟', '平均每词 —']))
})
