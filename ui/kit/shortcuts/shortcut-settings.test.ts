/*
 * Checks the settings list against the real catalogue, so adding, removing or regrouping a
 * shortcut there means updating the expected counts.
 */
import { expect, it } from 'vitest'
import { scopeLabels } from '@/shared/contracts/keys/catalog'
import { formatChord } from '@/ui/core/keys/chord-text'
import { groupShortcutSettings } from './shortcut-settings'

// The numbers count rows, not chords. Only the last group differs between the cases: 16 on mac, 13
// on windows and 19 on mac for developers.
it.each([
  [
    'mac',
    false,
    '全局 7, 学习会话 21, 拼写 2, 判断列表与预览 7, 复盘、生词本与词根澜越 3, 弹层与笔记 2, 搜索面板 4, 窗口与缩放 16',
  ],
  [
    'windows',
    false,
    '全局 7, 学习会话 21, 拼写 2, 判断列表与预览 7, 复盘、生词本与词根澜越 3, 弹层与笔记 2, 搜索面板 4, 窗口与缩放 13',
  ],
  [
    'mac',
    true,
    '全局 7, 学习会话 21, 拼写 2, 判断列表与预览 7, 复盘、生词本与词根澜越 3, 弹层与笔记 2, 搜索面板 4, 窗口与缩放 19',
  ],
] as const)('lists the shortcuts of %s, for developers: %s', (platform, dev, groups) => {
  const counted = groupShortcutSettings(platform, { dev }).map(({ label, rows }) => `${label} ${rows.length}`)
  expect(counted.join(', ')).toBe(groups)
})

// Two actions labelled 笔记 give one row, with their chords in the same order as the actions.
it('puts actions with the same name into one row of their group', () => {
  const session = groupShortcutSettings('mac', { dev: false }).find(({ id }) => id === 'session')
  const row = session?.rows.find(({ label }) => label === '笔记')
  expect(row?.actions).toEqual(['note.view', 'note.edit'])
  expect(row?.chords.map((chord) => formatChord(chord, 'mac'))).toEqual(['L', '⌘L'])
  expect(scopeLabels(row?.scopes ?? [])).toBe('学习时、词悬浮窗与深入学习、复盘、生词本、词根澜越')
})
