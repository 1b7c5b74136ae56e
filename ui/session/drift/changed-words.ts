/*
 * Turns the changed words of a drift into the grouped list that the skipped-words view displays,
 * and adds a note to each on where and when it changed. Everything comes from the items at hand,
 * so opening a group needs no request.
 */
import { EXCLUSION_REASONS } from '@/shared/contracts/learning/enumerations'
import type { DriftPlace, ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import { shortDateText } from '@/ui/core/dates/date-texts'
import { countReasons, skipGroupsFromCounts } from '@/ui/session/skipped/skipped-groups'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'

const PLACE_LABELS: Readonly<Record<DriftPlace, string>> = {
  rage: '狂暴',
  speed: '竞速',
  fsrs: '智能复习',
  vocabulary: '生词本',
  recap: '复盘',
  judgment_list: '判断列表',
  preview: '预览页',
  root_page: '词根澜越',
  in_session: '学习中',
  elsewhere: '其他页面',
  planned_study_day: '学习 Day',
  planned_review_day: '复习 Day',
}

export function driftChangePlace({
  place,
  day_number,
}: Pick<ResumeDriftItem, 'place' | 'day_number'>): string {
  // Only the two planned places carry a number, as in "学习 Day 12". Without one the label stands
  // alone.
  const isDay = place === 'planned_study_day' || place === 'planned_review_day'
  return isDay && day_number !== null ? `${PLACE_LABELS[place]} ${day_number}` : PLACE_LABELS[place]
}

/** Where and when a word was changed: "狂暴 · 3/5". */
export function driftChangeNote(item: ResumeDriftItem): string {
  const date = shortDateText(item.changed_at)
  return date === null ? driftChangePlace(item) : `${driftChangePlace(item)} · ${date}`
}

export function skippedWordsFromItems(items: readonly ResumeDriftItem[]): SkippedList {
  // The groups follow the order of EXCLUSION_REASONS, not the order in which the items arrive.
  return {
    groups: skipGroupsFromCounts(countReasons(items), EXCLUSION_REASONS),
    // Returns every word of the reason at once. The null offset tells the list that there is no
    // further page.
    loadWords: async (reason) => ({
      words: items
        .filter((item) => item.reason === reason)
        .map((item) => ({
          word_id: item.word_id,
          spelling: item.spelling,
          definition_cn: item.definition_cn,
          change_note: driftChangeNote(item),
        })),
      nextOffset: null,
    }),
  }
}
