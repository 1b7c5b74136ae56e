/*
 * Reads recap words from the server page by page and hands them back as one result. Both ways use
 * what they have gathered so far as the next cursor, so their pages have to be asked one after
 * another. A page that fails rejects the whole fetch.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { PAGE_DEFAULT_100 } from '@/shared/contracts/learning/limits'
import { AssaultRecapResult, SweepRecapResult } from '@/shared/contracts/learning/recap'
import { apiData } from '@/ui/core/api/api-data'
import { queryString } from '@/ui/session/endpoints/query-string'

const RECAP = '/api/v1/user/recap'

/** All learned words of one Day, page after page. */
export async function fetchAssaultRecapWords(dayId: string, mode: Side): Promise<AssaultRecapResult> {
  const pageAt = (cursor: number) => {
    const query = queryString({ mode, cursor, limit: PAGE_DEFAULT_100 })
    const path = `${RECAP}/assault/${encodeURIComponent(dayId)}`
    return apiData(AssaultRecapResult, '获取突击复盘单词列表', `${path}?${query}`)
  }
  const first = await pageAt(0)
  const words = [...first.words]
  let pageLength = words.length
  // Both conditions must hold: a short page is the last one, and a full one is too once
  // `completed_words` is reached.
  while (pageLength >= PAGE_DEFAULT_100 && words.length < first.completed_words) {
    const page = await pageAt(words.length)
    words.push(...page.words)
    pageLength = page.words.length
  }
  // The other fields of the Day come from its first page.
  return { ...first, words }
}

/** All learned words of a book. Its pages are counted in Days, not in words. */
export async function fetchSweepRecapWords(bookId: string, mode: Side): Promise<SweepRecapResult> {
  const days: SweepRecapResult['words_by_day'] = []
  let total_words = 0
  let page: SweepRecapResult
  do {
    const query = queryString({ book_id: bookId, mode, cursor: days.length, limit: PAGE_DEFAULT_100 })
    page = await apiData(SweepRecapResult, '获取扫荡复盘单词列表', `${RECAP}/sweep?${query}`)
    // Undefined for an empty page, which matches no Day read so far; the loop then ends by its
    // length.
    const [firstDay] = page.words_by_day
    // A server that repeats itself would be asked without end.
    if (days.some(({ day_number }) => day_number === firstDay?.day_number)) break
    days.push(...page.words_by_day)
    total_words += page.total_words
  } while (page.words_by_day.length >= PAGE_DEFAULT_100)
  return { words_by_day: days, total_words }
}
