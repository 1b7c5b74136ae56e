/*
 * Words the state for new content that is closed for now. A parsed detail leads to detailedState,
 * which names the kind of content or explains the borrowed limit; a bare time, or nothing, leads
 * to a general daily message. No action is offered in any case.
 */
import { shortDateText, shortDateTimeText } from '@/ui/core/dates/date-texts'
import type { ContentQuotaDetail } from '@/ui/core/failures/content-quota'
import type { BlockedState } from './blocked-state'

const categoryNames: Readonly<Record<ContentQuotaDetail['category'], string>> = {
  full_word: '单词内容',
  root_affix_section: '词根词缀教学',
  sentence_analysis: '长难句与真题解析',
}

const afterText = (resumeTime: string | null) => (resumeTime ? `${resumeTime}后` : '稍后')

/** New content is closed for now. Without a detail, only the time at which it opens again may be known. */
export function contentQuotaState(quota: ContentQuotaDetail | string | null | undefined): BlockedState {
  // `typeof null` is 'object' too, so null has to be ruled out before the detail is taken apart.
  if (typeof quota === 'object' && quota !== null) return detailedState(quota)
  const resumeTime = shortDateTimeText(quota)
  return {
    title: '本日新内容读取已达上限',
    description: resumeTime
      ? `${resumeTime} 后可以继续；已获取内容仍可复习。`
      : '已获取内容仍可复习。新的内容明天会自动恢复。',
    actions: [],
    showSupportContact: false,
  }
}

function detailedState({ scope, category, window, resume_at }: ContentQuotaDetail): BlockedState {
  const title = '新增内容暂限'
  // Comes first because this wording names neither category nor window, and offers no support even
  // for '30d'.
  if (scope === 'borrowed') {
    return {
      title,
      description: `通过链接和句子打开的新词条有点多，${afterText(shortDateTimeText(resume_at))}可以继续打开。你书里的词和已经看过的词不受影响。`,
      actions: [],
      showSupportContact: false,
    }
  }
  // A 30-day window shows the date without the hour, and is the only case that offers support.
  const isMonthly = window === '30d'
  const resumeTime = isMonthly ? shortDateText(resume_at) : shortDateTimeText(resume_at)
  return {
    title,
    description: `新的${categoryNames[category]}暂不可用，${afterText(resumeTime)}自动恢复；已获取内容仍可复习。`,
    actions: [],
    showSupportContact: isMonthly,
  }
}
