/*
 * Checks the wording of the drift dialog and the notes beside each changed word. The table varies
 * the ticks, the number of remaining words and the host, and compares description and confirm
 * label exactly. The last test covers place, date and grouping.
 */
import { expect, test } from 'vitest'
import type { ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import { sampleChangedWord } from '@/ui/session/endpoints/study.fixture'
import { driftChangeNote, skippedWordsFromItems } from './changed-words'
import { resumeDriftTexts } from './drift-texts'

const known = [1, 2, 3].map((number) => sampleChangedWord(number))
/**
 * One word with another reason is enough to change the wording from words judged known to words
 * that match the skip setting.
 */
const mixed = [...known, sampleChangedWord(4, { reason: 'seen' })]
const plain = '对照开始时的「跳过这些词」；已经背过的不受影响。'

type Case = Partial<Omit<Parameters<typeof resumeDriftTexts>[0], 'drift' | 'selection'>> & {
  readonly skip?: ResumeDriftItem[]
  readonly restore?: ResumeDriftItem[]
  readonly ticked?: 'both' | 'skip' | 'restore' | 'none'
}

// The pass ends only when skipping uses up what remains: 3 of 3 gives the ending label, but 3 of 3
// with 3 added back goes on. A null label means there is nothing to confirm.
test.each<[string, Case, string, string | null]>([
  ['some of the words', { restore: mixed }, plain, '跳过 3 个、加回 4 个，接着学'],
  ['only those to skip', { restore: mixed, ticked: 'skip' }, plain, '跳过 3 个，接着学'],
  ['only those to take back', { restore: mixed, ticked: 'restore' }, plain, '加回 4 个，接着学'],
  ['neither', { restore: mixed, ticked: 'none', remainingWords: 0 }, plain, null],
  [
    'every word to come',
    { remainingWords: 3, walkedNone: true },
    '剩下还没背的 3 个词，都已经判过「认识」。全部跳过的话，这一遍就到此结束，直接看结算。',
    '跳过 3 个，结束这一遍',
  ],
  [
    'every word of a record in which none was passed',
    { remainingWords: 4, walkedNone: true, host: 'record', skip: mixed },
    '剩下还没背的 4 个词，都已经符合开始时的「跳过这些词」。全部跳过的话，这一场就到此结束。',
    '跳过 4 个，结束这一场',
  ],
  [
    'every word to come, with others in their place',
    { remainingWords: 3, restore: known },
    plain,
    '跳过 3 个、加回 3 个，接着学',
  ],
])('%s', (_, { skip = known, restore = [], ticked = 'both', ...asked }, description, confirmLabel) => {
  // The case is spread last, so it overrides the defaults of 20 remaining words and the attempt
  // host. The value 'both' matches either pattern and ticks both sides.
  const texts = resumeDriftTexts({
    drift: { target_id: 't', skip, restore },
    selection: { skip: /both|skip/.test(ticked), restore: /both|restore/.test(ticked) },
    host: 'attempt',
    remainingWords: 20,
    walkedNone: false,
    ...asked,
  })
  expect(texts).toMatchObject({ description, confirmLabel })
  // The title counts all changed words whatever is ticked: 3 and 4 make 7 even when neither side
  // is chosen.
  expect(texts.title).toContain(`改了 ${skip.length + restore.length} 个词`)
})

test('each changed word says where and when, as far as that is known', async () => {
  const day = { place: 'planned_study_day', day_number: 12 } as const
  // 16:30 in London is the next morning in Shanghai.
  expect(driftChangeNote(sampleChangedWord(1, { ...day, changed_at: '2026-03-04T16:30:00Z' }))).toBe(
    '学习 Day 12 · 3/5',
  )
  // A date that can't be read is left out together with its separator, and a missing day number
  // leaves the bare label.
  expect(driftChangeNote(sampleChangedWord(1, { ...day, day_number: null, changed_at: '?' }))).toBe(
    '学习 Day',
  )
  // Reversed, the 'seen' word comes first, yet 'known' must still lead the groups.
  const list = skippedWordsFromItems(mixed.toReversed())
  expect(list.groups).toEqual([
    { reason: 'known', count: 3 },
    { reason: 'seen', count: 1 },
  ])
  expect((await list.loadWords('seen', 0)).words).toMatchObject([{ word_id: mixed[3]?.word_id }])
})
