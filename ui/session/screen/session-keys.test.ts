/*
 * Checks which key bindings a session state yields, with their labels, keys and order. Each case
 * spreads changes over one of two base states and compares the whole list as one string, so a
 * changed label, key or position fails it.
 */
import { expect, it } from 'vitest'
import { type KeyActions, type OfferedKeys, sessionKeyBindings } from './session-keys'

const judging: OfferedKeys = {
  kind: 'judgment',
  gradeSet: 'three',
  judge: 'ready',
  canRejudge: false,
  isRejudging: false,
  next: 'absent',
  canPressEarly: false,
  isLastWord: false,
  prev: 'ready',
  interrupt: 'exit',
  detailsRevealed: false,
}
/**
 * A judged word no longer takes grades, but can be judged anew and passed.
 */
const judged: OfferedKeys = { ...judging, judge: 'absent', canRejudge: true, next: 'ready' }

/**
 * Only the list is looked at and no binding is run, so the actions may do nothing.
 */
const idle = () => {}
const actions: KeyActions = {
  judgeByKey: idle,
  rejudge: idle,
  next: idle,
  prev: idle,
  interrupt: idle,
  pressEarly: idle,
  nudge: idle,
  focusWing: idle,
  scroll: idle,
  stepSection: idle,
}

it.each<[string, OfferedKeys, string]>([
  ['a new word', judging, '判断 123, 上一个 ArrowLeft, 退出 Escape'],
  ['two grades', { ...judging, gradeSet: 'two', prev: 'absent' }, '判断 12, 退出 Escape'],
  ['a judged word', judged, '重新判断 r, 下一个 Enter ArrowRight, 上一个 ArrowLeft, 退出 Escape'],
  [
    'judging anew',
    { ...judged, judge: 'ready', next: 'absent', isRejudging: true, interrupt: 'stop' },
    '改判 123, 上一个 ArrowLeft, 停止 Escape',
  ],
  [
    'the last word',
    { ...judged, isLastWord: true, prev: 'absent' },
    '重新判断 r, 完成 Enter, 完成 ArrowRight, 退出 Escape',
  ],
  [
    'a judgment on its way',
    { ...judged, canRejudge: false, next: 'disabled', prev: 'disabled', canPressEarly: true },
    '下一个 Enter, 退出 Escape',
  ],
  [
    'a word that is only read',
    { ...judged, kind: 'browse', canRejudge: false },
    '上一个 ArrowLeft, 下一个 Enter ArrowRight, 退出 Escape',
  ],
])('binds the keys of %s in their order', (_, offered, expected) => {
  const bindings = sessionKeyBindings(offered, actions, [])
  // Single characters are joined without a gap, so `1`, `2` and `3` read as `123`. One longer
  // name, such as `Enter`, puts spaces between all keys of that binding.
  const told = bindings.map(({ label, chords }) => {
    const keys = chords.map(({ key }) => key)
    return `${label} ${keys.join(keys.some((key) => key.length > 1) ? ' ' : '')}`
  })
  expect(told.join(', ')).toBe(expected)
})
