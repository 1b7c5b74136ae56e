/*
 * Holds the card's wording for failures and for its small form. The record is keyed by the error
 * kind, so a new kind doesn't compile until it has a sentence.
 */
import type { UpdateErrorKind } from '@/shared/contracts/bridge/updates'
import type { UpdateCardState } from './update-card-state'

export const UPDATE_ERROR_TEXT: Readonly<Record<UpdateErrorKind, string>> = {
  offline: '连不上更新服务器，检查网络后再试。',
  timeout: '连接更新服务器超时。',
  server: '更新服务器暂时出了问题，一般很快恢复。',
  'not-found': '更新服务器上找不到这个更新包。',
  unauthorized: '没有权限读取更新包。',
  integrity: '更新包校验没通过，已停止安装。',
  config: '更新配置或更新清单有问题。',
  unknown: '更新过程中出现了预期外的问题。',
}

/** The card in a few words. */
export function pillText(card: UpdateCardState): string {
  // Percent and version come from the card: a download at 40 reads "下载中 40%".
  switch (card.kind) {
    case 'available':
      return `新版本 v${card.version}`
    case 'downloading':
      return `下载中 ${card.progress}%`
    case 'downloaded':
      return '即将重启'
    case 'error':
      return '更新失败'
    case 'updated':
      return `已更新到 v${card.version}`
    case 'welcome':
      return '欢迎使用岚帆'
  }
}
