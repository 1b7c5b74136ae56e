/*
 * Gives the sentence for each reason why an end isn't synced.
 */
import type { SyncNote } from './settlement-state'

export const SYNC_NOTE_TEXTS: Readonly<Record<SyncNote, string>> = {
  queued: '尚未同步，联网后自动补上',
  failed: '尚未同步，按本机计时显示',
  rageUnconfirmed: '今天狂暴已做按本机计算，确认后更新',
  rageFailed: '今天狂暴已做按本机计算',
}
