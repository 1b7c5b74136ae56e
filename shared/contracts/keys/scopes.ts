/** Where a shortcut applies, with the place text that the shortcut settings show. */
export const SHORTCUT_SCOPE_TEXTS = {
  global: '任何页面',
  home: '首页',
  'book-plan': '词书计划卡片背面',
  session: '学习时',
  'spelling-typing': '拼写输入时',
  'spelling-choosing': '拼写选档时',
  'list-select': '判断列表与预览页',
  'list-browse': '复盘、生词本、词根澜越',
  'read-overlay': '词悬浮窗与深入学习',
  'note-edit': '编辑笔记时',
  'search-panel': '搜索面板里',
  'desktop-menu': '桌面应用',
} as const

/**
 * Derived from the keys of the texts, so a new scope starts there; the table of groups below then
 * fails to compile until it gives that scope a group.
 */
export type ShortcutScope = keyof typeof SHORTCUT_SCOPE_TEXTS

/** The groups of the shortcut settings, in their order. */
export const SHORTCUT_SETTINGS_GROUPS = [
  { id: 'global', label: '全局' },
  { id: 'session', label: '学习会话' },
  { id: 'spelling', label: '拼写' },
  { id: 'list-select', label: '判断列表与预览' },
  { id: 'list-browse', label: '复盘、生词本与词根澜越' },
  { id: 'overlay', label: '弹层与笔记' },
  { id: 'search', label: '搜索面板' },
  { id: 'window', label: '窗口与缩放' },
] as const

/**
 * The `as const` on the list keeps every id a literal, so this is a union of those ids and not
 * plain `string`.
 */
export type ShortcutSettingsGroupId = (typeof SHORTCUT_SETTINGS_GROUPS)[number]['id']

/**
 * Several scopes can share a group: `home` and `book-plan` both lead to `global`. A group id that
 * is not in the list above is refused by the type.
 */
export const SHORTCUT_SCOPE_GROUPS: Readonly<Record<ShortcutScope, ShortcutSettingsGroupId>> = {
  global: 'global',
  home: 'global',
  'book-plan': 'global',
  session: 'session',
  'spelling-typing': 'spelling',
  'spelling-choosing': 'spelling',
  'list-select': 'list-select',
  'list-browse': 'list-browse',
  'read-overlay': 'overlay',
  'note-edit': 'overlay',
  'search-panel': 'search',
  'desktop-menu': 'window',
}
