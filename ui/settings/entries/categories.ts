/** In the order of the rail; the first is where the dialog opens. */
export const SETTINGS_CATEGORIES = [
  'general',
  'display',
  'shortcuts',
  'notifications',
  'account',
  'about',
] as const
export type SettingsCategory = (typeof SETTINGS_CATEGORIES)[number]

export const SETTINGS_CATEGORY_LABEL: Readonly<Record<SettingsCategory, string>> = {
  general: '学习',
  display: '显示',
  shortcuts: '快捷键',
  notifications: '通知',
  account: '我的账号',
  about: '关于',
}
