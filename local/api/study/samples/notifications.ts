/*
 * Makes the notifications of a sample account: a fixed set with one already read, and on demand a
 * long tail of older unread reminders. All times are counted back from the moment passed in.
 */
import type { Notification } from '../../data/account'
import { DAY, HOUR, MINUTE } from '../../data/clock'
import { namedId } from '../../data/ids'

type Draft = Pick<Notification, 'type' | 'title' | 'content'> & Partial<Notification>

/** The oldest first; it is the one already read. */
const usual: readonly Draft[] = [
  {
    type: 'security',
    title: '新设备登录提醒',
    content: '你的账号刚刚在一台新电脑上登录。如果不是你本人，请修改密码。',
  },
  { type: 'permission', title: '词书已开通', content: '《四级高频 720 词》现在可以学习了。' },
  { type: 'content', title: '例句更新', content: '这周更新了 120 条真题例句和译文。' },
  {
    type: 'system_alert',
    title: '服务维护通知',
    content: '周日凌晨 2 点到 3 点进行维护，期间无法同步进度。',
  },
  { type: 'business_alert', title: '这周的学习小结', content: '打开数据中心，看看这一周记住了多少词。' },
  {
    type: 'business_alert',
    title: '数据中心有了新的学习洞察',
    content: '按时段查看你的回忆率。',
    extra_data: { targetPath: '/nowhere', href: '/data-center' },
  },
  {
    type: 'content',
    title: '内容访问提醒',
    content: '短时间内查看的内容较多，请按自己的节奏学习。',
    extra_data: { code: 'CONTENT_ACCESS_WARNING', path: '/book-plan' },
  },
]

export function sampleNotifications(name: string, now: number): Notification[] {
  // The seven drafts lie 25 hours apart. The first was made 7 days before now and read a day
  // later; the last was made 18 hours before now.
  return usual.map((draft, index) => ({
    id: namedId(`notification:${name}/${index}`),
    extra_data: null,
    ...draft,
    created_at: now - (usual.length - index) * DAY + index * HOUR,
    read_at: index === 0 ? now - (usual.length - 1) * DAY : null,
  }))
}

/** Reminders of a learner who never opens the list. */
export function unreadReminders(name: string, count: number, now: number): Notification[] {
  // Starts 8 days back and goes one day further with each, so all are older than the usual ones.
  // The number in the title stays between 10 and 49: index 6 gives 12. A count of 0 or less gives
  // an empty list.
  return Array.from({ length: count }, (_, index) => ({
    id: namedId(`reminder:${name}/${index}`),
    type: 'business_alert' as const,
    title: `学习提醒：今天有 ${10 + ((index * 7) % 40)} 个词到期`,
    content: '花几分钟过一遍，记得更牢。',
    created_at: now - (8 + index) * DAY - 30 * MINUTE,
    read_at: null,
    extra_data: null,
  }))
}
