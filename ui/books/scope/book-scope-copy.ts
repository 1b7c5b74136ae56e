/*
 * Holds the wording for words shared between books, as fixed strings and as functions that fill in
 * counts and names. Counts mostly pass through `formatCount` and names through `bookTitleList`, so
 * both look the same everywhere.
 */
import { bookTitleList, DEDUPE_WORD, dedupeLabel } from '@/ui/core/phrases/dedupe'
import { formatCount } from '@/ui/core/phrases/numbers'

/**
 * Stands outside the object because `exemptHeader` builds on it, and an object literal can't refer
 * to itself while it is being made.
 */
const exemptCount = (count: number) => `${DEDUPE_WORD} ${formatCount(count)} 个`

/** Everything a learner reads about words that other books already cover. */
export const bookScopeCopy = {
  gear: '和其它书去重',
  menuTitle: '和其它书去重',
  menuBody: '勾选的书里也有的词，这本书里就不再出现。',
  menuNote: '去重的词不算已学，也不进这本书的复习；判断记录都保留。',
  saveFailed: '没能保存，请重试。',
  loadFailed: '去重范围读取失败，无法开始',
  exemptStatus: dedupeLabel,
  exemptCount,
  exemptHeader: (count: number) => `${exemptCount(count)} · 查看`,
  exemptFilter: DEDUPE_WORD,
  resumeTitle: '这一场还按原来的范围',
  resumeBody: '这一场开始后你改了去重范围。这一场接着按改之前的词学完，下一场起按新范围。',
  newSessionTitle: '从这一场起按新范围',
  // Chosen by `newSessionNotice` when the count is above 0; at 0 the variant without a number is
  // used.
  newSessionBodyWithExempt: (count: number) =>
    `这本书现在有 ${formatCount(count)} 个词和别的书去重，这一场不会出现它们。`,
  newSessionBodyWithoutExempt: '这本书现在没有去重的词，之前去重的词会重新出现。',
  promotionTitle: '复习阶段开放了',
  promotionBody: (count: number, bookNames: readonly string[]) =>
    `这本书有 ${formatCount(count)} 个词和${bookTitleList(bookNames)}去重。它们不算已学，也不会进这本书的复习。想调整，点词书计划页「进度」旁的齿轮。`,
  catchUpButton: (count: number) => `补学 ${formatCount(count)}`,
  // When reopening, the text says that reviewing is closed for now, otherwise that it has not
  // opened yet.
  lockedPill: (count: number, isReopening: boolean) =>
    `复习阶段${isReopening ? '暂时关闭' : '未开放'} · 还有 ${formatCount(count)} 个 Day 没学完`,
  lockedTitle: (isReopening: boolean) => `学完这些 Day 后复习阶段会${isReopening ? '重新开放' : '开放'}`,
  /** The number of a Day is its name, so it is never grouped. */
  catchUpFrom: (dayNumber: number) => `去补学（从 Day ${dayNumber} 开始）`,
  planStartsOnFirstWord: '计划从你学第一个词那天开始，每天往后推一个 Day',
  // A list of one name gives the title marks: 四级 with 1200 becomes 《四级》 · 重合 1,200 个.
  availableRow: (name: string, overlap: number) =>
    `${bookTitleList([name])} · 重合 ${formatCount(overlap)} 个`,
  expiredRow: (name: string) => `${bookTitleList([name])} · 已到期`,
  // The count goes in ungrouped, so 1234 reads as 1234.
  footer: (count: number) => `这本书去重 ${count} 个词`,
  noCandidates: '没有可以一起去重的词书',
  acknowledged: '知道了',
} as const
