const SHOWN_MS = 3000

/** Whether the system lets the page remind the learner; said in the log when it does not. */
export function canShowStudyReminder(): boolean {
  if (typeof Notification === 'undefined') {
    console.warn('浏览器不支持通知功能')
    return false
  }
  // Nobody has been asked yet: that is no refusal.
  if (Notification.permission === 'default') return false
  if (Notification.permission === 'granted') return true
  console.warn('没有通知权限，无法调度提醒')
  return false
}

/** A press on the reminder brings the window to the front. */
export function showStudyReminder(): void {
  try {
    const notification = new Notification('到学习时间了', {
      icon: '/favicon.ico',
      badge: '/favicon.ico',
      tag: 'study-reminder',
      requireInteraction: false,
      silent: false,
    })
    notification.onclick = () => window.focus()
    setTimeout(() => notification.close(), SHOWN_MS)
  } catch (error) {
    console.error('显示通知失败:', error)
  }
}
