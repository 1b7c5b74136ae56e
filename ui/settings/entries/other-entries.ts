/*
 * Holds the texts of the settings outside learning and shortcuts: display, notifications, account
 * and about. An entry that names a group of its own overrides the one shared by its record, which
 * lets one category span several groups.
 */
import { localOnlyDescription } from '@/ui/core/preferences/local-only'
import { type SettingsEntry, settingsEntries } from './settings-entry'

/**
 * `fontSize` names no group and none is shared, so its group stays undefined, which the search
 * puts up with.
 */
export const UI_SETTINGS_ENTRIES = settingsEntries(
  { category: 'display' },
  {
    fontSize: { label: '字体大小', searchKeywords: '调整应用界面的字体大小' },
    sound: {
      label: '界面音效',
      description: '学习完成、拼写打字等交互给一点轻量音效',
      group: '音效',
    },
    keepSidebarIcons: {
      label: '收起时保留图标',
      description: localOnlyDescription('收起后只留一列图标，悬停显示名称'),
      group: '侧边栏',
      searchKeywords: '侧边栏 图标轨',
    },
  },
)

/**
 * A single entry written without settingsEntries, so category and description must be given in
 * full. Its sentence stands in the keywords: 未读 finds it while the description stays empty.
 */
export const MESSAGES_NOTIFICATIONS_ENTRY: SettingsEntry = {
  category: 'notifications',
  label: '消息通知',
  description: '',
  searchKeywords: '未读通知排在最前，学习和账号的提醒都收在这里。',
}

export const ACCOUNT_SETTINGS_ENTRIES = settingsEntries(
  { category: 'account', group: '登录与安全' },
  {
    password: {
      label: '登录密码',
      description: '用于登录；修改后需要重新登录',
      searchKeywords: '定期修改以保护账户安全',
    },
    phone: { label: '手机号码', searchKeywords: '账户绑定的手机号码' },
    email: { label: '电子邮箱', searchKeywords: '账户绑定的电子邮箱' },
  },
)

/**
 * `diagnostics` leaves the shared group for 帮助与反馈, the title that the dialog test expects to be
 * missing in a plain browser.
 */
export const ABOUT_SETTINGS_ENTRIES = settingsEntries(
  { category: 'about', group: '版本与更新' },
  {
    version: { label: '当前版本', searchKeywords: '查看当前安装的应用版本号 查看本版更新' },
    updateCheck: { label: '检查更新', searchKeywords: '检查更新 升级' },
    diagnostics: {
      label: '导出诊断文件',
      description:
        '客服需要时再导出。文件只存到你选的位置；日志里已去掉邮箱、手机号和登录凭据，附带的崩溃记录只用于排查问题。',
      group: '帮助与反馈',
      searchKeywords: '帮助 反馈 客服 诊断 日志 导出 报错',
    },
  },
)
