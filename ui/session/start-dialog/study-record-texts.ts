/*
 * Puts records of earlier sessions into words and picks which expired ones may be restarted. Title
 * and caption are built from parts that may be absent; absent ones are filtered out before
 * joining, so no stray separator remains.
 */
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { shortDateTimeText } from '@/ui/core/dates/date-texts'
import { formatDurationParts } from '@/ui/core/phrases/durations'
import { formatRatio } from '@/ui/core/phrases/numbers'

const STATUS_TEXTS: Readonly<Record<SessionRecord['status'], string>> = {
  in_progress: '未结束',
  expired: '已过期',
  ended: '已结束',
}

function modeLabel({ source, side }: SessionRecord): string {
  const sideWord = side === 'study' ? '学习' : '复习'
  switch (source.mode) {
    case 'rage':
      return `狂暴${sideWord}`
    case 'speed':
      return `竞速${sideWord}`
    case 'fsrs':
      return '智能复习'
    case 'vocabulary':
      return '生词本复习'
    case 'recap':
      return '复盘临时判断'
    case 'rebrowse':
      return `复看${sideWord}`
    case 'planned':
      return `规划${sideWord}`
  }
}

/**
 * A recap names the Day it was entered from, not the record's own: with `day_number` 9 and an
 * assault on Day 4 the title says Day 4. A sweep has no Day.
 */
function dayNumberOf({ source, day_number }: SessionRecord): number | null {
  if (source.mode !== 'recap') return day_number
  return source.entry.kind === 'assault' ? source.entry.day_number : null
}

function scopeLabel(record: SessionRecord): string | null {
  const { source, book_name } = record
  if (source.mode === 'vocabulary') return '生词本'
  if (source.mode === 'fsrs' && source.book_id === null) return '全部词书'
  const dayNumber = dayNumberOf(record)
  // Without a book name or Day the joined text is empty, and `|| null` lets the title drop the
  // whole scope.
  return [book_name, dayNumber === null ? null : `Day ${dayNumber}`].filter(Boolean).join(' · ') || null
}

/** "狂暴学习 · 高考核心 · Day 3" */
export function studyRecordTitle(record: SessionRecord): string {
  return [modeLabel(record), scopeLabel(record)].filter(Boolean).join(' · ')
}

export const studyRecordProgress = ({ position, queue_total }: SessionRecord) =>
  formatRatio(position, queue_total, 'compact')

/** "12/30 · 用时 3 分 5 秒 · 3/5 14:05 · 未结束" */
export function studyRecordCaption(record: SessionRecord): string {
  // Rounds down to whole seconds: 185,400 ms becomes 185, shown as 3 分 5 秒. Below 1,000 ms the
  // duration is left out.
  const seconds = Math.floor(record.duration_ms / 1000)
  return [
    studyRecordProgress(record),
    seconds > 0 && `用时 ${formatDurationParts(seconds)}`,
    shortDateTimeText(record.updated_at),
    STATUS_TEXTS[record.status],
  ]
    .filter(Boolean)
    .join(' · ')
}

/** Of several expired sessions with the same words only the latest can be begun anew. The records come latest first. */
export function restartableRecords(records: readonly SessionRecord[]): ReadonlySet<string> {
  // The first expired record of each `source_key` wins, so pass the whole loaded list in order,
  // not one page at a time. Records in progress or ended don't claim a key.
  const latest = new Map<string, string>()
  for (const { id, status, source_key } of records)
    if (status === 'expired' && !latest.has(source_key)) latest.set(source_key, id)
  return new Set(latest.values())
}
